/*
 * Looks up the recommendation for one term and cost limit, shows its description and lists its
 * parties. Choosing one hands it to the caller and closes the dialog.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>Parties that do well under a cost limit of the special score attack.</summary>
public sealed class SpScoreAttackRecommendDialog : DialogBase
{
    /// <param name="onClickApply">That party goes.</param>
    public void Initialize(string termMasterCode, int cost, Action<List<PartyVO>> onClickApply)
    {
        var rows = MasterVO.Instance;
        var recommendation = rows.score_attack_recommend_masters.Find(row => row.term_code == termMasterCode && row.cost == cost);
        _descriptionText.Text = recommendation?.description ?? "このコストのお手本は、まだありません。";
        // Without a recommendation the code compared is null, so a row that names one never
        // matches and the list stays empty beside the fallback text.
        foreach (var party in rows.recommend_party_masters.Where(row => row.recommend_code == recommendation?.code))
            Dialogs
                .New<SpScoreAttackRecommendPartyListItem>(_list.Content)
                .Initialize(party, parties =>
                {
                    // The party is handed over first, then the dialog closes.
                    onClickApply(parties);
                    Close();
                });
    }

    public void OnClickBack() => Close();

    [Bound]
    private Label _descriptionText = null!;

    [Bound]
    private ScrollView _list = null!;
}
