using Orvane.VO;

namespace Orvane.Battle;

/// <summary>A window after a battle: it is turned page by page, shows the report, and has a way back that is taken once.</summary>
public abstract class ResultWindow : Component
{
    /// <summary>It has a result to show.</summary>
    public bool GetResultFlg { get; private set; }

    /// <summary>A tap anywhere, or on the button. The report hides the page: it is closed before anything is turned.</summary>
    public void OnClick()
    {
        if (_battleReport.Node.Active)
        {
            _battleReport.OnClickClose();
            body.Reveal();
        }
        else
        {
            Turn();
        }
    }

    protected virtual void Turn()
    {
        if (body.state != BattleResult.ANIMATIONSTATE.ALL_END)
            body.Tap();
        else if (!body.IsTooSoon)
            Leave();
    }

    public virtual void OnClickReportButton()
    {
        if (result.battleReportVO is not { } report)
            return;
        _battleReport.Initialize(battle.battle_partyVOs, report, isRaid);
        _battleReport.Show();
    }

    protected BattleVO battle { get; private set; } = null!;

    protected BattleResultVO result => battle.battleResultVO;

    protected ResultBody body { get; set; } = null!;

    protected bool isRaid { get; set; }

    protected void Begin(BattleVO battleVO, Action<bool> returnMapCallBack, ResultBody body) =>
        (battle, this.returnMapCallBack, this.body, GetResultFlg) = (battleVO, returnMapCallBack, body, true);

    /// <summary>Once: the way back hands out what was won.</summary>
    protected void Leave()
    {
        var leave = returnMapCallBack;
        returnMapCallBack = null;
        leave?.Invoke(CountsAsWon);
    }

    /// <summary>The tap that turns the last page leads on, and no other is needed.</summary>
    protected IEnumerator<Wait> LeaveWhenRead()
    {
        yield return Wait.Until(() => body.IsRead);
        Leave();
    }

    /// <summary>Decides where the way back leads.</summary>
    protected virtual bool CountsAsWon => true;

    [Bound]
    private BattleReport _battleReport = null!;

    private Action<bool>? returnMapCallBack;
}
