/*
 * Shows one ranked player's scores for each cost limit, with the total in a row of its own. Name
 * and face are filled at once from the ranking entry, while the scores are asked for by the
 * player's id and drawn when they arrive. Show splits the answer by is_total, and both parts are
 * drawn by the same kind of list item.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.ScoreAttack;

/// <summary>What somebody's score is made of: his best under each limit of cost.</summary>
public sealed class SpecialScoreAttackScoreInfoDialog : DialogBase
{
    public void Initialize(RankingVO rankingVO, ScoreAttackTermMasterVO scoreAttackTermMasterVO)
    {
        ShowPlayer(rankingVO);
        App.proxy.rankingProxy.LoadSpScoreAttackScoreInfos(
            scoreAttackTermMasterVO,
            rankingVO.ranker_id,
            scores =>
            {
                // The dialog may have been destroyed before the answer comes, and its labels must
                // not be touched then.
                if (this != null)
                    Show(scores);
            },
            isNeedDisplayUnit: false
        );
    }

    /// <summary>Who it is, is known before his scores.</summary>
    public void ShowPlayer(RankingVO rankingVO)
    {
        _faceIcon.Create(rankingVO, showRank: true);
        _playerNameText.Text = rankingVO.ranker_name;
    }

    public void Show(List<SpScoreAttackRankingResultVO> scores)
    {
        // If several rows are marked as total, the last one counts. With none, the total row keeps
        // what it showed before.
        if (scores.FindLast(static score => score.is_total) is { } total)
            _specialScoreAttackScoreInfoListItem.UpdateContent(new(total));
        // Totals are left out here, or they would stand in the list as well as below it.
        _specialScoreAttackScoreInfoScrollView.Initialize(
            [.. scores.Where(static score => !score.is_total).Select(static score => new SpecialScoreAttackScoreInfoListItemData(score))],
            fixedPosition: true
        );
    }

    [Bound]
    private Label _playerNameText = null!;

    [Bound]
    private ProfileFaceIconCreator _faceIcon = null!;

    [Bound]
    private SpecialScoreAttackScoreInfoScrollView _specialScoreAttackScoreInfoScrollView = null!;

    /// <summary>All limits together stand below the list.</summary>
    [Bound]
    private SpecialScoreAttackScoreInfoListItem _specialScoreAttackScoreInfoListItem = null!;
}

public sealed record SpecialScoreAttackScoreInfoListItemData(SpScoreAttackRankingResultVO spScoreAttackRankingResultVO);

public sealed class SpecialScoreAttackScoreInfoListItem : TableViewCell<SpecialScoreAttackScoreInfoListItemData>
{
    public override void UpdateContent(SpecialScoreAttackScoreInfoListItemData itemData)
    {
        var result = itemData.spScoreAttackRankingResultVO;
        _nameText.Text = result.is_total ? "合計" : $"コスト{result.cost}";
        // Only -1 means no score, so a score of 0 is printed as "0 pt" and -1 as "------ pt". For
        // the rank it is 0 that gives the dashes.
        _scoreText.Text = (result.score == -1 ? none : $"{result.score:#,0}") + " pt";
        _rankingText.Text = (result.rank == 0 ? none : $"{result.rank}") + " 位";
    }

    private const string none = "------";

    [Bound]
    private Label _nameText = null!,
        _scoreText = null!,
        _rankingText = null!;
}

public sealed class SpecialScoreAttackScoreInfoScrollView : TableViewController<SpecialScoreAttackScoreInfoListItemData>;
