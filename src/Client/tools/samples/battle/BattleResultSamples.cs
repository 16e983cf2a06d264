/*
 * Begins a battle from a snapshot, halts its scene once it is ready and opens a result window over
 * invented results. Show starts the battle and the routine End, which waits for IsReady, stores a
 * won result, wears the units down and then calls Fill and Open in that order. The derived samples
 * override only what differs: the snapshot, the quest code, the data or the window. They share the
 * current battle through App.core. SkipResultSample stands apart: it logs in and opens its screen
 * with no battle at all.
 */
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.PvP;

namespace Orvane.Tools;

/// <summary>A window that follows a battle, without the battle.</summary>
public abstract class BattleResultSample : ISample
{
    public void Show(Stage stage)
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot(Battle), QuestCode);
        SceneLoader.Instance.StartRoutine(End());
    }

    protected virtual string Battle => "waves";

    protected virtual string QuestCode => "";

    protected virtual void Fill(BattleVO battle, BattleResultVO result) { }

    protected virtual void Open(SoloBattleScene scene) => scene.OpenBattleResultWindow("");

    /// <summary>
    /// End reads uiManager without a check once this holds, so an override must not become true
    /// before the manager exists.
    /// </summary>
    protected virtual bool IsReady => App.core.currentBattle?.uiManager != null;

    private IEnumerator<Wait> End()
    {
        yield return Wait.Until(() => IsReady);
        var battle = App.core.currentBattleVO!;
        var scene = App.core.currentBattle!.uiManager!.Node.GetAbove<SoloBattleScene>()!;
        scene.Enabled = false;
        battle.battleResultVO = new BattleResultVO
        {
            won = true,
            total_time = 95_430,
            reward = new()
            {
                money = 820,
                exp = 2640,
                battleRewardItemVOs =
                [
                    .. MasterVO
                        .Instance.item_masters.Where(static item => item.kind == 1)
                        .Take(7)
                        .Select(static (item, place) => Drop(item.code, 1 + place)),
                ],
                eventrewardItemVOs = [],
            },
            battleReportVO = Report(battle),
        };
        // The places run on through all the parties, so units in different parties differ too.
        foreach (var (place, unit) in battle.battle_partyVOs.SelectMany(static party => party.unitVOs).Index())
        {
            unit.ClearBuff();
            // The remainder gives 0, 3, 6, 1, 4, 7, 2, 5 for the first eight places, so they keep
            // 10, 7, 4, 9, 6, 3, 8 and 5 tenths of their health. Nobody falls below three tenths.
            unit.real_hp = unit.real_hp * (10 - place * 3 % 8) / 10;
            // Full, half and a third of the points, in turn.
            unit.real_mp /= 1 + place % 3;
        }
        // The common result is complete by now, so Fill may change parts of it or replace them.
        // The window comes last, when the data is final.
        Fill(battle, battle.battleResultVO);
        Open(scene);
    }

    private static BattleRewardItemVO Drop(string code, int count) => new() { reward_item = new() { item = new ItemVO(code, count) } };

    /// <summary>
    /// Varied but repeatable numbers, keyed by unit id. Damage taken falls by 1370 with each place
    /// and stays above zero for fourteen units. Damage given jumps about: places 0, 1 and 2 give
    /// 900, 2450 and 1830. Each fourth unit, from place 3 on, has healed.
    /// </summary>
    private static BattleReportVO Report(BattleVO battle)
    {
        var report = new BattleReportVO();
        foreach (
            var (unit, place) in battle
                .battle_partyVOs.SelectMany(static party => party.unitVOs)
                .Select(static (unit, place) => (unit, place))
        )
        {
            (report.takeDamages[unit.id], report.takeDamagesCount[unit.id]) = (18_420 - 1370 * place, 12 + place);
            (report.giveDamages[unit.id], report.giveDamagesCount[unit.id]) = (900 + 310 * (place * 5 % 7), 4 + place);
            (report.heal[unit.id], report.healCount[unit.id]) = (place % 4 == 3 ? 2400 : 0, place % 4 == 3 ? 6 : 0);
        }
        return report;
    }
}

/// <summary>The last of a series of battles: it turns its pages by itself. No server would give the next.</summary>
public sealed class BattleVictorySample : BattleResultSample
{
    protected override void Fill(BattleVO battle, BattleResultVO result) => (battle.repeatNum, battle.currentRepeatNum) = (2, 1);
}

/// <summary>A quest with missions, cleared for the first time by a single party, whom somebody joins. Its states are the pages that follow.</summary>
public sealed class BattleMissionsSample : BattleResultSample, ISample
{
    public IReadOnlyList<string> States => ["experience", "rewards"];

    public void Enter(Stage stage, string state) =>
        SceneLoader.Instance.StartRoutine(
            TurnTo(state == "rewards" ? BattleResult.ANIMATIONSTATE.END_SHOW_ITEM : BattleResult.ANIMATIONSTATE.END_EXP)
        );

    /// <summary>
    /// Clicks through the window until its page has the wanted state. The comparison is for
    /// equality, so that state must still lie ahead when the clicking starts.
    /// </summary>
    private static IEnumerator<Wait> TurnTo(BattleResult.ANIMATIONSTATE wanted)
    {
        // The window is opened by End, in a routine of its own, and may not be there yet.
        yield return Wait.Until(static () => Stage.Current.Root.GetBelow<BattleResult>() != null);
        var window = Stage.Current.Root.GetBelow<BattleResult>()!;
        // The page is found even while it is still hidden.
        var page = window.Node.GetBelow<DropItemAndExpResult>(hiddenToo: true)!;
        while (page.state != wanted)
        {
            window.OnClick();
            yield return Wait.Seconds(0.1);
        }
    }

    protected override string QuestCode => "code_quest_free_0101_04";

    protected override void Fill(BattleVO battle, BattleResultVO result)
    {
        // Keeps the first party alone; there must be at least one. The report was made before, so
        // it still has entries for the units removed here.
        battle.battle_partyVOs.RemoveRange(1, battle.battle_partyVOs.Count - 1);
        var newcomer = UnitVO.FindByCode("code_unit_3412_01")!;
        // He is a reward below, so he must not be among the player's units already.
        App.core.unitVOs.Remove(newcomer);
        // Only the first and third missions have a time; the second is left without one.
        result.questResultVO = new()
        {
            quest = new()
            {
                quest_code = QuestCode,
                first_mission_completed_at = "2026/01/10 12:00:00",
                third_mission_completed_at = "2026/01/10 12:00:00",
            },
            rewards = [new() { item = new ItemVO("code_item_0000_0002", 20) }, new() { units = [newcomer] }],
        };
    }
}

/// <summary>Three players have fought together; the player himself has dealt the most.</summary>
public sealed class BattleInCompanySample : BattleResultSample
{
    protected override void Fill(BattleVO battle, BattleResultVO result)
    {
        battle.battle_partyVOs.RemoveRange(1, battle.battle_partyVOs.Count - 1);
        PlayerVOBase[] players =
        [
            App.core.playerVO,
            new()
            {
                id = -2,
                name = "夜ふかし",
                rank = 42,
                favorite_unit_code = "code_unit_3311_01",
            },
            new()
            {
                id = -3,
                name = "灯台守",
                rank = 18,
                favorite_unit_code = "code_unit_3231_01",
            },
        ];
        // End has set the report before it calls Fill, so it is not null here.
        result.battleReportVO!.players = [.. players];
        // The ids are the keys, so the invented players need ids that differ from each other and
        // from the player's. The damage is divided by the place: 48210, 24105 and 16070, which
        // puts the player first.
        result.battleReportVO.damagePlayers = players
            .Index()
            .ToDictionary(static entry => entry.Item.id, static entry => 48_210 / (1 + entry.Index));
    }
}

/// <summary>A battle that is fought for something else, as those of the mage wars are.</summary>
public sealed class BattleWithoutSpoilsSample : BattleResultSample
{
    /// <summary>
    /// The whole reward is replaced, so the money and experience from End are gone. The lists are
    /// empty rather than null.
    /// </summary>
    protected override void Fill(BattleVO battle, BattleResultVO result) =>
        result.reward = new() { battleRewardItemVOs = [], eventrewardItemVOs = [] };
}

public sealed class BattleReportSample : BattleResultSample
{
    protected override void Open(SoloBattleScene scene)
    {
        base.Open(scene);
        // The window is looked up when the timer fires, a second after it was opened, and not when
        // the timer is set.
        scene.Stage.Timers.Delay(1, () => scene.Node.GetBelow<BattleResult>(hiddenToo: true)!.OnClickReportButton());
    }
}

public sealed class BattleDefeatSample : BattleResultSample
{
    protected override string QuestCode => "code_quest_free_0101_04";

    /// <summary>
    /// Only the window differs: the result keeps what End has put into it.
    /// </summary>
    protected override void Open(SoloBattleScene scene) => scene.OpenBattleDefeatResultWindow(isSurrender: false);
}

/// <summary>A race for the highest damage.</summary>
public sealed class BattleDamageSample : BattleResultSample
{
    protected override void Fill(BattleVO battle, BattleResultVO result) => battle.questKind = (int)QuestMasterVO.KIND.DAMAGERACE;
}

/// <summary>A beast that all strike, which is hardly ever beaten by one.</summary>
public sealed class BattleWorldBossSample : BattleResultSample, ISample
{
    public double Seconds => 12;

    /// <summary>Behind the results the battle is seen.</summary>
    protected override bool IsReady => App.core.currentBattle is { HasBegun: true };

    /// <summary>
    /// The prepared reward is changed and not replaced, so its money and items remain. The second
    /// world boss is taken, so the masters must hold at least two.
    /// </summary>
    protected override void Fill(BattleVO battle, BattleResultVO result)
    {
        result.won = false;
        result.reward!.exp = 0;
        battle.enemy_boss_enemy_code = MasterVO.Instance.world_boss_enemy_masters[1].code;
    }

    protected override void Open(SoloBattleScene scene) => scene.OpenWorldEmemyBattleResultWindow();
}

public sealed class BattleScoreSample : BattleResultSample
{
    protected override string QuestCode => "code_quest_score_attack_0001";

    protected override void Fill(BattleVO battle, BattleResultVO result)
    {
        battle.questKind = (int)QuestMasterVO.KIND.SCORE_ATTACK;
        // The final score below, 10872, beats the old 9800 and passes the higher border of 10000,
        // but not the highest of 14000.
        App.core.playerVO.score_attack_member = new()
        {
            grade = 2,
            score = 9800,
            highest_border = 14_000,
            higher_border = 10_000,
        };
        // The numbers agree with each other: (1000 + 5040) * 0.9 * 0.8 * 2.5 = 10872. Change one
        // and the totals must follow.
        result.scoreAttackResultVO = new()
        {
            updatedPoint = true,
            remain_time_str = "08:24",
            clear_point = 1000,
            time_point = 5040,
            alive_unit_count = 11,
            death_penalty_rank_str = "A",
            death_penalty = 0.9,
            resthp_rate_ave = 72,
            resthp_penalty_rank_str = "B",
            resthp_penalty = 0.8,
            total_score_rate = 2.5,
            final_score = 10_872,
            total_score = 10_872,
        };
    }
}

/// <summary>What three tickets brought.</summary>
public sealed class SkipResultSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var screen = Dialogs.New<SkipResultScreen>();
        var reward = new BattleRewardVO
        {
            money = 2460,
            exp = 1920,
            battleRewardItemVOs = [new() { reward_item = new() { item = new ItemVO("code_item_1999_0006", 3) } }],
        };
        screen.Initialize([.. App.core.partyVOs.Take(2)], reward, 3, ScreenManager.Return);
        ScreenManager.Open(screen);
        screen.Show();
    }
}

public class DuelWonSample : BattleResultSample
{
    protected override string Battle => "duel";

    protected override void Fill(BattleVO battle, BattleResultVO result)
    {
        result.pvp_master = SampleArena.Season;
        PvPDisplayPointManager.DetailOf(result.pvp_master).point = 240;
        App.core.playerVO.winCount = 4;
        var points = new BattleRewardItemVO { reward_item = new() { item = new("code_item_1065_0011", 20) } };
        // Both names get the same list, so DuelLostSample, which only turns the victory into a
        // defeat, has these rewards as well. The slice needs at least two battle rewards; End
        // supplies up to seven.
        result.reward.winRewardItemVOs = result.reward.loseRewardItemVOs = [points, .. result.reward.battleRewardItemVOs[..2]];
    }
}

public sealed class DuelLostSample : DuelWonSample
{
    protected override void Fill(BattleVO battle, BattleResultVO result)
    {
        base.Fill(battle, result);
        result.won = false;
    }
}

/// <summary>The end of the very first battle.</summary>
public sealed class FirstVictorySample : BattleResultSample
{
    protected override void Open(SoloBattleScene scene) => scene.OpenTutorialBattleResultWindow();
}
