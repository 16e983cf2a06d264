using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>How much of a unit's turn has passed. The engine tells it now and then; in between the gauge counts by itself.</summary>
public sealed class BattleATB(UnitVO a_unitVO)
{
    /// <summary>The gauge stands still.</summary>
    public bool stop { get; set; }

    /// <summary>Seconds of the turn that have passed.</summary>
    public float nowSec { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float nowPer { get; private set; }

    /// <summary>Takes over what the unit's record says, with the time that its message was on its way.</summary>
    public void SyncATBTimer()
    {
        double sinceMessage = Utils.UnixTime() - unitVO.unixTime / 1000 - (App.core.currentBattle?.unixTimeOffset ?? 0);
        leftMsecOnServer = unitVO.atb_total_msec + (int)(sinceMessage * 1000 * Stage.Current.Clock.Scale) - unitVO.until_next_turn;
        totalDeltaTime = 0;
    }

    public void UpdateATBTimer()
    {
        if (stop)
            return;
        totalDeltaTime += Stage.Current.Clock.Step * 1000;
        // The fastest have their first turn at once: no gauge runs for them. Of whom nothing is told yet it isn't known.
        if (unitVO.until_next_turn < 0 || unitVO.atb_total_msec <= 0)
        {
            nowPer = unitVO is { until_next_turn: 0, hasStun: false, unixTime: > 0 } ? 1 : 0;
            return;
        }
        float total = unitVO.atb_total_msec;
        float left =
            unitVO.hasStun ? total
            : unitVO.until_next_turn == 0 ? 0
            : Math.Clamp(total - leftMsecOnServer - totalDeltaTime, 0, total);
        nowPer = (total - left) / total;
        nowSec = nowPer * total / 1000;
    }

    public void Dispose() => stop = true;

    private readonly UnitVO unitVO = a_unitVO;
    private int leftMsecOnServer;
    private float totalDeltaTime;
}
