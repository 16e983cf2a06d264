/*
 * Shows the player's total rank, score and contribution, the contribution of all players, and
 * pages of cards for the single cost limits. Initialize splits the total from the other results,
 * fills the texts and draws the first page. The arrows shift resultBoardItemStartIndex and draw
 * the cards anew from the stored list. Filling the board also changes state: CountLastBattle adds
 * the last battle's points to the player's contribution.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.SpecialScoreAttack;

/// <summary>Where the player stands, under each limit of cost and under all together, and what all players have reached.</summary>
public sealed class SpecialScoreAttackRankingBoard : Component
{
    public void Initialize(List<SpScoreAttackRankingResultVO> resultVOs, string scoreAttackCode)
    {
        // Without a total a blank result takes its place, so the lines below need no null checks.
        var total = resultVOs.Find(static result => result.is_total) ?? new SpScoreAttackRankingResultVO();
        notTotalResultList = [.. resultVOs.Where(static result => !result.is_total).OrderByDescending(static result => result.cost)];
        _crownImage.Node.Active = total.sp_crown_kind != 0;
        // With no sprite for the crown the present picture stays; the line above hides it when the
        // kind is 0.
        _crownImage.Picture = total.GetCrownSprite() ?? _crownImage.Picture;
        ShowTotalRankNumber(total.rank, isRankIn: total.sp_crown_kind != 0);
        // Called even when the player has no place and the number isn't shown, so the last battle
        // is counted in either case.
        int own = CountLastBattle(App.core.playerVO.ContributionTo(scoreAttackCode));
        bool hasPlace = total.rank > 0;
        _totalScoreText.Text = hasPlace ? Points(total.score, _totalScoreFontSize) : Nothing(_totalScoreFontSize);
        _ownContributionText.Text = hasPlace ? Points(own, _ownContributionFontSize) : Nothing(_ownContributionFontSize);
        int all = SpScoreAttackMemberVO.contribution_point;
        // TrimStart drops the leading space that Nothing puts before the dashes.
        _currentContributionText.Text =
            all != 0 ? Points(all, _currentContributionFontSize) : Nothing(_currentContributionFontSize).TrimStart();
        resultBoardItemStartIndex = 0;
        CreateRankingBoardItems();
    }

    /// <param name="isRankIn">He wears a crown for it.</param>
    public void ShowTotalRankNumber(int rank, bool isRankIn)
    {
        bool hasPlace = rank > 0;
        _noRecordObject.Active = !hasPlace;
        _rankNumberParent.Node.Active = _kuraiObject.Active = hasPlace;
        _rankNumberParent.Text = $"{rank}";
        _rankNumberParent.Colour = isRankIn ? _rankInColour : _usualColour;
    }

    /// <summary>Five cards at most, from the highest limit on.</summary>
    public void CreateRankingBoardItems()
    {
        _scoreItemParent.ClearChildren();
        // Emptied along with the nodes, or UpdateItemsSD would still call cards that have been
        // removed.
        notTotalResultBoardItems.Clear();
        foreach (var result in notTotalResultList.Skip(resultBoardItemStartIndex).Take(cards))
        {
            var card = Dialogs.New<SpecialScoreAttaclRankingBoardItem>(_scoreItemParent);
            card.Initialize(result);
            notTotalResultBoardItems.Add(card);
        }
        _scoreItemLeftButton.Active = resultBoardItemStartIndex > 0;
        // With 7 results, index 0 shows five cards and the right arrow, since 0 + 5 is below 7;
        // index 5 shows the last two and only the left arrow.
        _scoreItemRightButton.Active = resultBoardItemStartIndex + cards < notTotalResultList.Count;
    }

    public void OnClickScoreItemArrow(int offset)
    {
        // A negative offset goes back, a positive one forward.
        resultBoardItemStartIndex += offset;
        CreateRankingBoardItems();
    }

    /// <summary>Where nothing was won yet stands the leader of the party that is laid out for it.</summary>
    public void UpdateItemsSD() => notTotalResultBoardItems.ForEach(static card => card.UpdateSD());

    private const int cards = 5;
    private const int scorePerPoint = 1000;

    [Bound]
    private Label _totalScoreText = null!,
        _currentContributionText = null!,
        _ownContributionText = null!,
        _rankNumberParent = null!;

    [Bound]
    private Image _crownImage = null!;

    [Bound]
    private Node _scoreItemParent = null!,
        _scoreItemLeftButton = null!,
        _scoreItemRightButton = null!,
        _kuraiObject = null!,
        _noRecordObject = null!;

    [Bound]
    private string _pointWordText = "pt";

    [Bound]
    private int _totalScoreFontSize = 13,
        _ownContributionFontSize = 15,
        _currentContributionFontSize = 17;

    [Bound]
    private Colour _usualColour,
        _rankInColour;

    private readonly List<SpecialScoreAttaclRankingBoardItem> notTotalResultBoardItems = [];
    private List<SpScoreAttackRankingResultVO> notTotalResultList = [];
    private int resultBoardItemStartIndex;

    /// <summary>The server told the player's part at the login: each victory there since then counts once.</summary>
    private static int CountLastBattle(SpScoreAttackContributionVO own)
    {
        var battle = App.core.currentBattleVO;
        var fight = MasterVO.Instance.score_attack_battle_masters.Find(row => row.quest_code == battle?.quest_code);
        // The last battle counts only if it belongs to this contest and its result is still marked
        // as not yet added.
        if (
            fight?.GetScoreAttackTermMaster?.score_attack_code == own.score_attack_code
            && battle?.battleResultVO?.scoreAttackResultVO is { updatedPoint: true } result
        )
        {
            // Whole-number division: a final score of 12,999 adds 12 points.
            own.point += result.final_score / scorePerPoint;
            // Marks the battle as counted, so that filling the board again doesn't add it twice.
            result.updatedPoint = false;
        }
        return own.point;
    }

    private string Points(int points, int size) => $"{points:#,0}<size={size}>{_pointWordText}</size>";

    private string Nothing(int size) => $" --- <size={size}>{_pointWordText}</size>";
}
