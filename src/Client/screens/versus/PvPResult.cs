using Orvane.UI;
using Orvane.VO;

namespace Scenes.PvP;

/// <summary>
/// What a duel has brought, over the way to the next one. Nothing opens it; players see the page of <see cref="PvPResultManager"/>.
/// </summary>
public sealed class PvPResult : Component
{
    /// <param name="rows">So many more things have been brought.</param>
    public void Setting(bool isWin, int rows)
    {
        _retlyText.Text = isWin ? "連戦" : "再出陣";
        itemList.AddRange(Enumerable.Range(0, rows).Select(static _ => new PvPGetItemListItemData()));
        _arrorBase.Active = itemList.Count > rowsInView;
        _getItemListScrollView.Init(itemList, fixPos: false);
    }

    private const int rowsInView = 3;

    [Bound]
    private Label _retlyText = null!;

    /// <summary>There is more beside what can be seen.</summary>
    [Bound]
    private Node _arrorBase = null!;

    [Bound]
    private PvPGetItemListScrollView _getItemListScrollView = null!;

    private readonly List<PvPGetItemListItemData> itemList = [];
}

public sealed class PvPGetItemListItemData
{
    public Action<UnitVO>? onClick;
    public bool selected;
}

public sealed class PvPGetItemListScrollView : TableViewController<PvPGetItemListItemData>
{
    /// <param name="fixPos">Go back to the first one; otherwise the list stays where it is.</param>
    public void Init(List<PvPGetItemListItemData> rows, bool fixPos) => Initialize(rows, fixPos);

    public override float CellWidthAtIndex(int index) => cell;

    public override float CellHeightAtIndex(int index) => cell;

    private const float cell = 150;
}

/// <summary>The sign of a victory or a defeat. Nothing opens it; players see the ribbon over <see cref="PvPResultManager"/>.</summary>
public sealed class PvPResultImage : Component
{
    public void CreateResultImage(bool isWin)
    {
        var sign = _itemDisplayPrefab.Node.Copy(Node).Get<Image>()!;
        sign.Picture = isWin ? _victoryImage : _defeatImage;
        sign.Node.Active = true;
    }

    /// <summary>Hidden; each result gets a copy.</summary>
    [Bound]
    private Image _itemDisplayPrefab = null!;

    [Bound]
    private Picture _victoryImage = null!,
        _defeatImage = null!;
}
