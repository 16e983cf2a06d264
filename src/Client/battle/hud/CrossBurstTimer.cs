using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>In battles with others: how long they may join a special skill, and what whoever joins next gains.</summary>
public sealed class CrossBurstTimer : Component
{
    /// <param name="left">Seconds.</param>
    /// <param name="whole">Milliseconds.</param>
    /// <param name="bonus">Per cent.</param>
    public void GaugeAction(float left, int whole, int bonus)
    {
        if (record.battleType != BattleVO.BattleType.RAID)
            return;
        Node.Active = left > 0 && bonus != 0 && whole * 0.001f >= left;
        if (!Node.Active)
            return;
        _nextBounusText.Text = $"×{bonus / 100f + 1}";
        int seconds = (int)MathF.Ceiling(left);
        _secText.Value = seconds;
        if (seconds > warningSeconds || seconds == lastWarning)
            return;
        _warning.Play("Xb_CT");
        lastWarning = seconds;
    }

    [Bound]
    private Label _nextBounusText = null!;

    [Bound]
    private NumberLabel _secText = null!;

    [Bound]
    private Animator _warning = null!;

    private const int warningSeconds = 3;

    private int lastWarning;

    private BattleVO record => field ??= Node.GetAbove<BattleUIManager>()!.record;
}
