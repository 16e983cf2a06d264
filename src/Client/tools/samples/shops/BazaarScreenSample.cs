using Orvane.Core;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.Tools;

/// <summary>The market's lists: what is dealt in, who asks how much, and what the player offers himself.</summary>
public sealed class BazaarScreenSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["offers", "own", "sort", "weapons", "filter"];

    public override void Enter(Stage stage, string state)
    {
        bool isOwn = state == "own";
        page.Find("BazaarListController")!.Active = state is not ("offers" or "own");
        page.Find("BazaarIndexListController")!.Active = state == "offers";
        page.Find("BazaarMyListController")!.Active = isOwn;
        purse.DispCurrencyOrSellNum(!isOwn);
        if (state is "weapons" or "filter")
            ShowCrates(row => row.weaponMaster is { required_unit_code.Length: > 3 }, BazaarSortManager.WeaponsOfSomebody);
        if (state == "sort")
            page.Find("SortButton")!.Get<Button>()!.Press();
        if (state == "filter")
            page.Find("FilterButton")!.Get<Button>()!.Press();
    }

    protected override void Open(Stage stage)
    {
        page = OpenPage(stage, "shops/BazaarScreen", "バザー", "Bazaar");
        page.SetAll(
            "Keeper | WelcomeText | TitleText",
            @"face 3411 story_01 | 盗品は、ございません。\nみな、お返ししましたので。 | バザー：購入所"
        );
        App.core.playerVO.max_market_item_count = 10;
        purse = page.GetBelow<BazaarCoinListModule>()!;
        purse.SetNum();
        purse.SetSelectedCurrency(true);
        purse.SetSellNum(offers.Length);
        ShowCrates(row => row.kind == (int)ItemMasterVO.ITEM_KIND.ENHANCEMENT, 0);
        page.GetBelow<BazaarIndexListController>(hiddenToo: true)!.Initialize("夜番の蜂蜜", [.. offers.Select(Offer)], static _ => { });
        page.GetBelow<BazaarMyListController>(hiddenToo: true)!.Initialize([.. offers.Take(3).Select(Offer)], static _ => { });
    }

    private static readonly (int Count, int Price, string Seller, int Hours)[] offers =
    [
        (20, 120, "スリッパ右", 24),
        (10, 110, "ぬるいお茶", -1),
        (3, 110, "はと豆係", 5),
        (20, 121, "スリッパ左", 25),
        (5, 150, "なべのふた", 63),
        (1, 400, "起きたら朝", 90),
    ];

    private Node page = null!;
    private BazaarCoinListModule purse = null!;

    private void ShowCrates(Func<ItemMasterVO, bool> isShown, int isWeapon) =>
        page.GetBelow<BazaarListController>(hiddenToo: true)!
            .Initialize(
                [
                    .. MasterVO
                        .Instance.item_masters.Where(row => row.marketable && isShown(row))
                        .Select((row, place) => new BazaarItem { itemMaster = row, exhibitNum = place * 7 % 12 }),
                ],
                static crate => crate.exhibitNum > 0,
                static _ => { },
                static _ => { },
                isBuy: true,
                isWeapon
            );

    private static MarketItemVO Offer((int Count, int Price, string Seller, int Hours) offer) =>
        new()
        {
            item_code = "code_item_1999_0005",
            count = offer.Count,
            price = offer.Price,
            seller_name = offer.Seller,
            display_at = App.Now.AddHours(-offer.Hours),
        };
}
