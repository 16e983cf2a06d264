using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

// One counter takes the souls of fighters who can't grow any fonder: they are exchanged as soon as the player comes.
public sealed partial class ShopScreen
{
    private const string DAEMON_COIN_CODE = "11";

    private void ExchangeSouls()
    {
        var souls = App.core.unitVOs.Where(static unit => unit.isLimitGrade).Select(SoulOf).OfType<ItemVO>().ToList();
        int sum = souls.Sum(static soul => soul.num);
        if (sum < 1)
            return;
        App.proxy.shopProxy.ExchangeSouls(() =>
        {
            var dialog = Dialogs.New<ExchangeSoulsDialog>();
            dialog.Initialize(sum);
            DialogManager.Open(dialog);
            App.proxy.inventoryProxy.AddItemVO(DAEMON_COIN_CODE, sum);
            foreach (var soul in souls)
                soul.num = 0;
            if (this != null)
                RefreshCurrency();
        });
    }

    private static ItemVO? SoulOf(UnitVO unit) =>
        App.core.items.Find(item =>
            item.num > 0 && item.master is { kind: (int)ItemMasterVO.ITEM_KIND.SOUL } soul && soul.kind_code == unit.unit_code
        );
}
