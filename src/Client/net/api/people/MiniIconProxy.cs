/*
 * Fetches the icons, keeps them in App.core.miniIconVOs and sets the badge for unread information
 * along the way. The Invisible methods each name an offer by its codes and share Hide, which
 * leaves the kept list alone and only passes on the icon from the reply.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The small offers on the home screen.</summary>
public sealed class MiniIconProxy : BaseProxy
{
    /// <summary>Along with them comes when there was last something new to read.</summary>
    public void GetMiniIcons(Action<List<MiniIconVO>>? callback) => loader.GetJSON("/api/mini_icons/home_icons.json", callback: reply =>
        {
            var published = ((string?)Required(reply, "latestPublishDate") ?? "").ToDateTime(DateTime.MinValue);
            // The badge is set only if the publication is later than the last look; equal times
            // count as seen.
            App.core.badgeVO?.UpdateInformation(LoginID.Instance.lastSeenInformationAt < published);
            App.core.miniIconVOs = DecodeAll<MiniIconVO>(Required(reply, "icons"));
            callback?.Invoke(App.core.miniIconVOs);
        });

    /// <summary>An offer that was taken is not shown again.</summary>
    public void InvisiblePaymentShopIcons(string paymentShopCode, Action<MiniIconVO>? callback) =>
        Hide("payment_shop", new Param { ["payment_shop_code"] = paymentShopCode }, callback);

    public void InvisibleShopIcons(string shopCode, string itemCode, Action<MiniIconVO>? callback) =>
        Hide("shop", new Param { ["shop_code"] = shopCode, ["item_code"] = itemCode }, callback);

    public void InvisibleGachaIcons(string gachaCode, Action<MiniIconVO>? callback) =>
        Hide("gacha", new Param { ["gacha_code"] = gachaCode }, callback);

    /// <summary>
    /// The kind completes the path: "gacha" posts to /api/mini_icons/invisible_gacha_icons.json.
    /// </summary>
    private static void Hide(string kind, Param form, Action<MiniIconVO>? callback) =>
        loader.PostJson<MiniIconVO>($"/api/mini_icons/invisible_{kind}_icons.json", form, icon => callback?.Invoke(icon!));
}
