using R3;

namespace Scenes.PvP;

/// <summary>Whether a duel's report is open. Nothing opens it; players see the report of <see cref="PvPResultManager"/>.</summary>
public sealed class PvPReportViewManager : Component
{
    public enum ReportState
    {
        Close = 0,
        Open = 1,
    }

    public ReadOnlyReactiveProperty<ReportState> CurrentReportState => currentReportState;

    private readonly ReactiveProperty<ReportState> currentReportState = new(ReportState.Close);
}
