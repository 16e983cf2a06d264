using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

// One counter takes the souls of fighters who can't grow any fonder: they are exchanged as soon as the player comes.
public sealed partial class ShopScreen
{
    private const string daemonCoinCode = ItemMasterVO.SOUL_COIN_ITEM_CODE;

    private void ExchangeSouls()
    {
        int sum = App.core.SpareSouls.Sum(static soul => soul.num);
        if (sum < 1)
            return;
        App.proxy.shopProxy.ExchangeSouls(() =>
        {
            var dialog = Dialogs.New<ExchangeSoulsDialog>();
            dialog.ComesByItself = true;
            dialog.Initialize(sum);
            DialogManager.Open(dialog);
            if (this != null)
                RefreshCurrency();
        });
    }
}
