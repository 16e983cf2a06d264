namespace Orvane.VO;

public class PartyVO
{
    public int kind;
    public int index;
    public List<PartyUnitVO> party_units;
    public int leader_index;
    public string selected_passive_ability_code;

    public List<int> unitIds => throw new NotImplementedException();

    public List<UnitVO?> unitVOs => throw new NotImplementedException();

    public static PartyVO? GetPartyVOFor(UnitVO unit) => throw new NotImplementedException();

    public static int GetPartyIndexFor(UnitVO unit) => throw new NotImplementedException();

    public static int GetPartyUnitIndexFor(UnitVO unit) => throw new NotImplementedException();
}
