/*
 * Checks toggles alone, in a group, copied and built from a template. Make gives a toggle 50 units
 * wide that writes its name and state into Told at each change. A group keeps one of its toggles
 * chosen: switching another on switches the old one off, and the last one can't go off unless the
 * group allows none.
 */
namespace Engine.Tests.Input;

public class ToggleTests : PointerTest
{
    private Toggle Make(string name, float x)
    {
        var toggle = Surface(name, new(x, 0), new(50)).Add<Toggle>();
        toggle.Change.Add(on => Told.Add($"{name} {(on ? "on" : "off")}"));
        return toggle;
    }

    [Fact]
    public void It_tells_real_changes_from_taps_and_from_code()
    {
        var toggle = Make("sound", 0);
        Tap(0);
        toggle.IsOn = true;
        toggle.IsOn = false;
        toggle.Interactable = false;
        Tap(0);
        Assert.Equal(["sound on", "sound off"], Told);
    }

    [Fact]
    public void A_copied_group_keeps_its_choice_and_leaves_the_first_one_alone()
    {
        var group = new Node("group").Add<ToggleGroup>();
        var toggles = new[] { Make("30", -100), Make("60", 100) };
        foreach (var toggle in toggles)
        {
            // Copying a node takes along what lies below it, so the toggles must be in the group's
            // node to be copied with it.
            toggle.Node.MoveTo(group.Node);
            toggle.Group = group;
        }
        toggles[0].IsOn = true;

        var copy = group.Node.Copy();
        // The copy's choice must point to its own toggle, not to the one it was copied from.
        Assert.Same(copy[0], copy.Get<ToggleGroup>()!.Chosen!.Node);
        copy[1].Get<Toggle>()!.IsOn = true;
        Assert.Same(copy[1], copy.Get<ToggleGroup>()!.Chosen!.Node);
        Assert.Same(toggles[0], group.Chosen);
    }

    [Fact]
    public void In_a_group_the_old_one_goes_off_before_the_new_one_goes_on()
    {
        var group = new Node("group").Add<ToggleGroup>();
        var thirty = Make("30", -100);
        var sixty = Make("60", 100);
        // Switched on before it joins, so the group begins with a choice.
        thirty.IsOn = true;
        thirty.Group = sixty.Group = group;
        Told.Clear();

        Tap(100);
        // Without the pause the next tap would count as part of a double click and prove nothing.
        Pause(0.5);
        Tap(100);
        // Neither the second tap nor code can take away the only choice, so nothing more is told.
        sixty.IsOn = false;
        Assert.Equal(["30 off", "60 on"], Told);
        Assert.Same(sixty, group.Chosen);

        group.AllowsNone = true;
        Pause(0.5);
        Tap(100);
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_template_says_how_it_begins_and_which_method_takes_the_value()
    {
        // The template names Options as a component, and it is found by that name only once its
        // assembly is registered.
        ComponentTypes.Register(typeof(Options).Assembly);
        Write(
            "Options.txt",
            """
            Node Options
                + Options
                Node Rates
                    + ToggleGroup
                Toggle Thirty group=Rates change=Choose(30)
                    Node Mark
                Toggle Sixty group=Rates on=yes change=Set
                    Node Mark
            """
        );
        var options = Stage.Assets.Template("Options").Create<Options>();
        // Not a list but a query: the marks' states are read anew at each assertion.
        var marks = options.Node.GetAllBelow<Toggle>().Select(toggle => toggle.Mark!);
        Assert.Equal([false, true], marks.Select(mark => mark.Active));
        // Beginning with on=yes is no change, so no method is called.
        Assert.Empty(options.Calls);

        options.Node.Find("Thirty")!.Get<Toggle>()!.IsOn = true;
        // Set takes the toggle's new value, Choose the number written in the template. The old
        // toggle goes off first.
        Assert.Equal(["set False", "choose 30"], options.Calls);
        Assert.Equal([true, false], marks.Select(mark => mark.Active));
    }

    [Fact]
    public void A_copy_of_one_that_is_on_and_disabled_can_still_change()
    {
        var (on, off) = (Picture("on"), Picture("off"));
        var toggle = new Node("toggle").Add<Toggle>();
        toggle.Node.Add<Image>().Picture = off;
        toggle.WhenOn = on;
        toggle.IsOn = true;
        toggle.Interactable = false;

        var copy = toggle.Node.Copy().Get<Toggle>()!;
        var face = copy.Get<Image>()!;
        Assert.Same(on, face.Picture);
        Assert.Equal(Look.Worn, face.Look);
        copy.Interactable = true;
        copy.IsOn = false;
        // The copy was made while the other picture was showing. It must still know the one for
        // off, or it would keep the wrong face.
        Assert.Same(off, face.Picture);
        Assert.Equal(Look.Plain, face.Look);
    }

    private static Picture Picture(string name)
    {
        using var bitmap = new SkiaSharp.SKBitmap(2, 2);
        return new(name, SkiaSharp.SKImage.FromBitmap(bitmap));
    }

    private sealed class Options : Component
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// Found by its name in the template, so renaming it here breaks the test and not the
        /// build.
        /// </summary>
        private void Set(bool on) => Calls.Add($"set {on}");

        private void Choose(int rate) => Calls.Add($"choose {rate}");
    }
}
