namespace Orvane.VO;

/// <summary>A kind of weapon. Who may equip it stands in the <c>required_</c> fields.</summary>
public class WeaponMasterVO
{
    public string code;
    public string weapon_attribute_group_code;
    public int rarity;
    public string required_unit_code;
    public List<int> required_unit_attribute_kinds;
    public List<string> required_unit_kinds;
    public List<int> required_unit_additional_roles;
    public List<string> required_name_group;
    public int required_group;

    /// <summary>Shown beside the level. How far the weapon really grows is told by the level table of its rarity.</summary>
    public int max_level;
    public int selling_item_code;
    public int selling_item_num;
    public List<string> weapon_passive_slot_codes = [];

    /// <summary>For a weapon that is mere material: the weapons that it can power up.</summary>
    public List<string> composable_weapon_codes = [];

    /// <summary>The <see cref="required_unit_code"/> of weapons that nobody equips.</summary>
    public const string POWER_UP_MATERIAL_UNIT_CODE = "999";

    public const string REQUIRED_UNIT_CODE = "code_unit_";
    public const int RARE_NORMAL = 1;
    public const int RARE_RARE = 2;
    public const int RARE_SUPER_RARE = 3;
    public const int RARE_LEGEND_RARE = 4;

    private const int weaponItem = 1;

    public enum POSITION_TYPE
    {
        ALL = 0,
        FRONT = 1,
        MIDDLE = 2,
        REAR = 3,
    }

    private bool? belongsToEvent;

    /// <summary>Kept once found; a missing one is searched again.</summary>
    public ItemMasterVO? itemMaster =>
        field ??= MasterVO.Instance.item_masters.Find(item => item.kind == weaponItem && item.kind_code == code);

    public string name => itemMaster!.name;

    public bool isOnlyProduceItem => required_unit_code == POWER_UP_MATERIAL_UNIT_CODE;

    public bool havePassiveAbilitySlot => weapon_passive_slot_codes.Count > 0;

    /// <summary>The groups of the abilities that the weapon enables, whatever its level.</summary>
    public List<string> required_active_ability_codes =>
        WeaponAttributeMasterVO.At(weapon_attribute_group_code, level: 1).required_active_ability_codes;

    /// <summary>Some material is made for this weapon.</summary>
    public bool isEventWeapon =>
        belongsToEvent ??= MasterVO.Instance.weapon_masters.Exists(weapon =>
            weapon.isOnlyProduceItem && weapon.composable_weapon_codes.Contains(code)
        );

    public bool isCurrentSpecialBonus => MasterVO.Instance.sp_attack_masters.Exists(row => row.sp_attack_from == code && row.isActive);

    public bool isHaveSpecialBonus(QuestMasterVO? quest) => SpecialBonus.Runs(code, quest);

    public bool isHaveSpecialBonus(TowerVO? tower) => SpecialBonus.Runs(code, tower);

    public bool isHaveSpecialBonus(EventMasterVO? masterOfEvent) => SpecialBonus.Runs(code, masterOfEvent);
}
