/*
 * Shows how many weapons are picked, what they would bring and the coins held, and hands button
 * clicks to the callbacks given in Initialize. The static currency and price sum also serve the
 * confirmation dialog, so both work from the same figures. SetData has to be called after each
 * change of the selection, as nothing here watches it.
 */
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Home.BlackSmith;

/// <summary>What the picked weapons would bring.</summary>
public sealed class BlackSmithSellInfo : Component
{
    /// <summary>In which the market pays.</summary>
    public static ItemMasterVO Currency =>
        MasterVO.Instance.ItemMasterDic[$"{ItemMasterVO.COIN_KIND_CODE_HEAD}{(int)ItemMasterVO.COIN_KIND.BAZAAR:0000}"];

    /// <summary>
    /// An empty list gives 0. Each weapon needs its master, which is read without a null check.
    /// </summary>
    public static int PriceOf(List<WeaponVO> weapons) => weapons.Sum(static weapon => weapon.master!.selling_item_num);

    public void Initialize(Action onClickSellButton, Action onClickAutoSelectButton)
    {
        (this.onClickSellButton, this.onClickAutoSelectButton) = (onClickSellButton, onClickAutoSelectButton);
        _targetCoinImage.SetItemIcon(Currency);
        _haveCoinImage.SetItemIcon(Currency);
        // Begins with nothing picked, which also keeps the sell button disabled until SetData gets
        // another count.
        SetData(0, 0);
    }

    /// <param name="price">What the picked ones bring together.</param>
    public void SetData(int count, int price)
    {
        _sellButton.Interactable = count != 0;
        _sellNumText.Text = $"{count}";
        _getCurrencyNumText.Text = price.NumberWithDelimiter();
        // Read anew at each call, so a balance changed by a sale shows after the next SetData.
        _haveCurrencyNumText.Text = Currency.have_num.NumberWithDelimiter();
    }

    public void OnClickSellButton() => onClickSellButton();

    public void OnClickAutoSelectButton() => onClickAutoSelectButton();

    public void OnClickSellButtonWhenInActive() => ShortMessage.Show("一つも選択されていません");

    [Bound]
    private Label _sellNumText = null!,
        _getCurrencyNumText = null!,
        _haveCurrencyNumText = null!;

    [Bound]
    private ItemIconBase _targetCoinImage = null!,
        _haveCoinImage = null!;

    [Bound]
    private Button _sellButton = null!;

    private Action onClickSellButton = null!;
    private Action onClickAutoSelectButton = null!;
}
