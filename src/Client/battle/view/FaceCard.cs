using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>A fighter's card at the lower edge, in all its states.</summary>
public sealed class FaceCard : Component
{
    [Bound]
    public FaceState State
    {
        get => state;
        set
        {
            if (state == value)
                return;
            bool wasChosen = state == FaceState.Chosen;
            state = value;
            if (!isCreated)
                return;
            Show();
            if (wasChosen != (state == FaceState.Chosen))
                Lift(!wasChosen);
        }
    }

    /// <summary>A special skill is ready: drag the face upwards. Whoever is chosen may have one, too.</summary>
    [Bound]
    public bool HasSpecial
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (isCreated)
                Show();
        }
    }

    [Bound]
    public Figure Portrait { get; private set; } = null!;

    [Bound]
    public Label NameText { get; private set; } = null!;

    [Bound]
    public RarityFrame Rarity { get; private set; } = null!;

    [Bound]
    public AttrIcon Attribute { get; private set; } = null!;

    [Bound]
    public UnitGaugeManager HpGauge { get; private set; } = null!;

    [Bound]
    public UnitGaugeManager MpGauge { get; private set; } = null!;

    [Bound]
    public CountingNumber HpNumber { get; private set; } = null!;

    [Bound]
    public CountingNumber MpNumber { get; private set; } = null!;

    [Bound]
    public TurnFuse Fuse { get; private set; } = null!;

    [Bound]
    public StatusRow Statuses { get; private set; } = null!;

    [Bound]
    public SkillCoin[] Coins { get; private set; } = [];

    protected override void OnCreated()
    {
        isCreated = true;
        height = Node.Extent.Y;
        Show();
        if (state == FaceState.Chosen)
            Lift(up: true);
    }

    [Bound]
    private Image _paper = null!;

    /// <summary>The portrait with its flames and flag.</summary>
    [Bound]
    private Node _face = null!;

    [Bound]
    private Image _glow = null!;

    /// <summary>Flames and a flag: the special skill is ready.</summary>
    [Bound]
    private Node _flames = null!;

    [Bound]
    private Node _flag = null!;

    [Bound]
    private Node _coinRow = null!;

    [Bound]
    private Node _hint = null!;

    [Bound]
    private Node _stamp = null!;

    /// <summary>The red glass over the portrait of somebody who has fallen.</summary>
    [Bound]
    private Node _redGlass = null!;

    [Bound]
    private Picture _dullPaper = null!;

    [Bound]
    private Picture _brightPaper = null!;

    [Bound]
    private Picture _greyPaper = null!;

    private const float lift = 18;
    private const float faceLift = 16;

    /// <summary>Makes room for the hint.</summary>
    private const float fuseLift = 14;
    private const float upSeconds = 0.12f;
    private const float downSeconds = 0.1f;

    private FaceState state;
    private bool isCreated;
    private float height;

    private void Show()
    {
        bool isFallen = state == FaceState.Fallen;
        bool isChosen = state == FaceState.Chosen;
        _paper.Picture =
            isFallen ? _greyPaper
            : state == FaceState.Waiting && !HasSpecial ? _dullPaper
            : _brightPaper;
        _glow.Enabled = isChosen;
        _flames.Active = _flag.Active = HasSpecial && !isFallen;
        _coinRow.Active = !isFallen && !isChosen;
        _hint.Active = isChosen;
        _stamp.Active = isFallen;
        _redGlass.Active = isFallen;
        Fuse.Node.Active = !isFallen;
        Fuse.Node.Shift = new(0, isChosen ? fuseLift : 0);
        Statuses.Node.Active = !isFallen;
        Portrait.Paused = isFallen;
    }

    /// <summary>The card grows upwards, its lower edge stays; the portrait rises out of it.</summary>
    private void Lift(bool up)
    {
        var size = Node.Extent with { Y = height + (up ? lift : 0) };
        float seconds = up ? upSeconds : downSeconds;
        var easing = up ? Easing.BackOut : Easing.Linear;
        Tween.Size(Node, size, seconds).Ease(easing).Start();
        Tween.Place(_face, _face.Position with { Y = _face.Position.Y + (up ? faceLift : -faceLift) }, seconds).Ease(easing).Start();
    }
}

public enum FaceState
{
    /// <summary>The fuse still burns.</summary>
    Waiting,

    /// <summary>May act.</summary>
    Ready,

    /// <summary>The player chooses a skill for this fighter.</summary>
    Chosen,

    Fallen,
}
