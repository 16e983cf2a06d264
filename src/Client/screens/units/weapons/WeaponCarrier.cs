using Orvane.VO;

namespace Scenes.Unit;

/// <summary>Looks on from behind the workbench: whoever carries the weapon, or will.</summary>
public sealed class WeaponCarrier : UnitChipStand
{
    public void Show(UnitVO? unit)
    {
        Node.Active = unit is not null;
        if (unit is not null)
            Set(unit);
    }
}
