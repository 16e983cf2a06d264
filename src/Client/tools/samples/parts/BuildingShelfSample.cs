/*
 * Puts the shared furniture list on a shelf of its own, to try its categories, sort orders and
 * themes. The sample creates the shelf from a template, hands it a garden and the player's
 * furniture, and keeps it in a field for Enter. The small classes at the end give the generic
 * window, view and row a fixed data type.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.BuildingList;

namespace Orvane.Tools;

/// <summary>The player's furniture by category, kind and theme.</summary>
public sealed class BuildingShelfSample : ISample
{
    public IReadOnlyList<string> States => ["themes", "walls"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var furniture = App.core.items.FindAll(static item => item.master.gardenObjectMaster is not null);
        shelf = stage.Assets.Template("templates/samples/parts/BuildingShelf").Create().GetBelow<BuildingShelf>(hiddenToo: true)!;
        // The first six pieces, or fewer if there are not so many, also stand in the garden, so
        // the shelf gets pieces in use beside unused ones.
        shelf.Initialize(
            new GardenVO { objects = [.. furniture.Take(6).Select(static (item, index) => new GardenObjectVO(item.master, index))] },
            furniture
        );
        shelf.Show();
    }

    public void Enter(Stage stage, string state)
    {
        shelf.SwitchTo(state == "walls" ? GardenObjectMasterVO.CATEGORY.WALL : GardenObjectMasterVO.CATEGORY.NONE);
        if (state == "themes")
            shelf.OnClickThemeIcon(MasterVO.Instance.garden_theme_masters[0].code);
    }

    private BuildingShelf shelf = null!;
}

public sealed class BuildingShelf : BuildingWindow<BuildingListData>
{
    public List<BuildingListData> Shown => _view.tableData;

    protected override SORT_TYPE[] sortTypeList => [SORT_TYPE.ID, SORT_TYPE.COST, SORT_TYPE.PRICE];

    /// <summary>
    /// The category's number is the place of its toggle below Categories, so the nodes must follow
    /// the order of the enum.
    /// </summary>
    public void SwitchTo(GardenObjectMasterVO.CATEGORY category) => Node.Find("Categories")![(int)category].Get<Toggle>()!.IsOn = true;

    /// <summary>
    /// OrderBy is stable, so a constant key leaves the rows in their order and still returns the
    /// ordered type that a further sort can build on.
    /// </summary>
    protected override IOrderedEnumerable<BuildingListData> FirstSort(IEnumerable<BuildingListData> rows) => rows.OrderBy(static _ => 0);

    protected override void UpdateScrollView(List<BuildingListData> rows) => _view.Initialize(rows, fixedPosition: true);

    [Bound]
    private BuildingShelfView _view = null!;
}

public sealed class BuildingShelfView : TableViewController<BuildingListData>;

public sealed class BuildingShelfRow : BuildingListItem<BuildingListData>;
