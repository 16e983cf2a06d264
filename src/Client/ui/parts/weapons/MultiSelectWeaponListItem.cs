using Orvane.UI;
using Scenes.Shared.WeaponList;

namespace Scenes.Shared;

/// <summary>A weapon that can be picked, with its number among the picked ones.</summary>
public class MultiSelectWeaponListItem<T> : WeaponListItem<T>
    where T : MultiSelectWeaponListItemData
{
    public override void UpdateContent(T itemData)
    {
        base.UpdateContent(itemData);
        _bookmarkGO.Active = itemData.weaponVO is { favorited: true };
        UpdateSelectedIndex();
    }

    public void UpdateSelectedIndex()
    {
        int index = data!.selectedIndex;
        _selectedGO.Active = index > 0;
        _selctedIndexText.Write(index);
        _selctedIndexText.Node.Parent!.Active = index > 0;
    }

    public void OnClick() => data?.onClick?.Invoke(data.weaponVO!);

    [Bound]
    private Node _selectedGO = null!,
        _bookmarkGO = null!;

    /// <summary>The weapon's place among the picked ones; its parent is the seal that it stands on.</summary>
    [Bound]
    private Label _selctedIndexText = null!;
}

/// <summary>The usual cell of such lists.</summary>
public class MultiSelectWeaponCell : MultiSelectWeaponListItem<MultiSelectWeaponListItemData>;

/// <summary>The usual view of such lists.</summary>
public sealed class MultiSelectWeaponScrollView : TableViewController<MultiSelectWeaponListItemData>
{
    /// <param name="vos">The rows.</param>
    /// <param name="fixPos">Go back to the first one.</param>
    public void Init(List<MultiSelectWeaponListItemData> vos, bool fixPos) => Initialize(vos, fixPos);
}
