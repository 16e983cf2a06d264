/*
 * Plays clips on a figure of up to three parts and checks which parts are seen, where they stand,
 * and when the effect and end calls come. The constructor writes a picture and a figure file,
 * loads them as a sheet and runs one frame, after which the figure is playing "wait" without being
 * told to. Tests then move time on with Frame and read the parts, the list of names in Drawn, or
 * the calls gathered in heard.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Figures;

public class FigureTests : StageTest
{
    private readonly List<string> heard = [];
    private readonly Figure figure;

    /// <summary>
    /// The first number is the part's place in the file's list: 0 body, 1 head, 2 hat. The order of
    /// the poses within a key is the order of drawing, from back to front.
    /// </summary>
    private static FigurePose Body => new(0, Vector2.Zero, 0, Vector2.One, 1);

    private static FigurePose Head(float height) => new(1, new(0, height), 0, Vector2.One, 1);

    private static FigurePose Hat => new(2, Vector2.Zero, 0, Vector2.One, 1);

    /// <summary>The parts that are seen, from back to front.</summary>
    private IEnumerable<string> Drawn =>
        figure.Node.Children.ToArray().Where(static part => part.Opacity > 0).Select(static part => part.Name);

    public FigureTests()
    {
        // "wait" lifts the head from 10 to 20 within half a second; "attack" lasts 0.4 s, does not
        // loop and has its effect at 0.2 s.
        var clips = new Dictionary<string, FigureClip>
        {
            ["wait"] = new(1, true, null, 0, [new(0, [Body, Head(10)]), new(0.5f, [Body, Head(20)])]),
            ["attack"] = new(0.4f, false, 0.2f, 0, [new(0, [Head(0), Body])]),
            ["hide"] = new(1, true, null, 0, [new(0, [Body])]),
            ["hat"] = new(1, true, null, 0, [new(0, [Hat, Body])]),
        };
        var file = new FigureFile(
            100,
            [new("body", 0, 0, 8, 8, new(4, 8)), new("head", 0, 0, 8, 8, new(4, 8)), new("hat", 0, 0, 8, 8, new(4, 8))],
            clips
        );
        using var picture = new SKBitmap(8, 8);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        Write("hero.png", "");
        File.WriteAllBytes(PathOf("hero.png"), data.ToArray());
        File.WriteAllBytes(PathOf("hero.figure"), file.Write());
        figure = new Node("hero").Add<Figure>();
        // The files are named in small letters, so this also shows that case does not matter.
        figure.Sheet = Stage.Assets.Figure("HERO");
        Frame();
    }

    [Fact]
    public void Parts_are_objects_that_the_clip_moves()
    {
        Frame(0.25);
        // A quarter second is halfway between the keys at 0 and 0.5, hence 15. The tolerance of
        // 0.5 units equals 0.025 s of the clip.
        Assert.Equal(15, figure.Part("head")!.Position.Y, 0.5f);
    }

    [Fact]
    public void The_effect_comes_in_the_clip_and_the_end_after_it()
    {
        Play("attack");
        Frame(0.1);
        Assert.Empty(heard);
        Frame(0.15);
        Assert.Equal(["effect"], heard);
        Frame(0.2);
        Assert.Equal(["effect", "end"], heard);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.2, 0.5)]
    public void What_another_clip_does_not_show_goes_at_once_or_softly(double softness, double left)
    {
        // With a softness of 0.2 the head is still whole after 0.05 s, as the test with the hat
        // shows, half gone after 0.15 and gone after 0.2.
        figure.Softness = (float)softness;
        figure.Play("hide", loop: true);
        Frame(0.15);
        Assert.Equal(left, figure.Part("head")!.Opacity, 0.01);
        Assert.Equal(1, figure.Part("body")!.Opacity);
        Frame(0.05);
        Assert.Equal(0, figure.Part("head")!.Opacity);
        figure.Play("wait", loop: true);
        Frame(0.1);
        Assert.Equal(1, figure.Part("head")!.Opacity, 0.01);
    }

    [Fact]
    public void What_still_fades_stays_before_what_it_lay_on_although_the_new_clip_has_another_order()
    {
        figure.Softness = 0.2f;
        figure.Play("hat", loop: true);
        Frame(0.05);
        Assert.Equal(1, figure.Part("head")!.Opacity);
        Assert.Equal(["hat", "body", "head"], Drawn);
    }

    [Fact]
    public void A_looping_clip_that_plays_already_is_left_alone()
    {
        Frame(0.25);
        figure.Play("wait", loop: true);
        // Starting the clip afresh would have put the head back to 10.
        Assert.Equal(15, figure.Part("head")!.Position.Y, 0.5f);
    }

    [Fact]
    public void A_single_clip_that_does_not_exist_sends_its_event_and_its_end_in_the_next_frame()
    {
        Play("dance");
        Assert.Empty(heard);
        Frame();
        Assert.Equal(["effect", "end"], heard);
    }

    [Fact]
    public void The_end_of_a_clip_that_does_not_exist_is_not_taken_for_that_of_the_next_one()
    {
        Play("dance");
        figure.Play("attack", ended: () => heard.Add("end of the attack"));
        Frame();
        // The second Play comes before the frame that would have delivered the calls for "dance",
        // and drops them.
        Assert.Empty(heard);
    }

    [Fact]
    public void The_end_call_may_start_the_next_clip_with_an_end_of_its_own()
    {
        // The first end falls in the second frame, at 0.66 s; the second attack needs 0.4 s more
        // and is over by 1.32 s.
        figure.Play("attack", ended: () => figure.Play("attack", ended: () => heard.Add("second end")));
        Frame(0.33);
        Frame(0.33);
        Assert.Empty(heard);
        Frame(0.33);
        Frame(0.33);
        Assert.Equal(["second end"], heard);
    }

    [Fact]
    public void Whoever_waits_for_the_end_hears_of_it_though_another_listener_fails()
    {
        figure.OnEffect(() => throw new InvalidOperationException("effect"));
        Play("dance");
        Frame();
        Assert.Equal(["effect", "end"], heard);
        Expect("effect");
    }

    [Fact]
    public void A_clip_may_change_what_lies_in_front()
    {
        Assert.Equal(["body", "head"], Drawn);
        figure.Play("attack");
        Assert.Equal(["head", "body"], Drawn);
    }

    /// <summary>
    /// Adds a further effect listener with each call, so a test should use it once.
    /// </summary>
    private void Play(string clip)
    {
        figure.OnEffect(() => heard.Add("effect"));
        figure.Play(clip, ended: () => heard.Add("end"));
    }
}
