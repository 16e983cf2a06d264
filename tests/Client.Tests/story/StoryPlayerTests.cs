/*
 * Plays short made-up stories on the test stage and checks how taps, the auto mode, the log, the
 * skip button and effects move them on. As a rule a test builds its scenes with Story, Scene and
 * Line, hands them to Begin, runs frames with PlayUntil until the player reaches a mode, and lets
 * a set time pass with Play. What happened is read from Player.mode, Player.currentSceneVO, the
 * nodes on the stage and the counters Ended and TakenDown. The time between taps matters: a tap
 * that has to count as a new one comes after Pause.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.story;

public class StoryPlayerTests : StoryTest
{
    [Fact]
    public void A_skipped_story_runs_its_end_once_though_it_stands_at_its_last_scene()
    {
        // The line is the last scene, so the skip and an ordinary tap would both lead to the
        // story's end.
        Begin(Story(Scene(SceneVO.eSceneType.START), Line("終わり。")), isGoBattle: true);
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");
        Play(0.3);
        Tap("SkipButton");
        Play(0.5);
        Tap("YesButton");
        // Thirty more taps give the story that many chances to run its end again, which would
        // raise a count above one.
        for (int i = 0; i < 30; i++)
            Tap(Vector2.Zero);
        PlayToEnd();

        Assert.Equal((1, 1), (Ended, TakenDown));
    }

    [Fact]
    public void The_story_waits_while_the_reader_is_asked_whether_to_skip_it()
    {
        Begin(Story(Scene(SceneVO.eSceneType.START), Line("まだ。"), Line("つづき。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");
        Play(0.3);
        // The place is kept as a point, because the second tap has to land where the button stood,
        // whatever lies over it by then.
        var skip = Find("SkipButton").StagePosition;
        Tap(skip);
        Play(0.3);
        // Whoever taps it twice means the button, not what lies round the question.
        Tap(skip);
        Play(0.5);
        Assert.True(IsShown("YesButton"));

        // This tap hits a text and neither answer. If it reached the story, the second line would
        // be the current one below.
        Tap("MainText");
        Play(0.5);

        Assert.Equal("まだ。", Player.currentSceneVO?.message);
    }

    [Fact]
    public void A_double_click_on_a_chapters_last_card_brings_the_button_that_cuts_it_short()
    {
        // Built by hand, since Line sets no poem_name and would give the card a speaker.
        var card = new SceneVO
        {
            position_kind = SceneVO.POSITION_KIND_POEM,
            poem_name = "part-3",
            message = "第三部　了",
        };
        Begin(Story(Scene(SceneVO.eSceneType.START), card, Line("つづき。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.Animation, "the card");
        Play(0.5);
        // Two taps with 0.1 s between them make the double click. It has to bring up the button
        // and leave the card standing.
        Tap(Vector2.Zero);
        Play(0.1);
        Tap(Vector2.Zero);
        Play(0.5);

        Tap(Find("PoemSkipButton").Find("Skip")!.StagePosition);

        // No time is played after the tap, so the button itself has to take the player out of
        // Animation and on to the next line.
        Assert.Equal(StoryPlayer.Mode.WaitInput, Player.mode);
    }

    /// <summary>The first click shows the whole line, and nobody has read it yet.</summary>
    [Theory]
    [InlineData(0.15, 2)]
    [InlineData(0.3, 2)]
    [InlineData(0.25, 3)]
    public void A_double_click_leaves_no_line_unread(double pause, int clicks)
    {
        // Sixty characters, so that the first click comes while the line is still being told and
        // has something to complete.
        Begin(Story(Scene(SceneVO.eSceneType.START), Line(new string('夜', 60)), Line("つづき。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.Speaking, "the line");
        Play(0.5);
        // With 0.25 and 3 the clicks come at 0, 0.25 and 0.5 s: the last is half a second from the
        // first but only a quarter from the one before it, and still must not lead on.
        for (int i = 0; i < clicks; i++)
        {
            Tap(Vector2.Zero);
            Play(pause);
        }
        Assert.StartsWith("夜", Player.currentSceneVO?.message);

        // After the pause a single tap counts as a new one, which shows that the line was held
        // back and not stuck.
        Pause();
        Tap(Vector2.Zero);
        Assert.Equal("つづき。", Player.currentSceneVO?.message);
    }

    [Fact]
    public void A_narration_comes_back_though_somebody_entered_without_a_word()
    {
        // The empty line belongs to a speaker on the left and stands between two narrations, so
        // the narration has to give way and return.
        Begin(Story(Narration("夜。"), Line(""), Narration("まだ夜。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the first words");
        Tap(Vector2.Zero);

        // There has been one tap only, so the empty line must be passed over without one of its
        // own.
        PlayUntil(() => Player.currentSceneVO?.message == "まだ夜。" && Player.mode == StoryPlayer.Mode.WaitInput, "the second words");
        Play(2);

        // The labels are searched because the player can stand at the right scene while its words
        // are missing from the stage.
        Assert.Contains(Stage.Root.GetAllBelow<Label>(), static label => label.Text == "まだ夜。");

        static SceneVO Narration(string message) => Line(message, position: SceneVO.POSITION_KIND_TO);
    }

    /// <param name="time">Milliseconds, as the scene has them; 0 for the usual length.</param>
    [Theory]
    [InlineData(StoryPlayer.CanvasEffect.Flash, 0, 0.6)]
    [InlineData(StoryPlayer.CanvasEffect.Flash, 1300, 1.8)]
    [InlineData(StoryPlayer.CanvasEffect.Blackout, 0, 1.5)]
    [InlineData(StoryPlayer.CanvasEffect.Whitein, 1000, 1)]
    [InlineData(StoryPlayer.CanvasEffect.Shake, 0, 0.9)]
    [InlineData(StoryPlayer.CanvasEffect.Shake, 600, 1.5)]
    [InlineData(StoryPlayer.CanvasEffect.Wait, 700, 0.7)]
    public void An_effect_takes_its_time(StoryPlayer.CanvasEffect effect, int time, double seconds)
    {
        var scene = Scene(SceneVO.eSceneType.EFFECT);
        (scene.effect_type, scene.effect_time) = ((int)effect, time);
        Begin(Story(Scene(SceneVO.eSceneType.START), scene, Line("つづき。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.InEffect, "the effect");
        int frames = 0;
        // Counts the frames for which the effect lasts. During a Wait a click is given before each
        // of them, so a pause that clicks could shorten would fall below the lower bound.
        for (; Player.mode == StoryPlayer.Mode.InEffect; frames++)
        {
            // A pause is one, whoever taps.
            if (effect == StoryPlayer.CanvasEffect.Wait)
                Player.OnClick(new());
            Frame();
        }
        // A frame is a sixtieth of a second. A Flash of 1300 ms is expected to take 1.8 s, so
        // about 105 to 114 frames pass; a Shake of 600 ms takes 0.6 s more than the usual 0.9.
        Assert.InRange(frames / 60.0, seconds - 0.05, seconds + 0.1);
    }

    /// <summary>Whoever taps twice has seen enough of the flash, not of its words.</summary>
    [Fact]
    public void A_tap_for_an_effect_leaves_its_words()
    {
        var flash = Scene(SceneVO.eSceneType.EFFECT);
        (flash.effect_type, flash.effect_time, flash.message) = ((int)StoryPlayer.CanvasEffect.Flash, 3000, "光。");
        Begin(Story(Scene(SceneVO.eSceneType.START), flash, Line("つづき。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.InEffect, "the flash");

        // The flash would last three seconds. The first tap may cut it short; the second follows
        // at once and must not lead on from the words.
        Tap(Vector2.Zero);
        Tap(Vector2.Zero);
        Assert.Equal("光。", Player.currentSceneVO?.message);

        Pause();
        Tap(Vector2.Zero);
        Assert.Equal("つづき。", Player.currentSceneVO?.message);
    }

    [Fact]
    public void What_a_place_is_called_is_gone_when_the_narration_comes_there()
    {
        Begin(Story(Line("古い町。", position: SceneVO.POSITION_KIND_DESC_S), Line("夜。", position: SceneVO.POSITION_KIND_TO)));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the place");
        Assert.True(IsRead("古い町。"));
        Tap(Vector2.Zero);

        // The panel comes before its words: at this moment it is shown, but no label holds the
        // narration yet.
        PlayUntil(() => IsShown("ScenarioText"), "the narration's panel");
        Assert.False(IsRead("夜。"));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the narration");
        Assert.True(IsRead("夜。"));

        // Checked only now that the narration can be read, as the two texts must not stand there
        // together.
        Assert.False(IsRead("古い町。"));

        // A label counts only if its whole text equals the words; a part of them is not enough.
        bool IsRead(string words) => Stage.Root.GetAllBelow<Label>().Exists(label => label.Text == words);
    }

    [Fact]
    public void A_story_that_is_broken_off_has_not_been_read()
    {
        Begin(Story(Scene(SceneVO.eSceneType.START), Line("まだ。")));

        Manager.ForceStopStory();
        // Two seconds give a late callback time to come, so that the zeros below mean something.
        Play(2);

        Assert.Equal((0, 0, StoryManager.State.None), (Ended, TakenDown, Manager.CurrentState));
        // The content behind the story has to be active again, or the game would be left without
        // its screen.
        Assert.True(SceneLoader.Instance.mainContentGO.ActiveInTree);
    }

    [Fact]
    public void A_story_begun_by_another_ones_end_is_not_taken_down_with_it()
    {
        int second = 0;
        // StoryPlay is called directly, as Begin would pass its own callback. The second story
        // starts inside the end of the first, while that one is still being finished, and the
        // first needs no tap because its only line is empty.
        Manager.StoryPlay(Story(Line("")), StoryManager.AfterBgmType.NONE, () =>
            Manager.StoryPlay(Story(Line("つづき。")), StoryManager.AfterBgmType.NONE, () => second++)
        );
        PlayUntil(() => Manager.IsStoryPlaying, "the first story");
        PlayUntil(() => Player.currentSceneVO?.message == "つづき。" && Player.mode == StoryPlayer.Mode.WaitInput, "the second story");
        Assert.Equal(0, second);
        // From here the auto mode leads the second story to its end without taps.
        Player.OnClickAutoButton();
        PlayToEnd();

        Assert.Equal(1, second);
    }

    [Fact]
    public void Who_is_on_his_way_out_comes_back_to_speak()
    {
        var large = Scene(SceneVO.eSceneType.CHARA, SceneVO.POSITION_KIND_B);
        var left = Scene(SceneVO.eSceneType.CHARA, SceneVO.POSITION_KIND_L);
        // The same scene object stands in the story twice: he comes, the one on the left takes his
        // place, and he is called back at once, with no tap and no wait between.
        Begin(Story(Scene(SceneVO.eSceneType.START), large, left, large, Line("まだ、おります。", position: SceneVO.POSITION_KIND_B)));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");
        // If his leaving still went on, it would hide him within this second, after the line had
        // already begun.
        Play(1);

        Assert.True(IsShown("BossSpeechModule"));
    }

    [Fact]
    public void The_back_key_leads_nowhere_while_a_story_is_told()
    {
        int presses = 0;
        Begin(Story(Scene(SceneVO.eSceneType.START), Line("まだ。")));
        // The key's action is replaced by a counter, so a press that got past the story would
        // show.
        App.SetAndroidBackAction(() => presses++);

        Stage.PressBack();

        // Cleared before the check, so that a failing check doesn't leave the counter behind in
        // App.
        App.SetAndroidBackAction(null);
        Assert.Equal(0, presses);
    }

    [Theory]
    [InlineData(SceneVO.eSceneType.SELECT)]
    [InlineData(SceneVO.eSceneType.TITLE)]
    public void Scenes_that_show_nothing_are_passed_over(SceneVO.eSceneType type)
    {
        // The type is tried both before START and after it. Nobody taps, so a scene that waited
        // for input would keep the player from the line.
        Begin(Story(Scene(type), Scene(SceneVO.eSceneType.START), Scene(type), Line("着いた。")));

        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");

        Assert.Equal("着いた。", Player.currentSceneVO!.message);
    }

    [Fact]
    public void Somebody_who_comes_with_an_animation_leads_on_by_one_scene()
    {
        var jump = Scene(SceneVO.eSceneType.CHARA, SceneVO.POSITION_KIND_L);
        jump.anim_id = (int)CharcterAnimation.eSCENARIO_CHARA_ANIM.JUMP;
        // Three lines follow, so a step too many would be seen: if both the scene and its
        // animation led on, the player would stand at the second line.
        Begin(Story(Scene(SceneVO.eSceneType.START), jump, Line("一。"), Line("二。"), Line("三。")));

        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");

        Assert.Equal("一。", Player.currentSceneVO!.message);
    }

    [Fact]
    public void A_tap_completes_the_line_and_the_next_one_goes_on()
    {
        Begin(Story(Scene(SceneVO.eSceneType.START), Line("長い、長い、長い、長い、長い、長い台詞。"), Line("次。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.Speaking, "a word");
        Play(0.5);

        Tap(Vector2.Zero);
        Play(0.1);
        Assert.Equal(StoryPlayer.Mode.WaitInput, Player.mode);
        // Only 0.1 s after the tap that completed the line, this one must not lead on, although
        // the player already waits for input.
        Tap(Vector2.Zero);
        Assert.StartsWith("長い", Player.currentSceneVO!.message);

        Pause();
        Tap(Vector2.Zero);
        Assert.Equal("次。", Player.currentSceneVO!.message);
    }

    [Fact]
    public void The_log_has_each_line_once_and_holds_the_story_while_it_is_open()
    {
        Begin(Story(Scene(SceneVO.eSceneType.START), Line("一。"), Line("二。")));
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");
        Play(0.3);
        // The buttons can't be seen until the menu is opened, hence OpenMenu before the next tap.
        Assert.Equal(0, Find("Buttons").Opacity);
        OpenMenu();
        Tap("AutoButton");
        PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput && Player.currentSceneVO!.message == "二。", "the next line");

        Tap("LogOpenButton");
        // The auto mode is still on, so in these five seconds the story would run past its last
        // line if the open log didn't hold it.
        Play(5);

        Assert.Equal(["一。", "二。"], Player.Node.GetAllBelow<LogItem>().Select(line => line.Node.Find("MainText")!.Get<Label>()!.Text));
        Assert.Equal(0, Ended);
        Tap("CloseButton");
        Assert.False(IsShown("LogScroll"));
    }

    [Fact]
    public void The_log_opens_at_the_last_line_and_the_back_key_closes_it()
    {
        Begin(Story([Scene(SceneVO.eSceneType.START), .. Enumerable.Range(1, 12).Select(number => Line($"{number}。"))]));
        for (int line = 0; line < 12; line++)
        {
            PlayUntil(() => Player.mode == StoryPlayer.Mode.WaitInput, "the line");
            Play(0.3);
            // The twelfth line gets no tap, because that would end the story before the log is
            // opened.
            if (line < 11)
                Tap(Vector2.Zero);
        }
        OpenMenu();

        Tap("LogOpenButton");
        Play(0.1);

        var scroll = Find("LogScroll").Get<ScrollView>()!;
        // Zero is the lower end of the scrolled content, where the newest line stands.
        Assert.Equal(0, scroll.NormalizedPosition.Y, 0.01f);
        var last = Player.Node.GetAllBelow<LogItem>()[^1].Node;
        // The middle of the last entry must lie between the lower edge of the scroll view and the
        // middle of the stage. The scroll position alone would not show that the entry is in
        // sight.
        Assert.InRange(last.ToStage(last.Rect.Centre).Y, scroll.Node.ToStage(scroll.Node.Rect.Centre).Y - scroll.Node.Height / 2, 0);
        Stage.PressBack();
        Assert.False(IsShown("LogScroll"));
    }

    [Fact]
    public void Words_that_come_after_a_change_of_place_stay_as_long_as_all_others()
    {
        // One pause object serves twice, before the place and before the narration; the last line
        // has none and gives the comparison.
        var pause = Scene(SceneVO.eSceneType.EFFECT);
        (pause.effect_type, pause.effect_time) = ((int)StoryPlayer.CanvasEffect.Wait, 2500);
        var place = Line("夜の町。", position: SceneVO.POSITION_KIND_DESC_S);
        Begin(Story(Scene(SceneVO.eSceneType.START), pause, place, pause, Line("夜。", position: SceneVO.POSITION_KIND_TO), Line("朝。")));
        Player.OnClickAutoButton();

        foreach (string words in new[] { "夜の町。", "夜。", "朝。" })
        {
            PlayUntil(() => Player.currentSceneVO?.message == words && Player.mode == StoryPlayer.Mode.WaitInput, words);
            // The wait is counted from the moment the words are complete. If it ran from the start
            // of the 2.5 s pause, the words would be gone before this time is over.
            Play(StoryPlayer.AUTO_WAIT_TIME - 0.1);
            Assert.Equal(words, Player.currentSceneVO?.message);
        }
    }

    [Fact]
    public void A_name_that_holds_its_own_place_or_a_tag_stands_as_it_is()
    {
        // The name holds 主人公, which is itself a mark that gets replaced, and something that looks
        // like a tag.
        App.core.playerVO.name = "主人公<b>";
        var line = Line("(player)と主人公。");

        line.ReplacePlayerName();

        // Both marks, (player) and 主人公, are replaced once, and the 主人公 inside the name is left
        // alone. A zero-width space after each < keeps the rest from being read as a tag.
        Assert.Equal("主人公<\u200bb>と主人公<\u200bb>。", line.message);
    }

    private void OpenMenu()
    {
        Tap("MenuButton");
        Play(0.3);
    }
}
