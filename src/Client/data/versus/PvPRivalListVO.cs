namespace Orvane.VO;

/// <summary>One of the rivals that the player may challenge.</summary>
public class PvPRivalListVO
{
    /// <summary>0 when there is no rival for this place.</summary>
    public int id;
    public string display_id;
    public string name;
    public string favorite_unit_code;
    public List<AllParties> unit;
    public int rank;
    public int rival_rate;
    public int power;
    public string clan_code = "";
    public int rival_rank;

    /// <summary>The rival's units by party and slot, once <see cref="SettingParty"/> has arranged them.</summary>
    public List<List<AllParties>> party_unit_codes = [];

    public bool IsParam => id != 0;

    /// <summary>None for a party that he does not have.</summary>
    public IEnumerable<string> UnitCodesOf(int party) =>
        party < party_unit_codes.Count ? party_unit_codes[party].Select(static slot => slot.unit_code) : [];

    public void SettingParty()
    {
        if (!IsParam)
            return;
        party_unit_codes = [.. Enumerable.Range(0, PartyVO.MAX_PARTY_NUM).Select(_ => EmptyParty())];
        foreach (var member in unit)
            party_unit_codes[member.party_index][member.unit_index] = member;
    }

    private static List<AllParties> EmptyParty() => [.. Enumerable.Range(0, PartyVO.MAX_PARTY_UNIT_NUM).Select(_ => new AllParties())];
}
