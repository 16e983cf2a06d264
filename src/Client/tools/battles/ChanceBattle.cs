using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Tools;

/// <summary>
/// Plays a battle made up from a seed on the screen, and looks whether the screen shows what the engine holds whenever nothing is on its way
/// between them.
/// </summary>
/// <param name="step">Lets the stage's time go on by a frame, and the engine's thread keep up.</param>
public sealed class ChanceBattle(int seed, Action step)
{
    /// <summary>Another battle than the one made up from the seed.</summary>
    public JObject? Start { get; init; }

    public bool IsAutomatic { get; init; } = true;

    /// <summary>For how long nothing happened in it.</summary>
    public RestWatch Rest { get; } = new();

    /// <summary>What went wrong; nothing when all is well.</summary>
    public string? FindFault()
    {
        App.Chance = new System.Random(seed);
        var battle = ScreenBattle.Begin(Start ?? Snapshot());
        BattleAuto.Instance.is_auto = IsAutomatic;
        for (int frame = 0; frame < longest; frame++)
        {
            step();
            Rest.Look(battle);
            if (battle._mode is BattleMode.LOAD_RESULT_WAIT or BattleMode.RESULT_LOOP || App.core.currentBattle != battle)
                return FindMissing();
            if (battle._mode is BattleMode.FINISH or BattleMode.FINISH_LOOP)
                atEnd = Compare(battle) ?? "";
            if (battle.unitManager == null || battle._mode != BattleMode.BATTLE_LOOP)
                continue;
            if (frame % 90 == 0)
                GiveOrder(battle);
            calm = battle.IsCalm ? calm + 1 : 0;
            if (calm <= settled)
                continue;
            string? difference = Compare(battle);
            // What happens on the way to the next wave is shown when its enemies stand.
            if (difference != known || battle.unitManager.isWaveEvent)
                (known, knownSince) = (difference, frame);
            else if (difference is not null && frame - knownSince > longestDifference)
                return $"{frame / 60}s: {difference}";
        }
        return $"The battle has not ended after {longest / 60} s: {battle._mode}";
    }

    private const int longest = 60 * 400;

    /// <summary>Frames that bars and figures need to follow.</summary>
    private const int settled = 3;

    /// <summary>Some changes come with the next record of their unit only.</summary>
    private const int longestDifference = 60 * 8;

    private readonly System.Random chance = new(seed);
    private readonly HashSet<int> comparedWaves = [];
    private int calm;
    private string? known;
    private int knownSince;

    /// <summary>What differed when the last blow had been seen; null when the battle was lost.</summary>
    private string? atEnd;

    private string? FindMissing() =>
        comparedWaves.Count == 0 || (atEnd is not null && comparedWaves.Count < App.core.currentBattleVO!.iEnemyGroupCodes.Count)
            ? $"The screen came to rest in these waves only: {string.Join(' ', comparedWaves)}"
        : string.IsNullOrEmpty(atEnd) ? null
        : "At the end " + atEnd;

    private string? Compare(BaseBattle battle)
    {
        var engine = Stage.Current.Root.GetBelow<LocalBattle>();
        if (engine == null || engine.Battle is not { } held)
            return null;
        comparedWaves.Add(held.current_enemy_group_index);
        var units = battle.unitManager!;
        foreach (var view in units.playerBattleUnitList)
            if (
                held.player_units.Find(unit => unit.id == view.unitVO.id) is { } unit
                && Compare(unit, view, view.unitVO.real_hp) is { } fault
            )
                return fault;
        foreach (var view in units.pvpEnemyBattleUnitList)
            if (
                held.pvprival_units.Find(unit => unit.id == view.unitVO.id) is { } unit
                && Compare(unit, view, view.unitVO.real_hp) is { } fault
            )
                return fault;
        foreach (var view in units.enemyBattleUnitList)
            if (
                view.Node.Active
                && held.enemy_units.FirstOrDefault(unit => unit.battle_index == view.enemyUnitVO.battle_index) is { } unit
                && Compare(unit, view, view.enemyUnitVO.real_hp) is { } fault
            )
                return fault;
        return null;
    }

    private static string? Compare(BattleServer.Unit unit, BattleUnitBase view, int shownHp)
    {
        if (shownHp != unit.real_hp)
            return $"{unit.name} has {unit.real_hp} HP but shows {shownHp}";
        if (view.unitVOBase.alive == unit.dead)
            return $"{unit.name} {(unit.dead ? "has fallen but stands" : "stands but lies there")}";
        if (unit.alive && view.HasBuff(BuffKinds.Stun) != unit.stunned)
            return $"{unit.name} {(unit.stunned ? "is stunned but doesn't show it" : "seems stunned but isn't")}";
        if (unit.alive && view.HasBuff(BuffKinds.Silence) != unit.silenced)
            return $"{unit.name} {(unit.silenced ? "is silenced but doesn't show it" : "seems silenced but isn't")}";
        // The engine's end forgets them all.
        bool isFought = unit.battle.battle_result == BattleServer.Battle.RESULT.error;
        if (isFought && unit.alive && unit.buff_memories.info().Count is var count && view.buffList.Count != count)
            return $"{unit.name} has {count} statuses but shows {view.buffList.Count}";
        return null;
    }

    /// <summary>A special skill as soon as there are points for one.</summary>
    private void GiveOrder(BaseBattle battle)
    {
        var faces = battle.uiManager!.faceManager.faces;
        if (
            faces[chance.Next(faces.Length)].unitInfo is { alive: true } user
            && user.unit_vo.player_special_point >= 100
            && !battle.IsSpecialSkill
            && user.unit_vo.specialActiveAbilityMasterVOs is [var special, ..]
        )
            SkillOrders.Give(user, special);
    }

    /// <summary>A sample battle with other strengths, skills and waves. Every third is a duel.</summary>
    private JObject Snapshot()
    {
        bool isDuel = seed % 3 == 0;
        var snapshot = SampleBattle.ReadSnapshot(isDuel ? "duel" : "waves");
        Change(snapshot["player_data"]!["party_units"]!, isDuel);
        if (isDuel)
            Change(snapshot["enemy_data"]!["party_units"]!, isDuel);
        foreach (var code in snapshot["battle"]!["enemy_group_codes"]!)
        {
            var enemies = (JArray)snapshot[(string)code!]!["enemy_units"]!;
            while (enemies.Count > 1 && chance.Next(3) == 0)
                enemies.RemoveAt(enemies.Count - 1);
            foreach (var enemy in enemies)
                Scale(enemy, "max_hp", 0.1, 0.5);
        }
        return snapshot;
    }

    /// <summary>In a duel blows are weak: it would last for minutes.</summary>
    private void Change(JToken fighters, bool isDuel)
    {
        var skills = fighters.SelectMany(static unit => unit["active_ability_codes"]!).Select(static code => (string)code!).ToArray();
        foreach (var fighter in fighters)
        {
            Scale(fighter, "max_hp", 0.2, isDuel ? 0.4 : 1.4);
            fighter["real_hp"] = fighter["max_hp"]!.DeepClone();
            fighter["total_offense"] = isDuel ? chance.Next(1600, 3000) : chance.Next(400, 1600);
            fighter["total_counter_ratio"] = chance.Next(0, 400);
            fighter["active_ability_codes"] = new JArray(chance.GetItems(skills, 3).Distinct());
        }
    }

    private void Scale(JToken unit, string key, double least, double most) =>
        unit[key] = (int)((int)unit[key]! * (least + chance.NextDouble() * (most - least)));
}
