/*
 * Runs clips cut from a picture sheet, as a unit in a camera's world and on a canvas, and also
 * those of a boss and an effect. The constructor builds the unit; Motions supplies small hand-made
 * data for it and for the canvas clip, so that the expected numbers can be worked out. Tests start
 * a motion by its label, let time pass and read the image, the label or the number of callbacks.
 */
using Engine;
using Orvane.SwfMovieClip;
using static Orvane.SwfMovieClip.SwfMovieClipBase;

namespace Client.Tests.ui.widgets;

public class MovieClipTests : GameTest
{
    private readonly UnitMovieClip clip;
    private int ended;

    public MovieClipTests()
    {
        var view = new Node("View") { Extent = new(200) };
        var world = new Node("World", view);
        view.Add<Camera>().World = world;
        clip = new Node("Moth", world).Add<UnitMovieClip>();
        clip.Initialize(Stage.Assets.Picture("controls/sheet-moth"), Motions());
        Frame();
    }

    /// <summary>Ten pictures, of which the first five show something.</summary>
    private static MotionData Motions() =>
        new(
            new("test", 240, 48, null),
            [new(0, 0, 60, 48), new(60, 0, 60, 48)],
            [
                .. new[] { "stay_f", "walk_f", "walk_b" }.Select(static name => new Motion(
                    name,
                    10,
                    [new(0, 1, 10, 0), new(5, -1, 0, 0)],
                    [new(3, "")]
                )),
            ]
        );

    /// <summary>
    /// Looked up at each use, hidden nodes included, because tests read it while the motion shows
    /// nothing as well.
    /// </summary>
    private Image Shown => clip.Node.GetBelow<Image>(hiddenToo: true)!;

    /// <summary>
    /// A pass of ten pictures lasts about a third of a second. It is in its visible half at 0.1 s
    /// and in its empty half at 0.25 s; by 1.05 s a loop has turned three times.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void A_motion_ends_once_or_at_every_turn(bool loops, int ends)
    {
        clip.GotoAndPlay("stay_f", loops, 1, () => ended++);
        Play(0.1);
        Assert.True(Shown.Enabled);
        Play(0.15);
        Assert.False(Shown.Enabled);
        Play(0.8);
        Assert.Equal(ends, ended);
    }

    [Fact]
    public void An_event_is_told_once_in_a_pass_and_missed_by_a_frame_that_is_too_long()
    {
        int told = 0;
        var player = clip.Get<WorldSwfMovieClip>()!;
        player.SetEvent(() => told++);
        clip.GotoAndPlay("stay_f", false, 1, null);
        Play(0.3);
        Assert.Equal(1, told);
        clip.GotoAndPlay("stay_f", false, 1, null);
        // One step of 0.2 s leads from the start past picture 3, which is due at about 0.1 s, and
        // the event is not made up for.
        Frame(0.2);
        Frame(0.2);
        Assert.Equal(1, told);
    }

    [Fact]
    public void Who_walks_can_turn_and_who_stands_can_not()
    {
        clip.GotoAndPlay("stay_f", true, 1, null);
        // Without a walking label the assignment has no effect: neither label nor mirroring
        // changes.
        clip.walkDirection = UnitMovieClip.WalkDirection.FrontRight;
        Assert.Equal(("stay_f", false), (clip.currentLabel, clip.reverse));

        clip.GotoAndPlay("walk_b", true, 1, null);
        Frame();
        Assert.Equal(UnitMovieClip.WalkDirection.BackLeft, clip.walkDirection);
        var (left, part) = (Shown.Node.Position.X, Shown.Part);
        // Turning from back left to front right changes both things at once: the label becomes
        // walk_f and the picture is mirrored.
        clip.walkDirection = UnitMovieClip.WalkDirection.FrontRight;
        Frame();
        Assert.Equal(("walk_f", UnitMovieClip.WalkDirection.FrontRight), (clip.currentLabel, clip.walkDirection));
        // Mirrored round the place where it stands.
        Assert.Equal(-left, Shown.Node.Position.X + Shown.Node.Extent.X, 0.01f);
        // The mirrored part starts at the old right edge and has a negative width: a part from 0
        // with width 60 becomes one from 60 with width -60.
        Assert.Equal((part.Right, -part.Width), (Shown.Part.Left, Shown.Part.Width));
    }

    [Fact]
    public void In_the_interface_it_turns_round_its_own_middle()
    {
        var onCanvas = new Node("Canvas").Add<CanvasSwfMovieClip>();
        onCanvas.Initialize(Stage.Assets.Picture("controls/sheet-moth"), Motions());
        Frame();
        // The 10 is the picture's offset in Motions. Mirroring flips the sign of 10 - 64, so the
        // node stands 54 to the left of 32 (-22) and then 54 to the right of it (86).
        Assert.Equal((10f - 64 + 32, 0f), (onCanvas.Node.Position.X, onCanvas.Node.Pivot.X));
        onCanvas.reverse = true;
        Frame();
        Assert.Equal((64f - 10 + 32, 1f), (onCanvas.Node.Position.X, onCanvas.Node.Pivot.X));
    }

    [Fact]
    public void A_boss_obeys_the_same_words_and_tells_when_he_has_done()
    {
        var boss = new Node("Boss").Add<EnemyMovieClip>();
        // Asked for before anything is initialised: the request must be kept and played once the
        // figure is ready.
        boss.GotoAndPlay("astay_f", true, 1, null);
        boss.Initialize("enemy_0013");
        PlayUntil(boss.IsReadyCheck, "the boss");
        var figure = boss.Node.GetBelow<Figure>()!;
        Assert.Equal("wait", figure.Clip);

        boss.GotoAndPlay("attack_f", false, 1, () => ended++);
        // The boss's motion lasts as long as the figure's own clip, so the wait is taken from
        // there with a little to spare.
        Play(figure.LengthOf("attack") + 0.1);
        Assert.Equal(1, ended);
        // A label the boss has no clip for throws instead of being passed over.
        Assert.Throws<ArgumentException>(() => boss.GotoAndPlay("walk_f", true, 1, null));

        boss.SetStoneMaterial();
        Assert.Equal((true, Look.Grey), (figure.Paused, figure.Node.GetBelow<Image>()!.Look));
    }

    [Fact]
    public void An_effect_plays_nothing_but_itself()
    {
        var effect = new Node("Effect").Add<EffectMovieClip>();
        Assert.Throws<ArgumentException>(() => effect.GotoAndPlay("stay_f", true, 1, null));
        Assert.NotNull(effect);
    }
}
