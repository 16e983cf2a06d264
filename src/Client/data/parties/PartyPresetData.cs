/*
 * Carries one party as plain data, whose party_units list PartyPresetVO passes on uncopied.
 */
namespace Orvane.VO;

/// <summary>One party of a preset.</summary>
public class PartyPresetData
{
    public int index;
    public int party_preset_id;
    public int preset_kind;
    public int leader_index;
    public string party_name;
    public List<PartyUnitVO> party_units = [];
}
