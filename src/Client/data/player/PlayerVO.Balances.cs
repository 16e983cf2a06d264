using Orvane.Core;
using Orvane.Extensions;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>The server decides every balance. Between its answers the client only lets stamina come back and keeps the caps.</summary>
public partial class PlayerVO
{
    /// <summary>Premium currency, given and bought. A lower value takes from the given part first.</summary>
    public int power
    {
        get => free_power + paid_power;
        set => (free_power, paid_power) = paid_power < value ? (value - paid_power, paid_power) : (0, value);
    }

    public bool IsMaxAp => ap >= max_ap;

    /// <summary>Clearing it lets the server's text count again.</summary>
    public DateTime? nextApRecoveryAt
    {
        get => field ??= next_ap_recovery_at.ToDateTime(DateTime.MinValue);
        set;
    }

    /// <summary>Gives one point when its time has come. Called each second while stamina is not full.</summary>
    public void UpdateAp()
    {
        if (!IsMaxAp)
            (ap, nextApRecoveryAt) = Stamina.Recover(ap, max_ap, nextApRecoveryAt!.Value, App.Now, SecondsPerAp);
    }

    /// <summary>Call it before stamina is spent or its limit rises: leaving the full state starts the timer, while a running one goes on.</summary>
    public void UpdateNextApRecovery()
    {
        if (IsMaxAp)
            nextApRecoveryAt = App.Now.AddSeconds(SecondsPerAp);
    }

    public int GetRecoveryAPSeconds() => Stamina.SecondsUntilFull(ap, max_ap, SecondsPerAp);

    /// <summary>Cuts what rewards have lifted above the game's caps.</summary>
    public void Normalize()
    {
        var caps = App.core.gameInfoVO;
        ap = Math.Min(ap, caps.max_ap);
        bpr.Value = Math.Min(bpr.Value, caps.max_bp);
        ebpr.Value = Math.Min(ebpr.Value, caps.max_ebp);
        money = Math.Min(money, caps.limit_money);
    }

    private static int SecondsPerAp => App.core.gameInfoVO.recover_ap_interval_seconds;
}
