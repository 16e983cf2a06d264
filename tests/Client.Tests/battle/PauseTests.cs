/*
 * Plays single battles on the stage and checks what holds while they stand still: under the
 * suspend menu, behind a minimised window or behind a lesson. A test starts its battle with Begin,
 * or with ScreenBattle.Begin where it needs the moments before the fight, then changes the game's
 * shared state through App.core and moves time on with PlayBattle, PlayUntil or Step. Nothing
 * happens on the screen between these calls, so each key press or tap is followed by one of them
 * before the outcome is read. The class is also the notifier of the last test, which reads from
 * notes what the game has sent.
 */
using Engine;
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;
using Rules.Lessons;

namespace Client.Tests.battle;

/// <summary>A battle that stands still: behind its menu, or in the background.</summary>
public sealed class PauseTests : BattleTest, INotifier
{
    /// <summary>
    /// Texts sent and not cancelled since. Send adds one, Cancel empties the whole list whatever
    /// the id.
    /// </summary>
    private readonly List<string> notes = [];

    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void More_than_ten_statuses_of_a_fighter_can_be_drawn_into_view(int count, bool hasMore)
    {
        Begin();
        var fighter = App.core.currentBattle!.unitManager!.playerBattleUnitList[0];
        // The same status over and over is enough, since each entry gets an icon of its own.
        for (int i = 0; i < count; i++)
            fighter.buffList.Add(new Buff { kind = (int)ActiveAbilityEffectMasterVO.BuffKinds.Poison });
        PlayUntil(static () => SoloBattleScene.AbleToOpenSuspendMenu, 5);
        Stage.Root.GetBelow<SoloBattleScene>()!.OpenSuspendMenu();
        PlayBattle(1);

        var strip = Stage.Root.GetBelow<StatusStrip>()!;
        // Icons exist for all statuses, even for one out of view: with 11 there are 11 icons, and
        // "Later" offers the way to the last.
        Assert.Equal(count, strip.Node.GetAllBelow<BattleBuffIcon>().Count);
        Assert.Equal(hasMore, strip.Node.Find("Later")!.Active);
        if (hasMore)
            Stage.Pointer.Down(strip.Node.Find("Later")!.StagePosition);
        PlayBattle(0.5);
        // Holding the button for the half second before moves the strip to its end. With ten
        // statuses nothing was pressed, and neither button may show afterwards.
        Stage.Pointer.Up(Stage.Pointer.Position);
        PlayBattle(0.1);
        Assert.Equal((hasMore, false), (strip.Node.Find("Earlier")!.Active, strip.Node.Find("Later")!.Active));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("code_passive_ability_3101_01_01", true)]
    public void Only_a_weapon_that_gives_something_has_it_explained(string passive, bool isExplained)
    {
        Begin();
        var fighter = App.core.currentBattle!.unitManager!.ownBattleUnitList[0];
        // The fighter's own choice is emptied, so that only the weapon can make the button answer.
        fighter.battlePartyVO.selected_passive_ability_code = "";
        var weapon = App.core.playerVO.weapons[0];
        (weapon.unit_id, weapon.weapon_passive_abilities) = (fighter.unitVO.id, [new() { passive_ability_code = passive }]);
        PlayUntil(static () => SoloBattleScene.AbleToOpenSuspendMenu, 5);
        Stage.Root.GetBelow<SoloBattleScene>()!.OpenSuspendMenu();
        PlayBattle(0.5);
        Assert.Equal(
            isExplained,
            Stage.Root.GetBelow<BattlePauseUnitBase>()!.Node.Find("PassiveDetailButton")!.Get<Button>()!.Interactable
        );
    }

    [Fact]
    public void Taps_on_a_battle_that_stands_still_leave_no_rings()
    {
        Begin();
        PlayUntil(static () => SoloBattleScene.AbleToOpenSuspendMenu, 5);
        var rings = Stage.Root.GetBelow<TapEffectParent>()!;
        // The first press opens the menu, the second one below closes it again.
        Stage.PressBack();
        PlayBattle(0.5);
        Assert.False(rings.enableEffect);
        Stage.PressBack();
        PlayBattle(0.5);
        Assert.True(rings.enableEffect);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_shows_how_a_raid_stands_and_only_its_owner_may_end_it(bool isOwner)
    {
        Begin();
        PlayUntil(static () => SoloBattleScene.AbleToOpenSuspendMenu, 5);
        var battle = App.core.currentBattleVO!;
        // The battle begins as an ordinary one; the quest code makes a raid of it, and this has to
        // happen before the menu opens.
        battle.quest_code = "code_quest_raid_0003";
        battle.owner_id += isOwner ? 0 : 1;
        Stage.PressBack();
        PlayBattle(0.5);
        Assert.Equal((true, isOwner), (Stage.Root.GetBelow<BattlePause>() != null, IsShown("YesButton")));
        // A raid runs on behind its menu, so the clock keeps its full speed.
        Assert.Equal(1, Stage.Clock.Scale);
    }

    [Fact]
    public void Whoever_gives_up_on_the_way_to_the_next_wave_does_not_have_to_meet_it()
    {
        Begin(isAutomatic: true, strength: 20);
        PlayUntil(static () => App.core.currentBattle!.unitManager!.isWaveEvent, 60);
        Stage.Root.GetBelow<SoloBattleScene>()!.Surrender();
        PlayUntil(static () => App.core.currentBattle!.IsBattleServerFinished, 1);
        // Behind the results nobody goes on to it.
        PlayUntil(() => !Hud.Node.ActiveInTree, 10);
        // Playing on gives whatever is left of the change of waves the time to show itself.
        PlayBattle(5);
    }

    [Theory]
    [InlineData("")]
    [InlineData("code_quest_raid_0003")]
    public void Nobody_gives_up_a_battle_that_is_decided(string quest)
    {
        Begin(isAutomatic: true, strength: 50);
        PlayUntil(static () => App.core.currentBattle!.IsBattleServerFinished, 120);
        // Set only after the decision, so that both cases fight the same battle up to here.
        App.core.currentBattleVO!.quest_code = quest;
        var scene = Stage.Root.GetBelow<SoloBattleScene>()!;
        // Covers each frame between the server's decision and the results, in which giving up must
        // neither open a dialog nor turn the victory into a defeat.
        while (!IsShown("Results"))
        {
            scene.Surrender();
            // The key itself answers but a few times in a second.
            scene.TakeBackKey();
            Step();
            Assert.False(DialogManager.isOpenAnyDialog);
        }
        Assert.True(IsShown("BattleResult"));
    }

    /// <summary>A raid goes on behind its menu, and whoever has called the others may give it up while all stand.</summary>
    [Fact]
    public void No_menu_lies_over_the_results_of_a_lost_raid()
    {
        Begin();
        App.core.currentBattleVO!.quest_code = "code_quest_raid_0003";
        PlayUntil(static () => SoloBattleScene.AbleToOpenSuspendMenu, 5);
        Stage.PressBack();
        // The menu is left open on purpose: the defeat itself has to close it.
        PlayUntil(static () => DialogManager.isOpenAnyDialog && App.core.currentBattle!.unitManager!.HasEverybodyFallen(), 10);
        App.proxy.realtimeBattleProxy.BattleSurrenderCmd("");
        PlayUntil(() => IsShown("DefeatResult"), 10);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>Where there is no button, the back key stops nothing either.</summary>
    [Theory]
    [InlineData(LessonBattle.First, false)]
    [InlineData(LessonBattle.Third, false)]
    [InlineData(LessonBattle.Fourth, true)]
    public void A_lesson_s_row_says_whether_the_player_may_pause(string quest, bool canPause)
    {
        Begin(questCode: quest);
        // The two are opposites: while a lesson leads the player there is no button, and where the
        // button shows nobody leads.
        Assert.Equal((canPause, !canPause), (Hud.Node.Find("PauseButtonGO")!.Active, TutorialPlayer.instance.isLeading));
    }

    [Fact]
    public void A_battle_that_comes_while_the_window_is_minimised_waits_for_the_player()
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"));
        // The scene stands, and has no battle yet.
        PlayInRealTimeUntil(() => Stage.Root.GetBelow<SoloBattleScene>() != null);
        Stage.WindowChanged(WindowChange.Minimised);
        PlayBattle(3);
        // The battle object exists by now, but time spent minimised must not begin the fight.
        Assert.False(App.core.currentBattle!.HasBegun);
        Stage.WindowChanged(WindowChange.Restored);
        PlayUntil(static () => App.core.currentBattle!.HasBegun, 30);
    }

    /// <summary>Otherwise it would be won behind what he still reads.</summary>
    [Fact]
    public void A_lesson_s_battle_still_stands_when_the_player_comes_back_to_the_lesson()
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"), LessonBattle.First);
        // Taken out of the unlocked ones before the scene plays, so that the lesson comes up
        // again.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.FIRST_BATTLE);
        PlayUntil(static () => TutorialPlayer.instance.playing, 30);
        Assert.Equal(0, Stage.Clock.Scale);
        Stage.WindowChanged(WindowChange.Minimised);
        PlayBattle(1);
        Stage.WindowChanged(WindowChange.Restored);
        PlayBattle(1);
        // Coming back to the window must not set the clock running while the lesson still holds it
        // at 0.
        Assert.Equal((true, 0), (TutorialPlayer.instance.playing, Stage.Clock.Scale));
    }

    [Fact]
    public void Whoever_leaves_the_game_in_a_battle_is_told_when_his_stamina_is_full()
    {
        Begin();
        // Something has to be missing, or there would be nothing to announce. Send drops the
        // delay, so only the text is checked, not the time.
        App.core.playerVO.ap = App.core.playerVO.max_ap - 5;
        App.core.gameInfoVO.recover_ap_interval_seconds = 300;
        LocalNotificationManager.Notifier = this;
        Stage.WindowChanged(WindowChange.Minimised);
        Assert.Equal(["おにぎりが全回復しました"], notes);
        Stage.WindowChanged(WindowChange.Restored);
        // Coming back has to cancel the notification, which empties the list.
        Assert.Empty(notes);
    }

    void INotifier.Send(int id, string text, int delaySeconds) => notes.Add(text);

    void INotifier.Cancel(int id) => notes.Clear();

    /// <summary>
    /// Does nothing, so that a mere Clear cannot pass for the Cancel that the test expects.
    /// </summary>
    void INotifier.Clear(int id) { }

    /// <summary>
    /// The notifier is held in a static, so it is taken out again lest it outlive the test.
    /// </summary>
    protected override void Leave() => LocalNotificationManager.Notifier = null;
}
