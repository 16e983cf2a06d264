/*
 * Plays tweens and small motion components on one bare node and compares opacity, scale, position
 * or shown letters after a stretch of simulated time. Each test adds what it needs to the shared
 * node, lets Play or Frame advance the game and reads the result. End callbacks count up in ended,
 * so one that comes twice fails just like one that never comes. xUnit builds a new instance for
 * each test, so node and counter start fresh.
 */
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
        // The same fade now disregards the stopped clock: half of its 0.2 s gives about 0.5. The
        // stalled first fade must add no call of its own, so ended is 1 and not 2.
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
        // Starts away from the target of 1, or the check after opening would prove nothing.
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
        // Index 4 is the last child, so the four images were put in front of the node in the order
        // of children, not behind it.
        Assert.Same(node, parent[4]);
        Play(0.6);
        Assert.Equal((1, 100f), (parent.ChildCount, node.Position.X));
    }

    [Fact]
    public void What_fades_out_is_seen_once_it_is_played()
    {
        var image = node.Add<Image>();
        var fade = node.Add<AlphaFadeOut>();
        Play(0.1);
        Assert.Equal(0, image.Colour.A);
        fade.PlayFadeOut();
        Play(0.1);
        Assert.Equal(1, image.Colour.A);
        // No frame passes before the next check: completing must take effect at once.
        fade.ForceCompleteAlphaFadeOutTween();
        Assert.Equal(0, image.Colour.A);
    }

    [Fact]
    public void A_ring_that_goes_out_fades_itself_and_nothing_else_of_its_object()
    {
        var image = node.Add<Image>();
        image.Colour = Colour.White.WithOpacity(0.8f);
        node.Add<ScalingAlphaFadeOut>();
        Play(0.25);
        // The fade works on the image's colour, from 0.8 down to 0.6; had it used the node's
        // opacity, that would no longer be 1.
        Assert.Equal((0.6f, 1f), (MathF.Round(image.Colour.A, 1), node.Opacity));
        Assert.InRange(node.Scale.X, 0.4f, 0.6f);
        image.Enabled = false;
        var scale = node.Scale;
        Play(0.1);
        Assert.Equal(scale, node.Scale);
    }

    [Fact]
    public void Letters_gain_their_strength_one_after_the_other()
    {
        var label = node.Add<Label>();
        var sending = node.Add<TextAlphaSending>();
        sending.Initialize("おにぎり");
        var seen = new List<(int?, float)>();
        while (!sending.IsEnd)
        {
            Frame();
            seen.Add((label.ShownCharacters, label.NewestOpacity));
        }
        // Each letter takes two frames, at 0 and at 0.8. Four letters make eight, and a ninth
        // frame reports the end with no letter limit and full strength.
        Assert.Equal([(1, 0f), (1, 0.8f), (2, 0f)], seen[..3]);
        Assert.Equal((9, (null, 1f)), (seen.Count, seen[^1]));
    }

    /// <summary>
    /// A whole swing lasts one second: at 0.5 s the opacity is at the share, at 1 s it is back at
    /// its own.
    /// </summary>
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
