using Orvane.VO;

namespace Orvane.Core;

public partial class AppCore
{
    /// <summary>The weapons that the open special score attack lends.</summary>
    public List<WeaponVO> RentalWepons => throw new NotImplementedException();

    /// <summary>Makes the special score attack's copy of a unit anew after the unit has changed.</summary>
    public void UpdateSpScoreAttackUnitStatus(UnitVO unit, SpecialLevelGroupVO? specialLevel = null) => throw new NotImplementedException();
}
