/*
 * Runs the sale tab of the smith's dialog. Opening it switches the state and fills the sale list;
 * each change of the selection passes through OnClickSellListItem to the count and price. The sell
 * button asks for confirmation first, and only then does Sell send the weapon ids and bring the
 * lists up to date from the reply.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.List.MaterialWeapon;

namespace Scenes.Home.BlackSmith;

// What nobody would miss is sold.
public sealed partial class BlackSmithDialog
{
    public void OnClickToSellIcon()
    {
        SetState(STATE.SELL_WEAPON);
        _carrier.Show(null);
        _sellWeaponListGroup.InitListData();
    }

    public void OnClickSellListItem(List<WeaponVO> weapons) => _sellWeaponInfo.SetData(weapons.Count, BlackSmithSellInfo.PriceOf(weapons));

    [Bound]
    private BlackSmithSellWeaponListGroup _sellWeaponListGroup = null!;

    [Bound]
    private BlackSmithSellInfo _sellWeaponInfo = null!;

    private void InitializeSale()
    {
        _sellWeaponListGroup.Initialize(OnClickSellListItem);
        _sellWeaponInfo.Initialize(OnClickSellButton, OnClickSellAutoSelectButton);
    }

    public void OnClickSellAutoSelectButton()
    {
        var spare = _sellWeaponListGroup.AutoSelectWeapons(MaterialWeaponListGroup.SELL_WEAPON);
        _sellWeaponListGroup.OnClickAutoSelectButton(spare);
        ShortMessage.Show("おまかせ選択を行いました");
    }

    public void OnClickSellButton()
    {
        var weapons = _sellWeaponListGroup.SelectedWeaponCodes();
        var dialog = Dialogs.New<BlackSmithSellConfirmDialog>();
        // The list taken at the tap goes both to the question and to Sell, so what is confirmed is
        // what is sold.
        dialog.Initialize(weapons, () => Sell(weapons, dialog));
        DialogManager.Open(dialog, createFirstModal: true);
    }

    private void Sell(List<WeaponVO> weapons, BlackSmithSellConfirmDialog dialog) =>
        App.proxy.weaponProxy.SellWeapons(weapons.ConvertAll(static weapon => weapon.id), () =>
        {
            ShortMessage.Show("売却完了");
            if (dialog != null)
                dialog.Close();
            // The dialog may be gone when the reply comes. The message is still due, but its lists
            // can no longer be touched.
            if (this == null)
                return;
            // The hidden weapon list keeps its own selection during the sale; a sold weapon must
            // not stay selected there.
            if (_weaponListGroup.selectedWeaponVO is { } shown && weapons.Contains(shown))
                _weaponListGroup.RemoveSelectedWeapon();
            _sellWeaponListGroup.InitListData();
            _workshop.ShowCount();
        });
}
