using System.Numerics;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Garden;

/// <summary>The picture of a piece of furniture: drawn from both sides, tapped, dragged, and with a sign of what it has made.</summary>
public sealed partial class GardenBuilding2d : GardenObject2d
{
    /// <summary>The parts of a piece's drawing: the piece itself, and what of it stands before its guests.</summary>
    public const string ChipObjectName = "chip";
    public const string FrontChipObjectName = "chip_f";

    public GardenBuilding3d gb3d { get; private set; } = null!;

    public GardenObjectVO gardenObjectVO { get; private set; } = null!;

    /// <summary>The cells that it takes; what hangs has them behind the wall, at -1.</summary>
    public List<Vector2> grids { get; } = [];

    /// <summary>The room from which it comes; empty for something that was just bought.</summary>
    public string gardenCode { get; set; } = "";

    /// <summary>Whether the piece is being moved.</summary>
    public bool ableToDrag { get; set; }

    /// <summary>The menu is about it: it blinks.</summary>
    public bool isSelected { get; set; }

    /// <summary>A tap reaches it.</summary>
    public bool IsTappable { get; private set; }

    /// <param name="gardenCode">See <see cref="gardenCode"/>.</param>
    /// <param name="enableMouseEvent">It stands in the player's own room.</param>
    /// <param name="initflg">It was there before: a tap reaches it at once.</param>
    public void Initialize(GardenObjectVO record, string gardenCode, bool enableMouseEvent, bool initflg)
    {
        Node.Name = $"(index:{record.index}){record.name}";
        (gardenObjectVO, this.gardenCode, isOwn, IsTappable) = (record, gardenCode, enableMouseEvent, initflg);
        gb3d = new(this, record);
        _produceParent.Position =
            GardenUtils.Calculate2DFromGrid(record.collision / 2) + new Vector2(0, record.masterVO.height * stepHeight + signHeight);
        string path = record.itemMaster!.asset_bundle_icon_path;
        _front.WhenLoaded<FigureSheet>(path, sheet => Show(_front, sheet));
        if (record.masterVO.graphic_flip)
            _reverse.WhenLoaded<FigureSheet>(path + "_r", sheet =>
            {
                Show(_reverse, sheet);
                ShowFlip();
            });
        UpdateReverse();
        UpdatePosture(gb3d.position);
        SetProductionInfo();
    }

    public void SetPolygonCollider2DEnabled(bool isEnabled) => IsTappable = isEnabled;

    /// <summary>The drawing of the piece itself; null until it is loaded.</summary>
    public Node? Drawing => Shown.Sheet is null ? null : Shown.Part(ChipObjectName);

    /// <summary>Something of it is drawn there.</summary>
    public bool IsAt(Vector2 stagePoint) => Shown.IsDrawnAt(stagePoint, except: shadow);

    /// <summary>The sign of what it has made.</summary>
    public bool IsSignAt(Vector2 stagePoint) => _produceParent.Covers(stagePoint);

    /// <summary>The cells on which it stands or hangs, as they are seen.</summary>
    public bool IsOverCells(Vector2 stagePoint)
    {
        var place = Node.Parent!.FromStage(stagePoint);
        var cell = GardenUtils.CalculateGridFrom3D(GardenUtils.ToRoom(GardenUtils.Calculate3D(place)));
        return grids.Exists(grid => cell.X >= grid.X && cell.Y >= grid.Y && cell.X < grid.X + 1 && cell.Y < grid.Y + 1);
    }

    /// <summary>Where it lies among the others: what stands before its guests lies a little higher than the piece itself.</summary>
    public override void SetSortingOrder(int order)
    {
        if (order == this.order)
            return;
        this.order = Node.Order = order;
        OrderParts();
    }

    public int GetSortingOrder() => order;

    /// <summary>Shadows lie on the floor, below whatever stands there.</summary>
    public void SetShadowOrder(int order)
    {
        if (order == shadowOrder)
            return;
        shadowOrder = order;
        OrderParts();
    }

    /// <summary>Follows the piece in the room.</summary>
    public void UpdatePosture(Vector3 world) => Node.Position = gb3d.Hangs ? WhereItHangs() : GardenUtils.Calculate2D(world);

    /// <summary>Moves the piece to a place in the picture, and onto the next cells there.</summary>
    public void Update3DPos(Vector2 place)
    {
        if (gb3d.Hangs)
            // Along the walls it keeps to the pointer, however high that is.
            gb3d.AlongWalls = place.X / tileX;
        else
            gb3d.position = GardenUtils.Calculate3D(place);
        gb3d.RoundPos();
        UpdateGridPos();
    }

    /// <summary>Takes the record's flip over, on the floor as in the picture.</summary>
    public void UpdateReverse()
    {
        ShowFlip();
        gb3d.SetCollision();
        gb3d.RoundPos();
        UpdateGridPos();
    }

    /// <summary>Pieces without a drawing of their other side are mirrored. Until that drawing has come, the front is there to be seen and tapped.</summary>
    public void ShowFlip()
    {
        bool isDrawnAnew = gardenObjectVO.masterVO.graphic_flip;
        _reverse.Node.Active = isDrawnAnew && gardenObjectVO.inversed && _reverse.Sheet is not null;
        _front.Node.Active = !_reverse.Node.Active;
        _front.Node.Scale = new(!isDrawnAnew && gardenObjectVO.inversed ? -1 : 1, 1);
    }

    public void UpdateGridPos()
    {
        grids.Clear();
        var corner = GardenUtils.CalculateGridFrom3D(gb3d.localPosition);
        for (int i = 0; i < gb3d.Size.X; i++)
        for (int j = 0; j < gb3d.Size.Y; j++)
            grids.Add(corner + new Vector2(i, j));
    }

    protected override void OnUpdate() => Blink();

    private const float tileX = 32;

    /// <summary>How long a selected piece is seen, and how long not.</summary>
    private const double blinkSeconds = 0.25;

    /// <summary>The part on the floor.</summary>
    private const string shadow = "shadow";

    /// <summary>How high the walls are, up to where things hang on them, and how long the chains of lamps.</summary>
    private const float wallHeight = 158;
    private const float wallTop = 132;
    private const float chain = 30;
    private const float stepHeight = 32;
    private const float signHeight = 18;

    [Bound]
    private Figure _front = null!;

    [Bound]
    private Figure _reverse = null!;

    private bool isOwn;
    private int order;
    private int shadowOrder;
    private double selectedAt;

    private Figure Shown => _reverse.Node.Active ? _reverse : _front;

    /// <summary>Shows a figure that never moves by itself.</summary>
    private void Show(Figure figure, FigureSheet sheet)
    {
        figure.Sheet = sheet;
        figure.Play("wait", loop: true);
        figure.Paused = true;
        OrderParts();
    }

    private void OrderParts()
    {
        foreach (var figure in (ReadOnlySpan<Figure>)[_front, _reverse])
        {
            if (figure.Sheet is null)
                continue;
            Order(figure.Part(FrontChipObjectName), order + 2);
            Order(figure.Part(shadow), shadowOrder);
        }
    }

    private static void Order(Node? part, int order)
    {
        if (part != null)
            (part.Layer, part.Order) = (SortingLayerName.GardenObject, order);
    }

    /// <summary>Pictures of what hangs are drawn from the wall's foot, those of lamps from the end of their chain.</summary>
    private Vector2 WhereItHangs()
    {
        var grid = GardenUtils.CalculateGridFrom3D(gb3d.localPosition);
        var foot = Vector2.Max(grid, Vector2.Zero);
        float height = gardenObjectVO.masterVO.height * stepHeight;
        if (gb3d.isWall)
            return GardenUtils.Calculate2DFromGrid(foot) + new Vector2(0, wallTop - height);
        var (width, depth) = (gb3d.Size.X, gb3d.Size.Y);
        var middle = grid.X < 0 ? foot + new Vector2(0, depth / 2) : foot + new Vector2(width / 2, 0);
        var chainEnd = GardenUtils.Calculate2DFromGrid(new(width / 2, depth / 2)) + new Vector2(0, height + chain);
        return GardenUtils.Calculate2DFromGrid(middle) + new Vector2(0, wallHeight) - chainEnd;
    }

    private void Blink()
    {
        if (!isSelected || ableToDrag)
        {
            selectedAt = Stage.Clock.Real;
            _picture.Opacity = 1;
            return;
        }
        _picture.Opacity = (Stage.Clock.Real - selectedAt) % (2 * blinkSeconds) > blinkSeconds ? 0 : 1;
    }

    /// <summary>Both sides.</summary>
    [Bound]
    private Node _picture = null!;
}
