/*
 * Shows the windows around a purchase, one at a time, through DialogManager. Show logs in, fills
 * the confirm window with a pack put together here and opens it. Enter closes without animation,
 * then opens the terms window for "terms" and SCTLWindow for any other state.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

/// <summary>What is asked and told before anything is bought for money.</summary>
public sealed class PaymentSample : ISample
{
    public IReadOnlyList<string> States => ["terms", "trade"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<PaymentPackConfirmWindow>();
        // The pack takes the first three item masters, with counts 1, 2 and 3 from index + 1.
        dialog.Initialize(
            new PaymentShopVO
            {
                name = "夜食つき勉強パック",
                price = 12000,
                add_charge_point = 900,
                add_free_point = 120,
                pack_items =
                [
                    .. MasterVO
                        .Instance.item_masters.Take(3)
                        .Select(static (item, index) => new PaymentShopItemVO { item_code = item.code, num = index + 1 }),
                ],
            },
            null
        );
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseWithoutAnimation();
        DialogManager.Open(state == "terms" ? Dialogs.New<PaymentTermsWindow>() : Dialogs.New<SCTLWindow>());
    }
}
