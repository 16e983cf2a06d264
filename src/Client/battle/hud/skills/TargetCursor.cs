using System.Numerics;
using Orvane.Battle.Unit;

namespace Orvane.Battle.UI;

/// <summary>A glass over a target, or a frame round a whole side. A tap chooses.</summary>
public sealed class TargetCursor : Component
{
    public enum RANGE_TYPE
    {
        SOLO = 1,
        PT = 2,
        ALL = 3,
    }

    /// <summary>None for a side or a party.</summary>
    public BattleUnitBase? unit { get; private set; }

    public void Initialize(Action onClick, RANGE_TYPE range, BattleUnitBase? unit) =>
        (this.onClick, this.range, this.unit) = (onClick, range, unit);

    /// <summary>Takes it away at once, also while it fades.</summary>
    public void Dispose()
    {
        fading?.Dispose();
        if (Node != null)
            Node.Destroy();
    }

    /// <summary>Taken along when its unit moves.</summary>
    protected override void OnUpdate()
    {
        if (unit != null)
            Node.Position = Node.Parent!.FromStage(PlaceOver(unit!));
    }

    /// <summary>Who is aimed at can be read under his feet, or over his head.</summary>
    private static Vector2 PlaceOver(BattleUnitBase unit)
    {
        var middle = unit.Chip.Middle;
        return unit is not EnemyBattleUnit enemy ? middle
            : enemy.IsInRear ? Vector2.Min(middle, unit.Chip.Above(1, -underName))
            : Vector2.Max(middle, unit.Chip.Above(0, overName));
    }

    /// <summary>The chosen one fades; its brothers go at once.</summary>
    private void OnClick()
    {
        Node.MoveTo(Node.GetAbove<PanelManager>()!.Node, keepPlace: true);
        Node.CatchesTaps = false;
        fading = Stage.Timers.Delay(fadeSeconds, Dispose);
        Get<Animator>()!
            .Play(
                range switch
                {
                    RANGE_TYPE.ALL => "TargetCursor_all_push",
                    RANGE_TYPE.PT => "TargetCursor_pt_push",
                    _ => "TargetCursor_push",
                }
            );
        onClick?.Invoke();
    }

    private const double fadeSeconds = 0.25;

    private const float overName = 62;
    private const float underName = 40;

    private Action? onClick;
    private RANGE_TYPE range;
    private IDisposable? fading;
}
