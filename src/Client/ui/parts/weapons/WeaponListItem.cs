/*
 * Fills a list row with a weapon, the value its list is sorted by and the icon of the unit that
 * carries it. UpdateContent stores the item first, because SetStatusText reads the weapon and sort
 * type back from it. SetStatusText can also be called alone to redraw the value, but only after an
 * item with a weapon was set.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;
using TYPE = Scenes.Shared.WeaponList.WeaponSortBalloon.TYPE;

namespace Scenes.Shared.WeaponList;

/// <summary>A weapon in a list: the value that the list is sorted by, and the face of who carries it.</summary>
public abstract class WeaponListItem<T> : TableViewCell<T>
    where T : WeaponListItemData
{
    public T? data { get; private set; }

    public override void UpdateContent(T itemData)
    {
        data = itemData;
        // Without a weapon the labels and the icon keep what they showed before.
        if (itemData.weaponVO is not { } weapon)
            return;
        _weaponInfo.Set(weapon.master, ministrySkillName: true, weapon);
        SetStatusText();
        ShowOwner(weapon.unit_id);
    }

    public void SetStatusText() => _statusText.Text = ValueText(data!.weaponVO!, (TYPE)data.sortType);

    public void DisposeLoadUnitCallBack()
    {
        if (_unitImage != null)
            _unitImage.DisposeLoadSubscription();
    }

    /// <summary>Players' fighters are numbered from 2.</summary>
    private const int firstUnit = 2;

    [Bound]
    private WeaponInfo _weaponInfo = null!;

    [Bound]
    private Label _statusText = null!;

    [Bound(Optional = true)]
    private SimpleUnitIcon? _unitImage;

    private void ShowOwner(int id)
    {
        if (_unitImage == null)
            return;
        // An id below 2, or one that no unit has, gives null and hides the icon.
        var owner = id < firstUnit ? null : App.core.unitVOs.Find(unit => unit.id == id);
        _unitImage.Node.Active = owner is not null;
        if (owner is not null)
            _unitImage.Set(owner.unit_code);
        else
            _unitImage.DisposeLoadSubscription();
    }

    private static string ValueText(WeaponVO weapon, TYPE type)
    {
        // ID, RARITY, LEVEL and numbers outside the enum have no status value, so the level stands
        // in.
        if (type is < TYPE.HP or > TYPE.SILENCE_REGIST)
            return $"Lv.{weapon.level}";
        int value = WeaponSortBalloon.ShownValue(weapon.PassiveStatusVO(null), type);
        // From DOUBLE_RATIO on values count in tenths: 125 becomes 12.5, while an ATK of 125 stays
        // 125.
        return StatusTexts.Plain(type < TYPE.DOUBLE_RATIO ? value : value / 10f);
    }
}
