/*
 * Lists, saves, renames and deletes saved parties on the server, and builds PartyPresetVO objects
 * from the rows it sends back. Listing goes through Group, which splits the rows into several
 * presets; the two saving methods build different messages but share Register, which checks the
 * reply and has Preset read all its rows as one. These methods store nothing locally, so results
 * reach the caller only through onComplete.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The parties that the player has put aside under a name.</summary>
public sealed partial class PartyPresetProxy : BaseProxy
{
    public void GetAllPresetPartyInfo(PresetKindType presetKindType, Action<List<PartyPresetVO>>? onComplete) =>
        loader.PostJSON("/api/party_preset/get_preset_party_info.json", new JObject { ["preset_kind"] = (int)presetKindType }, reply =>
            onComplete?.Invoke(Group(reply))
        );

    /// <summary>
    /// Leaders travel as an array of objects with a single key each: the pairs 0 to 2 and 1 to 0
    /// become [{"0":2},{"1":0}]. The keys are written with the invariant culture because JSON
    /// property names are text and must not vary with the player's locale.
    /// </summary>
    public void RegisterParty(
        CurrentPartyPresetData currentPartyPresetData,
        PresetKindType presetKindType,
        int partyPresetID,
        Action<PartyPresetVO>? onComplete
    ) =>
        Register(
            "/api/party_preset/register_party.json",
            new JObject
            {
                ["unit_ids"] = new JArray(currentPartyPresetData.unitIds),
                ["leader_indexes"] = new JArray(
                    currentPartyPresetData.selectLeader.Select(static leader => new JObject
                    {
                        [leader.Key.ToString(CultureInfo.InvariantCulture)] = leader.Value,
                    })
                ),
                ["preset_kind"] = (int)presetKindType,
                ["party_preset_id"] = partyPresetID,
            },
            onComplete
        );

    /// <summary>
    /// Differs from RegisterParty in sending unit codes instead of ids and a single leader.
    /// selectLeader must have an entry for key 0, which is read while the message is built, before
    /// anything is sent.
    /// </summary>
    public void RegisterSpScoreAttackPresetParty(
        CurrentPartyPresetData currentPartyPresetData,
        PresetKindType presetKindType,
        int partyPresetID,
        Action<PartyPresetVO>? onComplete
    ) =>
        Register(
            "/api/party_preset/register_sp_score_attack_party.json",
            new JObject
            {
                ["unit_codes"] = new JArray(currentPartyPresetData.unitCodes),
                ["preset_kind"] = (int)presetKindType,
                ["party_preset_id"] = partyPresetID,
                ["leader_index"] = currentPartyPresetData.selectLeader[0],
            },
            onComplete
        );

    public void DeletePartyPreset(PresetKindType presetKindType, int partyPresetID, Action? onComplete) =>
        loader.PostJSON("/api/party_preset/delete_party_preset.json", Name(presetKindType, partyPresetID), _ => onComplete?.Invoke());

    public void ChangePresetName(PresetKindType presetKindType, int partyPresetID, string presetName, Action? onComplete)
    {
        // Name returns a fresh object on each call, so the new name can be added without touching
        // another message.
        var named = Name(presetKindType, partyPresetID);
        named["preset_name"] = presetName;
        loader.PostJSON("/api/party_preset/change_preset_name.json", named, _ => onComplete?.Invoke());
    }

    private static JObject Name(PresetKindType kind, int id) => new() { ["preset_kind"] = (int)kind, ["party_preset_id"] = id };

    private static void Register(string url, JObject message, Action<PartyPresetVO>? onComplete) => loader.PostJSON(url, message, reply =>
        {
            // On a reply that fails this check only the log is written and onComplete does not
            // run. Otherwise a reply that is a single object instead of an array is wrapped as a
            // list of one row, so Preset handles both shapes.
            if (IsEmpty(reply) || !Given(reply))
                Utils.LogError("送られてきた情報がおかしいです");
            else
                onComplete?.Invoke(Preset(reply is JArray rows ? rows : [reply]));
        });

    /// <summary>The server sends one row for each party; those of one preset follow each other.</summary>
    private static List<PartyPresetVO> Group(JToken reply)
    {
        var presets = new List<PartyPresetVO>();
        foreach (var row in reply.Select(Decode<PartyPresetData>))
        {
            // Compares with the last preset only, which is why rows of one preset must be
            // adjacent: ids 1, 1, 2 give two presets, while 1, 2, 1 would give three.
            if (presets.Count == 0 || presets[^1].party_preset_id != row.party_preset_id)
                presets.Add(new PartyPresetVO { party_preset_id = row.party_preset_id });
            Add(presets[^1], row);
        }
        return presets;
    }

    /// <summary>
    /// Unlike Group, puts all rows into one preset without comparing their ids; the id of the last
    /// row stays. With no rows the result is a new PartyPresetVO that nothing was added to.
    /// </summary>
    private static PartyPresetVO Preset(IEnumerable<JToken> rows)
    {
        var preset = new PartyPresetVO();
        foreach (var row in rows.Select(Decode<PartyPresetData>))
        {
            preset.party_preset_id = row.party_preset_id;
            Add(preset, row);
        }
        return preset;
    }

    private static void Add(PartyPresetVO preset, PartyPresetData party)
    {
        // Each row overwrites the name, so a preset ends up with the name in its last row.
        preset.partyName = party.party_name;
        preset.partyPresetList.Add(party);
    }
}
