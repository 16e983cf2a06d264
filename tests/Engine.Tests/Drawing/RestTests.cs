namespace Engine.Tests.Drawing;

/// <summary>A frame that looks like the one before is not drawn again.</summary>
public class RestTests : StageTest
{
    private readonly Node node;

    public RestTests()
    {
        FontShelf.Shared.Folder = TestFiles.Fonts;
        node = new("plate") { Extent = new(40) };
    }

    [Fact]
    public void What_rests_looks_the_same_and_each_change_that_is_seen_tells()
    {
        var image = node.Add<Image>();
        image.Colour = Colour.White;
        var label = new Node("label", node).Add<Label>();
        var number = new Node("number", node).Add<NumberLabel>();
        label.Text = "夜";
        var changes = new Action[]
        {
            () => node.Position = new(3, 0),
            () => node.Opacity = 0.5f,
            () => node.Extent = new(50),
            () => image.Colour = Colour.Black,
            () => image.Fill = 0.5f,
            () => label.Text = "昼",
            () => label.Edge = 2,
            () => number.Value = 7,
            () => node.Add<Mask>().Corner = 3,
            () =>
                new Node("behind") { Extent = new(9), Index = 0 }
                    .Add<Image>()
                    .Colour = Colour.White,
        };
        Stage.LooksChanged();
        for (int i = 0; i < changes.Length; i++)
        {
            Frame();
            Assert.False(Stage.LooksChanged());
            changes[i]();
            Assert.True(Stage.LooksChanged(), $"change {i} was not seen");
        }
    }

    [Fact]
    public void What_is_not_seen_may_change_as_it_likes()
    {
        node.Add<Image>();
        node.Opacity = 0;
        Stage.LooksChanged();
        node.Position = new(3, 0);
        Assert.False(Stage.LooksChanged());
    }
}
