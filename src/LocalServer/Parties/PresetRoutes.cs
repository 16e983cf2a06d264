/*
 * Answers the client's requests to list, store, rename and delete a player's presets, each found
 * by player, kind and the number that the client gives. Both ways of storing check the party
 * first, then let FindOrAdd fetch or create the record, overwrite its members and leaders, and
 * answer with the rows that Rows builds. Ordinary presets hold unit ids for one or more parties,
 * while special score attack presets hold unit codes for a single one.
 */
using System.Globalization;
using LocalServer.Requests;
using LocalServer.ScoreAttacks;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>Keeps parties under names.</summary>
public sealed class PresetRoutes : Subject
{
    /// <summary>
    /// Counted for each kind apart, and only when a preset is added: at the limit, those already
    /// kept can still be overwritten.
    /// </summary>
    private const int MostPresets = 100;
    public const int LongestName = 10;

    public override void Add(Routes routes)
    {
        routes.Post("party_preset/get_preset_party_info", List);
        routes.Post("party_preset/register_party", Keep);
        routes.Post("party_preset/register_sp_score_attack_party", KeepSpecial);
        routes.Post("party_preset/delete_party_preset", Delete);
        routes.Post("party_preset/change_preset_name", Rename);
    }

    private static object List(Call call)
    {
        var kind = KindOf(call);
        return call
            .Records.Of<Preset>(call.Player.Id)
            .Where(preset => preset.PresetKind == kind)
            .OrderBy(preset => preset.PartyPresetId)
            .SelectMany(preset => Rows(call, preset));
    }

    private static object Keep(Call call)
    {
        var values = call.Values;
        var ids = values.Numbers("unit_ids");
        var owned = call.Records.Of<Unit>(call.Player.Id).Select(unit => unit.Id).ToHashSet();
        // The list must fill whole parties. With four places, 8 ids make two parties and 6 are
        // refused. A 0 leaves a place empty, and any other id must belong to the player.
        if (
            ids.Count is 0 or > GameLimits.PartiesInBattle * Layout.Places
            || ids.Count % Layout.Places != 0
            || ids.Exists(id => id != 0 && !owned.Contains(id))
        )
            throw Refusal.Unreadable("unit_ids");
        // A party that the request doesn't mention keeps the array's 0 as its leader. Entries are
        // keyed by the party's index as text, so {"0": 2} and {"1": 3} give [2, 3]; a later entry
        // for the same party wins.
        var leaders = new int[ids.Count / Layout.Places];
        foreach (var entry in values.Objects("leader_indexes"))
            for (var party = 0; party < leaders.Length; party++)
                if (entry.Has(party.ToString(CultureInfo.InvariantCulture)))
                    leaders[party] = entry.Number(party.ToString(CultureInfo.InvariantCulture));
        if (leaders.Any(leader => leader is < -1 or >= Layout.Places))
            throw Refusal.Unreadable("leader_indexes");
        // Comes after the checks, since it may add a record at once: a refused list must not leave
        // an empty preset behind.
        var preset = FindOrAdd(call);
        (preset.UnitIds, preset.LeaderIndexes) = (ids, [.. leaders]);
        return Rows(call, preset);
    }

    /// <summary>The one party of a special score attack.</summary>
    private static object KeepSpecial(Call call)
    {
        var units = SpecialScoreAttack.Chosen(call);
        var leader = call.Values.Number("leader_index");
        if (leader < -1 || leader >= units.Count)
            throw Refusal.Unreadable("leader_index");
        // An empty place becomes an empty code rather than being dropped, so that the leader's
        // index still points at the right place.
        var preset = FindOrAdd(call);
        (preset.UnitCodes, preset.LeaderIndexes) = (units.ConvertAll(unit => unit?.UnitCode ?? ""), [leader]);
        return Rows(call, preset).Single();
    }

    private static object? Delete(Call call)
    {
        // A preset that isn't there is passed over, so deleting twice does no harm; Rename refuses
        // in that case.
        if (Find(call) is { } preset)
            call.Records.Remove(preset);
        return null;
    }

    private static object? Rename(Call call)
    {
        // A preset may go without a name.
        var name = call.Values.Text("preset_name").Length == 0 ? "" : call.Values.Name("preset_name", LongestName);
        (Find(call) ?? throw new Refusal("この編成は、ありません。")).PartyName = name;
        return null;
    }

    /// <summary>
    /// Returns a kept preset as it stands, with its name, so that storing over it changes only the
    /// members and leaders that the caller sets.
    /// </summary>
    private static Preset FindOrAdd(Call call)
    {
        if (Find(call) is { } kept)
            return kept;
        // The client counts from 0, and on over all that were deleted.
        var number = call.Values.Number("party_preset_id");
        if (number < 0)
            throw Refusal.Unreadable("party_preset_id");
        var kind = KindOf(call);
        if (call.Records.Of<Preset>(call.Player.Id).Count(preset => preset.PresetKind == kind) >= MostPresets)
            throw new Refusal($"編成セットは、{MostPresets}件までです。");
        // The default name counts from 1, so number 0 is called 編成1. The sum is made as a long
        // because the highest int would overflow.
        return call.Records.Add(
            new Preset
            {
                PlayerId = call.Player.Id,
                PresetKind = kind,
                PartyPresetId = number,
                PartyName = $"編成{number + 1L}",
            }
        );
    }

    private static Preset? Find(Call call) =>
        call.Records.Find<Preset>(Preset.KeyOf(call.Player.Id, KindOf(call), call.Values.Number("party_preset_id")));

    /// <summary>
    /// A cast to an enum takes any number, so IsDefined has to turn away the kinds that don't
    /// exist.
    /// </summary>
    private static PresetKind KindOf(Call call) =>
        (PresetKind)call.Values.Number("preset_kind") is var kind && Enum.IsDefined(kind) ? kind : throw Refusal.Unreadable("preset_kind");

    /// <summary>One row for each party.</summary>
    private static IEnumerable<object> Rows(Call call, Preset preset)
    {
        var units = call.Records.Of<Unit>(call.Player.Id).ToDictionary(unit => unit.Id, unit => unit.UnitCode);
        // Codes take precedence over ids and make one party. Ids are cut into parties by place: 8
        // of them give rows with Index 0 and 1, and LeaderIndexes needs an entry for each.
        var parties =
            preset.UnitCodes.Count > 0
                ? [Layout.PlacesOf(preset.UnitCodes, units)]
                : preset.UnitIds.Chunk(Layout.Places).Select(ids => Layout.PlacesOf(ids, units));
        return parties.Select(
            (places, index) =>
                new
                {
                    preset.PartyPresetId,
                    preset.PresetKind,
                    preset.PartyName,
                    Index = index,
                    LeaderIndex = preset.LeaderIndexes[index],
                    PartyUnits = places,
                }
        );
    }
}
