/*
 * Drives the bazaar's lists with goods made up here, without a server. The constructor logs in and
 * shows the bazaar screen; Open then fills its list, Order picks a sort key in the dialog, and
 * Shown reads back the resulting order. The chosen order lives in SortStatus and outlasts a call
 * of Open, which some tests rely on. What the lists report when pressed is gathered in taps.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shop;

namespace Client.Tests.shops;

public class BazaarListTests : GameTest
{
    private readonly List<string> taps = [];

    public BazaarListTests()
    {
        SampleGame.LogIn();
        Dialogs.New<BazaarScreen>(SceneLoader.Instance.mainContentGO).Node.Active = true;
    }

    /// <summary>
    /// Hidden nodes are searched too, so the list is found even while it is not on display.
    /// </summary>
    private BazaarListController Crates => Stage.Root.GetBelow<BazaarListController>(hiddenToo: true)!;

    [Fact]
    public void Things_stay_as_they_came_until_the_player_orders_them()
    {
        Open(0, ("code_item_1999_0001", 3), ("code_item_1999_0002", 0), ("code_item_1999_0003", 3), ("code_item_1999_0004", 9));
        Assert.Equal(["0001", "0002", "0003", "0004"], Shown());
        // The first order by number of offers runs downwards: 9, 3, 3, 0. Equal ones stay as they
        // came, so 0001 precedes 0003.
        Order("出品数");
        Assert.Equal(["0004", "0001", "0003", "0002"], Shown());
        // Turning the direction is no plain reversal: 0, 3, 3, 9 still has 0001 before 0003.
        Tap("DirectionButton");
        Assert.Equal(["0002", "0001", "0003", "0004"], Shown());
        // The next visit finds it so.
        Open(0, ("code_item_1999_0001", 3), ("code_item_1999_0002", 0));
        Assert.Equal(["0002", "0001"], Shown());
        // Weapons have an order of their own.
        Open(1, ("code_item_1999_0001", 3), ("code_item_1999_0002", 0));
        Assert.Equal(["0001", "0002"], Shown());
    }

    [Fact]
    public void An_order_that_this_version_does_not_know_counts_as_the_first()
    {
        // The second item has more offers, so an order by number would put it first; the expected
        // result is the order of arrival. By the end the stored 9 has become 1.
        SortStatus.Instance.bazaar_sort_type = 9;
        Open(0, ("code_item_1999_0001", 3), ("code_item_1999_0002", 5));
        Assert.Equal(["0001", "0002"], Shown());
        Crates.Node.GetBelow<BazaarSortManager>()!.UpdateSortTypeLabel();
        Assert.Equal(1, SortStatus.Instance.bazaar_sort_type);
    }

    [Fact]
    public void Weapons_can_be_found_by_those_who_carry_them()
    {
        // Only marketable weapons tied to a unit are taken, as the filter goes by that unit's
        // kind.
        var weapons = MasterVO
            .Instance.item_masters.Where(static row => row.marketable && row.weaponMaster is { required_unit_code.Length: > 3 })
            .ToList();
        string kind = MasterVO.Instance.UnitMasterDic[weapons[0].weaponMaster!.required_unit_code].kind;
        Open(2, [.. weapons.Select(static row => (row.code, 1))]);
        int all = Shown().Count;
        Find("FilterButton").Get<Button>()!.Press();
        Play(0.5);
        // The toggles count from one and the list from zero: a kind at index 0 belongs to Kind1.
        var toggle = Find("Kind" + (BazaarSortManager.requiredKindList.IndexOf(kind) + 1)).Get<Toggle>()!;
        toggle.IsOn = true;
        // At least the first weapon must remain, since the kind was taken from it, and at least
        // one of another kind must go.
        Assert.InRange(Shown().Count, 1, all - 1);
        toggle.IsOn = false;
        Assert.Equal(all, Shown().Count);
    }

    [Fact]
    public void Key_rings_have_their_sign()
    {
        // This row is shared master data. Its kind is changed only while the list is filled and
        // put back before the assertion, so that nothing else sees a key ring here.
        var ring = MasterVO.Instance.ItemMasterDic["code_item_1999_0001"];
        int kind = ring.kind;
        ring.kind = (int)ItemMasterVO.ITEM_KIND.KEYRING;
        Open(0, (ring.code, 1), ("code_item_1999_0002", 1));
        ring.kind = kind;
        Assert.Equal(
            [true, false],
            Stage.Root.GetBelow<BazaarListScrollView>()!.Cells.Take(2).Select(static crate => crate.Node.Find("WeaponIconGO")!.Active)
        );
    }

    [Fact]
    public void Only_the_cheapest_can_be_bought_and_what_nobody_offers_leads_nowhere()
    {
        // Both crates are pressed, but the one with 0 offers fails the test given to Initialize
        // and reports nothing.
        Open(0, ("code_item_1999_0001", 3), ("code_item_1999_0002", 0));
        foreach (var crate in Stage.Root.GetBelow<BazaarListScrollView>()!.Cells.Take(2))
            crate.Node.Get<Button>()!.Press();
        Assert.Equal(["code_item_1999_0001"], taps);

        Crates.Node.Active = false;
        var offers = Stage.Root.GetBelow<BazaarIndexListController>(hiddenToo: true)!;
        offers.Node.Active = true;
        // The lowest price is 30 and two offers share it, so 2 and 3 both answer. Offer 1 at 31
        // brings up the message instead. The ids join the code already in taps.
        offers.Initialize("苺ジャム", [Offer(1, 31), Offer(2, 30), Offer(3, 30)], offer => taps.Add($"{offer.id}"));
        foreach (var offer in offers.Node.GetBelow<BazaarIndexListScrollView>()!.Cells.Take(3))
            offer.Node.Get<Button>()!.Press();
        Assert.Equal(["code_item_1999_0001", "2", "3"], taps);
        Play(0.1);
        Assert.Equal("単価の一番安い物のみ購入することができます", Find("UsualText").Get<Label>()!.Text);
    }

    /// <summary>
    /// The count is 1, so the price is also the price of a single piece.
    /// </summary>
    private static MarketItemVO Offer(int id, int price) =>
        new()
        {
            id = id,
            item_code = "code_item_1999_0001",
            count = 1,
            price = price,
            seller_name = "はと豆係",
            display_at = App.Now,
        };

    /// <summary>
    /// Both callbacks write to taps, so a press is recorded whichever of them the list calls.
    /// </summary>
    private void Open(int kind, params (string Code, int Offers)[] things) =>
        Crates.Initialize(
            [
                .. things.Select(static thing => new BazaarItem
                {
                    itemMaster = MasterVO.Instance.ItemMasterDic[thing.Code],
                    exhibitNum = thing.Offers,
                }),
            ],
            static crate => crate.exhibitNum > 0,
            taps.Add,
            taps.Add,
            isBuy: true,
            kind
        );

    /// <summary>
    /// The key must match a toggle's label exactly, or First throws. The pauses let the dialog open
    /// and close before the list is read.
    /// </summary>
    private void Order(string key)
    {
        Find("SortButton").Get<Button>()!.Press();
        Play(0.5);
        var dialog = Stage.Root.GetBelow<BazaarSortDialog>()!;
        dialog.Node.GetAllBelow<Toggle>().First(toggle => toggle.Word!.Text == key).IsOn = true;
        dialog.Close();
        Play(0.5);
    }

    /// <summary>
    /// Reads the table's data and not its cells, so rows scrolled out of sight count as well. Only
    /// the last four characters of the code are kept: code_item_1999_0001 becomes 0001.
    /// </summary>
    private List<string> Shown() =>
        Stage.Root.GetBelow<BazaarListScrollView>()!.tableData.ConvertAll(static row => row.itemMaster.code[^4..]);
}
