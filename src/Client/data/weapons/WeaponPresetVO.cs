using Orvane.Core;

namespace Orvane.VO;

public class WeaponPresetVO
{
    public int weapon_id;
    public int position;

    public WeaponPresetVO(int weapon_id, int position)
    {
        this.weapon_id = weapon_id;
        this.position = position;
    }

    /// <summary>For the binder, which passes over fields whose records it can't make.</summary>
    public WeaponPresetVO() { }

    public WeaponVO? GetWeaponVO => App.core.playerVO.weapons.Find(weapon => weapon.id == weapon_id);
}
