namespace Orvane.VO;

public class WeaponPresetVO
{
    public int weapon_id;
    public int position;
}
