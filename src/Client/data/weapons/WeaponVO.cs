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
}
