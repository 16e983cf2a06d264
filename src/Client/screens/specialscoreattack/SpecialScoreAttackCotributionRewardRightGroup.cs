/*
 * Shows the rewards of one shared step as cells, one per border of the player's own score, and
 * marks those already earned. Intialize stores the rows and the score, scales the score bar and
 * copies the template cell for the first step. UpdateRewardList later refills or hides these same
 * cells for another step, matching them by border. A reward counts as earned when all players
 * together have reached the step and the player's own score has reached the border.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

/// <summary>The rewards of one step, with the player's own score beside them.</summary>
public sealed class SpecialScoreAttackCotributionRewardRightGroup : Component
{
    /// <param name="nextContribution">The step that is shown first.</param>
    public void Intialize(List<EventSectionRewardMasterVO> eventSectionRewardMasterVOs, int currentScore, int nextContribution)
    {
        this.eventSectionRewardMasterVOs = eventSectionRewardMasterVOs;
        this.currentScore = currentScore;
        // The highest border of all steps fills the bar, so its scale doesn't depend on the step
        // shown; with no rows it is 0.
        SetMyScore(eventSectionRewardMasterVOs.Select(static row => row.total_point).DefaultIfEmpty().Max());
        CreateRewardList(RowsOf(nextContribution));
    }

    public void SetMyScore(int maxPoint)
    {
        _myScoreText.Text = $"自己スコア({currentScore:#,0}pt)";
        // A score of 1,500 against a maximum of 6,000 fills 0.25, and a score above the maximum
        // stops at 1. Zero is caught first because dividing by it would give NaN or infinity.
        _currentScoreBar.Fill = maxPoint == 0 ? 0 : Math.Clamp((float)currentScore / maxPoint, 0, 1);
    }

    /// <summary>The cells stay while the steps change.</summary>
    public void CreateRewardList(List<EventSectionRewardMasterVO> rows)
    {
        foreach (var row in rows)
        {
            var copy = _rewardCellBase.Node.Copy(_rewardCellBase.Node.Parent!);
            copy.Active = true;
            var cell = copy.Get<SpecialScoreAttackContributionRewardCell>()!;
            cell.Initialize(row, currentScore, IsReached(row.total_contribution_point));
            specialScoreAttackContributionRewardCells.Add(cell);
        }
    }

    public void UpdateRewardList(int currentContributionPoint)
    {
        // RowsOf builds a new list, so the removal below leaves the stored rows untouched. With
        // borders 100, 100 and 300, the first cell for 100 takes the first row and the second cell
        // the other, while a cell for 500 is hidden.
        var rows = RowsOf(currentContributionPoint);
        foreach (var cell in specialScoreAttackContributionRewardCells)
        {
            var row = rows.Find(row => row.total_point == cell.BorderScore);
            cell.Node.Active = row is not null;
            if (row is null)
                continue;
            // Where two have the same border, each has a cell.
            rows.Remove(row);
            cell.UpdateRewardItem(row.items[0], IsReached(currentContributionPoint));
        }
    }

    /// <summary>Copied for each border of the player's own score.</summary>
    [Bound]
    private SpecialScoreAttackContributionRewardCell _rewardCellBase = null!;

    [Bound]
    private Label _myScoreText = null!;

    [Bound]
    private Image _currentScoreBar = null!;

    private readonly List<SpecialScoreAttackContributionRewardCell> specialScoreAttackContributionRewardCells = [];
    private List<EventSectionRewardMasterVO> eventSectionRewardMasterVOs = [];
    private int currentScore;

    private static bool IsReached(int step) => SpScoreAttackMemberVO.contribution_point >= step;

    private List<EventSectionRewardMasterVO> RowsOf(int step) =>
        [.. eventSectionRewardMasterVOs.Where(row => row.total_contribution_point == step).OrderBy(static row => row.total_point)];
}

/// <summary>The reward for one border.</summary>
public sealed class SpecialScoreAttackContributionRewardCell : Component
{
    public int BorderScore { get; private set; }

    /// <param name="isCompleteContribution">All players together have reached the step.</param>
    public void Initialize(EventSectionRewardMasterVO eventSectionRewardMasterVO, int currentScore, bool isCompleteContribution)
    {
        this.currentScore = currentScore;
        // Must come before UpdateRewardItem, which compares the score with BorderScore.
        SetBorderScoreText(eventSectionRewardMasterVO.total_point);
        // Only the first item is shown, so the row needs at least one.
        UpdateRewardItem(eventSectionRewardMasterVO.items[0], isCompleteContribution);
    }

    public void SetBorderScoreText(int total_point)
    {
        BorderScore = total_point;
        _borderScoreText.Text = $"{total_point:#,0}pt";
    }

    public void UpdateRewardItem(EventSectionRewardItemMasterVO itemMasterVO, bool isCompleteContribution)
    {
        // Made once and then only given new data, as the cell is reused when the step changes.
        if (itemIcon == null)
            itemIcon = Dialogs.New<CommonRewardItemIcon>(_iconParent);
        itemIcon.SetData(itemMasterVO.item_code, itemMasterVO.amount);
        _completeModal.Active = isCompleteContribution && currentScore >= BorderScore;
    }

    [Bound]
    private Label _borderScoreText = null!;

    [Bound]
    private Node _iconParent = null!;

    /// <summary>Lies over what the player has.</summary>
    [Bound]
    private Node _completeModal = null!;

    private CommonRewardItemIcon? itemIcon;
    private int currentScore;
}
