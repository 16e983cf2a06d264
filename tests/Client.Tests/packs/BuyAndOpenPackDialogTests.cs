/*
 * Opens the purchase dialog while the shop's currency code belongs to no item, and checks that the
 * amount can't rise above 0 and the button can't be pressed.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.MemorialCard;
using Scenes.Shared;

namespace Client.Tests.packs;

public class BuyAndOpenPackDialogTests : GameTest
{
    [Fact]
    public void Where_no_row_tells_of_the_currency_the_packs_are_shown_and_nobody_can_pay()
    {
        var sample = new CardPacksDialogSample();
        sample.Show(Stage);
        Play(1);
        var shop = MasterVO.Instance.shop_masters.Find(static shop => shop.kind == (int)ShopMasterVO.SHOP_KIND.MEMORIAL)!;
        string currency = shop.currency_item_code;
        shop.currency_item_code = "code_item_of_nobody";

        sample.Enter(Stage, "buy");
        Play(1);
        Stage.Root.GetBelow<CardPackListItem>()!.OnClickBuyButton();
        // MasterVO.Instance is shared, so the code is put back before the assertions, where a
        // failure would leave the method.
        shop.currency_item_code = currency;

        var dialog = Stage.Root.GetBelow<BuyAndOpenPackDialog>()!;
        Assert.Equal(0, dialog.Node.GetBelow<AmountPicker>()!.Most);
        Assert.False(dialog.Node.Find("BuyButton")!.Get<Button>()!.Interactable);
    }
}
