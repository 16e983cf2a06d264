using Rules.Formulas;

namespace Orvane.VO;

/// <summary>One weapon that the player owns.</summary>
public partial class WeaponVO
{
    public int id;
    public int player_id;

    /// <summary>The unit that carries it; 0 when nobody does.</summary>
    public int unit_id;
    public string weapon_code;
    public int level;

    /// <summary>Collected since level 1.</summary>
    public int exp;
    public bool favorited;
    public int position;
    public bool is_set_presets;
    public List<string> weapon_passive_ability_codes = [];
    public List<WeaponPassiveAbilityVO> weapon_passive_abilities = [];

    public const double RATIO_PERMILLE = 1000.0;

    private WeaponAttributeMasterVO? statusVO;

    /// <summary>The session built it for an event: the player does not own it.</summary>
    public bool IsRetal { get; set; }

    /// <summary>Nothing when the master data has no such weapon.</summary>
    public WeaponMasterVO? master => MasterVO.Instance.WeaponMasterDic.TryGetValue(weapon_code ?? "", out var row) ? field ??= row : null;

    /// <summary>The numbers at the level that the weapon had when they were first read; all 0 when the master data has none.</summary>
    public WeaponAttributeMasterVO? weaponAttributeMasterVO =>
        master is { } weapon ? statusVO ??= WeaponAttributeMasterVO.At(weapon.weapon_attribute_group_code, level) : null;

    public float special_point_bonus_ratio => weaponAttributeMasterVO?.special_point_bonus_ratio ?? 0;

    public float mp_bonus_ratio => weaponAttributeMasterVO?.mp_bonus_ratio ?? 0;

    public float recast_bonus_ratio => weaponAttributeMasterVO?.recast_bonus_ratio ?? 0;

    public bool isMaxLevel => !LevelTable.ContainsKey(level + 1);

    /// <summary>The experience that it gives when it is fed to another.</summary>
    public int materialGetExp => exp + 1;

    public bool IsSetingPassive => weapon_passive_abilities.Exists(slot => !string.IsNullOrEmpty(slot.passive_ability_code));

    /// <summary>An effect was drawn for it, and the player has not said yet which of the two stays.</summary>
    public bool HasWaitingPassive => IsSetingPassive && weapon_passive_abilities.Exists(static slot => slot.IsWaiting);

    /// <summary>Whether a locked passive ability keeps the weapon from being sold or melted.</summary>
    public bool HasLockedPassive => IsSetingPassive && weapon_passive_abilities.Exists(static slot => slot.is_lock);

    /// <summary>A new one that nobody carries, and that the player doesn't want to keep: the market takes no other.</summary>
    public bool MayBeOffered => level <= 1 && unit_id < 1 && !favorited && !HasLockedPassive;

    /// <summary>The slots of a weapon that came with bare codes.</summary>
    public List<WeaponPassiveAbilityVO> weapon_passive_abilities_raid =>
        [
            .. weapon_passive_ability_codes
                .Where(code => PassiveAbilityMasterVO.Find(code) is not null)
                .Select(code => new WeaponPassiveAbilityVO { passive_ability_code = code }),
        ];

    /// <summary>The level after gaining experience, and what is left of the experience.</summary>
    public List<int> GetLevelAndFractionExpHash(int addExp)
    {
        var levels = LevelTable;
        var (reached, left) = LevelWalk.OfWeapon(exp + addExp, at => levels.GetValueOrDefault(at)?.required_quantity);
        return [reached, left];
    }

    /// <summary>Whether this weapon may be fed to the given one.</summary>
    public bool IsMaterial(WeaponVO? baseWeapon)
    {
        if (baseWeapon?.master is not { } baseMaster || master is not { } own || id == baseWeapon.id || unit_id > 0)
            return false;
        var isSameKind = weapon_code == baseWeapon.weapon_code;
        if (!isSameKind && !own.isOnlyProduceItem)
            return false;
        return baseMaster.isEventWeapon
            ? isSameKind || own.composable_weapon_codes.Contains(baseWeapon.weapon_code)
            : own.rarity == baseMaster.rarity && own.composable_weapon_codes.Count == 0;
    }

    private Dictionary<int, WeaponLevelMasterVO> LevelTable => MasterVO.Instance.WeaponLevelMasterDic[master!.rarity];
}
