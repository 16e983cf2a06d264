/*
 * Builds one tappable picture per offer under its own node and sends taps to the payment shop,
 * shop or gacha. Initialize clears the old row first, so it can be called again with a new list
 * without doubling pictures.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using static Orvane.VO.MiniIconVO;

namespace Scenes.Home;

/// <summary>Small pictures in a row that lead to offers.</summary>
public sealed class MiniIconModule : Component
{
    public void Initialize(List<MiniIconVO> icons)
    {
        Utils.Log($"ミニアイコンを{icons.Count}個作成します");
        Dispose();
        foreach (var icon in icons)
            Dialogs.New<MiniIconListItem>(Node).Initialize(icon, OnClickMiniIconButton);
    }

    public void Dispose()
    {
        // Items drop their click handlers and pictures before the nodes go, so this must precede
        // ClearChildren.
        foreach (var icon in Node.Children)
            icon.Get<MiniIconListItem>()!.Dispose();
        Node.ClearChildren();
    }

    public static void OnClickMiniIconButton(MiniIconVO icon)
    {
        // A function without a case here leads nowhere, and the tap is silently ignored.
        switch ((FUNCTION)icon.function)
        {
            case FUNCTION.GO_LIMITED_PAYMENT_SHOP:
                Ways.Open(Place.PaymentShop);
                break;
            case FUNCTION.GO_LIMITED_SHOP:
                Ways.Open(Place.Shop, icon.shop_code);
                break;
            case FUNCTION.GO_LIMITED_GACHA:
                Ways.Open(Place.Gacha, icon.gacha_code);
                break;
        }
    }
}
