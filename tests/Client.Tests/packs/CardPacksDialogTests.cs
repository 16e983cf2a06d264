/*
 * Opens the pack list from home and switches it from the player's own packs to those on sale. It
 * checks title, rows, scrolling and the remaining days, and at last that a purchase without the
 * currency is turned down with a message.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Client.Tests.packs;

/// <summary>The packs of memory cards, opened at home with the mouse; the server has what is on sale.</summary>
public class CardPacksDialogTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void The_players_packs_and_those_on_sale_take_turns()
    {
        Enter(Place.Home);
        Tap("PackListButton");
        PlayUntil(() => Stage.Root.GetBelow<CardPacksDialog>() != null && IsFree, "the packs");
        Play(0.6);
        // Counted from the master data, so the expected text follows when cards are added to the
        // pack.
        int cards = MasterVO.Instance.gacha_item_masters.Count(static row => row.gacha_code == "code_gacha_pack_0001");
        Assert.Equal(("パック開封", 2, $"全{cards}種"), (DialogText("TitleText"), Rows.Count, DialogText("TypeCountText")));

        Tap("ChangePackDialogToggle");
        Assert.Equal(("パック購入", 3, false), (DialogText("TitleText"), Rows.Count, IsShown("RemainingDays")));
        var list = Stage.Root.GetBelow<CardPackListScrollView>()!;
        // There are three rows: asking for 3 scrolls down by two cells, to the last row, and
        // asking for 0 stays at the top.
        foreach (var (row, place) in new[] { (3, 2 * list.GetCellHeightAtIndex(0)), (0, 0) })
        {
            list.SetPlayerPosition(row);
            Assert.Equal(place, list.CachedScrollRect.Content.Position.Y);
        }
        // The row's action is called directly, without a tap. The first pack showed no remaining
        // days, this one does.
        Rows[1].selectAction(Rows[1]);
        Assert.True(IsShown("RemainingDays"));

        // Only the client's own list loses the currency; the server's records are left as they
        // are.
        App.core.items.RemoveAll(static stack =>
            stack.master!.code == MasterVO.Instance.shop_masters.Find(static shop => shop.kind == 4)!.currency_item_code
        );
        Tap("BuyButton");
        Assert.Equal("親愛の欠片が足りません", Find("UsualText").Get<Label>()!.Text);
    }

    private List<CardPackListItemData> Rows => Stage.Root.GetBelow<CardPackListScrollView>()!.tableData;

    /// <summary>The banner at home has a title too.</summary>
    private string DialogText(string name) => Stage.Root.GetBelow<CardPacksDialog>()!.Node.Find(name)!.Get<Label>()!.Text;
}
