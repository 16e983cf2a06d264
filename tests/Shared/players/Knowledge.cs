using System.Reflection;
using System.Text.Json.Nodes;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.ways.players;

/// <summary>What the client knows of its player, beside what it would be told if he logged in now.</summary>
public static class Knowledge
{
    /// <param name="Place">As <c>player.weapons[12].level</c>.</param>
    public sealed record Difference(string Place, string Here, string Told);

    /// <param name="login">What the server would answer.</param>
    public static List<Difference> Compare(byte[] login)
    {
        var core = App.core;
        var session = new LoginResultVO
        {
            player = core.playerVO,
            units = core.unitVOs,
            items = core.items,
            event_items = core.eventItemVOs,
            pvp_details = core.pvpDetailVOs,
        };
        var (here, told) = (JsonNode.Parse(RecordBinder.Write(session))!, JsonNode.Parse(login)!);
        var differences = new List<Difference>();
        foreach (string part in (string[])["player", "units", "items", "event_items", "pvp_details"])
            Compare(part, RecordIn(typeof(LoginResultVO).GetField(part)!), here[part], told[part], differences);
        CompareStrengths(core.unitVOs, RecordBinder.Read<Fighters>(login).units, differences);
        return differences;
    }

    /// <summary>The same for the rooms, which the client asks for once.</summary>
    /// <param name="rooms">What the server would answer now.</param>
    public static List<Difference> CompareRooms(byte[] rooms)
    {
        var here = JsonNode.Parse(RecordBinder.Write(new GardenResultVO { gardens = App.core.gardenVOs }))!;
        var differences = new List<Difference>();
        Compare("gardens", typeof(GardenVO), here["gardens"], JsonNode.Parse(rooms)!["gardens"], differences);
        return differences;
    }

    /// <summary>Whoever reads the whole login has logged in.</summary>
    private sealed class Fighters
    {
        public List<UnitVO> units = [];
    }

    /// <summary>What fighters are worth is worked out once and kept: it must follow all that counts for it.</summary>
    private static void CompareStrengths(List<UnitVO> here, List<UnitVO> told, List<Difference> differences)
    {
        foreach (
            var (known, anew) in here.Join(told, static unit => unit.id, static unit => unit.id, static (known, anew) => (known, anew))
        )
            if (known.power != anew.power)
                differences.Add(new($"units[{known.id}].power", $"{known.power}", $"{anew.power}"));
    }

    /// <summary>Only what the server tells counts: the rest is the client's own.</summary>
    private static void Compare(string place, Type record, JsonNode? here, JsonNode? told, List<Difference> differences)
    {
        if (here is JsonObject known && told is JsonObject sent)
        {
            foreach (var (key, value) in sent)
                if (record.GetField(key) is { } field)
                    Compare($"{place}.{key}", RecordIn(field), known[key], value, differences);
        }
        else if (here is JsonArray && told is JsonArray)
        {
            var (elements, sentElements) = (ByName((JsonArray)here), ByName((JsonArray)told));
            foreach (string name in elements.Keys.Union(sentElements.Keys))
                Compare($"{place}[{name}]", record, elements.GetValueOrDefault(name), sentElements.GetValueOrDefault(name), differences);
        }
        else if (Text(here) is var text && Text(told) is var sentText && text != sentText)
            differences.Add(new(place, text, sentText));
    }

    private static Type RecordIn(FieldInfo field) =>
        field.FieldType.IsGenericType ? field.FieldType.GetGenericArguments()[0] : field.FieldType;

    /// <summary>In another order a list is the same.</summary>
    private static Dictionary<string, JsonNode> ByName(JsonArray list)
    {
        var elements = new Dictionary<string, JsonNode>();
        foreach (var element in list.OfType<JsonNode>())
        {
            string name = NameOf(element);
            for (int copy = 2; !elements.TryAdd(name, element) && element is JsonObject; copy++)
                name = $"{NameOf(element)} {copy}";
        }
        return elements;
    }

    /// <summary>The client numbers stacks and cards by itself: their code tells which they are.</summary>
    private static string NameOf(JsonNode element) =>
        element is not JsonObject record ? Text(element)
        : record.ContainsKey("party_units") ? $"{record["kind"]} {record["index"]}"
        : record.TryGetPropertyValue("active_ability_group_codes", out var skills) ? $"{record["unit_id"]} {skills}"
        : record.ContainsKey("option_codes") ? $"{record["cost"]}"
        : record.ContainsKey("weapon_code") || record.ContainsKey("unit_code") || record.ContainsKey("garden_object_code")
            ? $"{record["id"]}"
        : record.FirstOrDefault(static field => field.Key.EndsWith("_code", StringComparison.Ordinal)).Value is { } code ? $"{code}"
        : $"{record["id"] ?? record["unit_id"]}";

    /// <summary>Nothing is written in many ways.</summary>
    private static string Text(JsonNode? value) =>
        value?.ToJsonString().Trim('"') is { } text && text is not ("0" or "false" or "[]" or "0001/01/01 00:00:00") ? text : "";
}
