using Orvane.Core;

namespace Orvane.VO;

/// <summary>One occupied place of a party.</summary>
public class PartyUnitVO
{
    /// <summary>0 for a place without an owned unit.</summary>
    public int unit_id;

    public string unit_code;
    public int unit_index;
    public List<SupportUnitVO> support_units = [];

    /// <summary>Another player's unit, as the raid lobby shows them.</summary>
    public UnitVO guestUnitVO = new();

    public UnitVO? unitVO => string.IsNullOrEmpty(guestUnitVO.unit_code) ? UnitVO.FindBy(unit_id) : guestUnitVO;

    public SpScoreAttackUnitVO? GetSpScoreAttackUnitVO() =>
        unit_code is null or "" or "0" ? null : App.core.spScoreAttackUnitVOs?.Find(unit => unit.unit_code == unit_code);
}
