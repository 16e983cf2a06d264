/*
 * Asks before the purchase of a daily pack, a login bonus pack or a season's pass. Initialize lets
 * the base fill in the contents and adds a title on the period and the rules. Rules picks the text
 * by the sort of pack, and needs the name of the excluded packs only for a pass.
 */
using System.Text;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ChargeShop;

/// <summary>Asks whether to buy a pack that gives something for days, or a season's pass, and tells its rules.</summary>
public sealed class ChargeShopDailyConfirmDialog : ChargeShopConfirmBase
{
    /// <param name="restrictPackName">The packs that can't be had together with it.</param>
    public void Initialize(PaymentShopVO pack, Action onClick, string restrictPackName)
    {
        // A pack that can't be bought now still opens this window, but with the button off.
        _buyButton.Interactable = pack.purchasable;
        Show(pack, onClick);
        // A pass gets the daily wording here as well, but the period line is hidden for it just
        // below.
        _titleText.Text = pack.IsLoginBonusPack ? $"購入日の翌日から、{pack.subscribable_days}日間有効" : DailyPeriod(pack);
        _period.Active = !pack.IsBattlePassPack;
        _descriptionText.Text = Rules(pack, restrictPackName);
    }

    public void OnClickPurchaseButtonWhenInActive() => ShortMessage.Show("購入済みです");

    /// <summary>
    /// The login bonus is tested first, then the pass; what is neither gets the daily pack's rules.
    /// </summary>
    internal static string Rules(PaymentShopVO pack, string restrictPackName) =>
        pack.IsLoginBonusPack ? LoginBonusRules(pack)
        : pack.IsBattlePassPack ? BattlePassRules(pack, restrictPackName)
        : "※ログイン時に入手できるアイテムは「プレゼント」から受け取れます。ログインしなかった日の分は受け取れませんのでご注意下さい"
            + $"\n※{pack.name}は、期間終了3日前から再び購入でき、期間が{pack.subscribable_days}日延長されます。";

    [Bound]
    private Label _titleText = null!,
        _descriptionText = null!;

    [Bound]
    private Node _period = null!;

    [Bound]
    private Button _buyButton = null!;

    /// <summary>
    /// The time of day at which the day resets, taken from the server's text. The backslash keeps
    /// the colon a plain colon, whatever time separator the culture has.
    /// </summary>
    private static string Renewal => $"({App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(DateTime.MinValue):HH\\:mm}更新)";

    private static string DailyPeriod(PaymentShopVO pack) => $"・{pack.subscribable_days}日間、ログイン時に入手{Renewal}";

    private static string LoginBonusRules(PaymentShopVO pack)
    {
        // Counts on a login bonus pack having a part with its card.
        var card = pack.pack_items.Find(static part => part.IsLoginBonus)!.loginBonusMaster!;
        var text = new StringBuilder($"※アイテムはログイン時に入手することができます。\n{Renewal}\n")
            .Append($"※期間中{card.day_count}日分ログインすることで、すべての報酬を受け取ることができます。\n")
            .Append("※ログイン時に入手できるアイテムは「プレゼント」から受け取れます。\n")
            .Append($"※このログインボーナスは購入日の翌日を1日目とし、\n{pack.subscribable_days}日間有効です。\n");
        // The purchase being asked about is among those left, so two are needed for another one
        // later: with a maximum of 3 and 1 bought the note appears, with 2 bought it doesn't.
        if (pack.maximum_count - pack.current_count >= 2)
            text.Append("※このログインボーナスパックを再度購入する場合、\n「ログインボーナスを全て受け取る」もしくは\n")
                .Append("「有効日数が終了する」のどちらかを満たした場合再度購入することができます。\n");
        return text.ToString();
    }

    private static string BattlePassRules(PaymentShopVO pack, string restrictPackName)
    {
        var pass = pack.BattlePassMaster!;
        var text = new StringBuilder();
        // A pass of neither kind gets no opening text, only the notes below that apply to it.
        if (pass.kind == (int)BattlePassMasterVO.Kinds.Limited)
            text.Append($"※購入で{pass.premium_name}が解放されます。\n※{pass.premium_name}の報酬は周年パス画面から受け取れます。");
        else if (pass.kind == (int)BattlePassMasterVO.Kinds.Normal)
            text.Append($"※購入で{pass.premium_name}及び、\n{pass.name}にのみ有効なプレミアムミッションが解放されます。")
                .Append($"\n※{pass.premium_name}の報酬はバトルパス画面から受け取れます。");
        // The given name is used only if the pack really excludes others.
        if (pack.restricted_payment_shop_codes.Count > 0)
            text.Append($"\n※購入後に{restrictPackName}を購入することはできません。");
        if (pack.hasBattlePassExp)
            text.Append($"\n※{pass.name}レベルが最大値を超えている場合、{pass.ExpItemMaster?.name}は返還されません。ご注意ください。");
        return text.ToString();
    }
}
