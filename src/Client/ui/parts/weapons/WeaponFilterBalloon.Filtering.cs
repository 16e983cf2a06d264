/*
 * Tests weapons against the filter choice that all lists share, and mirrors that choice in the
 * button's icons. GetFilteredList runs Passes on each weapon, which reads Chosen anew, so a
 * changed choice takes effect only when a list filters again. Initialize must have run before the
 * icons are updated, since it replaces a null weapon kind with the empty text.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.WeaponList;

// What the conditions keep, and how the button tells them while the window is closed.
public partial class WeaponFilterBalloon
{
    /// <summary>The weapons that meet all conditions, in their order.</summary>
    public List<WeaponVO> GetFilteredList(List<WeaponVO> weaponVOs) => weaponVOs.FindAll(Passes);

    /// <summary>
    /// A weapon without a required unit counts as the empty text, so the category "" keeps just the
    /// weapons bound to no unit. The REQUIRED_UNIT_CODE category matches any owner code that
    /// contains it, while the others must match whole.
    /// </summary>
    public bool CheckWeaponCategory(WeaponVO weapon, string category)
    {
        string owner = weapon.master!.required_unit_code ?? "";
        return category == WeaponMasterVO.REQUIRED_UNIT_CODE ? owner.Contains(category, StringComparison.Ordinal) : owner == category;
    }

    /// <summary>One sign for each condition, or the word for all.</summary>
    public override void UpdateFilterIcons()
    {
        // The category's neutral value is null, unlike the kind's: an empty category is a real
        // condition and turns this sign off.
        _allIcon.Active =
            (Chosen.unit_attribute_kind, Chosen.weapon_kind, Chosen.weapon_rarity, Chosen.category, Chosen.unit_position)
                == (0, "", 0, null, 0)
            && !AsksForEffect;
        _filterAttributeIcon.Node.Active = Chosen.unit_attribute_kind != 0;
        _filterAttributeIcon.Set(Chosen.unit_attribute_kind);
        _filterWeaponIcon.Node.Active = Chosen.weapon_kind.Length > 0;
        _filterWeaponIcon.Set(Chosen.weapon_kind);
        _filterRarityIcon.Node.Active = Chosen.weapon_rarity != 0;
        _filterRarityIcon.SetIcon(Chosen.weapon_rarity);
        _filterCategoryIcon.Node.Active = Chosen.category is not null;
        _filterCategoryIcon.Set(Chosen.category);
        _filterPositionIcon.Node.Active = Chosen.unit_position != 0;
        _filterPositionIcon.SetIcon(Chosen.unit_position);
        _filterPassiveIcon.Active = AsksForEffect;
    }

    [Bound]
    private Node _allIcon = null!,
        _filterPassiveIcon = null!;

    [Bound]
    private AttrIcon _filterAttributeIcon = null!;

    [Bound]
    private UnitKindIcon _filterWeaponIcon = null!;

    [Bound]
    private RarityIcon _filterRarityIcon = null!;

    [Bound]
    private CategoryIcon _filterCategoryIcon = null!;

    [Bound]
    private PositionIcon _filterPositionIcon = null!;

    /// <summary>
    /// Looks for the first entry of otherList only; a further entry there would need its own test
    /// here and in Passes.
    /// </summary>
    private static bool AsksForEffect => Chosen.weapon_others.Contains(otherList[0]);

    private bool Passes(WeaponVO weapon)
    {
        var master = weapon.master!;
        // A neutral value lets everything through, and the set ones must all hold: rarity 3 with a
        // kind keeps only weapons of rarity 3 that list that kind. A weapon whose list is null
        // fails a condition set on that list, because null never equals true.
        return (Chosen.weapon_rarity == 0 || master.rarity == Chosen.weapon_rarity)
            && (string.IsNullOrEmpty(Chosen.weapon_kind) || master.required_unit_kinds?.Contains(Chosen.weapon_kind) == true)
            && (Chosen.category is null || CheckWeaponCategory(weapon, Chosen.category))
            && (Chosen.unit_attribute_kind == 0 || master.required_unit_attribute_kinds?.Contains(Chosen.unit_attribute_kind) == true)
            && (Chosen.unit_position == 0 || master.required_unit_additional_roles?.Contains(Chosen.unit_position) == true)
            && (!AsksForEffect || master.havePassiveAbilitySlot);
    }
}
