/*
 * Checks the result pages after a solo battle: which tap turns a page, how long a page stays, and
 * when the callback for the way back is called. Open starts a real battle, switches its scene off
 * and puts a handmade result in place of a fought one. A test changes that result first, then
 * calls Initialize, which takes the callback, and then Show. After that it taps "Next" and plays
 * short stretches of time, reading the progress from the state of DropItemAndExpResult and from a
 * counter in the callback. Three tests leave Open aside and use Begin, because they need the
 * running scene.
 */
using Engine;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;

namespace Client.Tests.battle;

/// <summary>The book of results, turned by a player who can't wait.</summary>
public class BattleResultTests : BattleTest
{
    [Fact]
    public void Impatient_taps_reach_the_way_back_and_take_it_once()
    {
        var (result, battle) = Open(repeat: 0);
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: false);
        // The 400 taps cover about 40 seconds and go on after the way back has been taken, so a
        // second call of the callback would make the count 2.
        for (int i = 0; i < 400; i++)
        {
            Tap("Next");
            Play(0.1);
        }
        Assert.Equal(1, ways);
    }

    /// <summary>Whoever clicks his way through is not held up, and yet no page goes before he could see it.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.2)]
    [InlineData(0.3)]
    public void Quick_clicks_hurry_every_step_and_turn_no_page_unseen(double pause)
    {
        var (result, battle) = Open(repeat: 0);
        bool isOver = false;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => isOver = true, "");
        result.Show(autoClose: false);
        var body = result.Node.GetBelow<DropItemAndExpResult>(hiddenToo: true)!;
        // The clock starts only when the experience begins to rise, so the time before it doesn't
        // count towards the two seconds below.
        PlayUntil(() => body.state == BattleResult.ANIMATIONSTATE.EXP_UP, 10);
        var seen = new Dictionary<BattleResult.ANIMATIONSTATE, double>();
        double now = 0;
        // Time is counted in frames of a sixtieth of a second. A player who is still not through
        // after two seconds of clicking has been held up, and isOver stays false.
        for (double next = 0; !isOver && now < 2; now += 1.0 / 60)
        {
            if (now >= next)
            {
                Stage.Pointer.Down(Find("Next").StagePosition);
                Stage.Pointer.Up(Find("Next").StagePosition);
                // The next click is set from the planned time and not from the present one, so
                // rounding to frames doesn't stretch the pause: with 0.1 the clicks are due at 0,
                // 0.1, 0.2 and so on.
                next += pause;
            }
            Frame();
            // The frame is credited to the state that it ends in, so the sum per state is the time
            // for which that page was there to be seen.
            seen[body.state] = seen.GetValueOrDefault(body.state) + 1.0 / 60;
        }
        Assert.True(isOver);
        // More than 0.38 seconds means at least 23 frames, since 22 frames are only 0.367. A state
        // that was skipped altogether has no entry, and the lookup itself fails.
        Assert.True(seen[BattleResult.ANIMATIONSTATE.END_EXP] > 0.38);
        // A click may cut the showing of the items short and pass to its end state. The items are
        // visible in both, so only the sum of the two has to be long enough.
        Assert.True(seen[BattleResult.ANIMATIONSTATE.DROP_ITEM_SHOWING] + seen[BattleResult.ANIMATIONSTATE.END_SHOW_ITEM] > 0.38);
    }

    [Fact]
    public void The_tap_that_turns_the_last_page_leads_on()
    {
        var (result, battle) = Open(repeat: 0);
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: false);
        // The chest, then what was in it.
        foreach (int expected in new[] { 0, 1 })
        {
            // Ten seconds without a tap let the page come to its end, so the tap that follows
            // turns it and isn't spent on hurrying it.
            Play(10);
            Tap("Next");
            Play(0.1);
            Assert.Equal(expected, ways);
        }
    }

    [Fact]
    public void After_rewards_for_what_was_gathered_one_tap_leads_on_too()
    {
        var (result, battle) = Open(repeat: 0);
        // Each inner list is a group of rewards with a page of its own. This one group adds a
        // third page, so the callback is due at the third tap and not at the second.
        battle.battleResultVO.reward.eventrewardItemVOs =
        [
            [new() { item = new("code_item_1999_0006", 1) }],
        ];
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: false);
        // The chest, what was in it, then what was gathered.
        foreach (int expected in new[] { 0, 0, 1 })
        {
            Play(10);
            Tap("Next");
            Play(0.1);
            Assert.Equal(expected, ways);
        }
    }

    [Fact]
    public void After_rewards_for_a_total_score_one_tap_leads_on_too()
    {
        var (result, battle) = Open(repeat: 0);
        App.core.playerVO.current_sp_score_attack_members = [];
        battle.quest_code = "code_quest_score_attack_0004";
        battle.battleResultVO.scoreAttackResultVO = new() { final_score = 1000, completed_quests = [] };
        battle.battleResultVO.sp_score_attack_rewards =
        [
            [new() { item = new("code_item_1999_0006", 1) }],
        ];
        int ways = 0;
        // The score attack has an entry of its own, which takes a single fighter in place of the
        // parties. The quest code, the score and the rewards must be in place before it is called.
        result.ScoreAttackInitialize(battle, battle.battle_partyVOs[0].unitVOs[0], _ => ways++);
        result.Show(autoClose: false);
        // Nobody taps for a whole minute. With autoClose off the pages may run to their end, but
        // the callback has to wait for the one tap below.
        Play(60);
        Assert.Equal(0, ways);
        Tap("Next");
        Play(0.1);
        Assert.Equal(1, ways);
    }

    [Fact]
    public void Whoever_joins_is_introduced_before_the_way_back()
    {
        var (result, battle) = Open(repeat: 0);
        var joins = App.core.unitVOs[^1];
        // The fighter is taken from those the player owns before the reward brings him, so that he
        // arrives as somebody new.
        App.core.unitVOs.Remove(joins);
        battle.battleResultVO.reward.battleRewardItemVOs.Add(new() { reward_item = new() { units = [joins] } });
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: false);
        // The tapping stops as soon as the introduction appears, so that no further tap reaches it
        // before its own button is pressed.
        for (int i = 0; i < 400 && !IsShown("UnitGetScreen(Clone)"); i++)
        {
            Tap("Next");
            Play(0.1);
        }
        Play(3);
        Tap("CloseButton");
        Play(1);
        Assert.False(IsShown("UnitGetScreen(Clone)"));
        // The pages go on from where the introduction interrupted them. The loop ends with the
        // first call of the callback, and a hundred taps without one fail the test.
        for (int i = 0; i < 100 && ways == 0; i++)
        {
            Tap("Next");
            Play(0.1);
        }
        Assert.Equal(1, ways);
    }

    [Fact]
    public void What_the_first_victory_brings_comes_out_of_the_chest_though_nothing_was_found()
    {
        var (result, battle) = Open(repeat: 0);
        // This takes away the money, the experience and the item that Open put there. Whatever
        // comes out of the chest can then only be the reward of the quest result below.
        battle.battleResultVO.reward = new() { battleRewardItemVOs = [], eventrewardItemVOs = [] };
        battle.battleResultVO.questResultVO = new()
        {
            quest = new() { quest_code = MasterVO.Instance.quest_masters.First(static row => !row.hasMission).code },
            rewards = [new() { item = new("code_item_0000_0002", 20) }],
        };
        result.Initialize(battle, battle.battle_partyVOs, false, _ => { }, "");
        result.Show(autoClose: false);
        var body = result.Node.GetBelow<DropItemAndExpResult>(hiddenToo: true)!;
        Turn(until: BattleResult.ANIMATIONSTATE.TREASURE_DROP);
        // At this point the chest is there but still closed: it is visible, and no cell has been
        // made yet. The single cell comes only with the later state.
        Assert.True(body.Node.Find("Chest")!.ActiveInTree);
        Assert.Empty(result.Node.GetAllBelow<DropCell>());
        Turn(until: BattleResult.ANIMATIONSTATE.FIRSTREWARD_END);
        Assert.Single(result.Node.GetAllBelow<DropCell>());

        void Turn(BattleResult.ANIMATIONSTATE until)
        {
            // The state is looked at before each tap, so none is made once the wanted state is
            // reached. After 200 taps, about 20 seconds, the loop gives up and the assertion below
            // reports the state it was stuck in.
            for (int i = 0; i < 200 && body.state != until; i++)
            {
                Tap("Next");
                Play(0.1);
            }
            Assert.Equal(until, body.state);
        }
    }

    [Fact]
    public void A_page_that_has_begun_does_not_begin_again()
    {
        var (result, battle) = Open(repeat: 0);
        Assert.False(result.GetResultFlg);
        result.Initialize(battle, battle.battle_partyVOs, false, _ => { }, "");
        Assert.True(result.GetResultFlg);
        result.Show(autoClose: false);
        var body = result.Node.GetBelow<DropItemAndExpResult>(hiddenToo: true)!;
        PlayUntil(() => body.state == BattleResult.ANIMATIONSTATE.END_EXP, 10);
        // A second Begin on a page that has already reached END_EXP must leave the state alone.
        // Were it to start over, the state would have gone back after the short play.
        body.Begin();
        Play(0.1);
        Assert.Equal(BattleResult.ANIMATIONSTATE.END_EXP, body.state);
        result.SetActiveFooter(false);
        Assert.False(IsShown("Time"));
        result.SetActiveFooter(true);
        Assert.True(IsShown("Time"));
        // The chest has to be visible in the same moment, before any frame is played, and to be
        // gone again three seconds later.
        result.ShowDropAnim();
        Assert.True(body.Node.Find("Chest")!.ActiveInTree);
        Play(3);
        Assert.False(body.Node.Find("Chest")!.ActiveInTree);
    }

    /// <summary>After the first raid; the lesson itself follows at home.</summary>
    [Fact]
    public void The_navigator_says_what_the_first_equipment_is_for()
    {
        var (result, battle) = Open(repeat: 0);
        battle.quest_code = TutorialDatas.TUTORIAL_RAID_CODE;
        // The lesson must count as not yet seen. Together with the quest code of the raid this
        // makes the navigator speak.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.UNIT_WEAPON);
        result.Initialize(battle, battle.battle_partyVOs, false, _ => { }, "");
        result.Show(autoClose: false);
        for (int i = 0; i < 400 && !IsTelling; i++)
        {
            Tap("Next");
            Play(0.1);
        }
        // The words are compared with the third text of the lesson, index 2, and may stand in any
        // label of the dialog.
        Assert.Contains(Stage.Root.GetBelow<NavigationMessageDialog>()!.Node.GetAllBelow<Label>(), static label =>
            label.Text == TutorialDatas.naviTextList[TutorialDatas.KIND.UNIT_WEAPON][2]
        );
    }

    [Fact]
    public void Under_the_open_report_no_page_is_turned()
    {
        var (result, battle) = Open(repeat: 0);
        battle.battleResultVO.battleReportVO ??= new();
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: false);
        Play(3);
        // Each round asks for the report and taps in the same moment. The tap may only leave the
        // report closed: over 100 rounds, about ten seconds, it must never count as a tap on the
        // page beneath.
        for (int i = 0; i < 100; i++)
        {
            result.OnClickReportButton();
            Tap("Next");
            Assert.False(IsShown("BattleReport"));
            Play(0.1);
        }
        Assert.Equal(0, ways);
    }

    [Fact]
    public void The_back_key_closes_the_report_alone()
    {
        var (result, battle) = Open(repeat: 0);
        battle.battleResultVO.battleReportVO ??= new();
        result.Initialize(battle, battle.battle_partyVOs, false, _ => { }, "");
        result.Show(autoClose: false);
        Play(3);
        result.OnClickReportButton();
        Play(0.3);
        Assert.True(IsShown("BattleReport"));
        Stage.PressBack();
        Play(0.3);
        // One press of the back key takes away only what lies on top, so the result has to be
        // still there when the report is gone.
        Assert.Equal((false, true), (IsShown("BattleReport"), IsShown("BattleResult")));
    }

    [Fact]
    public void Who_asks_during_the_victory_to_end_the_series_is_heard_before_the_next_battle()
    {
        // Blows fifty times as hard bring the victory soon, and the automatic play needs no taps.
        Begin(isAutomatic: true, strength: 50);
        var battle = App.core.currentBattleVO!;
        (battle.repeatNum, battle.isApplicationQuit) = (3, true);
        // The moment sought is a narrow one: the engine has finished the battle, and the scene no
        // longer allows the suspend menu, but the next battle hasn't begun.
        PlayUntil(static () => App.core.currentBattle!.IsBattleServerFinished && !SoloBattleScene.AbleToOpenSuspendMenu, 120);
        Hud.Node.GetAbove<SoloBattleScene>()!.OpenStopRepeatMenu();
        PlayUntil(static () => DialogManager.isOpenAnyDialog, 30);
        PlayBattle(0.5);
        Tap("YesButton");
        PlayBattle(0.5);
        // Saying yes clears both the battles left, from 3 to 0, and the wish to close the game
        // afterwards.
        Assert.Equal((0, false), (battle.repeatNum, battle.isApplicationQuit));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_defeat_that_is_to_close_the_game_waits_for_whoever_has_pressed_something_however_soon(bool isThere)
    {
        Begin();
        var battle = App.core.currentBattleVO!;
        (battle.repeatNum, battle.isApplicationQuit) = (3, true);
        Hud.Node.GetAbove<SoloBattleScene>()!.Surrender();
        PlayUntil(() => IsShown("DefeatResult"), 10);
        // The button is pressed directly after the defeat appears, without a frame between, since
        // even the earliest press has to count as a sign that somebody is there.
        if (isThere)
            Stage.Root.GetBelow<DefeatResult>()!.OnClickReportButton();
        PlayBattle(6);
        Assert.Equal(!isThere, Stage.Root.GetBelow<ApplicationQuitDialog>() != null);
    }

    [Fact]
    public void A_series_of_battles_turns_the_pages_by_itself()
    {
        var (result, battle) = Open(repeat: 3);
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: true);
        // Nobody taps here. With autoClose on, half a minute has to be enough for all pages and
        // for exactly one call of the callback.
        Play(30);
        Assert.Equal(1, ways);
    }

    [Fact]
    public void A_tap_during_the_rewards_keeps_the_next_battle_away_but_not_the_pages()
    {
        var (result, battle) = Open(repeat: 3);
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: true);
        Play(2);
        Tap("Next");
        Play(30);
        // One early tap ends the automatic way on but not the turning of the pages: they arrive at
        // ALL_END by themselves and stay there until the next tap.
        Assert.Equal((0, BattleResult.ANIMATIONSTATE.ALL_END), (ways, result.Node.GetBelow<DropItemAndExpResult>()!.state));
        Tap("Next");
        Play(0.1);
        Assert.Equal(1, ways);
    }

    [Fact]
    public void Whoever_looks_at_a_thing_closely_turns_no_page_and_the_pages_wait_for_him()
    {
        var (result, battle) = Open(repeat: 3);
        int ways = 0;
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: true);
        var body = result.Node.GetBelow<DropItemAndExpResult>(hiddenToo: true)!;
        PlayUntil(() => body.state == BattleResult.ANIMATIONSTATE.END_SHOW_ITEM, 30);
        Tap("Thing");
        // Five seconds would be enough for the automatic pages to move on, if the open dialog
        // didn't hold them.
        Play(5);
        Assert.NotNull(Stage.Root.GetBelow<ItemDetailDialog>());
        Assert.Equal((BattleResult.ANIMATIONSTATE.END_SHOW_ITEM, 0), (body.state, ways));
    }

    [Theory]
    [InlineData((int)PartyVO.KINDS.MAIN, true)]
    [InlineData((int)PartyVO.KINDS.WORLD_BOSS, false)]
    public void A_lost_battle_has_music_of_its_own(int party, bool isHeard)
    {
        Begin();
        App.core.currentBattleVO!.partyKind = party;
        // The music is asked for directly, so the battle needn't be lost. Only the kind of party,
        // set just before, decides whether the piece is heard.
        App.core.currentBattle!.MusicResultLose();
        PlayBattle(1);
        Assert.Equal(isHeard, Orvane.Core.SoundManager.Instance.bgmPlayer.IsPlaying("bgm_battle_lose01"));
    }

    /// <summary>
    /// Neither row has any items, so the money alone decides: with 0 the page says that there are
    /// no spoils, with 100 that a chest has arrived.
    /// </summary>
    [Theory]
    [InlineData(0, "戦利品はありません。")]
    [InlineData(100, "戦利品の箱が届いています")]
    public void The_right_page_tells_whether_there_is_anything(int money, string told)
    {
        var (result, battle) = Open(repeat: 0);
        battle.battleResultVO.reward = new()
        {
            money = money,
            battleRewardItemVOs = [],
            eventrewardItemVOs = [],
        };
        result.Initialize(battle, battle.battle_partyVOs, false, _ => { }, "");
        result.Show(autoClose: false);
        Play(1);
        Assert.Equal(told, result.Node.GetBelow<RewardPage>()!.Node.Find("Note")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Experience_is_written_at_once_and_only_once()
    {
        var (result, battle) = Open(repeat: 0);
        // The fighter in the battle is only a record, so the player's own one is looked up by its
        // id. From level 1 without experience, the 2000 points of Open must raise him.
        var own = UnitVO.FindBy(battle.battle_partyVOs[0].unitVOs[0].id)!;
        (own.job_level, own.exp) = (1, 0);
        result.Initialize(battle, battle.battle_partyVOs, false, _ => { }, "");
        result.Show(autoClose: false);
        Play(3);
        var (level, exp) = (own.job_level, own.exp);
        Assert.True(level > 1);
        // The rest of the animation runs in these ten seconds. If it wrote the experience too, the
        // level or the points would change here.
        Play(10);
        Assert.Equal((level, exp), (own.job_level, own.exp));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void At_the_end_of_a_chapter_the_player_is_asked_what_he_thinks_until_he_has_said_it(bool mayBeAsked)
    {
        var (result, battle) = Open(repeat: 0);
        int ways = 0;
        RateData.Instance.viewRateWindow = mayBeAsked;
        battle.quest_code = "code_quest_main_0305_50";
        result.Initialize(battle, battle.battle_partyVOs, false, _ => ways++, "");
        result.Show(autoClose: false);
        for (int i = 0; i < 400 && !IsAsked; i++)
        {
            Tap("Next");
            Play(0.1);
        }
        // Both halves belong together: while the question is open the callback hasn't been called,
        // and without a question the same taps lead to exactly one call.
        Assert.Equal((mayBeAsked, mayBeAsked ? 0 : 1), (IsAsked, ways));
    }

    private bool IsAsked => Stage.Root.GetBelow<ReviewAlertDialog>() != null;

    /// <summary>The book, before a battle that has not been fought.</summary>
    private (BattleResult Result, BattleVO Battle) Open(int repeat)
    {
        Begin();
        var scene = Hud.Node.GetAbove<SoloBattleScene>()!;
        // The battle has only just begun, and its scene must not carry on with it while the pages
        // are being tested.
        scene.Enabled = false;
        var battle = App.core.currentBattleVO!;
        battle.repeatNum = repeat;
        // A modest result with money, experience and one stack of two items. Tests that need
        // another one replace parts of it before they call Initialize.
        battle.battleResultVO = new()
        {
            reward = new()
            {
                money = 100,
                exp = 2000,
                battleRewardItemVOs = [new() { reward_item = new() { item = new("code_item_1999_0006", 2) } }],
                eventrewardItemVOs = [],
            },
        };
        var result = scene.Results.GetBelow<BattleResult>(hiddenToo: true)!;
        // The window lies under a parent that is still hidden, and nothing below a hidden node is
        // shown, so the parent is switched on before Show is called.
        result.Node.Parent!.Active = true;
        return (result, battle);
    }
}
