/*
 * Gives fighters their orders by taps and drags, as a player would, and checks what the battle
 * makes of them. An ordinary skill takes three taps: a face, a button that is ableToUse, and a
 * glass over a target. A special skill is reached by dragging a face, which DragToSpecialSkill
 * does. Orders are carried out over later frames, so tests wait with PlayUntil, whose last number
 * limits the wait. Where the running battle would disturb, a test pauses it or writes straight
 * into the fighter's data, and then calls Step or an update of the Hud to make the display follow.
 */
using Engine;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Rules.Lessons;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Client.Tests.battle;

/// <summary>Several orders, one after the other as fast as a hand can.</summary>
public class OrderTests : BattleTest
{
    /// <summary>
    /// Asked of the Hud at each use, so it gives the faces of the battle that is open now.
    /// </summary>
    private static Face[] Faces => Hud.faceManager.faces;

    [Fact]
    public void Three_special_skills_come_one_after_the_other_and_nobody_else_acts_meanwhile()
    {
        Begin(hasQuickGauge: true);
        // A special skill takes 100 points from the gauge, so 300 pay for exactly three, and the
        // last check finds 0.
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 300, 30);
        foreach (var face in Faces[..3])
        {
            DragToSpecialSkill(face);
            // Tells that the drag was taken as an order. The skill itself is used later, when its
            // turn comes.
            Assert.True(face.IsFCAttempted);
        }
        // Both waits are needed: before the first skill starts IsSpecialSkill is still false, and
        // the second wait alone would end at once. The flag has to hold through all three skills.
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, 10);
        PlayUntil(static () => !App.core.currentBattle!.IsSpecialSkill, 30);
        Assert.All(Faces[..3], static face => Assert.Single(App.core.currentBattle!.usedUnitLimitAbilityCode[face.unitInfo!.id]));
        Assert.Equal(0, Hud.specialGauge.targetPoint);
    }

    [Fact]
    public void A_face_in_the_players_hand_stays_until_he_lets_go()
    {
        Begin(hasQuickGauge: true);
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 300, 30);
        DragToSpecialSkill(Faces[0]);
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, 10);
        // The face is held for a second while the first skill is running, and the order must still
        // count when it is let go.
        DragToSpecialSkill(Faces[1], seconds: 1);
        Assert.True(Faces[1].IsFCAttempted);
        // The faces may go away once the hand is empty, and have to do so within half a second.
        PlayUntil(static () => !Hud.faceManager.Node.ActiveInTree, 0.5);
        PlayUntil(static () => App.core.currentBattle!.usedUnitLimitAbilityCode[Faces[1].unitInfo!.id].Count > 0, 10);
    }

    [Fact]
    public void Skills_ordered_in_the_first_moment_are_used_on_the_chosen_enemy()
    {
        Begin();
        foreach (var face in Faces)
        {
            Tap(FaceOf(Array.IndexOf(Faces, face)));
            var buttons = Hud.panelManager.actionPanel.actionButtonList;
            PlayUntil(() => buttons.Any(static button => button.ableToUse), 30);
            var button = buttons.First(static button => button.ableToUse);
            var skill = button.activeAbilityVO!;
            Tap(button.Node.StagePosition);
            var glass = Hud.panelManager.targetCursorManager.Node.GetAllBelow<TargetCursor>().Last();
            // Remembered before the tap, since the choice may take the glass away.
            var enemy = glass.unit;
            Tap(glass.Node.StagePosition);
            // A skill may also aim at a friend, and he gets no mark. An enemy may fall before the
            // mark reaches him, which is just as good.
            if (enemy is EnemyBattleUnit)
                PlayUntil(() => enemy.unitVOBase.targeted || !enemy.unitVOBase.alive, 1);
            // A recast that has begun to run is the sign that the skill was really used.
            PlayUntil(() => skill.left_msec > 0, 15);
        }
    }

    /// <summary>Left to himself he would find another one.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_skill_for_a_friend_reaches_the_one_who_was_chosen(int place, bool byFace)
    {
        Begin();
        const int helper = 2;
        Tap(FaceOf(helper));
        var button = Hud.panelManager.actionPanel.GetActionButtonZero(2);
        // Guards the sample itself: if this skill no longer aimed at one ally, the rest would
        // prove nothing.
        Assert.Equal((int)TargetKinds.AllyOne, button.activeAbilityVO!.master!.effects[0].target_kind);
        PlayUntil(() => button.ableToUse, 60);
        Tap(button.Node.StagePosition);
        // The rows choose a friend by his glass, another by his face, and with place 2 the helper
        // himself.
        var friend = Faces[place].unitInfo!.playerBattleUnit!;
        var glass = Hud.panelManager.targetCursorManager.Node.GetAllBelow<TargetCursor>().Single(glass => glass.unit == friend);
        Tap(byFace ? FaceOf(place) : glass.Node.StagePosition);
        // Waits for the status on any of the four. If it went to the wrong one, the wait still
        // ends and the next line tells the mistake.
        PlayUntil(() => Faces[..4].Any(static face => face.unitInfo!.playerBattleUnit!.HasBuff(BuffKinds.EchoCast)), 15);
        Assert.True(friend.HasBuff(BuffKinds.EchoCast));
    }

    /// <summary>The second click would close the skills, and what lies below them would let go of the fighter.</summary>
    [Theory]
    [InlineData(2, 0.1)]
    [InlineData(2, 0.3)]
    [InlineData(3, 0.15)]
    public void Whoever_doubles_each_click_gives_the_same_orders(int clicks, double pause)
    {
        Begin();
        foreach (int place in new[] { 0, 1 })
        {
            Click(FaceOf(place));
            var buttons = Hud.panelManager.actionPanel.actionButtonList;
            PlayUntil(() => buttons.Any(static button => button.ableToUse), 30);
            var button = buttons.First(static button => button.ableToUse);
            var skill = button.activeAbilityVO!;
            Click(button.Node.StagePosition);
            Click(Hud.panelManager.targetCursorManager.Node.GetAllBelow<TargetCursor>().Last().Node.StagePosition);
            PlayUntil(() => skill.left_msec > 0, 15);
        }

        void Click(System.Numerics.Vector2 at)
        {
            // The pause follows every tap, so three clicks at 0.15 spread over 0.3 seconds from
            // first to last. The later ones land on whatever the first has opened.
            for (int i = 0; i < clicks; i++)
            {
                Tap(at);
                PlayBattle(pause);
            }
        }
    }

    [Fact]
    public void Whoever_has_nobody_left_to_strike_takes_orders_again()
    {
        // The great strength is there so that the first special skill leaves nobody for the
        // second.
        Begin(hasQuickGauge: true, strength: 40);
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 300, 30);
        DragToSpecialSkill(Faces[0]);
        DragToSpecialSkill(Faces[1]);
        Assert.True(Faces[1].IsFCAttempted);
        PlayUntil(static () => !Faces[1].unitInfo!.unit_vo.action_inquiry, 1);
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, 10);
        PlayUntil(static () => !App.core.currentBattle!.IsSpecialSkill, 10);
        // The second order was accepted but never carried out: no use is noted, and of the 300
        // points only the first skill's 100 are gone.
        Assert.Empty(App.core.currentBattle!.usedUnitLimitAbilityCode[Faces[1].unitInfo!.id]);
        Assert.True(Hud.specialGauge.targetPoint >= 200);
    }

    [Fact]
    public void Skills_recover_although_a_boss_has_opened_the_battle()
    {
        Begin(onlyWave: "code_enemy_group_0003");
        var skill = Faces[0].unitInfo!.unit_vo.settedActiveAbilityVOs[0];
        PlayBattle(0.5);
        int before = skill.left_msec;
        PlayBattle(0.5);
        // Half a second should take 500 milliseconds off the recast. 100 either way are allowed
        // for frames: from 8000 it has to come to between 7400 and 7600.
        Assert.InRange(skill.left_msec, before - 600, before - 400);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_stray_tap_costs_a_fighter_no_turn_for_long_with_automatic_play_on(bool isAutomatic)
    {
        Begin(isAutomatic: isAutomatic);
        var fighter = Faces[0].unitInfo!;
        Tap(FaceOf(0));
        PlayUntil(() => fighter.isAtbMax, 30);
        PlayBattle(5);
        // Five seconds after his gauge was full, a fighter led by hand still waits with his panel
        // open. With automatic play the two must not both be true.
        Assert.Equal(!isAutomatic, fighter.isAtbMax && Hud.panelManager.actionPanel.Node.Active);
        // Switching automatic play on later has to free the waiting fighter too, within the two
        // seconds below.
        if (!isAutomatic)
            Hud.Node.Find("AutoToggle")!.Get<Toggle>()!.IsOn = true;
        PlayUntil(() => !fighter.isAtbMax, 2);
    }

    /// <summary>The first battle takes no touches once it runs: nobody could let go of whom he has taken in hand.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData(LessonBattle.First, false)]
    public void The_fastest_acts_although_he_was_tapped_while_the_faces_came_in(string quest, bool isTakenInHand)
    {
        var snapshot = SampleBattle.ReadSnapshot("waves");
        // Raises the agility of the first in the party, so that his gauge is the first to fill. It
        // has to be in the snapshot before the battle is begun from it.
        snapshot["player_data"]!["party_units"]![0]!["total_agility"] = 200;
        ScreenBattle.Begin(snapshot, quest);
        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => IsShown("BattleStart"), 30);
        PlayBattle(0.5);
        Tap(FaceOf(0));
        Step();
        Assert.Equal(isTakenInHand, Faces[0].Node.GetBelow<FaceCard>()!.State == FaceState.Chosen);

        var fighter = Faces[0].unitInfo!;
        // A gauge that fills and then empties shows that he has acted, whether or not the tap took
        // him in hand.
        PlayUntil(() => fighter.isAtbMax, 10);
        PlayUntil(() => !fighter.isAtbMax, 10);
    }

    /// <summary>The file's battle has other costs than the rows.</summary>
    [Fact]
    public void A_skill_costs_what_the_engine_tells()
    {
        Begin();
        Tap(FaceOf(0));
        Assert.Equal("SP 30", Hud.panelManager.actionPanel.actionButtonList.First().Node.Find("CostText")!.Get<Label>()!.Text);
        Assert.Equal(1000, Faces[0].specialSkillPanel.SpecialSkillIcons.First().activeAbilityVO!.real_time_special_point);
    }

    [Fact]
    public void What_the_engine_has_not_told_costs_as_much_more_as_statuses_make_it()
    {
        Begin();
        var user = Faces[0].unitInfo!;
        Tap(FaceOf(0));
        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        PlayUntil(() => button.ableToUse, 30);
        // Stands still from here on, so that neither the engine's word nor recovering points
        // change the numbers written below.
        App.core.currentBattle!.PauseBattle(true);
        var skill = button.activeAbilityVO!;
        skill.real_time_mp = null;
        user.unit_vo.real_mp = skill.mp;
        // A value of 50 makes the skill half as dear again: one of 30 points costs 45. The plain
        // cost is therefore too little, and three halves of it are just enough.
        user.playerBattleUnit!.buffList.Add(new() { kind = (int)BuffKinds.Maximize, value = 50 });
        Assert.Equal(ActionIcon.NoUseReason.NotEnoughMp, button.ConfirmInteractable());
        user.unit_vo.real_mp = skill.mp * 3 / 2;
        Assert.Equal(ActionIcon.NoUseReason.Enable, button.ConfirmInteractable());
    }

    [Fact]
    public void Whoever_is_chosen_still_shows_that_his_special_skill_is_ready()
    {
        Begin(hasQuickGauge: true);
        var card = Faces[0].Node.GetBelow<FaceCard>()!;
        PlayUntil(() => card.HasSpecial, 30);
        Tap(FaceOf(0));
        Step();
        // Being chosen and having a special skill ready are kept apart on the card, so one must
        // not hide the other.
        Assert.Equal((FaceState.Chosen, true), (card.State, card.HasSpecial));
        Assert.True(card.Node.Find("Flames")!.ActiveInTree);
    }

    /// <summary>The words about the chosen skill would be left alone on the screen, and its user would fight on by himself.</summary>
    [Fact]
    public void A_tap_on_the_fallen_takes_neither_the_glasses_away_nor_the_order()
    {
        Begin();
        Tap(FaceOf(0));
        var buttons = Hud.panelManager.actionPanel.actionButtonList;
        PlayUntil(() => buttons.Any(static button => button.ableToUse), 30);
        // Paused while the skill is chosen and the neighbour falls, so that nothing but the tap
        // can take the glasses away.
        App.core.currentBattle!.PauseBattle(true);
        Tap(buttons.First(static button => button.ableToUse).Node.StagePosition);
        // Health and the sign of life are fields of their own, and a fallen fighter needs them all
        // changed. The step after it lets his card notice.
        var fallen = Faces[1].unitInfo!.unit_vo;
        (fallen.real_hp, fallen.battle_real_hp, fallen.alive) = (0, 0, false);
        Step();
        Tap(FaceOf(1));
        Step();
        Assert.True(Hud.panelManager.targetCursorManager.Node.Active);
        Assert.Equal(FaceState.Fallen, Faces[1].Node.GetBelow<FaceCard>()!.State);

        App.core.currentBattle!.PauseBattle(false);
        PlayBattle(2);
        // Two seconds after the battle goes on his gauge is still full: he waits for a target and
        // has not struck by himself.
        Assert.True(Faces[0].unitInfo!.isAtbMax);
    }

    [Fact]
    public void A_portrait_that_falls_back_stirs_as_it_lands()
    {
        Begin();
        var handle = Faces[0].DragHandle.Node;
        var portrait = Faces[0].Node.GetBelow<FaceCard>()!.Portrait;
        Stage.Pointer.Down(handle.StagePosition);
        Step();
        // Lifted by 30 and held there. The portrait has to reach its default clip in the hand
        // first, or the stirring after the release could not be told from an earlier one.
        Stage.Pointer.Move(handle.StagePosition + new System.Numerics.Vector2(0, 30));
        PlayUntil(() => portrait.Clip == portrait.Node.Get<Orvane.Util.BattleFaceUnitController>()!.defaultAnimName, 5);
        Stage.Pointer.Up(Stage.Pointer.Position);
        PlayUntil(() => portrait.Clip == Orvane.Util.BattleFaceUnitController.AnimMove1, 1);
    }

    /// <summary>Not every battle server tells it.</summary>
    [Fact]
    public void Else_a_special_skill_costs_what_weapons_and_the_leader_make_of_it()
    {
        Begin();
        var unit = Faces[0].unitInfo!.unit_vo;
        var thrifty = MasterVO.Instance.passive_ability_masters.First(static row => row.effects.Exists(static effect => effect.kind == 36));
        App.core.playerVO.weapons.Add(
            new() { unit_id = unit.id, weapon_passive_abilities = [new() { passive_ability_code = thrifty.code }] }
        );
        // With the engine's number gone, the cost has to be worked out from the weapon that was
        // added above. The two updates after it bring the new cost to the icon.
        unit.specialAbilitieVOs[0].real_time_special_point = null;
        Hud.UpdateSpecialPoint(0);
        Faces[0].UpdateSpecialSkillPanel();
        var skill = Faces[0].specialSkillPanel.SpecialSkillIcons.First();
        skill.Node.Active = true;
        Step();
        // The ratio counts in thousandths and is added to the full cost: -100 would give 1000 -
        // 100 = 900. It is reckoned in whole numbers.
        int cost = 1000 + 1000 * thrifty.effects.Find(static effect => effect.kind == 36)!.ratio / 1000;
        Assert.Equal($"EP\n{cost}", skill.Node.Find("NeedNum")!.Get<Label>()!.Text);
    }

    [Fact]
    public void The_coins_of_a_card_are_special_skills_and_those_of_the_panel_the_others()
    {
        Begin();
        var unit = Faces[0].unitInfo!.unit_vo;
        Assert.Equal(unit.specialAbilitieVOs, SkillsOn(Faces[0].Node));
        Tap(FaceOf(0));
        Assert.Equal(unit.settedActiveAbilityVOs, SkillsOn(Hud.panelManager.actionPanel.Node));

        // Icons without a skill are dropped. The order of the others is kept and compared as well.
        static List<ActiveAbilityVO> SkillsOn(Node place) =>
            [.. place.GetAllBelow<ActionIcon>().Select(static icon => icon.activeAbilityVO).OfType<ActiveAbilityVO>()];
    }

    [Fact]
    public void A_skill_whose_user_lacks_a_status_says_so_and_takes_no_order()
    {
        Begin(leader: "code_unit_3407_01");
        Tap(FaceOf(0));
        var skill = Hud.panelManager.actionPanel.actionButtonList.Single(static button => button.Form!.name == "焼きたて");
        // Looks the label up again at every call, so the same question serves before and after the
        // status comes.
        Func<bool> lacks = () => skill.Node.Find("RecastText")!.Get<Label>()!.Text == ActionIcon.LacksStatus;
        PlayUntil(lacks, 1);
        // With his gauge full and the recast over, the missing status is what still keeps the
        // button shut.
        PlayUntil(() => Faces[0].unitInfo!.isAtbMax && skill.activeAbilityVO!.left_msec <= 0, 60);
        Assert.False(skill.ableToUse);

        var view = Faces[0].unitInfo!.playerBattleUnit!;
        view.BuffNotify(
            new()
            {
                start = true,
                buff = true,
                kind = (int)BuffKinds.Offense,
            }
        );
        PlayUntil(() => skill.ableToUse && !lacks(), 1);
    }

    [Fact]
    public void Whoever_loses_the_status_while_a_target_is_chosen_gets_his_skills_back()
    {
        Begin(leader: "code_unit_3407_01");
        var view = Faces[0].unitInfo!.playerBattleUnit!;
        Tap(FaceOf(0));
        var (skills, glasses) = (Hud.panelManager.actionPanel, Hud.panelManager.targetCursorManager);
        var skill = skills.actionButtonList.Single(static button => button.Form!.name == "焼きたて");
        // The engine, which has not given it, would end the status with its next word on the whole field.
        PlayUntil(() => Faces[0].unitInfo!.isAtbMax && skill.activeAbilityVO!.left_msec <= 0, 60);
        // Handed to the view directly, in the engine's stead, so that the skill opens at a known
        // moment.
        view.BuffNotify(
            new()
            {
                start = true,
                buff = true,
                kind = (int)BuffKinds.Offense,
            }
        );
        PlayUntil(() => skill.ableToUse, 1);
        Tap(skill.Node.StagePosition);
        PlayBattle(0.5);
        Assert.True(glasses.Node.Active);

        // The same notice without start ends the status. The skill now has no right to a target,
        // so the glasses have to make way for the panel.
        view.BuffNotify(new() { buff = true, kind = (int)BuffKinds.Offense });
        PlayUntil(() => skills.Node.Active && !glasses.Node.Active, 1);
        PlayUntil(() => skill.Node.Find("RecastText")!.Get<Label>()!.Text == ActionIcon.LacksStatus, 1);
    }

    [Fact]
    public void A_skill_that_has_become_another_one_recovers_in_the_open_panel()
    {
        Begin(leader: "code_unit_3332_01");
        var fighter = Faces[0].unitInfo!;
        // Ready at once, so that the recast seen at the end can only come from the new form.
        fighter.unit_vo.settedActiveAbilityVOs[0].left_msec = 0;
        Tap(FaceOf(0));
        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        PlayUntil(() => button.ableToUse, 30);
        // Given past the taps, so the panel stays open while the skill turns into another one.
        SkillOrders.Give(fighter, button.Form!);
        PlayUntil(() => button.Form!.name == "利息の二太刀", 10);
        Assert.True(button.activeAbilityVO!.left_msec > 0);
        Assert.False(button.ableToUse);
    }

    [Fact]
    public void A_skill_that_has_changed_while_nobody_looked_is_the_new_one()
    {
        Begin(leader: "code_unit_3332_01");
        var fighter = Faces[0].unitInfo!;
        // The panel has not been opened, so this word from the engine has to change the fighter's
        // own data and not just a button.
        fighter.playerBattleUnit!.AbilityInfo([new("code_active_ability_3332_01_M_01", 3000)]);
        Assert.Equal("code_active_ability_3332_01_M_01", fighter.unit_vo.settedActiveAbilityVOs[0].active_ability_code);
        Assert.True(fighter.unit_vo.settedActiveAbilityVOs[0].left_msec >= 3000);
    }

    [Fact]
    public void A_full_gauge_brings_another_form_of_a_skill_with_its_own_recast()
    {
        Begin(leader: "code_unit_3232_01", hasQuickGauge: true);
        Tap(FaceOf(0));
        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        Assert.Equal("ひと突き、小雨", button.Form!.name);
        PlayUntil(() => button.Form!.name == "ひと突き、本降り", 30);
        // The new form starts with a recast of its own. The skill is asked of the button each
        // time, since the change may put another object there.
        PlayUntil(() => button.activeAbilityVO!.left_msec > 0, 1);
        PlayUntil(() => button.ableToUse, 30);
        SkillOrders.Give(Faces[0].unitInfo!, button.Form!);
        PlayUntil(() => button.activeAbilityVO!.left_msec > 0, 5);
    }

    [Fact]
    public void What_is_told_of_a_chosen_skill_follows_its_form_until_the_target_is_named()
    {
        Begin(leader: "code_unit_3232_01");
        Tap(FaceOf(0));
        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        PlayUntil(() => button.ableToUse, 60);
        // Empties the gauge before the choice, for what it has gained meanwhile could already have
        // brought the other form.
        Hud.UpdateSpecialPoint(0);
        Tap(button.Node.StagePosition);
        Func<string> told = static () => Hud.panelManager.Node.GetBelow<SkillDescription>()!.Node.Find("NameText")!.Get<Label>()!.Text;
        Assert.Equal("ひと突き、小雨", told());

        Hud.UpdateSpecialPoint(100);
        Step();
        Assert.Equal("ひと突き、本降り", told());
        // The words, the skill that will be ordered and the glasses have to change together, or
        // the player would order something else than he reads.
        Assert.Equal("ひと突き、本降り", Hud.panelManager.targetCursorManager.Chosen!.name);
        Assert.NotEmpty(Hud.panelManager.targetCursorManager.Node.GetAllBelow<TargetCursor>());

        Hud.UpdateSpecialPoint(0);
        Step();
        Assert.Equal("ひと突き、小雨", told());
    }

    [Fact]
    public void A_fighters_own_full_gauge_brings_the_other_form_as_well_until_a_special_one_is_used()
    {
        Begin(leader: "code_unit_3232_01");
        Tap(FaceOf(0));
        Hud.UpdateSpecialPoint(0);
        var fighter = Faces[0].unitInfo!;
        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        Func<string> shown = () => button.Node.Find("NameText")!.Get<Label>()!.Text;

        // The fighter's own gauge is full while the shared one stands at 0, so the other form can
        // come from his alone.
        fighter.unit_vo.unit_special_point = 100;
        Hud.OnMaxUnitSpecialPoint();
        Assert.Equal("ひと突き、本降り", shown());

        // Noting a special skill as used takes the form away again, although his gauge still
        // stands at 100.
        App.core.currentBattle!.usedUnitLimitAbilityCode[fighter.id].Add(button.Form!.code);
        Hud.OnUseUnitSpecialSkill();
        Assert.Equal("ひと突き、小雨", shown());
        App.core.currentBattle!.usedUnitLimitAbilityCode[fighter.id].Clear();

        // Some may be used but once, whoever uses them.
        var forAll = App.core.currentBattle!.usedLimitAbilityCode;
        // The same for the list that counts for the whole party. Both lists are cleared after
        // their check, so that neither touches the next one.
        forAll.Add(fighter.FormOf(button.activeAbilityVO!).code);
        Hud.OnUseUnitSpecialSkill();
        Assert.Equal("ひと突き、小雨", shown());
        forAll.Clear();

        // The other way round: his own gauge is empty and the shared one full, which is enough as
        // well.
        fighter.unit_vo.unit_special_point = 0;
        Hud.UpdateSpecialPoint(100);
        Hud.OnUseUnitSpecialSkill();
        Assert.Equal("ひと突き、本降り", shown());
    }

    [Fact]
    public void Whoever_has_chosen_a_skill_when_a_wave_falls_finds_targets_among_the_next()
    {
        Begin(strength: 3);
        Tap(FaceOf(0));
        var buttons = Hud.panelManager.actionPanel.actionButtonList;
        // A skill for friends would keep its glasses when the wave falls, so the button has to aim
        // at one enemy.
        Func<ActionButton, bool> aims = static button =>
            button.ableToUse && button.Form!.effects[0].target_kind == (int)TargetKinds.EnemyOne;
        // Not between two waves, when there would be no enemies to put glasses on.
        PlayUntil(() => buttons.Any(aims) && !App.core.currentBattle!.unitManager!.isWaveEvent, 30);
        Tap(buttons.First(aims).Node.StagePosition);
        var cursors = Hud.panelManager.targetCursorManager;
        Func<int> glasses = () => cursors.Node.GetAllBelow<TargetCursor>().Count(static glass => glass.unit is EnemyBattleUnit);
        Assert.True(glasses() > 0);
        // First the glasses go with the fallen wave, then new ones come with the next, without the
        // skill being chosen again.
        PlayUntil(() => glasses() == 0, 90);
        PlayUntil(() => glasses() > 0, 30);
        Tap(cursors.Node.GetAllBelow<TargetCursor>().First().Node.StagePosition);
        // The order has gone out, so the skill chosen in the last wave was still in hand.
        PlayUntil(static () => Faces[0].unitInfo!.unit_vo.action_inquiry, 1);
    }

    [Theory]
    [InlineData(BuffKinds.Stun)]
    [InlineData(BuffKinds.Berserker)]
    [InlineData(BuffKinds.Invisible)]
    public void Nobody_who_is_out_of_hand_can_be_dragged_to_a_special_skill(BuffKinds kind)
    {
        Begin(hasQuickGauge: true);
        // Enough for one special skill, so that a refusal comes from the status and not from the
        // gauge.
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 100, 30);
        Faces[0].unitInfo!.playerBattleUnit!.BuffNotify(new() { start = true, kind = (int)kind });
        DragToSpecialSkill(Faces[0]);
        Assert.False(Faces[0].IsFCAttempted);
    }

    [Fact]
    public void Whoever_is_stunned_in_the_players_hand_offers_no_special_skill_until_he_wakes()
    {
        Begin(hasQuickGauge: true);
        var view = Faces[0].unitInfo!.playerBattleUnit!;
        var skill = Faces[0].specialSkillPanel.SpecialSkillIcons.First().Node;
        // The icon shows while the face is held. The same drag goes on through stun and waking, so
        // the icon has to go and come back without a new touch.
        Stage.Pointer.Down(Faces[0].DragHandle.Node.StagePosition);
        Step();
        Assert.True(skill.Active);
        view.BuffNotify(new() { start = true, kind = (int)BuffKinds.Stun });
        Step();
        Assert.False(skill.Active);
        view.BuffNotify(new() { kind = (int)BuffKinds.Stun });
        Step();
        Assert.True(skill.Active);
        Stage.Pointer.Up(Stage.Pointer.Position);
        Step();
        Assert.False(skill.Active);
    }

    /// <summary>The last of his three lifts up the fallen. While all stand it says so, and costs nothing.</summary>
    [Fact]
    public void Of_several_special_skills_the_one_is_used_on_which_the_finger_ends()
    {
        Begin(hasQuickGauge: true, leader: "code_unit_3101_01");
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 300, 30);
        var skills = Faces[0].specialSkillPanel.SpecialSkillIcons.ToList();
        Assert.Equal(3, skills.Count);
        // The third cannot be used while nobody has fallen, whatever the gauge holds.
        Assert.Equal([true, true, false], skills.ConvertAll(static skill => skill.ableToUse));
        Assert.All(skills, skill => Assert.InRange(skill.Node.StagePosition.X, Stage.Root.Rect.Left + 22, Stage.Root.Rect.Right));
        // The one that is refused comes first: it must leave neither an order nor a cost behind
        // that would stop the second drag.
        foreach (int place in new[] { 2, 1 })
        {
            PlayUntil(() => !Faces[0].IsFCAttempted && !Faces[0].unitInfo!.unit_vo.action_inquiry, 10);
            DragToSpecialSkill(Faces[0], place: place);
            Assert.Equal(place == 1, Faces[0].IsFCAttempted);
            PlayBattle(3);
        }
        PlayUntil(static () => !App.core.currentBattle!.IsSpecialSkill, 30);
        // One use is noted, and it is the skill at place 1, where the second drag ended.
        Assert.Equal([skills[1].activeAbilityMasterVO.code], App.core.currentBattle!.usedUnitLimitAbilityCode[Faces[0].unitInfo!.id]);
    }

    /// <summary>
    /// Drags a face to the special skill at the given place, counted from 0, holds it there for the
    /// given seconds and lets go. The step after the press is needed because the icons appear with
    /// it, and the one after the move lets the target be noticed before the release.
    /// </summary>
    private void DragToSpecialSkill(Face face, double seconds = 0, int place = 0)
    {
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        Stage.Pointer.Move(face.specialSkillPanel.SpecialSkillIcons.ElementAt(place).Node.StagePosition);
        Step();
        PlayBattle(seconds);
        Stage.Pointer.Up(Stage.Pointer.Position);
        Step();
    }
}
