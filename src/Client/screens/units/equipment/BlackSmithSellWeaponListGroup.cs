using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.BlackSmith;

/// <summary>The weapons that can be sold, to be picked one by one.</summary>
public sealed class BlackSmithSellWeaponListGroup : MultiSelectWeaponListGroup<MultiSelectWeaponListItemData>
{
    /// <param name="onSelectedWeapon">Gets what is picked: now, and whenever the list changes.</param>
    public void Initialize(Action<List<WeaponVO>> onSelectedWeapon) => this.onSelectedWeapon = onSelectedWeapon;

    public void InitListData() => InitListData(App.core.playerVO.weapons);

    public override void UpdateScrollView(List<MultiSelectWeaponListItemData> listItemDatas)
    {
        base.UpdateScrollView(listItemDatas);
        _scrollView.Init(listItemDatas, fixPos: false);
        onSelectedWeapon(SelectedWeaponCodes());
    }

    public override void OnClickWeaponListItem(WeaponVO weapon)
    {
        if (weapon.favorited)
        {
            ShortMessage.Show("お気に入りの装備品は売却出来ません");
            return;
        }
        if (weapon.HasLockedPassive)
        {
            ShortMessage.Show("ロックされた特殊効果がある装備品は売却出来ません");
            return;
        }
        base.OnClickWeaponListItem(weapon);
    }

    [Bound]
    private MultiSelectWeaponScrollView _scrollView = null!;

    private Action<List<WeaponVO>> onSelectedWeapon = null!;
}

/// <summary>A row of it. Favourites are dull: they are not for sale.</summary>
public sealed class BlackSmithSellWeaponListItem : MultiSelectWeaponCell
{
    public override void UpdateContent(MultiSelectWeaponListItemData itemData)
    {
        base.UpdateContent(itemData);
        _icon.Colour = itemData.weaponVO is { favorited: true } ? WeaponInfoModule.Faded : Colour.White;
    }

    [Bound]
    private Image _icon = null!;
}
