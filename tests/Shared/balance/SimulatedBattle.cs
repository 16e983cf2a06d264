using BattleServer;
using LocalServer.Battles;
using LocalServer.Masters;
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace LocalServer.Tests.Battles;

using Battle = BattleServer.Battle;

/// <summary>Plays battles of the game's quests with parties of its fighters, as a player would.</summary>
public sealed class SimulatedBattle(MasterRows masters)
{
    private const long FirstMoment = 1_700_000_000_000;
    private const int StepMilliseconds = 500;
    private const int PlayerId = 1;

    /// <summary>The share of its HP below which a party is healed by a special skill.</summary>
    private const double Wounded = 0.6;

    private readonly BattleStart start = new(masters);
    private readonly BattleMasters battleMasters = new(masters);
    private int playerId;

    /// <param name="careful">Whether skills and special skills are used. If not, everyone just strikes.</param>
    /// <param name="seconds">When to stop; the battle's own end comes first as a rule.</param>
    /// <param name="watches">Whether the player only looks on: skills come by themselves, special skills wait for an order.</param>
    /// <param name="waits">Whether he keeps special skills for the stances of enemies that take any.</param>
    public Outcome Play(
        string questCode,
        IReadOnlyList<Party> parties,
        bool careful,
        int seed,
        int seconds = 600,
        bool watches = false,
        bool waits = false
    )
    {
        var started = start.OfQuest(questCode, new Participant(PlayerId, "頭首", parties), seed, DateTime.UnixEpoch);
        return OutcomeOf(Run(started.Records.Tree(), careful, seed, seconds, watches: watches, waits: waits));
    }

    /// <summary>
    /// A battle against a beast that many strike, of the world boss or of an alliance's hunt, whose barrier the others have broken. Every other time
    /// half of its HP are gone: it fights differently then.
    /// </summary>
    public Outcome Hunt(Row beast, IReadOnlyList<Party> parties, int seed, bool waits = false)
    {
        var group = masters.Get("enemy_group_masters", beast.Text("enemy_group_code"));
        var started = start.AgainstWaves([group.Text("code")], new Participant(PlayerId, "頭首", parties), seed, DateTime.UnixEpoch);
        started.Battle["enemy_hp"] =
            masters.Get("enemy_unit_masters", group.Texts("enemy_unit_codes").First()).Number("max_hp") / (1 + seed % 2);
        started.Records.Change(group.Text("code"))["enemy_units"]![0]!["attribute_barrier_hp"] = 0;
        return OutcomeOf(Run(started.Records.Tree(), careful: true, seed, waits: waits));
    }

    /// <summary>A duel; the engine plays the rival.</summary>
    public Outcome Duel(Party own, Party rival, int seed) =>
        OutcomeOf(
            Run(
                start
                    .Duel(
                        new Participant(PlayerId, "頭首", [own]),
                        new Participant(PlayerId + 1, "好敵手", [rival]),
                        seed,
                        DateTime.UnixEpoch
                    )
                    .Records.Tree(),
                careful: true,
                seed
            )
        );

    /// <summary>Plays a battle to the end.</summary>
    /// <param name="snapshot">The part "local_battle" of the reply to its start.</param>
    public Battle Run(
        JObject snapshot,
        bool careful,
        int seed,
        int seconds = 600,
        ReportSalts? salts = null,
        bool watches = false,
        bool waits = false
    )
    {
        playerId = (int)snapshot["battle"]!["owner_id"]!;
        var now = FirstMoment;
        var instance = new Instance(
            new BattleSetup
            {
                battle_id = (int)snapshot["battle"]!["id"]!,
                snapshot = snapshot,
                masters = battleMasters,
                random = new BattleServer.Random((ulong)seed),
                salts = salts ?? new ReportSalts("", "", ""),
                log_error = error => throw new InvalidOperationException($"seed {seed}: the battle caught a failure.", error),
            },
            now
        );
        var battle = instance.battle;
        instance.listen(Command("start", ("speed2x", false)), now);
        if (!careful)
            instance.listen(Command("unset_ai"), now);
        while (!instance.terminate_flg && battle.total_time < seconds * 1000)
        {
            now += StepMilliseconds;
            instance.step(now);
            if (careful && !watches && battle.mode == Battle.MODE.in_battle && NextCommand(battle, waits) is { } command)
                instance.listen(command, now);
        }
        return battle;
    }

    public static Outcome OutcomeOf(Battle battle) =>
        new(
            battle.battle_result == Battle.RESULT.player_won,
            battle.total_time / 1000.0,
            battle.enemy_groups.SelectMany(group => group.enemy_units).Sum(enemy => enemy.total_be_damage),
            battle.player_units.Sum(unit => (double)Math.Max(unit.real_hp, 0) / unit.max_hp) / battle.player_units.Count,
            battle
                .player_units.Where(static unit => !unit.inop)
                .Select(static unit => (double)unit.real_mp / unit.max_mp)
                .DefaultIfEmpty()
                .Min()
        );

    /// <summary>The player's next order, or in a duel that of the rival, for whom the client decides.</summary>
    private JObject? NextCommand(Battle battle, bool waits) =>
        battle.special_ability_manager.is_suspend_battle ? Command("finish_special_ability")
        : waits && MayTakeStance(battle) ? null
        : SpecialSkill(battle, battle.players[0]) ?? battle.pvprival.Select(rival => SpecialSkill(battle, rival)).FirstOrDefault();

    /// <summary>Somebody is there whose stance is worth waiting for, and nobody holds one.</summary>
    private static bool MayTakeStance(Battle battle)
    {
        var enemies = battle
            .enemy_groups.SelectMany(static group => group.enemy_units)
            .Where(static enemy => enemy is { inop: false, visible: true });
        return enemies.Any(static enemy => enemy.active_abilities.Exists(static ability => ability.stance_name.Length > 0))
            && !enemies.Any(static enemy => enemy.stance_timer != null);
    }

    private JObject? SpecialSkill(Battle battle, PlayerBase side)
    {
        if (side.special_point < FC_POINT)
            return null;
        // Those who have used theirs least come first.
        var used = battle.special_ability_manager.used_special_ability_codes_by_units;
        var (next, ability) = side
            .units.Where(static unit => unit is { inop: false, visible: true })
            .SelectMany(static unit => unit.special_abilities.Select(special => (unit, special)))
            .Where(choice =>
                side.special_point >= FC_POINT + choice.special.restricted_reduce_sp_ratio
                && choice.unit.can_use_ability(choice.special)
                && (choice.unit.special_abilities.Count == 1 || IsTimeFor(choice.special, side))
            )
            .OrderBy(choice => used.GetValueOrDefault(choice.unit.id)?.Count ?? 0)
            .FirstOrDefault();
        if (next == null)
            return null;
        return Command(
            ability.effects.Exists(effect => target_const.IsEnemyType(effect.target_kind)) ? "ability_enemy" : "ability_player",
            ("player_unit", side is Player),
            ("battle_index", next.battle_index),
            ("ability_code", ability.code)
        );
    }

    /// <summary>Who can choose heals the wounded and lifts up the fallen; else he strikes.</summary>
    private static bool IsTimeFor(ActiveAbility special, PlayerBase side) =>
        special.effects[0].kind switch
        {
            ABILITY_KIND.resurrection => side.units.Exists(static unit => unit.dead),
            ABILITY_KIND.heal => side.units.Average(static unit => (double)Math.Max(unit.real_hp, 0) / unit.max_hp) < Wounded,
            _ => true,
        };

    private JObject Command(string type, params ReadOnlySpan<(string, JToken)> values) => PlayerCommand.create(type, playerId, values);
}

/// <param name="Seconds">Of battle time.</param>
/// <param name="Damage">What the enemies have lost.</param>
/// <param name="HpLeft">The party's share of its HP.</param>
/// <param name="SpLeft">The share of its SP that whoever has least has left. With none he wears the last enemies down with plain blows.</param>
public readonly record struct Outcome(bool Won, double Seconds, long Damage, double HpLeft, double SpLeft);
