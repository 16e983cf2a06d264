using Orvane.Core;
using Orvane.VO;

namespace Scenes.SpecialScoreAttack;

/// <summary>
/// Rewards that ask for two things at once. The steps that all players climb together stand on the left; the one that lies in the reading band shows
/// its rewards on the right, one for each border of the player's own score. Let go, the list comes to rest on a step.
/// </summary>
public sealed class SpecialScoreAttackContributionScrollView : Component
{
    public void Initialize(string eventCode)
    {
        var rows = MasterVO.Instance;
        string? section = rows.event_section_masters.Find(row => row.event_code == eventCode)?.code;
        var rewards = rows.event_section_reward_masters.FindAll(row => row.event_section_code == section);
        int own = App.core.playerVO.current_sp_score_attack_members.Sum(static member => member.score);
        var steps = rewards.ConvertAll(static row => row.total_contribution_point);
        int reached = steps.FindLast(static step => step <= SpScoreAttackMemberVO.contribution_point);
        nextContribution = reached > 0 ? reached : steps.DefaultIfEmpty().Min();
        CreateContributionCell([.. steps.Distinct()]);
        _rightGroup.Intialize(rewards, own, nextContribution);
        currentDrawPoint = nextContribution;
    }

    /// <summary>Scrolls to a step.</summary>
    public void OnClickCell(int pointNum) => _cumulativeContributionScrollTable.SetPosition(contributionPoints.IndexOf(pointNum));

    protected override void OnUpdate()
    {
        var table = _cumulativeContributionScrollTable;
        if (table.CellsCount() == 0)
            return;
        float position = table.CachedScrollRect.NormalizedPosition.Y;
        if (position == cumulativeVerticalNormalizedPosition)
        {
            if (!Stage.Pointer.IsDown)
                OnClickCell(currentDrawPoint);
            return;
        }
        cumulativeVerticalNormalizedPosition = position;
        int read = table.GetDrawCell(HeightOf(_upReferenceLine), HeightOf(_downReferenceLine))?._pointNum ?? currentDrawPoint;
        if (read == currentDrawPoint)
            return;
        currentDrawPoint = read;
        _rightGroup.UpdateRewardList(read);
    }

    [Bound]
    private SpecialScoreAttackContributionPointTable _cumulativeContributionScrollTable = null!;

    /// <summary>Between them a step is read.</summary>
    [Bound]
    private Node _upReferenceLine = null!,
        _downReferenceLine = null!;

    [Bound]
    private SpecialScoreAttackCotributionRewardRightGroup _rightGroup = null!;

    private List<int> contributionPoints = [];
    private float cumulativeVerticalNormalizedPosition = float.NaN;

    /// <summary>The step that is read now.</summary>
    private int currentDrawPoint;

    /// <summary>The step that is shown first: the last that was reached.</summary>
    private int nextContribution;

    private static float HeightOf(Node line) => line.ToStage(line.Rect.Centre).Y;

    private void CreateContributionCell(List<int> contributionPoints)
    {
        this.contributionPoints = contributionPoints;
        _cumulativeContributionScrollTable.Initialize(
            contributionPoints.ConvertAll(point => new SpecialScoreAttackContributionPointCellItemData
            {
                _pointNum = point,
                _onClickCell = OnClickCell,
            }),
            contributionPoints.Count(point => point < nextContribution)
        );
    }
}
