/*
 * Shows payment offers side by side on a sheet, and the pages of packs that come with new ranks.
 * Offer and Group build the data: the first sample adjusts an offer afterwards where it needs
 * more, and the second stores groups in the player before ShowAll, which takes no arguments. End
 * and creation times are counted from App.Now, so they stay near the present whenever the samples
 * are shown.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;
using Scenes.PaymentShop;

namespace Orvane.Tools;

/// <summary>Offers as a counter could show them: 龍玉 alone, and packs.</summary>
public sealed class PaymentOffersSample : ISample
{
    public void Show(Stage stage)
    {
        var sheet = PartSheet.Open(stage);
        // The same offer twice, without free points and with 300, to compare both looks.
        foreach (int bonus in (int[])[0, 300])
            sheet.Add<PaymentPowerItem>().SetData(Offer("orb_2", bonus), static () => { });
        sheet.NextRow();
        sheet.Add<PaymentPackItem>().SetData(Offer("newcomer", 60), static () => { });
        // Offer leaves these four unset, so they are added here for the one pack with a limit: it
        // ends in 30 hours, and its count of 1 is still under the maximum of 3.
        var feast = Offer("feast", 0);
        (feast.campaign, feast.end_at, feast.maximum_count, feast.current_count) = (true, App.Now.AddHours(30), 3, 1);
        sheet.Add<PaymentPackItem>().SetData(feast, static () => { });
    }

    private static PaymentShopVO Offer(string picture, int bonus) =>
        new()
        {
            name = "はじめの灯りパック",
            image_name = "pack_" + picture,
            price = 1200,
            currency_item_code = ItemMasterVO.MONEY_ITEM_CODE,
            add_charge_point = 500,
            add_free_point = bonus,
            pack_items =
            [
                new()
                {
                    item_code = "code_item_1040_0001",
                    num = 10,
                    kind = 1,
                },
                new()
                {
                    item_code = "code_item_1999_0002",
                    num = 20,
                    kind = 1,
                },
            ],
        };
}

/// <summary>The packs that new ranks have brought, a page for each.</summary>
public sealed class RankUpPackDialogSample : ISample
{
    public IReadOnlyList<string> States => ["next", "news"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        App.core.playerVO.rank_up_groups = [.. Enumerable.Range(0, 3).Select(Group)];
        RankUpPackDialog.ShowAll();
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "next")
            stage.Root.GetBelow<RankUpPackScrollRect>()!.AddPageCount(1);
        else
            RankUpPackDialog.Announce(Group(2));
    }

    private static readonly string[] names = ["昇級のお祝い", "夜食のつめ合わせ", "召喚の束"];

    /// <summary>
    /// A higher number means a higher rank, an earlier time and fewer packs: Group(0) has rank 10
    /// and three payments, Group(2) has rank 30, is two hours old and has one. The payment at place
    /// 1 is the bought one, so Group(2) has none. From number 4 on the count would be negative, and
    /// Enumerable.Range would throw.
    /// </summary>
    private static RankUpGroupVO Group(int number) =>
        new()
        {
            achieved_rank = 10 * (number + 1),
            created_at = App.Now.AddHours(-number).ToString("yyyy/MM/dd HH:mm:ss"),
            payable_day = 3,
            payments = [.. Enumerable.Range(0, 3 - number).Select(place => Payment(place, isBought: place == 1))],
        };

    /// <summary>
    /// The place picks both the name and the picture, so the two lists must be equally long and
    /// place has to stay below 3. A bought payment differs only in its payment_log_id, 1 instead of
    /// 0.
    /// </summary>
    private static RankUpPaymentVO Payment(int place, bool isBought) =>
        new()
        {
            name = names[place],
            image_name = "pack_" + ((string[])["rank", "daily", "draw"])[place],
            price = "120",
            payment_log_id = isBought ? 1 : 0,
        };
}
