/*
 * Plays battles through the display: faces, skill buttons, drags to special skills, the pause menu
 * and the back key. Begin sets up a battle and Hud gives access to its display; Step, PlayBattle
 * and PlayUntil let time pass. Input goes in through Tap and Stage.Pointer, and the results are
 * read from the nodes and from App.core.currentBattle. A Step between two inputs lets the display
 * take in the first before the second comes.
 */
using System.Numerics;
using Engine;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.UI;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Client.Tests.battle;

/// <summary>A battle as a player plays it: with the mouse, from the first tap to the way back.</summary>
public class BattleDisplayTests : BattleTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_skill_goes_from_the_face_over_the_glass_to_the_engine(bool hasNotch)
    {
        Begin();
        if (hasNotch)
            CutNotch();
        var face = Hud.faceManager.faces[0];
        Tap(FaceOf(0));
        Assert.True(Hud.panelManager.actionPanel.Node.ActiveInTree);

        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        // A skill may still be recharging at the start, and a tap would then choose nothing.
        PlayUntil(() => button.ableToUse, 30);
        // As with a weapon that makes it cheaper.
        button.activeAbilityVO!.real_time_mp = 3;
        Tap(button.Node.StagePosition);
        Assert.True(Hud.panelManager.targetCursorManager.Node.ActiveInTree);
        // The description has to show the cost that holds now, not the one from the skill's own
        // data.
        Assert.Equal("3", Hud.Node.GetBelow<SkillDescription>()!.Node.Find("MpText")!.Get<Label>()!.Text);

        var glass = Hud.panelManager.targetCursorManager.Node.GetBelow<TargetCursor>()!;
        // Kept from before the skill is fired. Once the engine has carried it out, the time left
        // jumps above this value, which is how the test recognises the answer.
        int recast = button.activeAbilityVO!.left_msec;
        Tap(glass.Node.StagePosition);
        // The engine may have answered already.
        Assert.True(face.unitInfo!.unit_vo.action_inquiry || button.activeAbilityVO.left_msec > recast);
        Assert.False(Hud.panelManager.actionPanel.Node.ActiveInTree);
        PlayUntil(() => button.activeAbilityVO.left_msec > recast, 10);
        // The inquiry has to end as well, or the fighter would go on waiting for an answer.
        PlayUntil(() => !face.unitInfo.unit_vo.action_inquiry, 10);
    }

    [Fact]
    public void Whoever_is_silenced_and_out_cold_shows_only_that_he_is_out_cold()
    {
        Begin();
        // With the battle paused, no blow can change the fighter while the two statuses are tried.
        App.core.currentBattle!.PauseBattle(true);
        // Looks for the first fighter with a skill that silence can block; his index is also the
        // place of his face.
        var (place, fighter) = Hud
            .faceManager.faces.Index()
            .Select(static face => (face.Index, face.Item.unitInfo!))
            .First(static one => one.Item2.unit_vo.settedActiveAbilityVOs.Exists(static skill => skill.silence_flg));
        Tap(FaceOf(place));
        var button = Hud.panelManager.actionPanel.actionButtonList.First(static button => button.Form is { silence_flg: true });
        var (stitches, stun) = (button.Node.Find("Stitches")!, button.Node.Find("Stun")!);
        // Silence is not taken back before the stun begins. In the second round both are in force,
        // and the stitches must give way to the stun.
        foreach (var (status, isSilenced, isStunned) in new[] { (BuffKinds.Silence, true, false), (BuffKinds.Stun, false, true) })
        {
            fighter.playerBattleUnit!.BuffNotify(new() { start = true, kind = (int)status });
            Step();
            Assert.Equal((isSilenced, isStunned), (stitches.Active, stun.Active));
        }
    }

    [Fact]
    public void A_place_that_has_lost_its_skill_can_not_be_used()
    {
        Begin();
        Tap(FaceOf(0));
        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        PlayUntil(() => button.ableToUse, 30);
        // Takes the skill out of a button that was ready a moment ago. Firing it then must neither
        // throw nor make it usable again.
        button.UpdateUnitInfo(Hud.faceManager.faces[0].unitInfo, null);
        button.SkillExec();
        Step();
        Assert.False(button.ableToUse);
    }

    [Fact]
    public void A_tap_beside_everything_lets_go_of_the_chosen_fighter()
    {
        Begin();
        Tap(FaceOf(0));
        Assert.True(Hud.panelManager.actionPanel.Node.ActiveInTree);
        // A point on none of the battle's controls. The tap must close the panel and also set the
        // face back to waiting.
        Tap(new Vector2(-400, 120));
        Assert.False(Hud.panelManager.actionPanel.Node.ActiveInTree);
        Assert.Equal(FaceState.Waiting, Hud.faceManager.faces[0].Node.GetBelow<FaceCard>()!.State);
    }

    [Fact]
    public void An_enemys_bar_falls_with_each_blow_though_others_are_on_their_way()
    {
        Begin(isAutomatic: true);
        var enemies = App.core.currentBattle!.unitManager!.enemyBattleUnitList;
        // Waits for an enemy whose SeenHp has already dropped below real_hp while a further blow
        // is still to land.
        PlayUntil(() => enemies.Exists(static enemy => enemy.IsAwaitingBlow && enemy.SeenHp < enemy.enemyUnitVO.real_hp), 60);
        var struck = enemies.Find(static enemy => enemy.SeenHp < enemy.enemyUnitVO.real_hp)!;
        var bar = Hud.Node.GetAllBelow<UpperEnemyUnitInfo>().First(bar => bar.enemyBattleUnit == struck);
        Step();
        // The bar must follow SeenHp, not real_hp: with 300 seen of 1200 it stands at 0.25.
        Assert.Equal((float)struck.SeenHp / struck.enemyUnitVO.max_hp, bar.Node.GetBelow<UnitGaugeManager>()!.Share, 0.001f);
    }

    [Fact]
    public void The_last_enemy_is_struck_while_time_stands_still()
    {
        Begin(isAutomatic: true, strength: 40);
        var units = App.core.currentBattle!.unitManager!;
        PlayUntil(() => units.isLastAttackEffect, 120);
        // The effect has to begin before the last blow has killed; with all enemies dead already
        // it would come too late.
        Assert.Contains(units.enemyBattleUnitList, static enemy => enemy.enemyUnitVO.alive);
        // Ends when the effect is over or when all enemies are dead, whichever is first. The
        // assertion after it accepts only the second: they must die while the effect still lasts.
        PlayUntil(() => !units.isLastAttackEffect || units.enemyBattleUnitList.TrueForAll(static enemy => !enemy.enemyUnitVO.alive), 5);
        Assert.True(units.isLastAttackEffect);
    }

    /// <summary>
    /// Plays the last blow in frames of 0.1 seconds and measures it by the real clock, since the
    /// scaled one doesn't tell how long a player waits. It must take between one and two seconds.
    /// </summary>
    [Fact]
    public void The_last_blow_lasts_no_longer_on_a_slow_machine()
    {
        Begin(isAutomatic: true, strength: 40);
        var units = App.core.currentBattle!.unitManager!;
        PlayUntil(() => units.isLastAttackEffect, 120);
        double begun = Stage.Clock.Real;
        while (units.isLastAttackEffect)
            GoOn(0.1);
        Assert.InRange(Stage.Clock.Real - begun, 1, 2);
    }

    [Fact]
    public void Nobody_waits_for_orders_while_the_last_blow_is_seen()
    {
        Begin(isAutomatic: true, strength: 40);
        var battle = App.core.currentBattle!;
        var skills = Hud.panelManager.actionPanel.Node;
        // The condition has a side effect: it opens the skills again whenever they are closed. So
        // the panel is open right up to the last blow, and closing it can be seen.
        PlayUntil(
            () =>
            {
                if (!skills.ActiveInTree)
                    Hud.faceManager.faces[0].OnClickFaceIcon();
                return battle.unitManager!.isLastAttackEffect;
            },
            120
        );
        Step();
        Assert.False(skills.ActiveInTree);
        // The panel must not only be closed, it must also refuse to be opened while the effect
        // lasts.
        Tap(FaceOf(0));
        Assert.False(skills.ActiveInTree);
    }

    [Fact]
    public void The_back_key_stops_no_battle_before_it_has_begun()
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"));
        // Presses the key up to twenty times, a quarter of a second apart, which covers five
        // seconds. The loop leaves as soon as the battle has begun, because from then on a press
        // may open the menu.
        for (int press = 0; press < 20; press++)
        {
            Stage.PressBack();
            PlayBattle(0.25);
            if (App.core.currentBattle!.HasBegun)
                break;
            Assert.False(DialogManager.isOpenAnyDialog);
        }
        PlayUntil(static () => App.core.currentBattle!.HasBegun, 20);
        Stage.PressBack();
        PlayBattle(0.5);
        Assert.True(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void Blows_fill_the_gauge_and_a_drag_fires_the_special_skill()
    {
        Begin(isAutomatic: true);
        // A special skill needs a full gauge of 100 points, which the automatic battle fills by
        // its blows.
        PlayUntil(() => Hud.specialGauge.targetPoint >= 100, 120);
        var face = Hud.faceManager.faces.First(face => face.unitInfo is { alive: true });
        var portrait = face.DragHandle.Node.StagePosition;
        // Pressing the portrait brings up the icons of the special skills. Moving onto one chooses
        // it, and letting go there fires it.
        Stage.Pointer.Down(portrait);
        Step();
        var skill = face.specialSkillPanel.SpecialSkillIcons.First();
        Assert.True(skill.Node.ActiveInTree);
        PlayUntil(() => skill.ableToUse, 20);
        Stage.Pointer.Move(skill.Node.StagePosition);
        Step();
        Assert.Equal(0, face.specialSkillPanel.ChosenIndex);
        // Read before letting go, so that the fall below it further down shows that the skill was
        // paid for.
        float points = Hud.specialGauge.targetPoint;
        Stage.Pointer.Up(skill.Node.StagePosition);
        Step();
        Assert.True(face.IsFCAttempted);
        // The attempt is only a request: the skill begins later, and IsFCAttempted must be off
        // again when it has ended.
        PlayUntil(() => App.core.currentBattle!.IsSpecialSkill, 10);
        // Whoever is held now tells nothing: it would lie over the cut-in.
        var held = Hud.buffEffectManager.getUnitChipCursor(face.unitInfo!.playerBattleUnit!)!;
        held.OnPointerDown(null!);
        Assert.Equal(0, held.Node.ChildCount);
        PlayUntil(() => !App.core.currentBattle!.IsSpecialSkill, 20);
        Assert.True(Hud.specialGauge.targetPoint < points);
        Assert.False(face.IsFCAttempted);
        PlayUntil(() => Hud.Node.Find("Menu")!.ActiveInTree, 5);
    }

    [Fact]
    public void The_cords_to_the_special_skills_go_out_after_a_choice_and_are_there_for_the_next()
    {
        Begin(isAutomatic: true);
        var face = Hud.faceManager.faces.First(face => face.unitInfo is { alive: true });
        var skill = face.specialSkillPanel.SpecialSkillIcons.First();
        // Besides a full gauge and a ready skill, no wave event may be running, or the drag would
        // not lead to a skill.
        PlayUntil(() => Hud.specialGauge.targetPoint >= 100 && skill.ableToUse && !App.core.currentBattle!.unitManager!.isWaveEvent, 120);
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        Assert.Equal(1, Seen());
        Stage.Pointer.Move(skill.Node.StagePosition);
        Step();
        Stage.Pointer.Up(skill.Node.StagePosition);
        PlayBattle(0.1);
        // A tenth of a second after the choice the cords are still fading; after three tenths in
        // all they must be gone.
        Assert.InRange(Seen(), 0.1f, 0.9f);
        PlayBattle(0.2);
        Assert.Equal(0, Seen());

        // Waits until the skill has begun and has ended, and until the portrait can be held again.
        PlayUntil(() => App.core.currentBattle!.IsSpecialSkill, 10);
        PlayUntil(() => !App.core.currentBattle!.IsSpecialSkill && face.DragHandle.Node.ActiveInTree, 20);
        PlayBattle(1);
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        Assert.Equal(1, Seen());

        // How visible the cords are. A parent's opacity means nothing while no cord is active, so
        // that counts as 0.
        float Seen()
        {
            var cords = face.specialSkillPanel.Node.Find("Cords")!;
            return Enumerable.Range(0, cords.ChildCount).Any(place => cords[place].ActiveInTree) ? cords.Opacity : 0;
        }
    }

    [Fact]
    public void A_face_that_is_held_up_until_the_gauge_is_full_fires_its_special_skill_when_it_is_let_go()
    {
        Begin(isAutomatic: true);
        var face = Hud.faceManager.faces.First(face => face.unitInfo is { alive: true });
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        var skill = face.specialSkillPanel.SpecialSkillIcons.First();
        Stage.Pointer.Move(skill.Node.StagePosition);
        Step();
        // Makes sure that the skill was chosen before the gauge was full; otherwise the test would
        // only repeat the ordinary drag.
        Assert.True(Hud.specialGauge.targetPoint < 100);

        PlayUntil(() => Hud.specialGauge.targetPoint >= 100 && skill.ableToUse && !App.core.currentBattle!.unitManager!.isWaveEvent, 120);
        // Let go where the pointer already rests. No further move comes, so the choice made
        // earlier must still hold.
        Stage.Pointer.Up(Stage.Pointer.Position);
        Step();
        Assert.True(face.IsFCAttempted);
    }

    [Fact]
    public void A_held_face_is_let_go_when_the_display_goes()
    {
        Begin();
        var face = Hud.faceManager.faces[0];
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        var skill = face.specialSkillPanel.SpecialSkillIcons.First();
        Assert.True(skill.Node.ActiveInTree);

        // The faces vanish while one is held, and the pointer is released while they are away.
        // Nothing of the drag may be left when they come back.
        Hud.faceManager.Node.Active = false;
        Stage.Pointer.Up(skill.Node.StagePosition);
        Step();
        Hud.faceManager.Node.Active = true;
        Step();
        Assert.False(skill.Node.ActiveInTree);
        Assert.False(face.DragHandle.isDrag);
    }

    [Fact]
    public void A_boss_that_comes_in_slow_frames_leaves_a_clear_view()
    {
        Begin();
        var blur = Stage.Root.GetBelow<CameraController>()!.radialBlur;
        bool isOver = false;
        Hud.StartRoutine(Appear());
        // Thirty frames of 0.3 seconds give the entrance nine seconds at most. With steps this
        // coarse an animation can jump past its last value, and the blur must be off all the same.
        for (int frame = 0; frame < 30 && !isOver; frame++)
            Frame(0.3);
        Assert.True(isOver);
        Assert.False(blur.Enabled);

        // Wraps the entrance in a routine of its own, since its end can only be noticed by waiting
        // for it.
        IEnumerator<Wait> Appear()
        {
            yield return Hud.StartRoutine(Hud.BossAppearance());
            isOver = true;
        }
    }

    [Fact]
    public void Who_strikes_the_same_enemy_stands_beside_the_other()
    {
        Begin(isAutomatic: true);
        var fighters = App.core.currentBattle!.unitManager!.playerBattleUnitList;
        // Places of the previous step. Comparing them with the present ones shows who is standing
        // still.
        var before = fighters.ConvertAll(static view => view.Body.StagePosition);
        int pairs = 0;
        for (int frame = 0; frame < 60 * 60; frame++)
        {
            Step();
            var now = fighters.ConvertAll(static view => view.Body.StagePosition);
            // A fighter counts as striking when he hasn't moved since the last step and is away
            // from his own place, where Body.Position is zero.
            var striking = now.Where((place, index) => place == before[index] && fighters[index].Body.Position != Vector2.Zero).ToList();
            before = now;
            // Compares those who follow each other in the list, not every possible pair.
            for (int i = 1; i < striking.Count; i++)
            {
                pairs++;
                Assert.True(Vector2.Distance(striking[i - 1], striking[i]) > 129, $"{striking[i - 1]} and {striking[i]}");
            }
        }
        // Without any pair the loop would have checked nothing and the test would pass for no
        // reason.
        Assert.True(pairs > 0);
    }

    [Fact]
    public void A_quest_is_fought_where_it_takes_place()
    {
        Begin(questCode: "code_quest_main_0101_50");
        // The background is loaded while the battle runs, so its name is read only once its object
        // is there.
        PlayUntil(static () => App.core.currentBattle!.background!.targetObject != null, 10);
        Assert.Equal("harbour", App.core.currentBattle!.background!.targetName);
    }

    [Fact]
    public void Whoever_waits_for_no_quest_is_fought_where_his_row_says()
    {
        // No quest is given here, so the place can come only from the enemy group.
        Begin(onlyWave: "code_enemy_group_guardian");
        Assert.Equal("vault", App.core.currentBattle!.background!.targetName);
    }

    [Fact]
    public void The_pause_screen_stops_the_battle_and_lets_it_go_on()
    {
        Begin();
        // The menu can't be opened at each moment of a battle; a tap before this would be lost.
        PlayUntil(() => SoloBattleScene.AbleToOpenSuspendMenu, 10);
        Tap(Hud.Node.Find("PauseButtonGO")!.StagePosition);
        Play(0.5);
        Assert.Equal(0, Stage.Clock.Scale);
        var pause = Stage.Root.GetBelow<BattlePause>()!;
        // The two lists exclude each other: showing the enemies hides the player's side.
        Tap(pause.Node.Find("EnemyToggle")!.StagePosition);
        Assert.True(pause.Node.Find("EnemyRootObject")!.Active);
        Assert.False(pause.Node.Find("PlayerRootObject")!.Active);

        // No means not giving up, so the battle goes on and time runs at its normal pace again.
        Tap(pause.Node.Find("NoButton")!.StagePosition);
        Play(0.5);
        Assert.Equal(1, Stage.Clock.Scale);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_stops_a_battle_or_lets_it_go_on_waits_for_the_player_who_has_stopped_it(bool standsStill)
    {
        Begin();
        PlayUntil(() => SoloBattleScene.AbleToOpenSuspendMenu, 10);
        var battle = App.core.currentBattle!;
        // With standsStill true the battle runs, is suspended and is then told to pause: Resume
        // must leave it paused. With false it is paused, suspended and then told to go on: it must
        // wait for Resume and run after it.
        battle.PauseBattle(!standsStill);
        battle.Suspend();
        battle.PauseBattle(standsStill);
        Assert.True(Hud.GetPaused());
        battle.Resume();
        Assert.Equal(standsStill, Hud.GetPaused());
    }

    [Fact]
    public void A_battle_is_won_by_mouse_and_shows_what_it_brought()
    {
        Begin(isAutomatic: true, strength: 30);
        // At most 400 rounds of a second each. A defeat ends the loop too, so that the assertion
        // fails at once and not after the whole time.
        for (int second = 0; second < 400 && !IsShown("BattleResult") && !IsShown("DefeatResult"); second++)
        {
            DragToSpecialSkill();
            PlayBattle(1);
        }
        Assert.True(IsShown("BattleResult"));
        PlayBattle(4);
        Assert.True(IsShown("Findings") || IsShown("Ordinary"));
        Assert.False(IsShown("Faces"));
    }

    /// <summary>
    /// Tries to fire a special skill with each living fighter in turn, and does nothing while the
    /// gauge is short, a wave is entering or the faces are hidden.
    /// </summary>
    private void DragToSpecialSkill()
    {
        if (Hud.specialGauge.targetPoint < 100 || Hud.isWaveEntry || !Hud.faceManager.Node.ActiveInTree)
            return;
        foreach (var face in Hud.faceManager.faces.Where(static face => face.unitInfo is { alive: true }))
        {
            Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
            Step();
            // Without a usable skill the pointer stays on the portrait, and letting go there
            // chooses nothing.
            if (face.specialSkillPanel.SpecialSkillIcons.FirstOrDefault(static skill => skill.ableToUse) is var skill && skill != null)
                Stage.Pointer.Move(skill.Node.StagePosition);
            Step();
            Stage.Pointer.Up(Stage.Pointer.Position);
            Step();
        }
    }

    /// <summary>Whatever a child does to the screen, the battle goes on.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Random_taps_drags_and_back_keys_never_get_it_stuck(int seed)
    {
        Begin(isAutomatic: true);
        // A fixed seed gives the same row of inputs each time, so a failure can be repeated.
        var chance = new Random(seed);
        for (int frame = 0; frame < 3500 && !App.core.currentBattle!.isBattleFinished; frame++)
        {
            // An open question is closed with the back key before any more random input, so that
            // no stray tap gives up the battle.
            if (Stage.Root.GetBelow<YesNoDialog>() != null)
                Stage.PressBack();
            else
                Fiddle(chance);
            Step();
        }
        // The last random input may have left the pointer down, which would disturb what follows.
        Stage.Pointer.Up(default);
        // Dialogs can lie on top of each other, and one press closes one of them.
        for (int i = 0; i < 5 && DialogManager.isOpenAnyDialog; i++)
        {
            Stage.PressBack();
            Play(0.5);
        }
        Assert.False(DialogManager.isOpenAnyDialog);
        Assert.True(Stage.Clock.Scale > 0);
        string before = TimeLeft();
        // The battle lives if its time still changes or it has ended. While a wave enters, a
        // change of the time proves nothing and isn't counted.
        PlayUntil(() => App.core.currentBattle!.isBattleFinished || (!Hud.isWaveEntry && TimeLeft() != before), 20);
    }

    /// <summary>Fighters, effects and the display become smaller together: bars stay with their units.</summary>
    private void CutNotch()
    {
        // Leaves 132 free on the left and on the right, as 132 + 2172 + 132 = 2436, and 63 at one
        // edge, as 63 + 1062 = 1125.
        Stage.Screen = new(2436, 1125, new(132, 63, 2172, 1062));
        Stage.Root.GetBelow<MyCanvasScaler>()!.ReCanvasScaler();
        Step();
        foreach (var bar in Hud.Node.GetAllBelow<UpperEnemyUnitInfo>())
        {
            var enemy = bar.enemyBattleUnit;
            // The point above the enemy from which his bar is measured; it differs between the
            // front and the rear row.
            var unit = enemy.Chip.Above(enemy.IsInRear ? 1 : 0);
            // Sideways the bar must sit on its enemy to within half a unit, and in height 20 to 40
            // away from that point. An error in scaling one of the two alone would pull them
            // apart.
            Assert.Equal(unit.X, bar.Node.StagePosition.X, 0.5f);
            Assert.InRange(Math.Abs(unit.Y - bar.Node.StagePosition.Y), 20, 40);
            Assert.Equal(1042f / 1125, bar.Node.StageScale.X, 0.001f);
        }
    }

    /// <summary>
    /// Makes one random input at a place on a stage of 1136 by 640. Down, up and move are drawn on
    /// their own, so they also come in orders that no real pointer would give.
    /// </summary>
    private void Fiddle(Random chance)
    {
        var place = new Vector2(chance.Next(1136), chance.Next(640));
        switch (chance.Next(12))
        {
            case 0 or 1:
                Stage.Pointer.Down(place);
                break;
            case 2 or 3:
                Stage.Pointer.Up(place);
                break;
            case 4 or 5:
                Stage.Pointer.Move(place);
                break;
            case 6:
                Tap(place);
                break;
            case 7:
                Tap(FaceOf(chance.Next(4)));
                break;
            // One number of twelve, and then one chance in ten: about one call in 120 presses the
            // back key. The other nine, and the numbers 9 to 11, do nothing, so that some frames
            // pass without input.
            case 8 when chance.Next(10) == 0:
                Stage.PressBack();
                break;
        }
    }
}
