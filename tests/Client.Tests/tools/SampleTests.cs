/*
 * Shows the samples that need no server, one per test case, takes each through its states and
 * gathers what is wrong with its layout: texts, windows of balloons and gaps that let taps
 * through. The finders read the live stage, so frames are played before them to let things load
 * and settle. Further tests give the text finders small labels of known size and check that they
 * report these and no others.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.Shared;

namespace Client.Tests.tools;

public class SampleTests : GameTest
{
    public static TheoryData<string> Samples =>
        [
            // Those that play on a server of their own have tests with one.
            .. PictureTaker.Samples.Where(sample => !sample.IsOnline).Select(sample => sample.GetType().Name),
        ];

    /// <summary>What goes wrong is logged, a missing picture too, and fails the test at its end.</summary>
    [Theory]
    [MemberData(nameof(Samples))]
    public void Each_shows_without_an_error_in_all_its_states(string name)
    {
        // Names of classes are the keys, so two samples with the same simple name would make this
        // throw.
        var sample = PictureTaker.Samples.Single(sample => sample.GetType().Name == name);
        sample.Show(Stage);
        Play(0.2);
        // Without an open screen taps are meant to reach the scene, so holes are looked for only
        // when one is open.
        if (ScreenManager.isOpenAnyScreen)
            Assert.Empty(FindHoles());
        List<string> faults = [.. TextFit.FindOverflows(Stage), .. TextFit.FindTooManyLines(Stage)];
        PlayLoading(1);
        faults.AddRange(FindTooSmall());
        faults.AddRange(FindOffScreen());
        foreach (string state in sample.States)
        {
            sample.Enter(Stage, state);
            Play(0.2);
            faults.AddRange(TextFit.FindOverflows(Stage));
            faults.AddRange(TextFit.FindTooManyLines(Stage));
            // After the last state no other is entered, so it gets no further second to arrive.
            if (state != sample.States[^1])
                PlayLoading(1);
            faults.AddRange(FindTooSmall());
            faults.AddRange(FindOffScreen());
        }
        // One fault may turn up again in each state. It is told once, and together with all the
        // others.
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct()));
    }

    /// <summary>What is still growing has another size a moment later.</summary>
    private List<string> FindTooSmall()
    {
        var small = TextFit.FindTooSmall(Stage).ToList();
        if (small.Count == 0)
            return small;
        Play(0.05);
        // The size is part of each message, so only what reads the same both times is kept. A text
        // at 9.6 that has grown to 10.4 drops out.
        return [.. small.Intersect(TextFit.FindTooSmall(Stage))];
    }

    /// <summary>Windows of switches that open beyond the edge, where nobody reaches them. A list that still slides in has another place a moment later.</summary>
    private List<string> FindOffScreen()
    {
        var found = Find();
        if (found.Count == 0)
            return found;
        Play(0.5);
        // The second search counts alone. Messages hold the place, so something that is still
        // moving would never match itself.
        return Find();

        List<string> Find()
        {
            var hidden = new List<string>();
            foreach (var balloon in Stage.Root.GetAllBelow<Balloon>())
            {
                balloon.Show();
                var window = balloon.Node.Find("WindowGO")!;
                var place = window.ToStage(window.Rect.Centre);
                // Places are measured from the middle of the stage. On one 1000 wide, a window 200
                // wide may have its centre up to 400 from the middle; at 401 its edge is outside.
                if (
                    Math.Abs(place.X) + window.Width / 2 > Stage.DesignSize.X / 2
                    || Math.Abs(place.Y) + window.Height / 2 > Stage.DesignSize.Y / 2
                )
                    hidden.Add($"{balloon.Node} opens off the screen, round {place}");
                balloon.Hide();
            }
            return hidden;
        }
    }

    /// <summary>Where a tap on the open screen would reach the scene under it.</summary>
    private List<Vector2> FindHoles()
    {
        // A node as large as the stage stands in for the scene under the screen. Wherever it is
        // the one hit, nothing above has caught the tap.
        var scene = new Node("Scene", SceneLoader.Instance.mainContentGO) { Extent = Stage.DesignSize };
        scene.Add<TapArea>();
        Frame();
        // This makes 11 by 7 places, 77 in all, from -5/12 to 5/12 of the width and -3/8 to 3/8 of
        // the height, so the outermost edge is not probed.
        var places =
            from x in Enumerable.Range(-5, 11)
            from y in Enumerable.Range(-3, 7)
            select new Vector2(x * Stage.DesignSize.X / 12, y * Stage.DesignSize.Y / 8);
        List<Vector2> holes = [.. places.Where(place => Stage.HitTest(place) == scene)];
        // Left standing, it would take part in the checks that follow.
        scene.Destroy();
        return holes;
    }

    /// <summary>A state is entered from a screen that has come, however long the disk takes.</summary>
    private void PlayLoading(double seconds)
    {
        for (double played = 0; played < seconds; played += 1.0 / 60)
        {
            Frame();
            PictureTaker.AwaitAssets(Stage);
        }
    }

    [Fact]
    public void A_text_that_reaches_beyond_its_panel_is_found()
    {
        var panel = new Node("panel") { Extent = new(80, 20) };
        panel.Add<Image>();
        var label = new Node("word", panel).Add<Label>();
        label.Text = "短い";
        Assert.Empty(TextFit.FindOverflows(Stage));
        label.Text = "札に書ききれないほど長い言葉";
        Assert.Contains("reaches beyond 'panel'", Assert.Single(TextFit.FindOverflows(Stage)));
    }

    [Fact]
    public void A_text_with_more_lines_than_there_is_room_for_is_found_before_it_is_shown()
    {
        // Two lines fit into 44, give or take the 3 that are allowed, and the third does not. The
        // node is inactive, so this also shows that hidden labels are measured.
        var label = new Node("word") { Extent = new(100, 44), Active = false }.Add<Label>();
        label.Text = "一行め\n二行め";
        Assert.Empty(TextFit.FindTooManyLines(Stage));
        label.Text += "\n三行め";
        Assert.Contains("where there is room for 44", Assert.Single(TextFit.FindTooManyLines(Stage)));
    }

    [Fact]
    public void A_text_in_a_part_that_is_scaled_down_is_found()
    {
        // The scale counts: 16 becomes 12.8, which is still enough, and 14 becomes 11.2, which is
        // reported.
        var part = new Node("part") { Scale = new(0.8f) };
        var label = new Node("word", part).Add<Label>();
        label.Text = "読めない";
        label.Size = 16;
        Assert.Empty(TextFit.FindTooSmall(Stage));
        label.Size = 14;
        Assert.Contains("is only 11.2 high", Assert.Single(TextFit.FindTooSmall(Stage)));
    }

    [Fact]
    public void A_wrong_name_is_told()
    {
        var failure = Assert.Throws<ContentException>(() => PictureTaker.Show(Stage, "Nobody"));
        Assert.StartsWith("There is no scene, screen or dialog 'Nobody'. There are: ", failure.Message);
        Assert.Contains(" Home, ", failure.Message);
    }
}
