/*
 * Opens the store room, the shop and the buying dialog over a sample room and checks their rows,
 * questions and limits, with chairs as the main example. The constructor furnishes the room and
 * empties the player's stock of furniture, so a test states through Own what he has. OpenStoreRoom
 * and OpenShop build a window, turn to the chair tab and play half a second before rows are read
 * or tapped. The master data is a shared instance, so a limit that is changed there has to be put
 * back.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Garden.BuildingList;
using Scenes.Shared;

namespace Client.Tests.garden;

public class FurnitureWindowTests : GameTest
{
    private const string Chair = "code_furniture_0106_01";
    private readonly GardenVO room;
    private readonly ItemMasterVO chair;

    public FurnitureWindowTests()
    {
        room = SampleRoom.Furnish(Stage);
        chair = MasterVO.Instance.GardenObjectMasterDic.Find(Chair)!.itemMasterVO!;
        // Furniture goes and the currency stays, as a later test still looks it up among these
        // items.
        App.core.items.RemoveAll(static item => item.master.gardenObjectMaster is not null);
    }

    [Fact]
    public void The_store_room_shows_what_is_free_before_what_stands()
    {
        // Of four chairs one stands here and one in the second room, so 4 - 2 = 2 rows are free.
        // Then come "red", the other room, and "white", the open one, and the last alone is marked
        // as placed.
        Own(4);
        room.objects.Add(new GardenObjectVO(chair, 7));
        App.core.gardenVOs[1].objects.Add(new GardenObjectVO(chair, 7));

        var rows = OpenStoreRoom().Rows;

        Assert.Equal(["", "", "red", "white"], rows.Select(static row => row.gardenCode));
        Assert.Equal(["", "", "", "設置済み"], rows.Select(static row => row.disableText));
    }

    [Fact]
    public void A_piece_from_another_room_is_carried_over_only_after_a_question()
    {
        // The single chair owned stands in the other room, so the row that is tapped is that one.
        Own(1);
        App.core.gardenVOs[1].objects.Add(new GardenObjectVO(chair, 7));
        var chosen = OpenStoreRoom().Chosen;

        Tap("HaveBuildingListItem(Clone)");
        Play(0.5);
        Assert.Empty(chosen);
        Tap("YesButton");
        Play(0.5);

        Assert.Equal([(chair.code, "red")], chosen);
        Assert.False(IsShown("HaveBuildingWindow(Clone)"));
    }

    /// <summary>It opens on tables, where somebody who finds nothing goes away again.</summary>
    [Fact]
    public void The_shop_that_is_open_for_a_time_opens_with_something_to_buy()
    {
        var window = Dialogs.New<ShopBuildingWindow>(SceneLoader.Instance.mainContentGO);
        window.Initialize(room, static _ => { }, null);
        // No tab is clicked here, unlike in OpenShop, because the tab the window opens on is what
        // is tested.
        window.Show(
            MasterVO
                .Instance.garden_object_masters.FindAll(static piece => !piece.is_sold_always && piece.IsAvailable())
                .ConvertAll(static piece => new ItemVO(piece.itemMasterVO!.code, 1)),
            SampleRoom.Currency
        );
        Play(0.5);

        Assert.True(IsShown("ShopBuildingListItem(Clone)"));
    }

    [Fact]
    public void A_room_that_is_full_of_chairs_takes_no_more()
    {
        // Nine owned less the five placed below leaves four, so the refusal comes from the limit
        // of the room and not from an empty store.
        Own(9);
        for (int index = 10; index < 15; index++)
            room.objects.Add(new GardenObjectVO(chair, index));
        var chosen = OpenStoreRoom().Chosen;

        Tap("HaveBuildingListItem(Clone)");

        Assert.Empty(chosen);
        Assert.Equal("家具：イスはこれ以上設置できません", Toast);
    }

    [Fact]
    public void The_shop_shows_what_can_still_be_bought_first_and_what_is_new_once()
    {
        var goods = Chairs();
        var full = goods[0].master;
        var unlimited = goods[1].master.gardenObjectMaster!;
        int limit = unlimited.limit;
        // 0 stands for no limit. It has to be set before the window opens, and the old value goes
        // back at the end because the master is shared.
        unlimited.limit = 0;
        // As many are owned as the limit allows, so this one can't be bought and has to sink to
        // the last row.
        App.core.items.Add(new ItemVO(full.code, full.gardenObjectMaster!.limit));

        var window = OpenShop(goods);

        var rows = window.Node.GetBelow<ShopBuildingsScrollView>()!.tableData;
        Assert.Equal(full.code, rows[^1].itemCode);
        Assert.Equal(goods.Count - 1, Badges());
        window.UpdateDatas();
        Assert.Equal(0, Badges());
        unlimited.limit = limit;

        int Badges() => window.Node.GetBelow<ShopBuildingsScrollView>()!.Cells.Count(static cell => cell.Node.Find("NewBadge")!.Active);
    }

    /// <summary>
    /// Owned and left add up to the limit: 3 + 7 = 10 and 9 + 1 = 10. The money is enough for five,
    /// so six can't be bought although seven are left, and two can be bought but not placed.
    /// </summary>
    [Theory]
    [InlineData(3, 1, true, true, "/7")]
    [InlineData(3, 2, true, false, "/7")]
    [InlineData(3, 6, false, false, "/7")]
    [InlineData(9, 1, true, true, "/1")]
    public void Only_a_single_piece_goes_straight_into_the_room(int owned, int count, bool canBuy, bool canPlace, string left)
    {
        Own(owned);
        App.core.items.Find(static item => item.item_code == SampleRoom.Currency)!.num = chair.gardenObjectMaster!.price * 5;
        var dialog = Dialogs.New<BuyBuildingDialog>();
        dialog.Initialize(room, chair, null, SampleRoom.Currency, null);
        DialogManager.Open(dialog);
        Play(0.5);
        for (int i = 1; i < count; i++)
            Tap("PlusButton");

        Assert.Equal(count, dialog.CurrentBuyNum);
        Assert.Equal(left, Find("LimitText").Get<Label>()!.Text);
        Assert.Equal(
            (canBuy, canPlace),
            (Find("BuyButton").Get<Button>()!.Interactable, Find("BuyAndSetButton").Get<Button>()!.Interactable)
        );
    }

    /// <summary>Of what has no limit the player can want any number, and the sum is told whatever it is.</summary>
    [Fact]
    public void Of_a_piece_without_a_limit_there_are_always_more()
    {
        var piece = chair.gardenObjectMaster!;
        int limit = piece.limit;
        piece.limit = 0;
        var dialog = Dialogs.New<BuyBuildingDialog>();
        dialog.Initialize(room, chair, null, SampleRoom.Currency, null);
        piece.limit = limit;

        // One below the largest int leaves room for one more, which keeps the plus button alive.
        // The expected price is computed as long because an int product would overflow from a
        // price of 2 on.
        dialog.Node.GetBelow<AmountPicker>()!.Choose(int.MaxValue - 1);

        Assert.True(dialog.Node.Find("PlusButton")!.Get<Button>()!.Interactable);
        Assert.False(IsShown("LimitText"));
        Assert.Equal($"{(long)piece.price * (int.MaxValue - 1):N0}", dialog.Node.Find("PriceText")!.Get<Label>()!.Text);
    }

    private static string Toast => ShortMessage.instance.Node.GetBelow<Label>()!.Text;

    private void Own(int count) => App.core.items.Add(new ItemVO(chair.code, count) { id = 1 });

    private static List<ItemVO> Chairs() =>
        MasterVO
            .Instance.garden_object_masters.FindAll(static piece =>
                piece is { kind: (int)GardenObjectMasterVO.KIND.CHAIR, is_sold_always: true }
            )
            .ConvertAll(static piece => new ItemVO(piece.itemMasterVO!.code, 1));

    /// <summary>
    /// Chosen is filled by the window's callback and is the same list the test holds, so it can be
    /// read after later taps.
    /// </summary>
    private (List<HaveBuilidingListData> Rows, List<(string Item, string Room)> Chosen) OpenStoreRoom()
    {
        var chosen = new List<(string, string)>();
        var window = Dialogs.New<HaveBuildingWindow>(SceneLoader.Instance.mainContentGO);
        window.InitAction((item, garden) => chosen.Add((item, garden)), null);
        window.Initialize(room, SampleRoom.Furniture);
        window.Show();
        window.OnClickKindTab((int)GardenObjectMasterVO.KIND.CHAIR);
        Play(0.5);
        return (window.Node.GetBelow<HaveBuildingScrollView>()!.tableData, chosen);
    }

    private ShopBuildingWindow OpenShop(List<ItemVO> goods)
    {
        var window = Dialogs.New<ShopBuildingWindow>(SceneLoader.Instance.mainContentGO);
        window.Initialize(room, static _ => { }, null);
        window.Show(goods, SampleRoom.Currency);
        window.OnClickKindTab((int)GardenObjectMasterVO.KIND.CHAIR);
        Play(0.5);
        return window;
    }
}
