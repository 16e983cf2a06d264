namespace Orvane.VO;

/// <summary>A party that does well in a special score attack.</summary>
public class RecommendPartyMasterVO
{
    public string recommend_code;
    public string unit_code0;
    public string unit_code1;
    public string unit_code2;
    public string unit_code3;
    public int leader_index;

    private List<string>? unitCodes;

    /// <summary>By place.</summary>
    public List<string> GetUnitCodes => unitCodes ??= [unit_code0, unit_code1, unit_code2, unit_code3];

    /// <summary>The party as the party screen takes it. Whoever does not take part leaves his place empty.</summary>
    public List<PartyVO> ToPartyList =>
        [
            new PartyVO
            {
                leader_index = leader_index,
                party_units =
                [
                    .. GetUnitCodes
                        .Select((code, place) => new PartyUnitVO { unit_code = code, unit_index = place })
                        .Where(static slot => slot.GetSpScoreAttackUnitVO() is not null),
                ],
            },
        ];
}
