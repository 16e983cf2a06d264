/*
 * Checks when Stage.LooksChanged asks for a new picture. Each call answers for the time since the
 * call before and uses the news up, so a test calls it once to clear the state, then changes
 * something and asks again. DrawnAmong does this over a run of frames and counts the times the
 * answer is yes.
 */
using System.Numerics;

namespace Engine.Tests.Drawing;

/// <summary>A frame that looks like the one before is not drawn again.</summary>
public class RestTests : StageTest
{
    private readonly Node node;

    public RestTests()
    {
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
        // These run in order on the same nodes. An entry must differ visibly from the state left
        // by those before it, or the loop fails with its number.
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

    /// <summary>
    /// At 200 a step is 3.3 units and all 60 frames are drawn; at 10 it is 0.17 and about every
    /// third is; at 1 the whole run covers one unit.
    /// </summary>
    [Theory]
    [InlineData(200, 60, 60)]
    [InlineData(10, 18, 26)]
    [InlineData(1, 5, 10)]
    public void The_slower_something_moves_the_fewer_frames_show_it_and_at_rest_it_stands_where_it_belongs(int speed, int least, int most)
    {
        node.Add<Image>().Colour = Colour.White;
        Stage.LooksChanged();
        Assert.InRange(DrawnAmong(60, () => node.Position += new Vector2(speed / 60f, 0)), least, most);

        // A last step that is too short to be seen is drawn once nothing follows it.
        DrawnAmong(2);
        node.Position += new Vector2(0.1f, 0);
        Assert.Equal(0, DrawnAmong(1));
        Assert.Equal(1, DrawnAmong(30));
    }

    private int DrawnAmong(int frames, Action? move = null)
    {
        int drawn = 0;
        for (int i = 0; i < frames; i++)
        {
            move?.Invoke();
            Frame();
            // Asked once per frame, because a second call would find the news already used.
            drawn += Stage.LooksChanged() ? 1 : 0;
        }
        return drawn;
    }
}
