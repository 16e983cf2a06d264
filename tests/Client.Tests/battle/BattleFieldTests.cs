/*
 * Drives a battle through its units, the engine's notices and the display, and checks what is then
 * to be seen: poses, places, numbers, statuses, bars, effects and backgrounds. A test usually
 * calls the inherited Begin first, since Units, Hud and App.core.currentBattle refer to the battle
 * that is running. Many then call PauseBattle(true), after which motions still go on as time is
 * played, and hand in notices of their own, built with Notice and ToldOf. Time passes only through
 * PlayBattle, Play, PlayUntil, Step or Frame, so whatever is read between two of these calls
 * belongs to one moment. Battle, stage and master data are shared global state, and some tests
 * change them before they act.
 */
using System.Numerics;
using Engine;
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Client.Tests.battle;

/// <summary>What happens to those on the field.</summary>
public class BattleFieldTests : BattleTest
{
    /// <summary>
    /// Looked up anew at each use, so it follows whatever battle is current. Before a battle has
    /// its unit manager this throws, as the exclamation marks only quiet the compiler.
    /// </summary>
    private static BattleUnitManager Units => App.core.currentBattle!.unitManager!;

    /// <summary>
    /// Both cases share the leap and the end of it. They differ in what comes with the end: no
    /// health left, which is expected to give the plain LOOP pose, or a stun, which gives
    /// STONE_LOOP.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_struck_out_of_the_air_lies_on_the_ground(bool isDead)
    {
        Begin();
        var jumper = Units.ownBattleUnitList[0];
        App.core.currentBattle!.PauseBattle(true);
        // The start of Invisible sends him up. That he has left his place after a second is
        // checked first, as otherwise the later comparison would hold for somebody who never
        // leapt.
        jumper.BuffNotify(Notice(BuffKinds.Invisible, start: true));
        PlayBattle(1);
        Assert.NotEqual(jumper.basePosition, jumper.Root.Position);

        // The health must be gone before the leap is ended, so that the end of the status already
        // finds him without any.
        if (isDead)
            jumper.unitVO.battle_real_hp = 0;
        jumper.BuffNotify(Notice(BuffKinds.Invisible, start: false));
        if (!isDead)
            jumper.BuffNotify(Notice(BuffKinds.Stun, start: true));
        // The time is kept short: 0.3 seconds after the end he must stand exactly on his place,
        // with no remainder of a fall.
        PlayBattle(0.3);
        Assert.Equal(jumper.basePosition, jumper.Root.Position);
        Assert.Equal(isDead ? BattleUnitBase.MODE.LOOP : BattleUnitBase.MODE.STONE_LOOP, jumper.mode);
    }

    /// <summary>
    /// The party's common parent node is measured and not a single fighter, which shows that they
    /// move together. At 0.1 seconds it must still be more than 10 to the left of its place, and at
    /// 1.3 seconds exactly on it.
    /// </summary>
    [Fact]
    public void The_parties_come_in_as_a_whole_and_stand_where_they_belong()
    {
        Begin();
        var party = Units.playerBattleUnitList[0].Root.Parent!;
        // Taken before the motion is started, because from then on the node no longer stands where
        // it belongs.
        var place = party.StagePosition;
        Units.PartyBattleStartMotionIn();
        PlayBattle(0.1);
        Assert.True(party.StagePosition.X < place.X - 10, $"{party.StagePosition}");
        PlayBattle(1.2);
        Assert.Equal(place, party.StagePosition);
    }

    /// <summary>
    /// Starts the battle through ScreenBattle and not through Begin, to look at the units as soon
    /// as the list holds any. The bars need a maximum above zero for health and magic even then.
    /// </summary>
    [Fact]
    public void Nobodys_bar_is_empty_before_the_engine_has_told_of_him()
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"), "");
        // Asks with null checks instead of using Units, since neither the battle nor its unit
        // manager need exist in the first frames.
        PlayUntil(static () => App.core.currentBattle?.unitManager is var units && units != null && units.playerBattleUnitList.Count > 0);
        Assert.All(Units.playerBattleUnitList, static view => Assert.True(view.info.max_hp > 0 && view.info.max_mp > 0));
    }

    /// <summary>
    /// The callback handed to Action reports that the blow has landed. It has to be called even
    /// with no targets and with the motion overtaken by a leap.
    /// </summary>
    [Fact]
    public void A_blow_lands_although_whoever_strikes_leaps_up_at_once()
    {
        Begin();
        var jumper = Units.ownBattleUnitList[0];
        bool hasLanded = false;
        jumper.Action(
            new ActionInfo
            {
                action = new ActionDetail
                {
                    action = "attack",
                    code = "",
                    name = "",
                    motion_name = "",
                },
                targets = [],
            },
            () => hasLanded = true
        );
        // No time is played between the order and this notice, so the leap comes before the blow
        // can have run its course.
        jumper.BuffNotify(Notice(BuffKinds.Invisible, start: true));
        PlayBattle(1);
        Assert.True(hasLanded);
    }

    /// <summary>
    /// The ability asks for a motion called "dance" and is marked as magic. The figure is expected
    /// to fall back to a clip whose name starts with AnimMagic.
    /// </summary>
    [Fact]
    public void Whoever_has_no_such_motion_casts_as_always()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var caster = Units.ownBattleUnitList[0];
        // Waits until he stands in his resting pose, so that the clip seen later stems from this
        // order and not from his coming in.
        PlayUntil(() => caster.mode == BattleUnitBase.MODE.LOOP, 5);
        caster.Action(
            new ActionInfo
            {
                action = new ActionDetail
                {
                    action = "ability",
                    magic_flg = true,
                    motion_name = "dance",
                },
                targets = [],
            },
            static () => { }
        );
        // No assertion follows: the test rests on this wait being met within one second.
        PlayUntil(() => caster.Chip.Figure.Clip.StartsWith(Orvane.Util.ChipController.AnimMagic), 1);
    }

    /// <summary>They tell as much as any heal; of those behind the first party the rest is smaller.</summary>
    [Fact]
    public void What_comes_back_by_itself_is_told_as_large_as_other_healing()
    {
        // Compares two numbers over the same fighter of a rear party: one through HpHot, one
        // through SetDamageNum with isDot. The second must be 0.8 times as large as the first,
        // give or take 0.01.
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        var aside = Units.playerBattleUnitList.First(static view => view.party_index > 0);
        // Clears the numbers before each of the two measurements, as Size reads the first PopNum
        // it finds and would otherwise measure an older one.
        numbers.Dispose();
        Units.HpHot(
            new()
            {
                value = 100,
                actor = new() { unit_type = BattleVO.UNIT_TYPE_PLAYER, battle_index = aside.unitVO.battle_index },
            }
        );
        float healed = Size();
        numbers.Dispose();
        numbers.SetDamageNum(new() { value = 100, actor = new() }, aside, isDot: true, isBleeding: false);
        Assert.Equal(0.8f, Size() / healed, 0.01f);

        // A local function, so it reads the scale of whichever number is there at the time of the
        // call. It must run once before the numbers are cleared again.
        float Size() => numbers.Node.GetBelow<PopNum>()!.Node.Scale.X;
    }

    /// <summary>
    /// One tick of -100 carries an effect with two values of its own, -20 and -30, which makes
    /// three numbers. They have to appear singly and not all in one frame.
    /// </summary>
    [Fact]
    public void What_bleeding_sets_off_is_told_one_after_the_other()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        numbers.Dispose();
        var burst = new Effect { mine_effects = [new() { main_bonus_attr = 10, hp_value = [-20, -30] }] };
        var tick = new HotDotInfo
        {
            value = -100,
            actor = new() { effect_infos = [burst] },
        };
        numbers.SetDamageNum(tick, Units.ownBattleUnitList[0], isDot: false, isBleeding: true);
        var told = new List<int>();
        // Counts first and plays afterwards, so the readings fall at 0, 0.21 and 0.42 seconds. One
        // more number has to be there each time, and none may have been removed meanwhile.
        for (int i = 0; i < 3; i++)
        {
            told.Add(numbers.Node.GetAllBelow<PopNum>().Count());
            Play(0.21);
        }
        Assert.Equal([1, 2, 3], told);
    }

    /// <summary>
    /// IsFinish is what the waits here go by. A unit that is switched off during its blow can't
    /// play the motion to its end, yet must count as finished.
    /// </summary>
    [Fact]
    public void Whoever_vanishes_in_the_middle_of_a_blow_keeps_no_victory_waiting()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var striker = Units.ownBattleUnitList[0];
        // He has to be finished before the order is given, so that the order starts from rest.
        PlayUntil(() => striker.IsFinish, 5);
        striker.Action(
            new()
            {
                action = new() { action = "attack" },
                targets = [],
            },
            static () => { }
        );
        // ATTACK_LOOP shows that the blow is under way. Switching him off earlier would test an
        // order that had not begun.
        PlayUntil(() => striker.mode == BattleUnitBase.MODE.ATTACK_LOOP, 3);
        // A special skill leaves only those on the field whom it concerns.
        striker.Node.Active = false;
        // Nothing is played between the two switches, so IsFinish has to be settled by the
        // switching itself and not by a motion that ran on afterwards.
        striker.Node.Active = true;
        Assert.True(striker.IsFinish);
    }

    /// <summary>
    /// The status is told before the action that brings it, with the same unit as actor and target.
    /// It has to be held back during ABILITY_LOOP and to show within 3 seconds after that.
    /// </summary>
    [Fact]
    public void What_somebody_does_to_himself_shows_when_he_has_done_it()
    {
        Begin();
        var battle = App.core.currentBattle!;
        battle.PauseBattle(true);
        var unit = Units.ownBattleUnitList[0];
        // Both conditions are needed: he must be at rest, and must not be waiting for somebody
        // else's blow, which could hold the notice back for another reason.
        PlayUntil(() => unit.IsFinish && !unit.IsAwaitingBlow, 5);
        battle.BuffNotify(
            new()
            {
                kind = (int)BuffKinds.Regen,
                start = true,
                actor = Told(),
            }
        );
        battle.Action(
            new()
            {
                action = new() { action = "ability" },
                actor = Told(),
                targets = [Told()],
            }
        );
        PlayUntil(() => unit.mode == BattleUnitBase.MODE.ABILITY_LOOP, 3);
        // Read in the very frame in which the pose is reached, before the motion has got any
        // further.
        Assert.False(unit.HasBuff(BuffKinds.Regen));
        PlayUntil(() => unit.HasBuff(BuffKinds.Regen), 3);

        // Builds a new record at each call, so the notice, the actor and the target share no
        // object. Each one lists Regen among its statuses, as a state told after the gain would.
        Orvane.Battle.BattleInfo.Unit Told()
        {
            var told = ToldOf(unit, unit.unitVO.real_hp);
            told.buffs = [Notice(BuffKinds.Regen, start: true)];
            return told;
        }
    }

    /// <summary>
    /// Health is gained in the same order as the status in the test before: told first, seen with
    /// the blow. He starts at 100, the notice tells of 50, and the record already says 150.
    /// </summary>
    [Fact]
    public void What_somebody_gains_by_a_blow_shows_when_it_lands()
    {
        Begin();
        var battle = App.core.currentBattle!;
        battle.PauseBattle(true);
        var unit = Units.ownBattleUnitList[0];
        PlayUntil(() => unit.IsFinish && !unit.IsAwaitingBlow, 5);
        // Both the told and the fought health are set to 100, so that the result of 150 can't be
        // the health he happened to come in with.
        int before = unit.unitVO.real_hp = unit.unitVO.battle_real_hp = 100;
        battle.HpHot(new() { value = 50, actor = Told() });
        battle.Action(
            new()
            {
                action = new() { action = "ability" },
                actor = Told(),
            }
        );
        PlayUntil(() => unit.mode == BattleUnitBase.MODE.ABILITY_LOOP, 3);
        // While the motion runs the old 100 must still stand, although the engine's 150 has
        // already been handed over twice.
        Assert.Equal(before, unit.unitVO.real_hp);
        PlayUntil(() => unit.unitVO.real_hp == before + 50, 3);
        // The gain must be shown as well as booked: a visible number with the text "+50" has to be
        // there when the health changes.
        Assert.Contains(Hud.Node.GetBelow<PopNumEmitter>()!.Node.GetAllBelow<PopNum>(), static number =>
            number.Node.Active && number.Node.GetBelow<NumberLabel>()!.Text == "+50"
        );

        Orvane.Battle.BattleInfo.Unit Told() => ToldOf(unit, before + 50);
    }

    /// <summary>
    /// Two final attacks are told, first the fighter's and then the enemy's. The code of the winner
    /// must still be the fighter's after the second one.
    /// </summary>
    [Fact]
    public void Whoever_wins_by_an_answer_rejoices_although_the_enemys_blow_is_told_last()
    {
        Begin();
        var battle = App.core.currentBattle!;
        battle.PauseBattle(true);
        var winner = Units.ownBattleUnitList[0];
        // Enemies are numbered as the player's fighters are.
        var enemy = new Orvane.Battle.BattleInfo.Unit { unit_type = BattleVO.UNIT_TYPE_ENEMY, battle_index = winner.unitVO.battle_index };
        // The order of the array is the case itself: the enemy comes last and carries the same
        // battle_index, so only unit_type tells the two apart.
        foreach (var actor in new[] { ToldOf(winner, winner.unitVO.real_hp), enemy })
            battle.Action(
                new()
                {
                    action = new() { action = "attack" },
                    actor = actor,
                    final_attack = true,
                }
            );
        Assert.Equal(winner.unitCode, battle.winUnitCode);
    }

    /// <summary>A blow that waits for others brings its statuses late.</summary>
    [Fact]
    public void Of_each_status_the_newest_word_counts_in_whatever_order_they_are_seen()
    {
        // Notices are weighed by their serial within one kind of status, not across all. A Protect
        // numbered 1 is therefore still accepted after a Regen numbered 3.
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var unit = Units.ownBattleUnitList[0];
        See(BuffKinds.Regen, start: true, told: 3);
        See(BuffKinds.Protect, start: true, told: 1);
        Assert.True(unit.HasBuff(BuffKinds.Protect));
        // The end numbered 2 is older than the start numbered 3, so Regen has to stay.
        See(BuffKinds.Regen, start: false, told: 2);
        Assert.True(unit.HasBuff(BuffKinds.Regen));
        // The other way round: the end numbered 5 is seen first, and the start numbered 4 that
        // follows must not bring Fog up again. An end has to be remembered even where nothing was
        // there to end.
        See(BuffKinds.Fog, start: false, told: 5);
        See(BuffKinds.Fog, start: true, told: 4);
        Assert.False(unit.HasBuff(BuffKinds.Fog));

        // The serial is put on the actor's record, which goes to SyncUnit together with the
        // notice. ToldOf gives all records the same unixTime, so only the serial sets them apart.
        void See(BuffKinds kind, bool start, long told)
        {
            var notice = Notice(kind, start);
            notice.actor = ToldOf(unit, unit.unitVO.real_hp);
            notice.actor.unixTimeSerial = told;
            unit.SyncUnit(notice.actor, notice);
        }
    }

    /// <summary>
    /// Two statuses are on the unit, and the record of the whole state lists only Regen. SyncAll
    /// must take the missing one as over and leave the listed one alone.
    /// </summary>
    [Fact]
    public void Whoever_was_stunned_when_the_line_broke_takes_orders_again_once_the_server_tells_that_it_is_over()
    {
        Begin();
        var battle = App.core.currentBattle!;
        battle.PauseBattle(true);
        var unit = Units.ownBattleUnitList[0];
        PlayUntil(() => !unit.IsAwaitingBlow, 5);
        unit.BuffNotify(Notice(BuffKinds.Stun, start: true));
        unit.BuffNotify(Notice(BuffKinds.Regen, start: true));
        var told = ToldOf(unit, unit.unitVO.real_hp);
        told.buffs = [Notice(BuffKinds.Regen, start: true)];
        // The record is handed over under the player's own id, since the state is told party by
        // party.
        battle.SyncAll([new() { player_id = App.core.playerVO.id, units = [told] }]);
        Assert.False(unit.unitVO.hasStun);
        Assert.True(unit.HasBuff(BuffKinds.Regen));
    }

    /// <summary>
    /// Four notices of one kind: lowered for 10, lowered for 11, raised for 10, then the end of
    /// lowered for 10. Only the first may go, so an end has to match in attribute and in direction
    /// too.
    /// </summary>
    [Fact]
    public void What_ends_for_one_attribute_goes_on_for_the_others()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var enemy = Units.enemyBattleUnitList[0];
        foreach (var notice in new[] { Lowered(10, true), Lowered(11, true), Raised(), Lowered(10, false) })
            enemy.BuffNotify(notice);
        // The whole list is compared in order, so this also shows that nothing else was on the
        // enemy and that no entry was doubled.
        Assert.Equal([(11, false), (10, true)], enemy.buffList.Select(static buff => (buff.attr, buff.buff)));

        // The field buff is left at false, which marks the lowering. Raised sets it to true, and
        // with the same kind and attribute that is the only difference.
        static Buff Lowered(int attribute, bool start) =>
            new()
            {
                kind = (int)BuffKinds.Resist,
                attr = attribute,
                start = start,
            };

        static Buff Raised() =>
            new()
            {
                kind = (int)BuffKinds.Resist,
                attr = 10,
                buff = true,
                start = true,
            };
    }

    [Fact]
    public void Of_those_who_have_withdrawn_neither_a_special_skill_nor_the_start_brings_anything_back()
    {
        Begin(hasQuickGauge: true);
        // The special skill can't be ordered before its gauge has reached 100.
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 100, 30);
        var away = Units.ownBattleUnitList[1];
        // The first one's lies over the others.
        var bar = Hud.upperUnitInfoManager.Node.GetAllBelow<UpperPlayerUnitInfo>()[^2].Node;
        // Withdrawing takes two steps: the unit leaves the list of active ones, and KnockbackSet
        // takes it off the field. Coming back further down undoes both in the same order.
        App.core.currentBattleVO!.active_unitVOs.Remove(away.unitVO);
        away.KnockbackSet();

        var user = Hud.faceManager.faces[0].unitInfo!;
        SkillOrders.Give(user, user.unit_vo.specialActiveAbilityMasterVOs[0]);
        // Waits for the beginning as well as for the end. Asking only for the end would be met at
        // once, before the skill had started.
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, 10);
        PlayUntil(static () => !App.core.currentBattle!.IsSpecialSkill, 20);
        PlayBattle(0.5);
        // Called directly, because this too goes through the bars and might switch on the one of
        // somebody who is away.
        Units.UpperDataView();
        Assert.Equal((false, false), (away.Node.Active, bar.Active));

        // The counterpart: once he is back in the list and InSet has been called, unit and bar
        // must be there again, and he must be fully opaque after half a second.
        App.core.currentBattleVO.active_unitVOs.Add(away.unitVO);
        away.InSet();
        PlayBattle(0.5);
        Assert.Equal((true, true, 1f), (away.Node.Active, bar.Active, away.Chip.Node.Opacity));
    }

    /// <summary>
    /// Each status is paired with the pose it forces. The test would fail if the move to the next
    /// wave put the unit back into an ordinary pose while the status was still on it.
    /// </summary>
    [Theory]
    [InlineData(BuffKinds.Stun, BattleUnitBase.MODE.STONE_LOOP)]
    [InlineData(BuffKinds.Invisible, BattleUnitBase.MODE.JUMP_LOOP)]
    public void What_holds_on_somebody_still_holds_in_the_next_wave(BuffKinds status, BattleUnitBase.MODE pose)
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var unit = Units.ownBattleUnitList[0];
        unit.BuffNotify(Notice(status, start: true));
        // Lets the pose settle before the change of wave, and the same time is given after it.
        PlayBattle(1);
        unit.InNextWave();
        PlayBattle(1);
        Assert.Equal(pose, unit.mode);
    }

    /// <summary>
    /// Three numbers are set off in one moment over the same unit. Each earlier one has to start at
    /// least 24 above the one after it, so the newest stands lowest.
    /// </summary>
    [Fact]
    public void The_latest_hit_stands_lowest_and_covers_no_other()
    {
        Begin();
        var emitter = Hud.Node.GetBelow<PopNumEmitter>()!;
        for (int hit = 0; hit < 3; hit++)
            emitter.PopRecoveryHP(100 + hit, Units.ownBattleUnitList[0]);
        // Start is read and not the present position, as the numbers fly and their places change
        // with time.
        var starts = emitter
            .Node.GetAllBelow<FlyingSign>()
            .Where(static sign => sign.Node.Active)
            .Select(static sign => sign.Start.Y)
            .ToList();
        Assert.Equal(3, starts.Count);
        Assert.All(starts.Zip(starts.Skip(1)), static pair => Assert.True(pair.First >= pair.Second + 24));
    }

    /// <summary>
    /// The same healing is placed twice, once as an echo. The echo must start 10 further to the
    /// right, within half a unit.
    /// </summary>
    [Fact]
    public void What_an_echo_does_is_told_a_little_aside()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var emitter = Hud.Node.GetBelow<PopNumEmitter>()!;
        Assert.Equal(10, Place(isEcho: true) - Place(isEcho: false), 0.5f);

        float Place(bool isEcho)
        {
            // Cleared before each try. Otherwise the second number would make way for the first,
            // and GetBelow might find the older one.
            emitter.Dispose();
            emitter.PopRecoveryHP(100, Units.ownBattleUnitList[0], isEcho);
            return emitter.Node.GetBelow<PopNum>()!.Start.X;
        }
    }

    /// <summary>
    /// The enemy is put 200 off his place with the walking clip running, as in the middle of coming
    /// in. Setting the positions for another arrival must not break that clip off.
    /// </summary>
    [Fact]
    public void Whoever_is_still_running_in_goes_on_when_the_next_one_comes()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var first = Units.enemyBattleUnitList[0];
        first.Body.Position = new(-200, 0);
        first.Chip.Play(Orvane.Util.ChipController.AnimWalk, loop: true);
        Units.InitPositionUnitEnemy();
        Assert.StartsWith(Orvane.Util.ChipController.AnimWalk, first.Chip.Figure.Clip);
    }

    /// <summary>
    /// The cases give the hits on health, the hits on the barrier, what is left of the barrier, and
    /// the words expected. In the third, 700 and 500 meet a barrier that ends at -200: the last hit
    /// is told as 500 - 200 = 300 for the barrier, then 200 for the health. The word stands only
    /// before the first number the barrier takes.
    /// </summary>
    [Theory]
    [InlineData("0", "", 1000, "水の障壁0")]
    [InlineData("0", "-700 -200", 100, "水の障壁700 200")]
    [InlineData("-200", "-700 -500", -200, "水の障壁700 300 200")]
    [InlineData("-500", "", -200, "500")]
    [InlineData("-500 0", "", -200, "500 0")]
    public void What_a_barrier_takes_is_told_like_damage(string hp, string barrier, int left, string expected)
    {
        Begin(onlyWave: "code_enemy_group_hunting_0001_1");
        App.core.currentBattle!.PauseBattle(true);
        var beast = Units.enemyBattleUnitList[0];
        var effect = new Effect { hp_value = Hits(hp), barrier_hp_value = Hits(barrier) };
        (effect.special_attack_raito, effect.attr_raito, effect.weapon_weaknes_raito) = (1, 1, 1);
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        numbers.Dispose();

        numbers.SetDamageNums(new(new() { real_barrier_hp = left }, effect, "", isShowEffect: false, actor: null, isEcho: false), beast);
        var told = new List<string>();
        // The numbers come one after the other, so the field is looked over every 0.1 seconds for
        // one second and each new text is noted in the order of its appearance.
        for (double played = 0; played < 1; played += 0.1)
        {
            // A number stays for several looks and is noted only once. Equal texts would therefore
            // melt into one, which is why the values within a case differ.
            foreach (var number in numbers.Node.GetAllBelow<PopNum>().Where(static number => number.Node.Active))
                if (number.Word.Trim() + number.Node.GetBelow<NumberLabel>()!.Text is var text && !told.Contains(text))
                    told.Add(text);
            PlayBattle(0.1);
        }
        Assert.Equal(expected, string.Join(' ', told));

        // Leaves out empty entries, so an empty string gives an empty list instead of failing in
        // int.Parse.
        static List<int> Hits(string hits) => [.. hits.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
    }

    /// <summary>
    /// The sign needs both a weapon other than 0 and a ratio above 1. Each of the two failing cases
    /// lacks just one of these.
    /// </summary>
    [Theory]
    [InlineData(2, 1.3f, true)]
    [InlineData(0, 1.3f, false)]
    [InlineData(2, 1, false)]
    public void A_weakness_against_a_weapon_shows_which(int weapon, float ratio, bool isShown)
    {
        Begin();
        var effect = new Effect { hp_value = [-100] };
        (effect.special_attack_raito, effect.attr_raito) = (1, 1);
        (effect.weapon_weaknes_raito, effect.weapon_attr) = (ratio, weapon);
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        numbers.Dispose();
        numbers.SetDamageNums(new(new(), effect, "", isShowEffect: false, actor: null, isEcho: false), Units.enemyBattleUnitList[0]);
        // The label is part of the number whether it is used or not, so its mere presence proves
        // nothing. It counts as shown only when it is enabled and has a picture.
        var sign = numbers.Node.GetBelow<PopNum>()!.Node.Find("WeaponLabel")!.Get<Image>()!;
        Assert.Equal(isShown, sign.Enabled && sign.Picture is not null);
    }

    /// <summary>
    /// Takes a skill whose first effect is aimed at a party of allies and lets the cursor mark it.
    /// Each fighter's middle must lie inside the frame if he is in party 0, and outside it if not.
    /// </summary>
    [Fact]
    public void The_frame_round_the_first_of_several_parties_leaves_the_others_out()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        // Gives the fighters time to reach their places, since the frame is laid round where they
        // stand.
        PlayBattle(1);
        var skill = MasterVO.Instance.active_ability_masters.First(static skill =>
            skill.effects is [{ target_kind: (int)TargetKinds.AllyParty }, ..]
        );
        Hud.panelManager.targetCursorManager.Show(Units.ownBattleUnitList[0].info, skill);
        var frame = Hud.panelManager.targetCursorManager.Node.GetBelow<TargetCursor>()!.Node;
        // The middle is first brought into the frame's own coordinates. Inside means less than
        // half the width and half the height away, so one axis beyond that is enough to be
        // outside.
        Assert.All(Units.playerBattleUnitList, view =>
        {
            // It still opens, and is larger for a moment.
            var away = Vector2.Abs(frame.Parent!.FromStage(view.Chip.Middle) - frame.Position);
            Assert.Equal(view.party_index == 0, away.X < frame.Width / 2 && away.Y < frame.Height / 2);
        });
        Hud.panelManager.targetCursorManager.Hide();
    }

    /// <summary>
    /// Looks for a moment in a duel at which a special skill runs while isFlarecast is off. A
    /// refused order arriving then must leave that flag off.
    /// </summary>
    [Fact]
    public void A_refused_order_lets_a_rivals_special_skill_hold_everybody_up()
    {
        Begin("duel");
        var battle = App.core.currentBattle!;
        PlayUntil(() => battle.IsSpecialSkill && !Hud.isFlarecast, 60);
        battle.FaildCommand(new() { ["rejected_cmd"] = "ability_player" });
        Assert.False(Hud.isFlarecast);
    }

    /// <summary>Ours don't; what others draw may.</summary>
    [Fact]
    public void A_large_effect_can_lead_the_eye()
    {
        // Writes a small figure with a piece named "screen_control" and plays it as the effect of
        // a special skill. The piece's pose, with its scale of 2, must move the camera for as long
        // as the clip lasts.
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        string folder = Directory.CreateTempSubdirectory().FullName;
        FigurePose sight = new(0, new(60, -20), 0, new(2), 1);
        var file = new FigureFile(
            100,
            [new("screen_control", 0, 0, 8, 8, new(4, 4))],
            new Dictionary<string, FigureClip> { ["anime_1"] = new(0.5f, false, null, 0, [new(0, [sight])]) }
        );
        File.WriteAllBytes(Path.Combine(folder, "leading.figure"), file.Write());
        // The picture has to lie beside the figure under the same name, as both are fetched by one
        // path without an ending.
        File.Copy(Path.Combine(ContentFolders.Build, "pictures", "controls", "crown-1.png"), Path.Combine(folder, "leading.png"));
        var effects = App.core.currentBattle!.effectManager!;
        effects.PlaySpecialSkillEffect(Stage.Assets.Figure(Path.Combine(folder, "leading")), "", new(300, 0));
        PlayBattle(0.2);
        // The scale of 2 in the pose turns up as its inverse, 1 / 2 = 0.5, in the size of the
        // camera.
        Assert.Equal(0.5f, Hud.cameraController.Size);
        var effect = effects.Node.GetAllBelow<Figure>().Single(static figure => figure.Node.Name == "chain").Node;
        // The effect itself must keep its size on the stage and stand in the middle, although it
        // was ordered at (300, 0) and the camera has moved in.
        Assert.Equal(1, effect.StageScale.X, 0.01f);
        Assert.True(effect.StagePosition.Length() < 1);
        // Long enough for the clip to be over, after which the camera has to return to its full
        // size by itself.
        PlayBattle(2);
        Assert.Equal(1, Hud.cameraController.Size, 0.01f);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Five hits on one enemy, of which three may remain after 0.3 seconds. The upper edge of each
    /// has to stay below the buttons.
    /// </summary>
    [Fact]
    public void Of_many_hits_the_last_three_are_read_below_the_buttons()
    {
        Begin();
        // The one whose head is highest leaves the least room, so the numbers over him are the
        // likeliest to run into the buttons.
        var enemy = Units.enemyBattleUnitList.Where(static enemy => enemy.Node.ActiveInTree).MaxBy(static enemy => enemy.Chip.Crown.Y)!;
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        for (int hit = 0; hit < 5; hit++)
            numbers.PopRecoveryHP(100 + hit, enemy);
        PlayBattle(0.3);
        var left = numbers.Node.GetAllBelow<PopNum>().Where(static number => number.Node.Active).ToList();
        Assert.Equal(3, left.Count);
        // Stage positions count from the middle upwards, so half the height is the upper edge. The
        // buttons take 48 below it.
        float buttons = Stage.DesignSize.Y / 2 - 48;
        Assert.All(left, number => Assert.True(number.Node.StagePosition.Y + number.Node.Size.Y / 2 < buttons));
    }

    /// <summary>
    /// Four hits by a special skill, marked as double, bring words along with the numbers. The
    /// highest point any such word reaches in 1.5 seconds must lie at least 100 below the upper
    /// edge.
    /// </summary>
    [Fact]
    public void What_is_special_about_a_hit_is_read_below_the_buttons()
    {
        Begin(onlyWave: "code_enemy_group_0019");
        App.core.currentBattle!.PauseBattle(true);
        // It has two rows of buttons.
        App.core.currentBattleVO!.quest_code = "code_quest_raid_0003";
        var special = MasterVO.Instance.active_ability_masters.First(static skill => skill.special);
        var effect = new Effect { hp_value = [-700, -600, -500, -400], double_flg = true };
        (effect.special_attack_raito, effect.attr_raito, effect.weapon_weaknes_raito) = (1, 1, 1);
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        numbers.Dispose();

        numbers.SetDamageNums(
            new(new(), effect, special.code, isShowEffect: false, actor: null, isEcho: false),
            Units.enemyBattleUnitList[0]
        );
        // Starts at 0 while the range asked for at the end begins at 1, so the test also fails if
        // no word was ever seen.
        float highest = 0;
        for (double played = 0; played < 1.5; played += 0.05)
        {
            PlayBattle(0.05);
            // Leaves out numbers that are going already and those whose word is carried by a
            // number above them, as only a word that is really to be read counts.
            foreach (var number in numbers.Node.GetAllBelow<PopNum>().Where(static number => number.Node.Active && !number.IsLeaving))
                if (!number.IsWordAbove && number.Word.Length > 0)
                    highest = Math.Max(highest, number.Node.Find("Word")!.StagePosition.Y + 12);
        }
        Assert.InRange(highest, 1, Stage.DesignSize.Y / 2 - 100);
    }

    /// <summary>
    /// After each of five hits only the highest number may carry the word itself. All below it must
    /// have IsWordAbove set, which means the word changes nothing as the column grows.
    /// </summary>
    [Fact]
    public void What_is_special_about_several_hits_stands_once_over_them()
    {
        Begin();
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        for (int hit = 0; hit < 5; hit++)
        {
            numbers.SetDamageNum(new() { value = 10 + hit, actor = new() }, Units.ownBattleUnitList[0], isDot: true, isBleeding: false);
            // Checked inside the loop, since the rule has to hold after every single hit and not
            // only for the full column.
            var column = numbers
                .Node.GetAllBelow<PopNum>()
                .Where(static number => number.Node.Active && !number.IsLeaving)
                .OrderByDescending(static number => number.Start.Y)
                .ToList();
            Assert.False(column[0].IsWordAbove);
            Assert.All(column.Skip(1), static number => Assert.True(number.IsWordAbove));
        }
    }

    /// <summary>
    /// Every fighter appears twice among the results, yet exactly one effect may stand on him.
    /// Several results for one target have to be brought down to one showing.
    /// </summary>
    [Fact]
    public void An_effect_for_all_shows_on_everybody_whom_it_reaches()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        // They have to stand still: the effects are found by comparing their place exactly with
        // the middle of each figure.
        PlayBattle(2);
        var skill = MasterVO.Instance.active_ability_masters.First(static skill =>
            skill is { special: false, effect_type: (int)ActiveAbilityMasterVO.EffectTypes.All, isForFriends: true }
        );
        var friends = Units.ownBattleUnitList;
        // Two things happen to each of them.
        var results = friends
            .Concat(friends)
            .Select(static friend => new Orvane.Battle.BattleInfo.Unit
            {
                unit_type = BattleVO.UNIT_TYPE_PLAYER,
                battle_index = friend.unitVO.battle_index,
            })
            .Select(friend => new ActionResultVO(friend, new(), skill.code, isShowEffect: true, actor: null, isEcho: false))
            .ToList();
        Units.ShowSkillEffects(results, isSpecial: false);
        var shown = Stage.Root.GetAllBelow<PassingEffect>().Where(static effect => effect.Node.Active).ToList();
        // Asks for exactly one match per fighter, so both a missing effect and a doubled one fail.
        Assert.All(friends, friend => Assert.Single(shown, effect => effect.Node.StagePosition == friend.Chip.Middle));
    }

    /// <summary>
    /// One action has two results for the same enemy: damage of 100 and a status that missed. The
    /// damage must not swallow the word for the miss, and the word may come only once.
    /// </summary>
    [Fact]
    public void A_status_that_does_not_take_hold_is_called_a_miss_beside_the_blow()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        PlayBattle(2);
        var target = new Orvane.Battle.BattleInfo.Unit
        {
            unit_type = BattleVO.UNIT_TYPE_ENEMY,
            battle_index = Units.enemyBattleUnitList[0].unitVOBase.battle_index,
        };
        Effect[] effects = [new() { hp_type = BattleVO.TYPE_MINUS, hp_value = [-100] }, new() { miss = true }];
        Units.ShowSkillEffects(
            [.. effects.Select(effect => new ActionResultVO(target, effect, "", isShowEffect: true, actor: null, isEcho: false))],
            isSpecial: false
        );
        // The sign is recognised by the name its copy bears in the tree, so renaming the template
        // would break this test.
        Assert.Single(Stage.Root.GetAllBelow<FlyingSign>(), static sign => sign.Node.Name == "MissWord(Clone)");
    }

    [Fact]
    public void Whoever_changes_shape_after_a_special_skill_is_seen_to_strike_first()
    {
        Begin(hasQuickGauge: true);
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 100, 30);
        // Looks for a fighter whose special skill is marked as ability first and change of shape
        // second, because with another order the checks below would not apply.
        var user = Units.ownBattleUnitList.First(static unit =>
            unit.unitVO.specialActiveAbilityMasterVOs[0].motion_order_kind
            == (int)ActiveAbilityMasterVO.MOTION_ORDER_KINDS.ABILITY_TO_METAMORPHOSIS
        );
        // The order is given through the unit info that the face holds, so the face of the same
        // unit has to be found first.
        var face = Hud.faceManager.faces.First(face => face.unitInfo!.unit_vo == user.unitVO);
        SkillOrders.Give(face.unitInfo!, user.unitVO.specialActiveAbilityMasterVOs[0]);
        PlayUntil(static () => App.core.currentBattle!.effectManager!.HasChainEffectController, 15);
        // Adds up the health as it is seen and not as the engine has it. The first fall of this
        // sum is the moment at which the blow shows.
        int before = Units.enemyBattleUnitList.Sum(static enemy => enemy.SeenHp);
        PlayUntil(() => Units.enemyBattleUnitList.Sum(static enemy => enemy.SeenHp) < before, 10);
        Assert.True(App.core.currentBattle!.IsSpecialSkill);
        Assert.False(user.isMetamorphosis);
        // Only now may the shape change, and it has to within 2 seconds. After that the special
        // skill must come to its end as well.
        PlayUntil(() => user.isMetamorphosis, 2);
        PlayUntil(static () => !App.core.currentBattle!.IsSpecialSkill, 5);
    }

    /// <summary>
    /// The camera is brought close enough for the enemy furthest to the right to leave the picture.
    /// His number must be pushed back so that its right edge is still inside.
    /// </summary>
    [Fact]
    public void Numbers_stay_in_sight_while_the_picture_is_close()
    {
        Begin();
        var enemy = Units
            .enemyBattleUnitList.Where(static enemy => enemy.Node.ActiveInTree)
            .MaxBy(static enemy => enemy.Node.StagePosition.X)!;
        Stage.Root.GetBelow<Orvane.Battle.CameraController>()!.UpdateCameraTransform(new(-110, 0), 0.6f);
        // Makes sure of the premise: were the enemy still in sight, the number would be too
        // without any help.
        Assert.True(enemy.Chip.Middle.X > Stage.DesignSize.X / 2);
        var numbers = Stage.Root.GetBelow<PopNumEmitter>()!;
        numbers.PopRecoveryHP(4358, enemy);
        var number = numbers.Node.GetAllBelow<PopNum>().Single(static number => number.Node.Active);
        Assert.True(number.Node.StagePosition.X + number.Node.Size.X / 2 <= Stage.DesignSize.X / 2);
    }

    /// <summary>
    /// The first stands to the left of the enemy and faces right, the second to the right and faces
    /// left. Afterwards both go back to their own places and face right again.
    /// </summary>
    [Fact]
    public void Two_who_strike_one_enemy_stand_on_both_sides_of_him()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var enemy = Units.enemyBattleUnitList[0];
        var blow = new ActionInfo
        {
            action = new() { action = "attack" },
            targets = [new() { unit_type = BattleVO.UNIT_TYPE_ENEMY, battle_index = enemy.enemyUnitVO.battle_index }],
        };
        // Those who strike from afar are left out, as only the others have to find room beside the
        // enemy.
        var strikers = Units.ownBattleUnitList.Where(static unit => !unit.Chip.StrikesFromAfar).Take(2).ToList();
        foreach (var striker in strikers)
            striker.Action(blow, static () => { });
        PlayBattle(0.3);
        float place = enemy.Chip.Node.StagePosition.X;
        // One after the other: the eye follows each of them.
        Assert.True(strikers[0].Body.Position != default && strikers[1].Body.Position == default);
        // Place and direction are awaited together, since somebody running past the enemy is on
        // the right side before he has turned round.
        PlayUntil(() => strikers[1].Chip.Node.StagePosition.X > place && !strikers[1].Chip.FacesRight, 2);
        Assert.True(strikers[0].Chip.Node.StagePosition.X < place && strikers[0].Chip.FacesRight);
        PlayBattle(2);
        Assert.All(strikers, static striker => Assert.True(striker.Chip.FacesRight && striker.Body.Position == default));
    }

    /// <summary>The third one finds no place beside the target yet.</summary>
    [Fact]
    public void Whoever_falls_before_he_runs_up_vanishes_where_he_stands()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var blow = new ActionInfo
        {
            action = new() { action = "attack" },
            targets =
            [
                new() { unit_type = BattleVO.UNIT_TYPE_ENEMY, battle_index = Units.enemyBattleUnitList[0].enemyUnitVO.battle_index },
            ],
        };
        // Takes three who must run up, which is one more than there is room for at once. Hurry is
        // called on each, yet the third still has to wait.
        var strikers = Units.ownBattleUnitList.Where(static unit => !unit.Chip.StrikesFromAfar).Take(3).ToList();
        foreach (var striker in strikers)
        {
            striker.Action(blow, static () => { });
            striker.Hurry();
        }
        var fallen = strikers[2];
        // He is in the pose of attacking but has not left his place, which is the state this test
        // is about. The next line makes sure of it.
        PlayUntil(() => fallen.mode == BattleUnitBase.MODE.ATTACK_LOOP, 1);
        Assert.Equal(default, fallen.Body.Position);
        fallen.unitVO.alive = false;
        PlayBattle(3);
        // The default position is his own place: he must reach the last pose of dying without
        // having run up meanwhile.
        Assert.Equal((BattleUnitBase.MODE.BATTLE_DEAD_END, default), (fallen.mode, fallen.Body.Position));

        // What he did before he fell may be seen only now.
        bool hasLanded = false;
        fallen.Action(blow, () => hasLanded = true);
        fallen.Hurry();
        // Looks at the pose after each frame, as a fallen fighter who stood up for a moment would
        // go unnoticed at the end. The blow still has to be reported within these ten frames.
        for (int frame = 0; frame < 10; frame++)
        {
            Step();
            Assert.Equal(BattleUnitBase.MODE.BATTLE_DEAD_END, fallen.mode);
        }
        Assert.True(hasLanded);
    }

    /// <summary>From head to foot over their bars, whose room two of them share; whoever comes along stands beside them.</summary>
    [Theory]
    [InlineData("code_enemy_group_0013")]
    [InlineData("code_enemy_group_0019")]
    [InlineData("code_enemy_group_score_attack_0014_1")]
    [InlineData("code_enemy_group_score_attack_0022_1")]
    public void Bosses_are_seen_whole(string group)
    {
        Begin(onlyWave: group);
        // Finds the bar for each enemy, because the bosses' bars are measured apart while all bars
        // are compared with each other below.
        var bars = Hud.Node.GetAllBelow<UpperEnemyUnitInfo>().ToDictionary(static bar => bar.enemyBattleUnit, static bar => bar.Node);
        var bosses = Units.enemyBattleUnitList.Where(static enemy => enemy.enemyUnitVO.IsLarge).ToList();
        float highestBar = bosses.Max(boss => bars[boss].StagePosition.Y + bars[boss].Size.Y / 2);
        // The feet must be on or above the upper edge of the highest boss bar, and the head below
        // the upper edge of the picture.
        Assert.All(bosses, boss => Assert.InRange(boss.Chip.Node.StagePosition.Y, highestBar, boss.Chip.Crown.Y));
        Assert.All(bosses, static boss => Assert.True(boss.Chip.Crown.Y < Stage.DesignSize.Y / 2));
        var places = bars.Values.Select(static bar => (bar.StagePosition, bar.Size)).ToList();
        // Each bar is compared only with those before it, so every pair comes up once. Two cover
        // each other only if they are too close on both axes: with widths of 100 and 60, centres
        // 80 apart just touch and are allowed.
        foreach (var (index, one) in places.Index())
        foreach (var other in places[..index])
        {
            var (apart, room) = (Vector2.Abs(one.StagePosition - other.StagePosition), (one.Size + other.Size) / 2);
            Assert.True(apart.X >= room.X || apart.Y >= room.Y, "Two bars cover each other.");
        }
    }

    /// <summary>
    /// Every bar is checked against all enemies except its own. The point Above(0.7f) of each
    /// figure stands for the face and must not lie within the bar.
    /// </summary>
    [Fact]
    public void Bars_leave_the_faces_of_those_in_front()
    {
        Begin(onlyWave: "code_enemy_group_0002");
        App.core.currentBattle!.PauseBattle(true);
        PlayBattle(1);
        var bars = Hud.Node.GetAllBelow<UpperEnemyUnitInfo>().Where(static bar => bar.Node.ActiveInTree).ToList();
        // Guards the loops below, which would pass without a single comparison if no bar were
        // shown.
        Assert.Equal(3, bars.Count);
        foreach (var bar in bars)
        foreach (var other in Units.enemyBattleUnitList.Where(other => other != bar.enemyBattleUnit))
        {
            var apart = Vector2.Abs(other.Chip.Above(0.7f) - bar.Node.StagePosition);
            Assert.False(apart.X < bar.Node.Width / 2 && apart.Y < bar.Node.Height / 2, $"{bar.enemyBattleUnit.unitName}: {apart}");
        }
    }

    /// <summary>
    /// Double speed has to give way twice: to the normal speed while a special skill runs, and to
    /// the slow one for the last blow. One weak group and a strength of 60 are there to let the
    /// skill end the battle.
    /// </summary>
    [Fact]
    public void The_last_blow_stops_the_time_at_double_speed_too()
    {
        Begin(hasQuickGauge: true, strength: 60, onlyWave: "code_enemy_group_0002");
        // The switch and the clock are both set, so that the display and the time that really
        // passes agree.
        Hud.SetBattleSpeedToggle(true);
        Stage.Clock.Scale = BattleSpeed.speedx2;
        PlayUntil(static () => Hud.specialGauge.targetPoint >= 100, 30);
        var face = Hud.faceManager.faces[0];
        SkillOrders.Give(face.unitInfo!, face.unitInfo!.unit_vo.specialActiveAbilityMasterVOs[0]);
        PlayUntil(static () => App.core.currentBattle!.IsSpecialSkill, 10);
        Step();
        Assert.Equal(BattleSpeed.normal, Stage.Clock.Scale);
        PlayUntil(static () => Units.isLastAttackEffect, 10);
        // The speed is checked in each frame of the last blow, so a return to double speed halfway
        // through is noticed too.
        while (Units.isLastAttackEffect)
        {
            Assert.Equal(BattleSpeed.slow, Stage.Clock.Scale);
            Step();
        }
    }

    /// <summary>
    /// Three abilities are ordered in one moment. The first begins, the second has to wait for it,
    /// and the third overtakes the second because the player ordered it.
    /// </summary>
    [Fact]
    public void What_the_player_orders_begins_at_once_and_skills_are_named_when_they_begin()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var units = Units.ownBattleUnitList.Take(3).ToList();
        // This flag is what makes the third one an order of the player; the orders themselves
        // differ only in their names.
        units[2].unitVO.action_inquiry = true;
        string[] skills = ["first", "waits", "ordered"];
        foreach (var (unit, skill) in units.Zip(skills))
            unit.Action(
                new()
                {
                    action = new() { action = "ability", name = skill },
                    targets = [],
                },
                static () => { }
            );
        PlayBattle(0.1);
        Assert.Equal(["first", "ordered"], Named());
        // By then the others have done what their names told.
        PlayUntil(static () => Named().SequenceEqual(["waits"]), 2);

        // Sorted by name, so the comparison doesn't depend on the order in which the words hang in
        // the tree.
        static IEnumerable<string> Named() =>
            Hud
                .Node.GetAllBelow<BattleSkillWord>()
                .Where(static word => word.Node.ActiveInTree)
                .Select(static word => word.Node.GetAllBelow<Label>().First().Text)
                .Order();
    }

    /// <summary>The first of the party has three special skills, and the last enemy as many statuses as fill three columns.</summary>
    [Fact]
    public void What_is_told_of_whoever_is_held_lies_within_the_picture()
    {
        Begin(leader: "code_unit_3101_01");
        App.core.currentBattle!.PauseBattle(true);
        // Put straight into the list, so that twelve of one kind stand side by side instead of
        // being treated as repeated news of one status.
        for (int status = 0; status < 12; status++)
            Units.enemyBattleUnitList[0].buffList.Add(Notice(BuffKinds.Poison, start: true));
        var held = Stage.Root.GetAllBelow<UnitChipCursor>();
        // Makes sure that there is something to hold: with no cursors the loop would pass without
        // a check.
        Assert.True(held.Count > 4);
        foreach (var cursor in held)
        {
            cursor.OnPointerDown(null!);
            // Of the rear parties nothing is told.
            if (cursor.Node.ChildCount == 0)
                continue;
            // What is told hangs as the last child of the cursor while it is held.
            var window = cursor.Node[cursor.Node.ChildCount - 1];
            Step();
            var (lowest, highest) = (
                window.ToStage(new(window.Rect.Left, window.Rect.Bottom)),
                window.ToStage(new(window.Rect.Right, window.Rect.Top))
            );
            // Both corners are brought onto the stage first, so that scaling counts. The picture
            // reaches 568 to each side of the middle and 320 up and down.
            Assert.True(lowest.X >= -568 && lowest.Y >= -320 && highest.X <= 568 && highest.Y <= 320, $"{lowest} to {highest}");
            cursor.OnPointerUp(null!);
        }
    }

    /// <summary>
    /// Seven statuses take turns in the row of the first face. All are told anew eight times, 0.3
    /// seconds apart, and the turning must not begin from the front each time, or the later ones
    /// would never be seen.
    /// </summary>
    [Fact]
    public void Statuses_go_on_turning_though_the_engine_tells_them_again_and_again()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var unit = Units.ownBattleUnitList[0];
        var kinds = new[]
        {
            BuffKinds.Regen,
            BuffKinds.Protect,
            BuffKinds.Poison,
            BuffKinds.Silence,
            BuffKinds.Fog,
            BuffKinds.Counter,
            BuffKinds.Cover,
        };
        var row = Hud.faceManager.faces[0].Node.GetBelow<StatusRow>()!.Node;
        var seen = new HashSet<Picture?>();
        for (int told = 0; told < 8; told++)
        {
            foreach (var kind in kinds)
                unit.BuffNotify(Notice(kind, start: true));
            PlayBattle(0.3);
            seen.UnionWith(
                row.GetAllBelow<BattleBuffIcon>()
                    .SelectMany(static icon => icon.Node.GetAllBelow<Image>())
                    .Select(static image => image.Picture)
            );
        }
        // Every icon must have been seen at some time. More is allowed, as the row's other images
        // and empty ones are gathered too.
        Assert.Superset(
            kinds
                .Select(static kind => (Picture?)Scenes.ExpeditionMenu.Battle.BuffIconAsset.GetIcon(Notice(kind, start: true)))
                .ToHashSet(),
            seen
        );
    }

    /// <summary>1.2 seconds for the string with the photographs, then the band.</summary>
    [Fact]
    public void The_first_special_skill_that_joins_others_is_announced_as_long_as_any()
    {
        // The first stage must last 1.2 + 1.56 = 2.76 seconds in all. The band named
        // XBurstFCDamage may not be there at the start and must be there after 1.2 seconds.
        Begin();
        var announced = Stage.Root.GetBelow<CrossBurstCutIn>(hiddenToo: true)!;
        var unit = Units.ownBattleUnitList[0].unitVO;
        announced.XBurstStage = 1;
        announced.Play(unit, unit.specialActiveAbilityMasterVOs[0]);
        Assert.Equal(1.2f + 1.56f, announced.animationDuration, 0.01f);
        Assert.False(IsShown("XBurstFCDamage"));
        Play(1.2);
        Assert.True(IsShown("XBurstFCDamage"));
    }

    /// <summary>
    /// The timer must be hidden along with everything else when the display is switched off,
    /// although it was started on its own.
    /// </summary>
    [Fact]
    public void The_time_to_join_a_special_skill_goes_with_the_rest_of_the_display()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var (display, timer) = (Hud, Stage.Root.GetBelow<CrossBurstTimer>(hiddenToo: true)!);
        App.core.currentBattleVO!.battleType = BattleVO.BattleType.RAID;
        timer.GaugeAction(5, 10_000, 50);
        // It has to be seen first; a timer that never appeared would pass the last check as well.
        Assert.True(timer.Node.ActiveInTree);
        display.SetUIActive(false, []);
        Assert.False(timer.Node.ActiveInTree);
    }

    /// <summary>
    /// Healing that raises somebody is told once with the name of a skill and once without. A name
    /// that no row bears ends as an empty code, and in neither case may an effect be shown.
    /// </summary>
    [Theory]
    [InlineData("列のうしろ", 0)]
    [InlineData("", 0)]
    public void Whoever_rises_again_is_not_struck_by_anything(string skill, int expected)
    {
        Begin();
        var battle = App.core.currentBattle!;
        battle.PauseBattle(true);
        PlayBattle(3);
        var unit = Units.ownBattleUnitList[0];
        int Effects() => Stage.Root.GetAllBelow<PassingEffect>().Count(static effect => effect.Node.ActiveInTree);
        // None may be left over from before, since the count after the healing is taken over the
        // whole stage.
        Assert.Equal(0, Effects());
        Units.HpHot(
            new()
            {
                value = 50,
                actor = ToldOf(unit, 50),
                ability_code = MasterVO.Instance.active_ability_masters.Find(row => row.name == skill)?.code ?? "",
            }
        );
        Assert.Equal(expected, Effects());
    }

    /// <summary>
    /// All fighters are given a name in the same moment, which is when they are most crowded. Each
    /// name must be shown, and no two may overlap.
    /// </summary>
    [Fact]
    public void Names_of_skills_never_cover_each_other()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        foreach (var unit in Units.ownBattleUnitList)
            Hud.upperUnitInfoManager.ShowSkillWord("隣り合う技の名", null, true, false, unit);
        PlayBattle(0.3);
        // The size is multiplied by the scale, as it is the room taken on the stage that counts.
        var names = Hud
            .Node.GetAllBelow<BattleSkillWord>()
            .Where(static word => word.Node.ActiveInTree)
            .Select(static word => (Place: word.Node.StagePosition, Size: word.Node.Size * word.Node.StageScale))
            .ToList();
        Assert.Equal(Units.ownBattleUnitList.Count, names.Count);
        foreach (var (index, one) in names.Index())
        foreach (var other in names[..index])
        {
            var (apart, room) = (Vector2.Abs(one.Place - other.Place), (one.Size + other.Size) / 2);
            Assert.True(apart.X >= room.X || apart.Y >= room.Y, "Two names cover each other.");
        }
    }

    /// <summary>In the back row somebody tall reaches up to them; in a duel the rival's cards hang there.</summary>
    [Theory]
    [InlineData("waves")]
    [InlineData("duel")]
    public void The_name_of_a_skill_is_read_below_what_hangs_at_the_upper_edge(string battle)
    {
        // The fighter is lifted by 300 while his name is shown. The name must rise with him, by at
        // least 1, but its upper edge has to stop at the lower edge of the header.
        Begin(battle);
        App.core.currentBattle!.PauseBattle(true);
        var fighter = Units.ownBattleUnitList[0];
        PlayUntil(() => !fighter.IsAwaitingBlow, 5);
        Hud.upperUnitInfoManager.ShowSkillWord("高みの技", null, true, false, fighter);
        PlayBattle(0.3);
        var name = Hud.Node.GetAllBelow<BattleSkillWord>().Single(static word => word.Node.ActiveInTree).Node;
        float before = name.StagePosition.Y;
        fighter.Node.StagePosition += new Vector2(0, 300);
        Step();
        // The position is the middle of the name, hence half its height is taken off the limit.
        // The last 0.1 allows for rounding.
        Assert.InRange(name.StagePosition.Y, before + 1, BattleHeader.LowerEdge - name.Height / 2 + 0.1f);
    }

    /// <summary>
    /// The number comes first and the name of the skill after it, so the number has to make way for
    /// something that wasn't there when it was placed. Its lower edge must end on or above the
    /// name's upper edge.
    /// </summary>
    [Fact]
    public void A_number_leaves_the_name_of_a_skill_to_be_read()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var enemy = Units.enemyBattleUnitList.Where(static enemy => enemy.Node.ActiveInTree).MinBy(static enemy => enemy.Chip.Crown.Y)!;
        var numbers = Hud.Node.GetBelow<PopNumEmitter>()!;
        numbers.PopRecoveryHP(100, enemy);
        // Whoever was hit begins to act.
        Hud.upperUnitInfoManager.ShowSkillWord("角かじり", null, true, false, enemy);
        PlayBattle(0.3);
        var name = Hud.Node.GetAllBelow<BattleSkillWord>().Single(static word => word.Node.ActiveInTree).Node;
        var number = numbers.Node.GetAllBelow<PopNum>().Single(static number => number.Node.Active);
        Assert.True(number.Node.StagePosition.Y - number.Height / 2 >= name.StagePosition.Y + name.Size.Y * name.StageScale.Y / 2);
    }

    /// <summary>
    /// An enemy's attack announces that its target will answer, but no action for the answer is
    /// ever told. The target may wait for it only for a while, and within 5 seconds must be free
    /// again.
    /// </summary>
    [Fact]
    public void An_answer_whose_blow_never_comes_keeps_nobody_waiting()
    {
        Begin();
        App.core.currentBattle!.PauseBattle(true);
        var target = Units.ownBattleUnitList[0];
        PlayUntil(() => !target.IsAwaitingBlow, 10);
        App.core.currentBattle!.Action(
            new ActionInfo
            {
                action = new() { action = "attack" },
                actor = new()
                {
                    unit_type = BattleVO.UNIT_TYPE_ENEMY,
                    battle_index = Units.enemyBattleUnitList[0].enemyUnitVO.battle_index,
                },
                targets =
                [
                    new()
                    {
                        // The effect marked with counter_flg is the announcement: it belongs to
                        // the target and makes him the one who waits.
                        unit_type = BattleVO.UNIT_TYPE_PLAYER,
                        battle_index = target.unitVO.battle_index,
                        effect_infos = [new() { counter_flg = true }],
                    },
                ],
            }
        );
        // Shows that the waiting has begun, as the wait after it would otherwise be met at once.
        Assert.True(target.IsAwaitingBlow);
        PlayUntil(() => !target.IsAwaitingBlow, 5);
    }

    /// <summary>
    /// Nothing may be lost in the sharing: the enemies' shares add up to the full 10 tickets and
    /// 100 coins.
    /// </summary>
    [Fact]
    public void What_was_won_is_spread_over_the_enemies()
    {
        Begin();
        var reward = new BattleRewardVO
        {
            money = 100,
            battleRewardItemVOs = [new() { reward_item = new() { item = new ItemVO(CodeOf(ItemMasterVO.ITEM_KIND.SPEED_TICKET), 10) } }],
        };
        App.core.currentBattleVO!.battleResultVO.reward = reward;
        Units.AllocateDropRewardToEnemyUnit();
        var enemies = Units.enemyBattleUnitList;
        Assert.Equal((10, 100), (enemies.Sum(static enemy => enemy.dropItemNum), enemies.Sum(static enemy => enemy.dropMoneyNum)));
        // All but the last get the whole-number quotient, and the last takes the rest as well.
        // With three enemies that makes 33, 33 and 34.
        Assert.All(enemies.SkipLast(1), enemy => Assert.Equal(100 / enemies.Count, enemy.dropMoneyNum));
    }

    /// <summary>
    /// Takes the first row of that kind and throws if there is none, so a gap in the master data
    /// shows at once.
    /// </summary>
    private static string CodeOf(ItemMasterVO.ITEM_KIND kind) => MasterVO.Instance.item_masters.First(row => row.kind == (int)kind).code;

    /// <summary>
    /// What the engine would tell of a fighter, with the health given and no statuses unless the
    /// caller adds them. It is matched by unit_type together with battle_index. No other time can
    /// be later than its unixTime, so it doesn't count as outdated by that.
    /// </summary>
    private static Orvane.Battle.BattleInfo.Unit ToldOf(PlayerBattleUnit unit, int hp) =>
        new()
        {
            unit_type = BattleVO.UNIT_TYPE_PLAYER,
            battle_index = unit.unitVO.battle_index,
            real_hp = hp,
            max_hp = unit.unitVO.max_hp,
            unixTime = double.MaxValue,
        };

    /// <summary>
    /// A bare notice: attribute, direction and actor stay at their defaults, and callers that need
    /// them set them afterwards.
    /// </summary>
    private static Buff Notice(BuffKinds kind, bool start) => new() { kind = (int)kind, start = start };

    /// <summary>
    /// The battle fights by itself until the way to the second wave begins. Just then an enemy of
    /// the third is announced, who must neither appear in the second wave nor push it aside.
    /// </summary>
    [Fact]
    public void A_wave_that_is_announced_on_the_way_to_another_is_met_after_it()
    {
        Begin(strength: 3, isAutomatic: true);
        var units = App.core.currentBattle!.unitManager!;
        var header = Hud.Node.GetBelow<BattleHeader>()!;
        PlayUntil(static () => Units.isWaveEvent, 90);
        // Held before the notice comes, so the checks below follow the node that was already there
        // for number 21.
        var last = Units.GetUnitEnemy(21)!;
        Units.AddEnemy(
            new()
            {
                unit_type = BattleVO.UNIT_TYPE_ENEMY,
                battle_index = 21,
                pos = 1,
                real_hp = 100,
                max_hp = 100,
                unixTime = double.MaxValue,
            }
        );
        PlayUntil(static () => Units.GetUnitEnemy(11)!.Node.ActiveInTree, 20);
        // In the second wave the header must say 2 and the enemy announced early must still be
        // hidden. Only when he appears may it say 3, and number 11 must be dead by then.
        Assert.Equal((2, false), (header.nowWaveNum, last.Node.ActiveInTree));
        PlayUntil(() => last.Node.ActiveInTree, 20);
        Assert.Equal((3, false), (header.nowWaveNum, Units.GetUnitEnemy(11)!.enemyUnitVO.alive));
    }

    /// <summary>
    /// Two floors are seen only while the party walks. Halfway through, neither may be centred near
    /// the middle, while the one sky stands still and isn't mirrored.
    /// </summary>
    [Fact]
    public void Who_walks_on_to_the_next_wave_passes_the_houses_and_not_the_moon()
    {
        Begin(strength: 3, isAutomatic: true);
        var place = App.core.currentBattle!.background!.Node;
        for (int wave = 2; wave <= 3; wave++)
        {
            PlayUntil(() => Seen("floor").Count == 2, 90);
            // Half the time of the scrolling is where two floors side by side are both furthest
            // from the middle.
            Play(Orvane.Battle.BackgroundField.ScrollSeconds / 2);
            Assert.DoesNotContain(Seen("floor"), static floor => MathF.Abs(floor.StagePosition.X) < 100);
            var sky = Assert.Single(Seen("sky"));
            Assert.Equal((0f, 1f), (sky.StagePosition.X, MathF.Sign(sky.StageScale.X)));
            // Waits for the walk to end, as the next round would otherwise find the same two
            // floors again.
            PlayUntil(() => Seen("floor").Count == 1, 20);
        }

        // Searches the background down to the last child and counts only what is really visible.
        // Nodes of the same name elsewhere on the stage are left out.
        List<Node> Seen(string layer)
        {
            var found = new List<Node>();
            Look(place);
            return found;

            void Look(Node node)
            {
                if (node.Name == layer && node.ActiveInTree)
                    found.Add(node);
                foreach (var child in node.Children)
                    Look(child);
            }
        }
    }

    /// <summary>
    /// Needs no battle: a background alone is scrolled to the end, then changed over. Every image
    /// must be where its counterpart was, within half a unit.
    /// </summary>
    [Fact]
    public void Nothing_leaps_where_the_walk_to_the_next_wave_ends()
    {
        var field = new Node("Field", Stage.Root).Add<BackgroundField>();
        field.Change(Stage.Assets.Template("gameobject/bg/forest"));
        Play(2);
        field.BattleWaveOut();
        // A little more than the full time, so the coming layers have surely arrived before their
        // places are noted.
        Play(BackgroundField.ScrollSeconds + 0.1);
        var coming = PlacesIn("Layers(Clone)");
        field.BattleWaveIn();
        // A frame in which no time passes: any difference in place comes from the change itself
        // and not from further movement.
        Frame(0);
        var there = PlacesIn("Layers");
        Assert.Equal(coming.Count, there.Count);
        Assert.All(coming.Zip(there), static pair => Assert.True(Vector2.Distance(pair.First, pair.Second) < 0.5f, $"{pair}"));

        // Reads the images in the order of the tree. The two lists are compared pair by pair, so
        // both sets of layers must be built alike.
        List<Vector2> PlacesIn(string layers) =>
            [.. field.targetObject!.Find(layers)!.GetAllBelow<Image>().Select(static image => image.Node.StagePosition)];
    }

    /// <summary>
    /// The announcement of a boss is broken off and that of an ordinary wave started. The fade must
    /// be there again, but the boss's band must not have stayed switched on within it.
    /// </summary>
    [Fact]
    public void A_boss_who_is_dead_is_not_announced_with_the_next_wave()
    {
        Begin();
        var fade = Hud.waveFade;
        Hud.StartRoutine(Hud.WaveBossIn([(EnemyBattleUnit)Units.GetUnitEnemy(1)!]));
        Play(0.5f);
        var band = fade.Node.Find("BossBand")!;
        Assert.True(band.ActiveInTree);
        // Hides the fade while the band in it is still on, which is the state the next
        // announcement has to clear up.
        Hud.HideWaveFade();
        Hud.StartRoutine(Hud.WaveFadeIn());
        Play(0.5f);
        Assert.Equal((true, false), (fade.Node.ActiveInTree, band.ActiveInTree));
    }
}
