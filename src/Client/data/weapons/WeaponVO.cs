namespace Orvane.VO;

public class WeaponVO
{
    public int id;
    public int player_id;
    public int unit_id;
    public string weapon_code;
    public int level;
    public int exp;
    public bool favorited;
    public int position;
    public bool is_set_presets;
    public List<string> weapon_passive_ability_codes;
    public List<WeaponPassiveAbilityVO> weapon_passive_abilities;

    public WeaponMasterVO? master => throw new NotImplementedException();

    public WeaponAttributeMasterVO? weaponAttributeMasterVO => throw new NotImplementedException();

    public float special_point_bonus_ratio => throw new NotImplementedException();

    public float mp_bonus_ratio => throw new NotImplementedException();

    public float recast_bonus_ratio => throw new NotImplementedException();

    public List<WeaponPassiveAbilityVO> weapon_passive_abilities_raid => throw new NotImplementedException();

    public bool IsRetal { get; set; }

    public StatusVO PassiveStatusVO(UnitVO? unit) => throw new NotImplementedException();

    public void ResetPassiveStatusVO() => throw new NotImplementedException();
}
