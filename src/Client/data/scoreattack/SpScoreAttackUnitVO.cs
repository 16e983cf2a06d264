namespace Orvane.VO;

public class SpScoreAttackUnitVO : UnitVO
{
    public WeaponVO rentalWeapon;
    public int original_max_weapon_count;
}
