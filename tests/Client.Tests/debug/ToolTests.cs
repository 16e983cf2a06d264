/*
 * Checks the developers' tools and test scenes: names of sounds, console, debug buttons, image
 * loading, cut-ins, log text, enemies and the sound player. The scene tests put a sample on Stage,
 * let time run with Frame, Play or PlayUntil, press buttons by name and then read the nodes that
 * are left. Tracing and its listeners, like the master rows, are state beyond a single test, so
 * tests that touch them also put them back or let them go.
 */
using Engine;
using Orvane.Core;
using Orvane.LocalDebug;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;

namespace Client.Tests.debug;

public class ToolTests : GameTest
{
    [Fact]
    public void Every_effect_and_voice_has_a_name_of_its_own_that_leads_to_a_file()
    {
        // The counts and both ends of the table are fixed on purpose: whoever adds or removes a
        // name must change them here too.
        Assert.Equal(1756, SEName.names.Length);
        Assert.Equal(("se_battleunit_1013_attack", "vo_op_81"), (SEName.names[0], SEName.names[^1]));
        // Sorting and dropping doubles must give the table back unchanged, so this one line proves
        // both ordinal order and uniqueness.
        Assert.Equal(SEName.names.Order(StringComparer.Ordinal).Distinct(), SEName.names);
        Assert.DoesNotContain(SEName.names, static name => SoundNames.PathOf(name) is null);
        // The group is the second piece between underscores: "se_battleunit_1013_attack" counts
        // for "battleunit", "vo_op_81" for "op". A name without an underscore would throw here.
        var groups = SEName.names.CountBy(static name => name.Split('_')[1]).ToDictionary();
        Assert.Equal(
            (85, 98, 161, 82, 11, 81),
            (groups["battleunit"], groups["chip"], groups["ef"], groups["ev"], groups["loginpoem"], groups["op"])
        );
    }

    [Fact]
    public void The_console_shows_what_came_while_it_was_hidden_but_no_more_than_the_newest()
    {
        new DeveloperToolsSample().Show(Stage);
        Frame();
        // The last line alone is an error, so that its red colour can be looked for below.
        for (int i = 1; i <= 150; i++)
            Log.Trace($"line {i}.", i == 150 ? LogKind.Error : LogKind.Log);

        Find("DebugModeToggle").Get<Toggle>()!.IsOn = true;
        Tap("DrawLogButton");
        Play(0.1);

        string shown = Find("Console").Find("Text")!.Get<Label>()!.Text;
        // Of 150 lines the newest hundred are 51 to 150. Checking 50 and 51 together pins that
        // border from both sides.
        Assert.DoesNotContain("line 50.", shown);
        Assert.Contains("line 51.", shown);
        Assert.Contains("<color=red>line 150.</color>\n--\n", shown);
        Log.IsTracing = false;
    }

    [Fact]
    public void Developers_see_their_tools_or_none_of_them()
    {
        Orvane.Tools.SampleGame.LogIn();
        new DeveloperToolsSample().Show(Stage);
        var app = Orvane.Core.App.Instance!;
        app.OnToggleDebugMode(true);
        Play(0.1);
        Assert.True(IsShown("FpsCounter(Clone)"));
        Tap("FpsCounterButton");
        Assert.False(IsShown("FpsCounter(Clone)"));
        // The same button opens the window at the first tap and removes it at the second.
        foreach (bool isThere in new[] { true, false })
        {
            Tap("DebugStoryButton");
            Assert.Equal(isThere, IsShown("DebugPlayStory(Clone)"));
            Pause();
        }
        app.OffDebugButton();
        Assert.False(IsShown("RankUpButton"));
        app.OnDebugButton();
        Tap("RankUpButton");
        Play(0.5);
        Assert.True(IsShown("PlayerRankUpDialog(Clone)"));
        Log.IsTracing = false;
    }

    [Fact]
    public void The_only_event_of_the_rows_opens_for_ten_seconds()
    {
        new DeveloperToolsSample().Show(Stage);
        SampleGame.LogIn();
        // Taken before ForgetRows, so what is cut and changed below are the rows that stood at
        // login.
        var events = MasterVO.Instance.event_masters;
        // Other tests share the rows.
        SampleGame.ForgetRows();
        events.RemoveRange(1, events.Count - 1);
        // The end lies in the furthest past, so the event can only be open later because the
        // button moved it.
        events[0].endAt = DateTime.MinValue;
        Frame();
        Find("DebugModeToggle").Get<Toggle>()!.IsOn = true;
        Tap("StartInfluenceBattleButton");
        Assert.True(events[0].isOpen);
        Time.Advance(15);
        Assert.Equal((false, true), (events[0].isOpen, events[0].isClose));
    }

    [Fact]
    public void A_key_that_the_catalogue_does_not_know_leaves_its_image_empty()
    {
        new TestAddressablesSample().Show(Stage);
        PlayUntil(() => Stage.Root.GetBelow<TestAddressablesSceneController>() != null, "the test");
        var image = new Node("Image", Stage.Root).Add<Image>();

        Stage.Root.GetBelow<TestAddressablesSceneController>()!.IsLoadTexture(image, "Assets/BundleAssets/texture2d/none.png");
        Play(0.5);

        Assert.Null(image.Picture);
    }

    [Fact]
    public void After_a_login_the_first_fighter_and_the_first_spell_are_chosen()
    {
        new CutinTestSample().Show(Stage);

        // Single throws when a list has no chosen entry or several, so this also proves one choice
        // in each of exactly two lists.
        Assert.Equal(
            [App.core.unitVOs[0].unitMaster.name, MasterVO.Instance.active_ability_masters.Find(static row => row.magic_flg)!.name],
            Stage.Root.GetAllBelow<ChoiceList>().Select(static list => list.tableData.Single(static choice => choice.IsChosen).Name)
        );
        Log.IsTracing = false;
    }

    [Fact]
    public void A_table_is_written_row_by_row()
    {
        string told = "";
        Log.IsTracing = true;
        Log.Received += Hear;
        Debugger.Array2D(
            new[,]
            {
                { "dog", "cat" },
                { "day", "night" },
            }
        );
        // Both conversions of the local function share method and target, so the delegates are
        // equal and this really removes the listener. Left in place, it would go on hearing later
        // messages.
        Log.Received -= Hear;
        Log.IsTracing = false;
        Assert.Equal("dog, cat\nday, night", told);

        // Each message overwrites the one before, so the whole table has to arrive as a single
        // message.
        void Hear(string condition, string stackTrace, LogKind type) => told = condition;
    }

    [Fact]
    public void An_enemy_strikes_as_often_as_he_is_asked_to_and_tells_when_the_blow_lands()
    {
        new EnemyTestSample().Show(Stage);
        Frame();
        int blows = 0;
        Log.IsTracing = true;
        Log.Received += Count;
        var enemies = Stage.Root.GetBelow<EnemyTest>()!;
        enemies.Node.Find("Content")![3].Get<Button>()!.Press();
        PlayUntil(() => enemies.Node.GetBelow<Figure>() != null, "the enemy");

        // Two seconds after each order let the blow land before the next one is given.
        for (int i = 0; i < 2; i++)
        {
            enemies.OnClickAttackButton();
            Play(2);
        }

        Log.Received -= Count;
        Log.IsTracing = false;
        Assert.Equal(2, blows);

        void Count(string condition, string stackTrace, LogKind type) => blows += condition == "eventName:effect" ? 1 : 0;
    }

    /// <summary>
    /// At 13,867 characters the text stays whole. One more brings the marked form, which at 13,884
    /// is even longer than its input, and 20,000 shrink to that same length. The final z shows that
    /// the end survives.
    /// </summary>
    [Theory]
    [InlineData(13_867, 13_867)]
    [InlineData(13_868, 13_884)]
    [InlineData(20_000, 13_884)]
    public void A_long_log_loses_its_beginning(int length, int left)
    {
        string shortened = Orvane.LocalDebug.Logger.Shorten(new string('a', length - 1) + "z");
        Assert.Equal((left, left != length, 'z'), (shortened.Length, shortened.StartsWith("...(省略されました)..."), shortened[^1]));
    }

    /// <summary>
    /// Empty, unreadable, zero and negative texts all fall back to two seconds; only a positive
    /// number counts.
    /// </summary>
    [Theory]
    [InlineData("", 2)]
    [InlineData("soon", 2)]
    [InlineData("0", 2)]
    [InlineData("-1", 2)]
    [InlineData("0.5", 0.5)]
    public void A_fade_lasts_as_long_as_is_written_or_two_seconds(string text, float seconds) =>
        Assert.Equal(seconds, SoundTestSceneController.DurationOf(text));

    [Theory]
    [InlineData("MusicTab", 1)]
    [InlineData("EffectsTab", 2)]
    public void Music_that_is_played_twice_begins_anew_effects_sound_together_and_all_is_gone_when_all_stops(string tab, int rows)
    {
        new SoundTestSample().Show(Stage);
        PlayUntil(() => Stage.Root.GetBelow<SoundListItem>() != null, "the names");
        Play(1);
        Tap(tab);
        Frame();
        Tap("LoadButton");
        // Loading takes time, and the play button answers only once the sound is there.
        PlayUntil(() => Find("PlayButton").Get<Button>()!.Interactable, "the sound");
        Tap("PlayButton");
        Tap("PlayButton");
        Frame();
        Assert.Equal(rows, Stage.Root.GetAllBelow<TestPlayingSoundListItem>().Count);

        Tap("StopButton");
        Play(0.1);
        Assert.Empty(Stage.Root.GetAllBelow<TestPlayingSoundListItem>());
    }
}
