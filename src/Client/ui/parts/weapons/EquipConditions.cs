/*
 * Fills two rows of icons and a line of text from the requirements in a weapon's master data. Show
 * empties both rows first, so that it can be called again for another weapon, then adds
 * attributes, kinds and places through Add, and takes the line of text from OwnerText. The
 * headings come after the icons, because they depend on whether the second row received any.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>Who may carry a weapon: attributes, kinds of weapons and places in up to two rows, or one person's name.</summary>
public sealed class EquipConditions : Component
{
    /// <param name="master">The weapon.</param>
    /// <param name="isForLearners">Only those carry it who know the skill that it strengthens.</param>
    public void Show(WeaponMasterVO master, bool isForLearners = false)
    {
        _icons.ClearChildren();
        _icons2.ClearChildren();
        var attributes = master.required_unit_attribute_kinds ?? [];
        var kinds = master.required_unit_kinds ?? [];
        var places = master.required_unit_additional_roles ?? [];
        foreach (int attribute in attributes)
            Add<AttrIcon>(_icons).Set(attribute);
        // Kinds drop to the second row only when attributes hold the first: one attribute and two
        // kinds fill both rows, two kinds alone stay in the first. The material code gets no icon.
        foreach (string kind in kinds)
            if (kind != WeaponMasterVO.POWER_UP_MATERIAL_UNIT_CODE)
                Add<UnitKindIcon>(attributes.Count > 0 ? _icons2 : _icons).Set(kind);
        foreach (int place in places)
            Add<PositionIcon>(attributes.Count + kinds.Count > 0 ? _icons2 : _icons).SetIcon(place);
        bool hasTwoRows = _icons2.ChildCount > 0;
        _termsText.Text = hasTwoRows ? "装備条件1:" : "装備条件:";
        _termsText2.Text = hasTwoRows ? "装備条件2:" : " ";
        string owner = OwnerText(master, isForLearners, attributes.Count + kinds.Count + places.Count > 0);
        _requireText.Text = owner;
        _requireText.Node.Active = owner.Length > 0;
    }

    [Bound]
    private Label _termsText = null!,
        _termsText2 = null!;

    [Bound]
    private Node _icons = null!,
        _icons2 = null!;

    [Bound]
    private Label _requireText = null!;

    /// <summary>The newest stands first.</summary>
    private static T Add<T>(Node row)
        where T : Component
    {
        // Index 0 pushes the earlier icons back, so values added as 1, 2, 3 stand as 3, 2, 1.
        var icon = Dialogs.New<T>(row);
        icon.Node.Index = 0;
        return icon;
    }

    /// <summary>Empty where the icons say it all.</summary>
    private static string OwnerText(WeaponMasterVO master, bool isForLearners, bool hasIcons)
    {
        var rows = MasterVO.Instance;
        // The first case that fits wins, so a mere material reads as not equippable even if it
        // names a unit.
        if (master.isOnlyProduceItem)
            return "装備不可";
        if (!string.IsNullOrEmpty(master.required_unit_code))
        {
            var unit = rows.UnitMasterDic[master.required_unit_code];
            return $"【{unit.name_version}】{unit.name}";
        }
        // Only the first unit found in any of the groups gives its name; if none is found, the
        // empty text hides the label.
        if (master.required_name_group is { Count: > 0 } people)
            return rows.unit_masters.Find(unit => people.Contains(unit.name_group))?.name ?? "";
        return isForLearners ? "習得者専用"
            : hasIcons ? ""
            : "なし";
    }
}
