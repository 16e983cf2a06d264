/*
 * Shows the dialogs around a pack: opening, buying, the notice after buying, and the contents. One
 * dialog class serves for opening and for buying, and the initialiser that is called before
 * DialogManager.Open decides which it is. Both samples start from SampleGame.Begin, whose game has
 * to supply the data they look up.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Orvane.Tools;

/// <summary>How many packs to open; how many to buy; what was bought.</summary>
public sealed class BuyAndOpenPackDialogSample : ISample
{
    public IReadOnlyList<string> States => ["buy", "bought"];

    public void Show(Stage stage)
    {
        SampleGame.Begin();
        var dialog = Dialogs.New<BuyAndOpenPackDialog>();
        // Find gives null when the player has no stack of this pack, so the sample game must hold
        // one.
        dialog.OpenInitialize(App.core.items.Find(static stack => stack.item_code == pack)!);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        if (state == "buy")
        {
            var dialog = Dialogs.New<BuyAndOpenPackDialog>();
            dialog.BuyInitialize(
                new ShopItemVO
                {
                    shop_code = "code_shop_0004",
                    item_code = pack,
                    price = 3,
                },
                null
            );
            DialogManager.Open(dialog);
            return;
        }
        var bought = Dialogs.New<BuyCompletionDialog>();
        bought.Initialize(MasterVO.Instance.ItemMasterDic[pack]);
        DialogManager.Open(bought);
    }

    private const string pack = "code_item_1142_0001";
}

/// <summary>What a pack can hold, and what there is to know about it.</summary>
public sealed class PackInfoDialogSample : ISample
{
    public IReadOnlyList<string> States => ["notes"];

    public void Show(Stage stage)
    {
        SampleGame.Begin();
        var dialog = Dialogs.New<PackInfoDialog>();
        // The contents are the rows of the pack's gacha, found by a gacha code that is separate
        // from the pack's item code.
        dialog.Initialize(MasterVO.Instance.gacha_item_masters.FindAll(static row => row.gacha_code == "code_gacha_pack_0001"));
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// This acts on the dialog that Show opened, so it must still be below the root.
    /// </summary>
    public void Enter(Stage stage, string state) => stage.Root.GetBelow<PackInfoDialog>()!.OnClickConsiderationsDialog();
}
