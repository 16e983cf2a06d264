/*
 * Opens a counter with three goods: an item and a unit whose codes the game's data lack, and a
 * known jam. The screen must open all the same, leave the two unknown names empty, and keep the
 * rows in order. It runs for a common counter and for an exchange, which show their goods in
 * different lists.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shop;

namespace Client.Tests.shops;

public class UnknownGoodsTests : GameTest
{
    private const string unknown = "code_item_of_tomorrow";
    private const string jam = "code_item_1999_0001";

    /// <summary>The server may sell what this game has never heard of, or ask for it.</summary>
    [Theory]
    [InlineData("code_shop_0001")]
    [InlineData("code_shop_0005_01")]
    public void What_the_game_does_not_know_is_left_blank_and_the_counter_opens(string counter)
    {
        SampleGame.OpenHeader();
        // Collects the codes that the screen reports when details are asked for.
        var told = new List<string>();
        var screen = Dialogs.New<ShopScreen>(SceneLoader.Instance.mainContentGO);
        screen.Initialize(
            MasterVO.Instance.ShopMasterDic[counter],
            [Goods(unknown, ""), Goods("", "code_unit_of_tomorrow"), Goods(jam, "")],
            static (_, _) => { },
            told.Add
        );
        Play(0.5);
        var rows = screen.Node.GetAllBelow<ShopListRow>();
        Assert.Equal(
            ["", "", MasterVO.Instance.ItemMasterDic[jam].name],
            rows.Select(static row => row.Node.Find("NameText")!.Get<Label>()!.Text)
        );
        // All three rows are clicked, but only the jam may report itself; the unknown ones have no
        // details to show.
        foreach (var row in rows)
            row.OnClickDetailButton();
        Assert.Equal([jam], told);

        // The second currency is unknown in all three, even for the jam, so its row has to cope
        // with a price it can't name.
        static ShopItemVO Goods(string item, string unit) =>
            new()
            {
                item_code = item,
                unit_code = unit,
                quantity = 1,
                price = 10,
                sub_currency_item_code_1 = unknown,
                sub_currency_price_1 = 10,
            };
    }
}
