using System.Text.Json;
using Orvane.Core;
using Orvane.VO;
using Orvane.VO.Checks;
using Rules.Masters;
using static BattleServer.ActiveAbilityConst;

namespace Orvane.Tools;

/// <summary>Tells what is wrong in the rows of <c>content/master</c> and <c>content/server</c>, one line each, with file and row.</summary>
public static class RowCheck
{
    public static List<string> FindProblems()
    {
        var master = Pack("master");
        var server = Pack("server");
        var named = new MasterContent(master).FindProblems();
        // Where a check of the list has named a row, nothing is said twice.
        var lost = LostCodes(master, server).Where(code => !named.Any(problem => (problem.List, problem.Row) == (code.List, code.Row)));
        return
        [
            .. named
                .Concat(lost)
                .Concat(Unsaid(master, server))
                .Concat(OfServer(master, server))
                .Concat(Unmet(master, server))
                .Select(static problem => problem.ToString()),
        ];
    }

    /// <summary>Codes that no row, no group and no story has, in whatever field they stand.</summary>
    public static IEnumerable<MasterProblem> LostCodes(ReadOnlyMemory<byte> master, ReadOnlyMemory<byte> server)
    {
        var codes = (
            from row in RowsOfBoth(master, server)
            from text in TextsIn(row.Value, "")
            where text.Value.StartsWith("code_", StringComparison.Ordinal)
            select (row.List, row.Number, text.Field, Code: text.Value)
        ).ToList();
        // A group is whatever some rows say that they belong to.
        var known = codes
            .Where(static code => code.Field is "code" or "name_group" || code.Field.EndsWith("group_code", StringComparison.Ordinal))
            .Select(static code => code.Code)
            .Concat(Directory.EnumerateFiles(Path.Combine(ContentFolders.Content, "stories")).Select(Path.GetFileNameWithoutExtension))
            .ToHashSet();
        return codes
            .Where(code => !known.Contains(code.Code))
            .Select(static code => new MasterProblem(
                code.List,
                code.Number,
                $"{code.Field} '{code.Code}' leads nowhere: no row and no story has this code"
            ));
    }

    /// <summary>Fields that no row may leave out. A list in which none has one is a part of the whole, and not judged.</summary>
    public static IEnumerable<MasterProblem> Unsaid(ReadOnlyMemory<byte> master, ReadOnlyMemory<byte> server) =>
        from list in RowsOfBoth(master, server).GroupBy(static row => row.List)
        from field in neverEmpty.GetValueOrDefault(list.Key, [])
        where list.Any(row => Says(row, field))
        from row in list
        where !Says(row, field)
        select new MasterProblem(row.List, row.Number, $"{field} must not be left out");

    /// <summary>The server's rows are bound to no class here, but no id stands twice, and no half of a row alone.</summary>
    public static IEnumerable<MasterProblem> OfServer(ReadOnlyMemory<byte> master, ReadOnlyMemory<byte> server)
    {
        var rows = RowsOf(server).ToList();
        var first = new Dictionary<(string List, string Key, string Value), int>();
        foreach (var (list, number, row) in rows)
        foreach (string key in row.ValueKind == JsonValueKind.Object ? keys : [])
            if (row.TryGetProperty(key, out var value) && !first.TryAdd((list, key, value.ToString()), number))
                yield return new MasterProblem(
                    "server/" + list,
                    number,
                    $"{key} '{value}' is that of row {first[(list, key, value.ToString())]} already"
                );
        foreach (var problem in WithoutOtherHalf([.. RowsOf(master)], rows))
            yield return problem;
    }

    /// <summary>
    /// What only rows of the server bring to players, and no row brings: titles, ways out of home, conditions of skills. What nobody meets is as
    /// good as missing. A document without such rows is a part of the whole, and not judged.
    /// </summary>
    public static IEnumerable<MasterProblem> Unmet(ReadOnlyMemory<byte> master, ReadOnlyMemory<byte> server)
    {
        var (rows, ofServer) = (RowsOf(master).ToLookup(static row => row.List), RowsOf(server).ToLookup(static row => row.List));
        var given = rows.Where(static list => list.Key != "item_masters")
            .Concat(ofServer)
            .SelectMany(static list => list)
            .SelectMany(static row => TextsIn(row.Value, ""))
            .Where(static text => text.Field == "item_code")
            .Select(static text => text.Value)
            .ToHashSet();
        var brought = rows["item_masters"]
            .Where(item => given.Contains(TextOf(item.Value, "code")))
            .Select(static item => TextOf(item.Value, "kind_code"))
            .ToHashSet();
        return
        [
            .. rows["title_masters"]
                .Where(title => !brought.Contains(TextOf(title.Value, "code")))
                .Select(static title => new MasterProblem(title.List, title.Number, "no item that somebody is given brings this title")),
            .. Unused<HomeBannerVO.FUNCTION>("home_banner_masters", "function"),
            .. Unused<CONDITIONAL_DAMAGE_KINDS>("active_ability_masters", "conditional_damage_kind"),
            .. Unused<EFFECT_CANCEL_CONDITION_KIND>("active_ability_masters", "cancel_condition_kind", EFFECT_CANCEL_CONDITION_KIND.none),
        ];

        IEnumerable<MasterProblem> Unused<T>(string list, string field, params IEnumerable<T> idle)
            where T : struct, Enum
        {
            var used = ofServer[list].SelectMany(static row => LeavesIn(row.Value, "")).Where(leaf => leaf.Field == field);
            return !ofServer.Contains(list)
                ? []
                : Enum.GetValues<T>()
                    .Except(used.Select(static leaf => (T)Enum.ToObject(typeof(T), leaf.Value.GetInt32())))
                    .Except(idle)
                    .Select(kind => new MasterProblem("server/" + list, 0, $"no row has the {field} {kind} ({kind:D})"));
        }
    }

    /// <summary>Relative times need some day to count from. It is always the same, so that the same rows have the same problems.</summary>
    private static readonly DateTime anyDay = new(2026, 4, 1, 12, 0, 0);

    /// <summary>Fields in which no two rows of a list may say the same.</summary>
    private static readonly string[] keys = ["code", "id"];

    /// <summary>Of these, only some rows have another half that clients never see; of all others that have one, every row does.</summary>
    private static readonly string[] seldomHalved = ["active_ability_masters", "area_masters"];

    /// <summary>What is not said is 0, nothing or never. Here the server can do nothing with that, and fails every login.</summary>
    private static readonly Dictionary<string, string[]> neverEmpty = new()
    {
        ["unit_masters"] =
        [
            "kind",
            "unit_attribute_code",
            "unit_level_attribute_group_code",
            "unit_grade_attribute_group_code",
            "enhancement_attribute_group_code",
        ],
        ["enhancement_grade_masters"] = ["max_weapon_count"],
        ["clan_battle_masters"] = ["beginning_at", "end_at"],
        ["score_attack_term_masters"] = ["score_attack_code", "beginning_at", "end_at"],
        ["score_attack_battle_masters"] = ["quest_code"],
        ["world_boss_masters"] = ["beginning_at"],
        ["world_boss_enemy_masters"] = ["enemy_group_code"],
        ["server/clan_masters"] = ["force_code"],
        ["server/force_masters"] = ["weekday_points", "busy_hours"],
        ["server/market_price_masters"] = ["price"],
    };

    private static byte[] Pack(string folder) => MasterPacker.Pack(Path.Combine(ContentFolders.Content, folder), anyDay);

    /// <summary>The server reads no list in which one completes a row that is not there.</summary>
    private static IEnumerable<MasterProblem> WithoutOtherHalf(List<MasterRow> master, List<MasterRow> server) =>
        from list in server.Select(static row => row.List).Distinct().Intersect(master.Select(static row => row.List))
        let seen = master.Where(row => row.List == list).Select(static row => TextOf(row.Value, "code")).ToList()
        let hidden = server.Where(row => row.List == list).Select(static row => TextOf(row.Value, "code")).ToList()
        from problem in hidden
            .Except(seen)
            .Select(code => $"completes '{code}', which {list}.json does not have")
            .Concat(seldomHalved.Contains(list) ? [] : seen.Except(hidden).Select(static code => $"does not complete '{code}'"))
        select new MasterProblem("server/" + list, 0, problem);

    private static string TextOf(JsonElement row, string field) => row.TryGetProperty(field, out var value) ? value.GetString() ?? "" : "";

    private static bool Says(MasterRow row, string field) => row.Value.TryGetProperty(field, out var value) && value.ToString().Length > 0;

    private static IEnumerable<MasterRow> RowsOfBoth(ReadOnlyMemory<byte> master, ReadOnlyMemory<byte> server) =>
        RowsOf(master).Concat(RowsOf(server).Select(static row => row with { List = "server/" + row.List }));

    private static IEnumerable<MasterRow> RowsOf(ReadOnlyMemory<byte> document)
    {
        using var parsed = JsonDocument.Parse(document);
        foreach (var list in parsed.RootElement.Clone().EnumerateObject())
            // The settings are a single row.
            if (list.Value.ValueKind == JsonValueKind.Object)
                yield return new(list.Name, 1, list.Value);
            else
                foreach (var (index, row) in list.Value.EnumerateArray().Index())
                    yield return new(list.Name, index + 1, row);
    }

    private static IEnumerable<(string Field, string Value)> TextsIn(JsonElement value, string field) =>
        LeavesIn(value, field)
            .Where(static leaf => leaf.Value.ValueKind == JsonValueKind.String)
            .Select(static leaf => (leaf.Field, leaf.Value.GetString()!));

    private static IEnumerable<(string Field, JsonElement Value)> LeavesIn(JsonElement value, string field) =>
        value.ValueKind switch
        {
            JsonValueKind.Array => value.EnumerateArray().SelectMany(part => LeavesIn(part, field)),
            JsonValueKind.Object => value.EnumerateObject().SelectMany(static part => LeavesIn(part.Value, part.Name)),
            _ => [(field, value)],
        };

    /// <param name="Number">Counted from 1.</param>
    private readonly record struct MasterRow(string List, int Number, JsonElement Value);
}
