/*
 * Checks how template texts become nodes with components, how fields and events are wired by name,
 * and how mistakes are reported. A test writes its files, asks Stage.Assets for a template, looks
 * at its Errors and creates a copy to inspect. The Shop component stands in the middle: its bound
 * fields are filled from settings or from objects of a matching name, and its methods are what
 * buttons call. Errors name the file and the line, so the line breaks inside the texts matter.
 * Mistakes that are also logged are named with Expect.
 */
namespace Engine.Tests.Content;

public class TemplateTests : StageTest
{
    /// <summary>
    /// Its methods are private and are reached by name from a template's click setting. The calls
    /// they note show which button ran which method with which argument.
    /// </summary>
    private class Shop : Component
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// The leading underscore and the case of the first letter don't count: an object TitleText
        /// fills this field, and errors call it titleText. Left empty, it is an error.
        /// </summary>
        [Bound]
        public Label _titleText = null!;

        /// <summary>
        /// Being optional, it may stay an empty list without an error.
        /// </summary>
        [Bound(Optional = true)]
        public List<Node> Shelves = [];

        /// <summary>
        /// The value given here counts as filled, so a template that doesn't set it gets no error.
        /// </summary>
        [Bound]
        public float Discount = 0.1f;

        private void Open(int shelf) => Calls.Add($"open {shelf}");

        private void Close() => Calls.Add("close");
    }

    /// <summary>
    /// It inherits everything from Shop, so it can take a Shop's place, including the wiring to its
    /// private methods.
    /// </summary>
    private sealed class Market : Shop;

    public TemplateTests()
    {
        // Templates name Shop and Market, so the assembly has to be registered before one is read.
        ComponentTypes.Register(typeof(Shop).Assembly);
        // The style big uses the colour ink of the line above, and several tests build on its size
        // of 30.
        Write(
            "styles.txt",
            """
            colour ink 2B1B26
            style big size=30 colour=ink
            """
        );
    }

    [Fact]
    public void A_family_of_controls_has_its_styles_in_a_file_of_its_own()
    {
        // The style hit builds on big from the other file: it takes the size 30 from there, adds
        // its own weight and gets 12 through the name note.
        Write("styles/battle.txt", "letters note 12\nstyle hit style=big weight=900 smallestSize=note");
        Write("Hit.txt", "Label Hit \"弱点\" style=hit");
        var template = Stage.Assets.Template("Hit");
        Assert.Empty(template.Errors);
        var label = template.Create<Label>();
        Assert.Equal((30, 900, 12), (label.Size, label.Weight, label.SmallestSize));
    }

    [Fact]
    public void Who_uses_a_part_may_put_a_special_component_in_the_place_of_the_parts_own()
    {
        Write("Shop.txt", "Node Shop\n    + Shop discount=0.25\n    Label TitleText \"夜の店\"\n    Button Shut click=Close");
        // Market is a kind of Shop, so it replaces the part's component instead of joining it, and
        // one component is left. The part's discount and title carry over, while shelves names a
        // button inside the part.
        Write("Market.txt", "use Shop Market\n    + Market shelves=[Shut]");
        var template = Stage.Assets.Template("Market");
        Assert.Empty(template.Errors);
        var market = template.Create<Market>();
        Assert.Same(market, Assert.Single(market.Node.Components));
        Assert.Equal((0.25f, "夜の店", 1), (market.Discount, market._titleText.Text, market.Shelves.Count));
    }

    [Fact]
    public void A_file_becomes_objects_with_fields_references_and_wired_events()
    {
        Write(
            "Shop.txt",
            """
            # a comment
            Node Shop size=200,100
                + Shop discount=0.25 shelves=[Left, Right]
                Label TitleText "夜の店" style=big
                Button Left left=0 size=50,20 click=Open(2)
                Button Right right=0 size=50,20 click=Close
            """
        );
        var shop = Stage.Assets.Template("shop").Create<Shop>();

        Assert.Equal("夜の店", shop._titleText.Text);
        Assert.Equal(0.25f, shop.Discount);
        // The list keeps the order in which the template names the objects.
        Assert.Equal(["Left", "Right"], shop.Shelves.Select(shelf => shelf.Name));
        // Code can take back only the listeners that code added.
        shop.Shelves[0].Get<Button>()!.Click.Clear();
        shop.Shelves[0].Get<Button>()!.Press();
        shop.Shelves[1].Get<Button>()!.Press();
        Assert.Equal(["open 2", "close"], shop.Calls);
    }

    [Fact]
    public void Another_template_can_be_used_with_changes()
    {
        Write("Row.txt", "Panel Row size=100,20\n    Label Name \"?\"\n    Label Price \"0\"");
        // A line with > changes an object inside the used part, for this use alone: the second row
        // still shows the part's own question mark.
        Write("List.txt", "Node List\n    use Row First top=0\n        > Name \"灯油\" size=20\n    use Row Second");
        var list = Stage.Assets.Template("List").Create();
        Assert.Equal(["First", "Second"], list.Children.ToArray().Select(row => row.Name));
        var name = list.Find("Name")!.Get<Label>()!;
        Assert.Equal(("灯油", 20f), (name.Text, name.Size));
        Assert.Equal("?", list[1].Find("Name")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData("Button Yes click=Shut", "Broken.txt(4): no component here or above has a method 'Shut'")]
    [InlineData("Button Yes click=Close(3)", "Broken.txt(4): no component here or above has a method 'Close' with one argument")]
    [InlineData("Panel A picture=nowhere", "Broken.txt(4): there is no picture or figure 'nowhere'")]
    [InlineData("Panel A colour=nocolour", "Broken.txt(4): 'nocolour' is no value for colour (Colour)")]
    [InlineData("Panel A style=huge", "Broken.txt(4): there is no style 'huge'")]
    [InlineData("Panel A weight=3", "Broken.txt(4): 'A' has no field 'weight'")]
    [InlineData("Label Word 灯", "Broken.txt(4): '灯' is neither a setting nor a text in quotes")]
    [InlineData("Label Word \"灯", "Broken.txt(4): a text has no closing quote")]
    [InlineData("Label Word \"灯\" \"火\"", "Broken.txt(4): an object has one text")]
    [InlineData("\tLabel Word", "Broken.txt(4): indent with spaces: a tab counts as one")]
    [InlineData("Label TitleText", "Broken.txt(4): 'Shop' has two objects 'TitleText'")]
    [InlineData("Panel A left=0 right=0 width=9", "Broken.txt(4): left, right and width contradict each other")]
    [InlineData("Panel A layer=Cellar", "Broken.txt(4): there is no layer 'Cellar'")]
    [InlineData("clip open 1 next=shut", "Broken.txt(4): there is no state 'shut'")]
    [InlineData("clip open 1 nxet=open", "Broken.txt(4): a clip has no field 'nxet'")]
    [InlineData("clip open 1\n        . scale >", "Broken.txt(5): expected 'OBJECT PROPERTY VALUE > VALUE'")]
    [InlineData("use nowhere", "Broken.txt(4): there is no template 'nowhere'")]
    [InlineData("use broken", "Broken.txt(4): 'broken' contains itself")]
    [InlineData("Pannel A", "Broken.txt(4): there is no component 'Pannel'")]
    public void Errors_name_the_file_and_the_line(string line, string error)
    {
        Write("Broken.txt", $"Node Shop\n    + Shop\n    Label TitleText\n    {line}");
        // The check is for this one error among others, because a mistake may cause more than one.
        Assert.Contains(error, Stage.Assets.Template("Broken").Errors);
        Expect(error);
        // Whoever looks for the picture says so as well.
        Logged.RemoveAll(static entry => entry.Contains("placeholder"));
    }

    [Fact]
    public void Names_belong_to_their_template()
    {
        Write("Header.txt", "Node Header\n    + Shop\n    Label TitleText \"part\"");
        Write("Bare.txt", "Node Bare\n    + Shop");
        // Three shops want a title. The screen finds two and takes its own, the header's takes the
        // one in its part, and the bare part finds none because it doesn't look outside.
        Write("Screen.txt", "Node Screen\n    + Shop\n    use Header\n    Label TitleText \"own\"\n    use Bare");
        var template = Stage.Assets.Template("Screen");
        // Its own object comes before the part's, and a part takes none from outside.
        Assert.Equal(["Bare.txt(2): Shop needs 'titleText'"], template.Errors);
        var screen = template.Create<Shop>();
        Assert.Equal("own", screen._titleText.Text);
        Assert.Equal("part", screen.Node.Find("Header")!.Get<Shop>()!._titleText.Text);
        Expect("Bare.txt(2)");
    }

    [Fact]
    public void A_wrong_line_in_the_styles_costs_only_itself()
    {
        // The first line has an unknown word, and the style below it must still work.
        Write("styles/wrong.txt", "stile big size=3\nstyle small size=9");
        Write("Hit.txt", "Label Hit style=small");
        Assert.Equal(9, Stage.Assets.Template("Hit").Create<Label>().Size);
        Assert.Equal(["wrong.txt(1): expected 'colour NAME RRGGBB', 'letters NAME SIZE' or 'style NAME'"], Stage.Styles.Errors);
        Expect("wrong.txt(1)");
    }

    [Fact]
    public void A_field_that_its_class_expects_must_not_stay_empty()
    {
        Write("Empty.txt", "Node Shop\n    + Shop");
        Assert.Equal(["Empty.txt(2): Shop needs 'titleText'"], Stage.Assets.Template("Empty").Errors);
        Expect("Empty.txt(2)");
    }

    /// <summary>
    /// Two uses of one part give two objects of the same name. The first row finds them through the
    /// field's name, the second through the name in the setting, and each error quotes the name it
    /// looked for. Deeper exists once, so nothing is reported.
    /// </summary>
    [Theory]
    [InlineData("", "Twins.txt(2): two objects 'titleText' fit here, and the first is taken by chance")]
    [InlineData(" titleText=TitleText", "Twins.txt(2): two objects 'TitleText' fit here, and the first is taken by chance")]
    [InlineData(" titleText=Deeper", "")]
    public void Whoever_checks_names_hears_of_two_objects_that_fit_one(string setting, string error)
    {
        Write("Part.txt", "Node Part\n    Label TitleText \"夜の店\"");
        Write(
            "Twins.txt",
            $"""
            Node Twins
                + Shop{setting}
                use Part First
                use Part Second
                Node Room
                    Label Deeper ""
            """
        );
        // The check has to be switched on before the template is read, because its errors come
        // from the reading.
        Stage.Assets.ReportsTwins = true;
        Assert.Equal(error.Length == 0 ? [] : [error], Stage.Assets.Template("Twins").Errors);
        if (error.Length > 0)
            Expect("Twins.txt(2)");
    }

    [Fact]
    public void A_style_whose_button_never_looks_disabled_is_told()
    {
        // Both styles sink, but only pale also sets how it looks when disabled, so only dead is
        // told.
        Write("styles.txt", "style dead sink=2\nstyle pale sink=2 opacityOff=0.4");
        Assert.Equal(["styles.txt(1): a button of the style 'dead' looks the same when it can't be pressed"], Stage.Styles.AlwaysBright);
    }

    [Fact]
    public void A_neighbours_part_is_taken_only_by_its_name()
    {
        // Second has no title and must not borrow First's, while Third gets that one by naming it.
        // Fourth has a title below it, but that belongs to the inner shop.
        Write(
            "Street.txt",
            """
            Node Street
                Node First
                    + Shop
                    Label TitleText "店"
                Node Second
                    + Shop
                Node Third
                    + Shop titleText=TitleText
                Node Fourth
                    + Shop
                    Node ShopInShop
                        + Shop
                        Label TitleText "棚"
            """
        );
        var template = Stage.Assets.Template("Street");
        Assert.Equal(["Street.txt(6): Shop needs 'titleText'", "Street.txt(10): Shop needs 'titleText'"], template.Errors);
        Assert.Equal("店", template.Create().Find("Third")!.Get<Shop>()!._titleText.Text);
        Expect("Street.txt(6)", "Street.txt(10)");
    }

    [Fact]
    public void A_broken_file_still_gives_what_can_be_built()
    {
        // The misspelt setting is reported and left out, and the line after it is still built.
        Write("Half.txt", "Node Shop\n    + Shop\n    Label TitleText \"店\" wieght=3\n    Label Other \"残り\"");
        var shop = Stage.Assets.Template("Half").Create<Shop>();
        Assert.Equal("残り", shop.Node.Find("Other")!.Get<Label>()!.Text);
        Expect("'wieght'");
    }
}
