using Engine;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

public class MotionTests : GameTest
{
    private readonly Node node;
    private int ended;

    public MotionTests() => node = new Node("Thing") { Extent = new(40, 20) };

    [Fact]
    public void A_fade_ends_once_at_its_target_also_while_the_game_stands_still()
    {
        Stage.Clock.Scale = 0;
        CanvasFader.Begin(node, isFadeOut: false, 0.2f, ignoreTimeScale: false, () => ended++);
        Play(0.5);
        Assert.Equal((0, 0f), (ended, node.Opacity));
        CanvasFader.Begin(node, isFadeOut: false, 0.2f, ignoreTimeScale: true, () => ended++);
        Play(0.1);
        Assert.InRange(node.Opacity, 0.3f, 0.7f);
        Play(0.5);
        Assert.Equal((1, 1f), (ended, node.Opacity));
    }

    [Fact]
    public void A_balloon_opens_and_closes()
    {
        var balloon = node.Add<BalloonMove>();
        balloon.SetLocalScaleZero();
        balloon.Open(0.15f, () => ended++);
        Play(0.3);
        Assert.Equal((1, 1f), (ended, node.Scale.X));
        balloon.Close(0.2f, () => ended++);
        Play(0.3);
        Assert.Equal((2, 0f), (ended, node.Scale.X));
    }

    [Fact]
    public void What_slides_in_leaves_four_images_behind_it_that_vanish()
    {
        var parent = new Node("Room");
        node.MoveTo(parent);
        node.Add<CutInOut>().StartFadeIn(0.4f, new(100, 0), createAfterImage: true);
        Play(0.45);
        Assert.Equal(5, parent.ChildCount);
        Assert.Same(node, parent[4]);
        Play(0.6);
        Assert.Equal((1, 100f), (parent.ChildCount, node.Position.X));
    }

    [Theory]
    [InlineData(0, 0.5, 0)]
    [InlineData(0.4f, 0.5, 0.4f)]
    [InlineData(0.4f, 1, 1)]
    public void Blinking_swings_between_the_own_opacity_and_a_share(float ratio, double seconds, float opacity)
    {
        var image = node.Add<Image>();
        var blink = node.Add<BlinkGraphic>();
        blink.goalRatio = ratio;
        Play(seconds);
        Assert.Equal(opacity, image.Colour.A, 0.03f);
    }
}
