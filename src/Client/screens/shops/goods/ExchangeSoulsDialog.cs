using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>Tells what has become of souls that nobody needs any more.</summary>
public sealed class ExchangeSoulsDialog : DialogBase
{
    /// <param name="amount">What he has got for them.</param>
    public void Initialize(int amount)
    {
        var coin = MasterVO.Instance.ItemMasterDic[ItemMasterVO.SOUL_COIN_ITEM_CODE];
        _numText.Text = $"{coin.have_num - amount:N0}→<color=#d9153a>{coin.have_num:N0}</color>";
        _icon.ShowWhenLoaded(coin.asset_bundle_icon_path);
    }

    [Bound]
    private Label _numText = null!;

    [Bound]
    private Image _icon = null!;
}
