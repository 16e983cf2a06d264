/*
 * Checks the shelf that lists garden pieces by kind, category or theme. The constructor shows the
 * sample and takes the shelf from the stage. The tests then press its tabs, themes and sort button
 * through their methods and compare the rows in Shown with the player's items and the master data.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;

namespace Client.Tests.ui.parts;

public class BuildingListTests : GameTest
{
    private const int Bed = (int)GardenObjectMasterVO.KIND.BED;

    private readonly BuildingShelf shelf;

    public BuildingListTests()
    {
        new BuildingShelfSample().Show(Stage);
        shelf = Stage.Root.GetBelow<BuildingShelf>()!;
    }

    [Fact]
    public void Each_piece_has_a_row_of_its_own_and_the_footer_counts_those_that_stand()
    {
        shelf.OnClickKindTab(Bed);
        var beds = App.core.items.Where(static item => item.master.gardenObjectMaster?.kind == Bed).ToList();
        // An item held three times makes three rows, so the numbers are summed instead of counting
        // the items.
        Assert.Equal(beds.Sum(static item => item.num), shelf.Shown.Count);
        int limit = MasterVO.Instance.GardenObjectKindMasterDic[Bed].limit;
        Assert.Equal($"家具：ベッド 設置数：1/{limit}", shelf.Node.Find("FooterText")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_category_comes_back_with_the_kind_that_was_seen_last()
    {
        shelf.OnClickKindTab(Bed);
        shelf.SwitchTo(CATEGORY.WALL);
        Assert.All(shelf.Shown, static row => Assert.Equal((int)CATEGORY.WALL, row.itemMaster.gardenObjectMaster!.category));
        // Only the category is named here, so the shelf itself must remember that beds were seen
        // last.
        shelf.SwitchTo(CATEGORY.OBJECT);
        Assert.All(shelf.Shown, static row => Assert.Equal(Bed, row.itemMaster.gardenObjectMaster!.kind));
    }

    [Fact]
    public void A_theme_opens_below_itself_in_the_chosen_order_and_closes_again()
    {
        shelf.SwitchTo(CATEGORY.NONE);
        var themes = shelf.Shown.ToList();
        Assert.All(themes, static row => Assert.NotEmpty(row.themeCode));
        string second = themes[1].themeCode;
        themes[1].onClickWhenTheme!(second);
        shelf.OnClickSortButton();
        // The rows beyond the themes are the pieces of the opened one.
        int pieces = shelf.Shown.Count - themes.Count;
        Assert.Equal(
            themes.Select(static row => row.themeCode),
            shelf.Shown.Select(static row => row.themeCode).Where(static code => code != "")
        );
        // Two themes stand above the pieces, the first and the opened second, so the pieces begin
        // at index 2.
        var opened = shelf.Shown.GetRange(2, pieces).ConvertAll(static row => row.itemMaster.gardenObjectMaster!);
        Assert.All(opened, piece => Assert.Equal(second, piece.garden_theme_code));
        // One press of the sort button puts the dearest first. The sorting used here keeps equal
        // costs in the order shown, so ties do not matter.
        Assert.Equal(opened.OrderByDescending(static piece => piece.cost), opened);
        shelf.OnClickThemeIcon(second);
        Assert.Equal(themes.Count, shelf.Shown.Count);
    }
}
