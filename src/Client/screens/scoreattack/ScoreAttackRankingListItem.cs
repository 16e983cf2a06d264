/*
 * Carries one place of a ranking into its row and decides which way leads from there to the
 * winner's party or scores. The data object adds the kind of contest, the category and the term to
 * the shared place data. UpdateContent picks the button from these and keeps the data, and the
 * click handlers pass it to the dialog they open.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.ScoreAttack;

/// <param name="isScoreInfo">The place counts all limits of cost together.</param>
/// <param name="cost">The category.</param>
public sealed class ScoreAttackRankingListItemData(
    RankingVO place,
    bool isSpecialScoreAttack,
    bool isScoreInfo,
    int cost,
    ScoreAttackTermMasterVO term
) : RankingPlaceData(place)
{
    public readonly bool isSpecialScoreAttack = isSpecialScoreAttack;
    public readonly bool isScoreInfo = isScoreInfo;
    public readonly int cost = cost;
    public readonly ScoreAttackTermMasterVO scoreAttackTermMasterVO = term;

    /// <summary>
    /// No crowns in the special contest; elsewhere the base class decides.
    /// </summary>
    public override Picture? Crown => isSpecialScoreAttack ? null : base.Crown;
}

/// <summary>One place of a contest, with the way to those who won it.</summary>
public sealed class ScoreAttackRankingListItem : RankingPlaceItem<ScoreAttackRankingListItemData>
{
    public override void UpdateContent(ScoreAttackRankingListItemData itemData)
    {
        base.UpdateContent(itemData);
        data = itemData;
        // With data from the ranking dialog, one button is left: the party in a class contest, the
        // party for one limit in the special contest, and the scores where all limits are counted
        // together.
        _partyButton.Active = !itemData.isSpecialScoreAttack;
        _specialScoreAttackPartyButton.Active = itemData is { isSpecialScoreAttack: true, isScoreInfo: false };
        _scoreInfoButton.Active = itemData.isScoreInfo;
    }

    public void OnClickPartyButton()
    {
        var dialog = Dialogs.New<RankingPartyDialog>();
        dialog.Initialize(data.rankingVO!);
        DialogManager.Open(dialog);
    }

    public void OnClickSpecialScoreAttackPartyButton()
    {
        var dialog = Dialogs.New<SpecialScoreAttackPartyDialog>();
        // The cost tells the dialog which limit is meant. The button is hidden for the sum, so the
        // sum's category 0 is not passed from there.
        dialog.Initialize(data.rankingVO!, data.cost);
        DialogManager.Open(dialog);
    }

    public void OnClickSpecialScoreAttackScoreInfoButton()
    {
        var dialog = Dialogs.New<SpecialScoreAttackScoreInfoDialog>();
        // The sum belongs to no single limit, so the whole term is passed instead of a cost.
        dialog.Initialize(data.rankingVO!, data.scoreAttackTermMasterVO);
        DialogManager.Open(dialog);
    }

    [Bound]
    private Node _partyButton = null!,
        _specialScoreAttackPartyButton = null!,
        _scoreInfoButton = null!;

    private ScoreAttackRankingListItemData data = null!;
}

public sealed class ScoreAttackRankingScrollView : RankingPlaceScrollView<ScoreAttackRankingListItemData>;
