using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.SpeedRun;

/// <summary>The races against the clock that are held now. Nothing opens it; players see the best times of raids.</summary>
public sealed class SpeedRunScreen : ScreenBase
{
    /// <param name="speedRunVOs">Those of one period.</param>
    public void Initialize(List<SpeedRunVO> speedRunVOs)
    {
        this.speedRunVOs = speedRunVOs;
        bool isHeld = speedRunVOs.Count > 0;
        (_inOpenGO.Active, _inCloseGO.Active) = (isHeld, !isHeld);
        if (!isHeld)
            return;
        _term.Text = "期間  " + speedRunVOs[0].term_str;
        UpdateScrollView();
    }

    public void UpdateScrollView()
    {
        ClearList();
        foreach (var run in speedRunVOs)
            Dialogs.New<SpeedRunListItem>(_content).Initialize(run, OnClickRankingButton);
    }

    public void ClearList() => _content.ClearChildren();

    /// <summary>Shows who was fastest.</summary>
    public void OnClickRankingButton()
    {
        if (RankingMasterVO.GetRankingMaster((int)RankingVO.KIND.SPEED_RUN, "") is not { } ranking)
        {
            DialogManager.Open(ConfirmDialog.Build("確認", "存在しないランキングです。", null, "決定"));
            return;
        }
        App.proxy.rankingProxy.LoadRanking(ranking, speedRunVOs[0].code, 0, result =>
        {
            var screen = Dialogs.New<SpeedRunRankingScreen>();
            screen.Initialize(speedRunVOs, result, ranking);
            ScreenManager.Open(screen, behindHeader: false, backModal: true);
        });
    }

    /// <summary>A tap on a race leads nowhere yet.</summary>
    public void OnClickRankingButton(SpeedRunVO run) { }

    [Bound]
    private Label _term = null!;

    [Bound]
    private Node _content = null!,
        _inOpenGO = null!,
        _inCloseGO = null!;

    private List<SpeedRunVO> speedRunVOs = [];

    private void OnClickClose() => onReturnClick();
}
