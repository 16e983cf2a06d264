namespace Orvane.VO;

/// <summary>A unit that has fought in the hunt.</summary>
public class HuntingUnitVO
{
    public int id;
    public int unit_id;
    public int player_id;

    public static HuntingUnitVO ConvertFromUnitVO(UnitVO unitVO) => new() { unit_id = unitVO.id, player_id = unitVO.player_id };
}
