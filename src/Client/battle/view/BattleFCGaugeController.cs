using Orvane.Battle.UI;

namespace Scenes.ExpeditionMenu.Battle;

/// <summary>
/// The oil for special skills: each lantern on the string stands for 20 points, each seal for a full hundred, and the oil rises in the glass.
/// </summary>
public sealed class BattleFCGaugeController : Component
{
    public enum eGaugeLevel
    {
        Level_00 = 0,
        Level_01 = 1,
        Level_02 = 2,

        /// <summary>Full.</summary>
        Level_03 = 3,
    }

    /// <summary>How many special skills the oil is enough for.</summary>
    public eGaugeLevel nowGaugeLevel => (eGaugeLevel)(int)(target / use);

    /// <summary>All the oil that it holds: enough for three special skills.</summary>
    private const float Most = 300;

    /// <param name="points">From 0 to <see cref="Most"/>.</param>
    public void GaugeUpdate(float points)
    {
        target = Math.Clamp(points, 0, Most);
        speed = Math.Abs(target - shown) / riseSeconds;
    }

    /// <summary>Sets it at once, as at the start.</summary>
    public void Initialize(float points)
    {
        target = shown = points;
        Show();
    }

    /// <summary>Whether the gauge may call on the player to join somebody's special skill.</summary>
    public bool IsXbAttentionPlay { private get; set; }

    public void ForcedXbAttentionNonPlay() => _xbAttention.Active = false;

    protected override void OnCreated()
    {
        lights = [.. _lanterns.Select(lantern => lantern.Find("Light")!)];
        Show();
    }

    protected override void OnUpdate()
    {
        if (_crossBurstTimer != null)
            _xbAttention.Active = IsXbAttentionPlay && nowGaugeLevel != eGaugeLevel.Level_00 && _crossBurstTimer.Node.Active;
        if (shown == target)
            return;
        float step = speed * Stage.Clock.Step;
        shown = shown < target ? Math.Min(target, shown + step) : Math.Max(target, shown - step);
        Show();
    }

    [Bound]
    private Node[] _lanterns = null!;

    [Bound]
    private Image[] _uses = null!;

    [Bound]
    private Picture _ready = null!;

    [Bound]
    private Picture _notYet = null!;

    [Bound]
    private Node _tide = null!;

    [Bound]
    private Node _flame = null!;

    [Bound]
    private NumberLabel _rest = null!;

    /// <summary>The same in the engine's points, in which skills tell what they bring and cost.</summary>
    [Bound]
    private NumberLabel _ep = null!;

    [Bound]
    private Node _number = null!;

    [Bound]
    private Node _full = null!;

    [Bound]
    private Node _xbAttention = null!;

    /// <summary>A rival has none.</summary>
    [Bound(Optional = true)]
    private CrossBurstTimer? _crossBurstTimer;

    private const float use = 100;
    private const float light = 20;
    private const float depth = 62;

    /// <summary>Where the tide lies while nothing of it is seen.</summary>
    private const float empty = -60;
    private const float riseSeconds = 0.5f;
    private const float flameAbove = 8;
    private const float highestFlame = 14;

    private Node[] lights = [];
    private float shown;
    private float target;
    private float speed;

    private void Show()
    {
        int uses = (int)(shown / use);
        bool isFull = shown >= Most;
        float rest = isFull ? use : shown - uses * use;
        for (int i = 0; i < lights.Length; i++)
            lights[i].Active = rest >= (i + 1) * light;
        for (int i = 0; i < _uses.Length; i++)
            _uses[i].Picture = i < uses ? _ready : _notYet;
        float level = depth * rest / use;
        _tide.Position = new(_tide.Position.X, empty + level);
        _flame.Position = new(0, Math.Min(level - depth / 2 + flameAbove, highestFlame));
        _ep.Value = Math.Round(rest * 10);
        _rest.Value = _ep.Value / 10;
        _number.Active = !isFull;
        _full.Active = isFull;
    }
}
