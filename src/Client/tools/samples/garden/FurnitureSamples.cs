/*
 * Shows the two furniture windows of the garden, what the player owns and what the shop sells,
 * above a furnished room. Both samples call SampleRoom.Furnish first: it logs in, sets up the room
 * and header and returns the garden that the window is initialised with. Each keeps its window in
 * a field, and Enter then works that window through its tabs and click handlers. Without a real
 * login, Furnish also makes up amounts and money.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Garden.BuildingList;

namespace Orvane.Tools;

/// <summary>A furnished room below the windows of furniture.</summary>
public static class SampleRoom
{
    /// <summary>
    /// Used twice: Furnish sets the player's amount of it, and the shop window is shown with it.
    /// </summary>
    public const string Currency = "code_item_1030_0001";

    /// <summary>The player's first room; he has a few things in it and some in another.</summary>
    public static GardenVO Furnish(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/GardenRoom").Create(SceneLoader.Instance.mainContentGO);
        var menu = SampleGame.OpenHeader();
        menu.SetTitleText("白の部屋", "Room");
        menu.ShowReturnButton(static () => { });
        // With a real login the player's own amounts stay untouched. Otherwise they are made up
        // here, on the player's item objects themselves and not on copies.
        if (!App.loader.IsLoggedIn)
        {
            // Gives 0, 1, 2, 0, 1, 2 and so on, so the list has pieces the player has run out of
            // beside pieces he has once or twice.
            foreach (var (place, piece) in Furniture.Index())
                piece.num = place % 3;
            App.core.items.Find(static item => item.item_code == Currency)!.num = 540;
        }
        // Made once and kept in App.core, so a later call finds these rooms and returns the same
        // first one. The red room holds a piece of its own, so that not everything placed is in
        // the room on show.
        if (App.core.gardenVOs.Count == 0)
            App.core.gardenVOs = [Room("white", "0104_01", "0107_02", "0105_02"), Room("red", "0105_03")];
        return App.core.gardenVOs[0];
    }

    /// <summary>
    /// Searched anew at each read. Items whose master has no garden object fail the pattern and are
    /// left out, as are crystals.
    /// </summary>
    public static List<ItemVO> Furniture =>
        App.core.items.FindAll(static item => item.master.gardenObjectMaster is { kind: not (int)GardenObjectMasterVO.KIND.CRYSTAL });

    /// <summary>
    /// The pieces are the ends of furniture codes, and each must exist in the master. Its position
    /// in the list, from 0, goes to the object as second argument.
    /// </summary>
    private static GardenVO Room(string code, params string[] pieces) =>
        new()
        {
            garden_code = code,
            units = [],
            objects =
            [
                .. pieces.Select(
                    (piece, index) =>
                        new GardenObjectVO(MasterVO.Instance.GardenObjectMasterDic.Find("code_furniture_" + piece)!.itemMasterVO!, index)
                ),
            ],
        };
}

/// <summary>What the player owns.</summary>
public sealed class HaveBuildingWindowSample : ISample
{
    public IReadOnlyList<string> States => ["themes", "producing", "product"];

    /// <summary>
    /// The room is furnished before Furniture is read, because Furnish logs in and may change the
    /// amounts the window will show.
    /// </summary>
    public void Show(Stage stage)
    {
        var room = SampleRoom.Furnish(stage);
        window = Dialogs.New<HaveBuildingWindow>(SceneLoader.Instance.mainContentGO);
        window.InitAction(static (item, _) => ShortMessage.Show(MasterVO.Instance.ItemMasterDic[item].name), null);
        window.Initialize(room, SampleRoom.Furniture);
        window.Show();
    }

    public void Enter(Stage stage, string state)
    {
        // The category's number serves as the index of its tab; themes takes the first tab
        // instead. Both producing and product land on PRODUCT, and product then opens the info of
        // the first item found, so the tab has to change first.
        window.Node.Find("Categories")![state == "themes" ? 0 : (int)GardenObjectMasterVO.CATEGORY.PRODUCT].Get<Toggle>()!.IsOn = true;
        if (state == "product")
            window.Node.GetBelow<HaveBuildingListItem>()!.OnClickInfoButton();
    }

    private HaveBuildingWindow window = null!;
}

/// <summary>What is for sale, and the dialogs in which it is bought.</summary>
public sealed class ShopBuildingWindowSample : ISample
{
    public IReadOnlyList<string> States => ["themes", "buy", "product", "for a time"];

    /// <summary>
    /// Initialize runs once here. Offer calls window.Show alone, which lets Enter put other goods
    /// into the same window.
    /// </summary>
    public void Show(Stage stage)
    {
        var room = SampleRoom.Furnish(stage);
        window = Dialogs.New<ShopBuildingWindow>(SceneLoader.Instance.mainContentGO);
        window.Initialize(room, static item => ShortMessage.Show(MasterVO.Instance.ItemMasterDic[item].name), null);
        Offer(static piece => piece.is_sold_always);
    }

    public void Enter(Stage stage, string state)
    {
        var goods = MasterVO.Instance.garden_object_masters.FindAll(static piece => piece.is_sold_always);
        // Replaces the goods with pieces that are not always sold but are available at this
        // moment, so the list depends on the master's data and may be empty.
        if (state == "for a time")
            Offer(static piece => !piece.is_sold_always && piece.IsAvailable());
        else if (state == "themes")
        {
            // The theme tab is turned on before its icon is clicked. Index 1 is the second theme,
            // so the master needs at least two.
            window.Node.Find("Categories")![0].Get<Toggle>()!.IsOn = true;
            window.OnClickThemeIcon(MasterVO.Instance.garden_theme_masters[1].code);
        }
        else
            window.OnClickBuildingListItem(goods.Find(piece => piece.isProduceObject == (state == "product"))!.itemMasterVO!.code);
    }

    private ShopBuildingWindow window = null!;

    /// <summary>
    /// Crystals are left out whatever isSold says. Each remaining piece is wrapped as an item of
    /// amount 1.
    /// </summary>
    private void Offer(Predicate<GardenObjectMasterVO> isSold) =>
        window.Show(
            MasterVO
                .Instance.garden_object_masters.FindAll(piece => piece.kind != (int)GardenObjectMasterVO.KIND.CRYSTAL && isSold(piece))
                .ConvertAll(static piece => new ItemVO(piece.itemMasterVO!.code, 1)),
            SampleRoom.Currency
        );
}
