/*
 * Plays a sample battle and turns its messages, then its report, into lines of Japanese text.
 * Lines takes each message as it comes, stamps it with the battle's clock, and leaves the wording
 * to Tell, which picks a method by the message's type. Names are looked up in the battle itself,
 * so a message needs only a unit's type and index. What has been told of statuses and
 * transformations is remembered for the whole battle, so messages must be told once and in order.
 */
using System.Globalization;
using System.Text;
using BattleServer;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Orvane.Tools;

using Battle = BattleServer.Battle;

/// <summary>Tells a battle in words, one line an event, to its result report.</summary>
public sealed class BattleText
{
    private readonly ILookup<int, (string name, bool buff)> statuses;
    private readonly SampleBattle sample;
    private readonly Battle battle;
    /// <summary>
    /// Statuses told as begun and not yet as ended. The value is no part of the key, so a status
    /// that comes again with another strength makes no new line.
    /// </summary>
    private readonly HashSet<(Unit unit, int kind, bool buff, int attr, string ability)> running = [];
    private readonly HashSet<Unit> transformed = [];

    private BattleText(SampleBattle sample)
    {
        this.sample = sample;
        battle = sample.Battle;
        // One kind may have several rows, such as a buff and its opposite, hence a lookup and not
        // a dictionary. A row without "buff" counts as false.
        statuses = JArray
            .Parse(File.ReadAllText(Path.Combine(ContentFolders.Content, "master", "buff_masters.json")))
            .ToLookup(static row => (int)row["kind"]!, static row => ((string)row["name"]!, (bool?)row["buff"] ?? false));
    }

    /// <summary>Every line of the battle. The same snapshot and seed give the same lines.</summary>
    public static IEnumerable<string> Of(string name, ulong seed) =>
        new BattleText(new SampleBattle(SampleBattle.ReadSnapshot(name), seed)).Lines();

    private IEnumerable<string> Lines()
    {
        // The battle is played only when somebody reads the lines. The clock is read as each line
        // is made, and the report is asked for after the last message.
        foreach (var message in sample.Play())
        foreach (var line in Tell(message.data))
            yield return $"{Clock(battle.total_time)}  {line}";
        foreach (var line in TellReport(sample.Report!))
            yield return line;
    }

    private IEnumerable<string> Tell(MessageData data)
    {
        // The order of the cases counts: a "hot" of 0 must be caught before the general one, or it
        // would be told as a recovery of 0. Poison comes as a negative value and is turned round,
        // so -30 is told as 30. Unlisted types make no line.
        var info = data["info"];
        return data.info_type switch
        {
            "sync_all" => TellLineUp(),
            "action" => TellAction(info.Object),
            "buff_notify" => TellStatus(info.Object),
            "hot" when info["value"].Int == 0 => [],
            "hot" => [$"{Name(info["actor"])}のHPが{info["value"].Int}回復（残り{info["actor"]["real_hp"].Int}）"],
            "mphot" => [$"{Name(info["actor"])}のMPが{info["value"].Int}回復"],
            "dot" => [$"{Name(info["actor"])}は毒で{-info["value"].Int}のダメージ（残り{info["actor"]["real_hp"].Int}）"],
            "hp_burst" => [$"{Name(info["actor"])}の最大HPが{info["value"].Int}上がる"],
            "prepare_stance" => [$"{EnemyName(info)}が「{info["name"].Text}」の構えに入る（{info["break_hp"].Int}で崩れる）"],
            "prevent_stance" => [$"{EnemyName(info)}の構えが{(info["break_flg"].Truth ? "崩れた" : "止められた")}"],
            "jump_start" => [$"{Name(info)}が跳び上がる"],
            "gush_enemy" => [$"{Name(info)}が現れた"],
            "next_auto_target" => [$"次の狙いは{battle.find_enemy_unit(info["target_index"].Int)?.name}"],
            "failed" => [$"{Name(info["actor"])}への指示は通らなかった（{info["message"].Text}）"],
            "battle_result" => [info["won"].Truth ? "勝利" : "敗北"],
            _ => [],
        };
    }

    private IEnumerable<string> TellLineUp()
    {
        foreach (var player in battle.players.Concat<PlayerBase>(battle.pvprival))
        foreach (var party in player.units.GroupBy(static unit => unit.party_index))
            yield return $"{player.name}の第{party.Key + 1}隊：{Names(party)}";
        if (!battle.is_pvp)
            yield return $"{Names(battle.alive_enemy_units())}が現れた";
    }

    private IEnumerable<string> TellAction(Document info)
    {
        var actor = UnitOf(info["actor"]);
        var action = info["action"];
        var targets = string.Join("、", info["targets"].List.Select(Struck));
        // Asked once for an action, because asking also marks the unit as changed; the answer then
        // serves both places, before and after the skill's line.
        var transformation = Transformation(actor, action["code"].Text);
        if (transformation == 1)
            yield return $"{actor.name}が姿を変える";
        yield return $"{actor.name}{(action["name"].Text is { Length: > 0 } name ? $"「{name}」" : "の攻撃")} → {targets}";
        if (transformation == 2)
            yield return $"{actor.name}が姿を変える";
        if (info.TryGet("next_ability_code", out var next))
            yield return $"{actor.name}の技が「{(string?)battle.record(next.Text)["name"]}」に変わる";
    }

    /// <summary>1 before the skill, 2 after it, 0 for none. A unit changes only once.</summary>
    private int Transformation(Unit actor, string ability_code)
    {
        // A plain attack has no code and so no record to look up. Add is reached only when the
        // moment isn't 0, so ordinary skills don't use up the unit's single change.
        var moment = ability_code.Length > 0 ? (int?)battle.record(ability_code)["motion_order_kind"] ?? 0 : 0;
        return moment != 0 && transformed.Add(actor) ? moment : 0;
    }

    private string Struck(DocumentValue target)
    {
        var name = Name(target);
        var text = new StringBuilder(name);
        foreach (var effect in target["effect_infos"].List)
            AppendEffect(text, effect.Object, name.Length);
        if (target["real_hp"].Int == 0)
            text.Append("（倒れた）");
        return text.ToString();
    }

    /// <summary>
    /// Whether something has landed is seen from the text's growth beyond the name: after "アリス"
    /// alone a miss adds " ミス", but after "アリス -120" it adds " 効果はミス". HP and MP are told only if
    /// their type isn't none; the barrier depends on its key alone.
    /// </summary>
    private static void AppendEffect(StringBuilder text, Document effect, int nameLength)
    {
        // What misses after a blow has landed is only the status that it carries.
        if (effect["miss"].Truth)
            text.Append(text.Length > nameLength ? " 効果はミス" : " ミス");
        if (effect["hp_type"].Int != (int)Unit.VALUE_TYPE.none)
            AppendChange(text, effect, "hp_value", "");
        if (effect["mp_type"].Int != (int)Unit.VALUE_TYPE.none)
            AppendChange(text, effect, "mp_value", "MP");
        AppendChange(text, effect, "barrier_hp_value", "障壁");
        if (effect["critical"].Truth)
            text.Append(" 会心");
        if (effect["cover"].Truth)
            text.Append(" 援護");
    }

    /// <summary>
    /// Without the key nothing is written, not even the unit. Signs are kept: MP values of -20 and
    /// 5 become " MP-20 +5", and 0 stays "0".
    /// </summary>
    private static void AppendChange(StringBuilder text, Document effect, string key, string unit)
    {
        if (effect.TryGet(key, out var values))
            text.Append(' ')
                .Append(unit)
                .AppendJoin(' ', values.List.Select(static value => value.Int.ToString("+0;-0;0", CultureInfo.InvariantCulture)));
    }

    /// <summary>Clients are told the strongest statuses again whenever one of them changes; only what is new makes a line.</summary>
    private IEnumerable<string> TellStatus(Document info)
    {
        var unit = UnitOf(info["actor"]);
        var kind = info["kind"].Int;
        var status = (unit, kind, info["buff"].Truth, info["attr"].Int, info["ability_code"].Text);
        // Leaves before the status is noted, so that it still counts as new if it is told again
        // once the enemy is active. Fallen enemies pass.
        if (unit is EnemyUnit { active: false, alive: true })
            return [];
        var name = StatusName(kind, info["buff"].Truth);
        // An end is told only if the beginning was.
        if (!info["start"].Truth)
            return running.Remove(status) ? [$"{unit.name}の{name}が終わる"] : [];
        var value = info["value"].Int;
        return running.Add(status)
            ? [$"{unit.name}に{name}{(value != 0 ? value.ToString("+0;-0", CultureInfo.InvariantCulture) : "")}"]
            : [];
    }

    /// <summary>
    /// Rows that agree on buff come first, but another row of the same kind will do. A kind without
    /// rows, say 99, is called "状態99".
    /// </summary>
    private string StatusName(int kind, bool buff) =>
        statuses[kind].OrderByDescending(status => status.buff == buff).Select(static status => status.name).FirstOrDefault($"状態{kind}");

    private IEnumerable<string> TellReport(Document report)
    {
        var result = (Battle.RESULT)report["result_code"].Int switch
        {
            Battle.RESULT.player_won => "勝利",
            Battle.RESULT.player_lost => "敗北",
            _ => "降参",
        };
        yield return $"結果報告　{result}　{Clock(report["total_time"].Long)}";
        var sums = report["battle_report"].Object;
        foreach (var row in report["units"].List)
        {
            var id = row["id"].Int;
            yield return $"　{battle.find_player_unit(id)!.name}　HP {row["real_hp"].Int}　MP {row["real_mp"].Int}　"
                + $"与えた {Sum("take")}　受けた {Sum("give")}　癒やした {Sum("heal")}";

            // Sums stand under keys such as "12/take"; a missing one counts as 0, and the sign is
            // dropped. "take" is told as damage dealt, "give" as damage received.
            int Sum(string key) => sums.TryGet($"{id}/{key}", out var sum) ? Math.Abs(sum.Int) : 0;
        }
        yield return $"　署名　ab {report["ab"].Text}　ps {report["ps"].Text}　ep {report["ep"].Text}";
    }

    /// <summary>
    /// Tenths are cut, not rounded: 83450 ms gives "1:23.4".
    /// </summary>
    private static string Clock(long milliseconds) =>
        TimeSpan.FromMilliseconds(milliseconds).ToString(@"m\:ss\.f", CultureInfo.InvariantCulture);

    private string Name(DocumentValue info) => UnitOf(info).name;

    /// <summary>
    /// For messages that carry the enemy's index directly, where no unit type is read.
    /// </summary>
    private string EnemyName(DocumentValue info) => battle.find_enemy_unit(info["battle_index"].Int)!.name;

    /// <summary>
    /// The index alone isn't enough: the type decides on which side it is looked up.
    /// </summary>
    private Unit UnitOf(DocumentValue info) =>
        (Unit.UNIT_TYPE)info["unit_type"].Int == Unit.UNIT_TYPE.player
            ? battle.find_player_unit(info["battle_index"].Int)!
            : battle.find_enemy_unit(info["battle_index"].Int)!;

    private static string Names(IEnumerable<Unit> units) => string.Join("、", units.Select(static unit => unit.name));
}
