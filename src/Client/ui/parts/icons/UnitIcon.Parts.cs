using Orvane.SceneController;

namespace Scenes.Shared.Icon;

// The objects of the template. A screen that needs fewer of them leaves them out.
public partial class UnitIcon
{
    /// <summary>The leader's sign, which the icon's screen switches.</summary>
    [Bound(Optional = true)]
    public Node? LeaderIcon { get; private set; }

    [Bound(Optional = true)]
    public Image? unitIconRawImage { get; private set; }

    [Bound(Optional = true)]
    public Label? statusText { get; private set; }

    [Bound(Optional = true)]
    public RarityIcon? rarityIcon { get; private set; }

    [Bound(Optional = true)]
    public EmptyIcon? emptyIcon { get; private set; }

    [Bound(Optional = true)]
    public LoveIcon? loveIcon { get; private set; }

    [Bound(Optional = true)]
    public Image? favoriteIcon { get; private set; }

    [Bound(Optional = true)]
    public Image? rankFrameImage { get; private set; }

    [Bound(Optional = true)]
    public ImageNum? costImageNum { get; private set; }

    /// <summary>The cost that the fighter began with.</summary>
    [Bound(Optional = true)]
    public ImageNum? BaseCostImageNum { get; private set; }

    [Bound(Optional = true)]
    public UnitKindIcon? unitKindIcon { get; private set; }

    [Bound(Optional = true)]
    public ForceIcon? forceIcon { get; private set; }

    [Bound(Optional = true)]
    public AttrIcon? attributeIcon { get; private set; }

    /// <summary>The seal that the cost stands on.</summary>
    [Bound(Optional = true)]
    public Node? costObject { get; private set; }

    /// <summary>Marks the chosen one.</summary>
    [Bound(Optional = true)]
    public Node? cursorObject { get; private set; }

    [Bound(Optional = true)]
    public UnitPositionIcon? unitPositionIcon { get; private set; }

    public UnitGroupIcon? unitGroupIcon => _unitGroupIcon == null ? null : _unitGroupIcon.Get<UnitGroupIcon>();

    [Bound(Optional = true)]
    private Node? _unitGroupIcon;

    /// <summary>Corners, rays and crown of the frame.</summary>
    [Bound(Optional = true)]
    private RarityFrame? _ornaments;
}
