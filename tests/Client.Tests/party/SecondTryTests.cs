/*
 * Loses a battle on purpose in three modes and goes from the defeat back to the party screen and
 * into a new fight. Each test enters its mode, sends a single fighter, and brings about the defeat
 * by weakness or surrender. TryAgain then leads from the result to the editor, except in the
 * lasting tower, which takes another way there. The last assertions read currentBattleVO, so they
 * must come after FightWithRecommendedParty has replaced the lost battle.
 */
using Client.Tests.scoreattack;
using Client.Tests.ways;
using LocalServer;
using LocalServer.Towers;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

/// <summary>Whoever has lost tries again at once, with other parties if he likes.</summary>
public class SecondTryTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void In_an_events_tower_those_go_who_still_stand()
    {
        const string code = "code_tower_0002";
        LogInAndWait();
        var tired = App.core.unitVOs[0];
        TowerVO? tower = null;
        App.proxy.towerProxy.EnterTower(code, 0, entered => tower = entered);
        // The run has to exist on the server before the next step can look it up with Single.
        PlayUntil(() => tower is not null && IsFree);
        OnServer(records =>
        {
            var run = records.Of<TowerRun>(App.core.playerVO.id).Single(static run => run.TowerCode == code);
            run.RestedAt = Server.World.Now;
            // Leaves him a single HP in the server's run, so that the fight he goes into alone is
            // soon lost.
            run.Units.Add(
                new TowerUnit
                {
                    Id = 1,
                    UnitId = tired.id,
                    Hp = 1,
                    RealHp = 1,
                    Mp = 1,
                    RealMp = 1,
                }
            );
        });
        // The battle is loaded without the party screen, so the choice that the screen would have
        // left behind is entered by hand.
        App.core.selectedPartyVOs = [new() { kind = (int)PartyVO.KINDS.TOWER }];
        App.core.selectedPartyVOs[0].party_units.Add(new() { unit_id = tired.id });
        // The ids fill four places, with 0 for an empty one.
        SoloBattleScene.LoadAsSpiralTower(
            tower!.current_step_code,
            (int)PartyVO.KINDS.TOWER,
            [tired.id, 0, 0, 0],
            0,
            0,
            isApplicationQuit: false,
            tower,
            null
        );

        var parties = TryAgain();

        // Checked twice: the editor mustn't let the fallen one be tapped, and the recommended
        // party below mustn't bring him either.
        Assert.False(parties.IsAbleClick(tired.id));
        FightWithRecommendedParty();
        Assert.DoesNotContain(App.core.currentBattleVO!.p_battle_unitVOs, unit => unit.id == tired.id);
    }

    /// <summary>His defeat there doesn't offer it yet.</summary>
    [Fact]
    public void In_a_lasting_tower_he_may_climb_on_in_a_row()
    {
        LogInAndWait();
        TowerVO? tower = null;
        App.proxy.towerProxy.EnterTower("code_tower_0004", 0, entered => tower = entered);
        PlayUntil(() => tower is not null && IsFree);
        int weakest = App.core.unitVOs.MinBy(static unit => unit.statusVO.hp)!.id;
        App.core.selectedPartyVOs = [new() { kind = (int)PartyVO.KINDS.TOWER }];
        App.core.selectedPartyVOs[0].party_units.Add(new() { unit_id = weakest });
        QuestPlayer.Instance.PlaySpiralTower([weakest, 0, 0, 0], tower!, isRetry: true);
        // The surrender needs a battle that has begun, not merely a scene that has loaded.
        PlayUntil(static () => App.core.currentBattle is { HasBegun: true }, "the fight");
        Stage.Root.GetBelow<SoloBattleScene>()!.Surrender();

        PlayUntil(() => IsShown("DefeatResult") && IsFree, "the defeat");
        Play(3);
        // The result screen has no button for it here, so TryAgain can't be used and the way is
        // opened directly.
        Ways.Open(Place.SecondTry);
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree, "the party");
        Play(1);

        Assert.True(IsShown("AutoRepeatButtonGO"));
        FightWithRecommendedParty();
        Assert.Equal(tower!.tower_code, App.core.currentBattleVO!.towerVO!.tower_code);
    }

    [Fact]
    public void In_the_special_contest_he_may_choose_another_limit()
    {
        const double daysToSpecial = 24;
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        var core = App.core;
        core.PrepareSpScoreAttackUnits(ScoreAttackTermMasterVO.OpenSpecialTerm!);
        int limit = SpecialScoreAttackStatus.Instance.limit_cost;
        // He goes alone, so his own cost must keep within the limit; otherwise the party wouldn't
        // be allowed.
        var alone = core.spScoreAttackUnitVOs!.First(unit => unit.cost <= limit);
        SpecialContest.Fight(alone, limit);
        PlayUntil(static () => App.core.currentBattle is { HasBegun: true }, "the fight");
        Stage.Root.GetBelow<SoloBattleScene>()!.Surrender();

        var parties = TryAgain();
        int other = ScoreAttackTermMasterVO.OpenSpecialTerm!.MaxCosts.First(cost => cost != limit);
        // Changed in the open editor, which must come to rest with the party for the new limit
        // before the recommendation is asked for.
        Stage.Root.GetBelow<CostLimitWindow>()!.OnClickChangeCostButton(other);
        PlayUntil(() => IsFree, "the other party");

        FightWithRecommendedParty();
        // The kind is the base plus the cost limit, so it shows that the new fight took the other
        // limit and not the first.
        Assert.Equal((int)PartyKind.SpecialScoreAttack + other, App.core.currentBattleVO!.partyKind);
    }

    /// <summary>
    /// Call it with a battle under way or just surrendered. Automatic play lets a fight go on to
    /// its defeat without taps, and the editor returned is the one opened by Retry.
    /// </summary>
    private PartyEditScreen TryAgain()
    {
        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => IsShown("DefeatResult") && IsFree, "the defeat");
        Play(3);
        Tap("Retry");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree, "the party");
        Play(1);
        return Stage.Root.GetBelow<PartyEditScreen>()!;
    }
}
