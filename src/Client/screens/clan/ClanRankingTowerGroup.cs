/*
 * Switches one panel between the ranking of the alliances and that within the player's own. The
 * personal result is fetched when first needed and kept in personalRanking; CreatePersonalTower
 * draws either of its two views from it, the top 50 or the places around the player. The button
 * flips showTop50InInvidualRanking and draws again without a new request. Say writes the caption
 * and the note for an empty list in each case. The row classes below add the points and their
 * icon.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.InfluenceBattle;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Clan;

/// <summary>How the alliances stand, or who has done most within the player's own.</summary>
public sealed class ClanRankingTowerGroup : Component
{
    /// <param name="rankings">The first ahead.</param>
    public void ShowClanRanking(List<ClanRankingVO> rankings)
    {
        _clanRankingContents.Node.Active = true;
        _individual.Active = false;
        _clanRankingContents.Initialize(rankings);
        // Without a war to show, the ranking counts as complete. The note about counting is meant
        // for a war that is there but not available, and is seen just when the list is empty.
        bool isCounted = ClanBattleMasterVO.GetShowClanMaster is not { } war || war.IsAvailable();
        Say("同盟ランキング", rankings.Count == 0, isCounted ? "ランキングが存在しません" : "ランキングを集計中です");
    }

    public void ShowPersonalRanking()
    {
        _clanRankingContents.Node.Active = false;
        _individual.Active = true;
        SetTop50ButtonLabel();
        // A result that is already there is drawn at once, so going back and forth between the
        // rankings sends no further request.
        if (personalRanking is not null)
            CreatePersonalTower();
        else if (RankingMasterVO.GetRankingMaster((int)RankingVO.KIND.CLAN_PERSONAL, "") is { } ranking && App.core.playerVO.belongToClan)
            App.proxy.rankingProxy.LoadEventRankingResult(ranking.kind, App.core.playerVO.clan_code, "-1", results =>
            {
                // Stored before the test, so an answer that comes after the player has turned to
                // the alliances is kept for the next visit. It is drawn now if the personal view
                // is still open.
                personalRanking = results[0];
                if (this != null && _individual.Active)
                    CreatePersonalTower();
            });
        else
        {
            // Who belongs to no alliance finds both views empty.
            personalRanking = new() { rankings = [], self_rankings = [] };
            CreatePersonalTower();
        }
    }

    public void OnClickTop10Button()
    {
        // Works during loading too: the flag and the label change at once, and the answer is then
        // drawn in the view chosen last.
        showTop50InInvidualRanking = !showTop50InInvidualRanking;
        SetTop50ButtonLabel();
        if (personalRanking is not null)
            CreatePersonalTower();
    }

    private const int top = 50;
    private const string aroundMe = "同盟内貢献度ランキング -自分の順位周辺-";
    private const string notRanked = "同盟貢献度を所持してないため、ランキングに参加していません。";

    [Bound]
    private InfluencePictureManager _clanRankingContents = null!;

    [Bound]
    private Node _individual = null!;

    [Bound]
    private ClanIndividualRankingScrollView _individualRankingScrollView = null!;

    [Bound]
    private Label _top10ButtonLabel = null!,
        _rankingDescText = null!,
        _notPersonalText = null!;

    private bool showTop50InInvidualRanking = true;
    private RankingResultVO? personalRanking;

    private void CreatePersonalTower()
    {
        // Of 60 places 50 are shown, of 12 all 12. The places around the player are taken as they
        // come, without a limit.
        var places = showTop50InInvidualRanking ? personalRanking!.rankings.Take(top) : personalRanking!.self_rankings;
        _individualRankingScrollView.Fill(places.Select(static place => new ClanIndividualRankingListItemData(place)));
        // Comes after Fill, since the player's own row has to be in the list before the view can
        // go to it.
        if (!showTop50InInvidualRanking)
            _individualRankingScrollView.ShowOwn();
        Say(
            showTop50InInvidualRanking ? "クラン内貢献度ランキング -TOP50-" : aroundMe,
            !places.Any(),
            showTop50InInvidualRanking ? "ランキングが存在しません。" : notRanked
        );
    }

    /// <summary>The button's label, which names the view that a tap leads to.</summary>
    private void SetTop50ButtonLabel() => _top10ButtonLabel.Text = showTop50InInvidualRanking ? "▶自分周辺の順位を見る" : "▶TOP50を見る";

    /// <summary>
    /// The note is written each time but is visible just when the list is empty.
    /// </summary>
    private void Say(string caption, bool isEmpty, string note)
    {
        _rankingDescText.Text = caption;
        _notPersonalText.Node.Active = isEmpty;
        _notPersonalText.Text = note;
    }
}

/// <summary>
/// Puts the ranker_power_text of a place into the note of its row; the rest comes from the base
/// class.
/// </summary>
public sealed class ClanIndividualRankingListItemData(RankingVO place) : RankingPlaceData(place)
{
    public override string Note => rankingVO!.ranker_power_text;
}

public sealed class ClanIndividualRankingListItem : RankingPlaceItem<ClanIndividualRankingListItemData>
{
    protected override void OnCreated()
    {
        base.OnCreated();
        // The icon is the same for each place, so it is set once when the row is created and not
        // with its data.
        _clanPtIcon.SetItemIcon(ClanMasterVO.PointItem);
    }

    /// <summary>What is counted.</summary>
    [Bound]
    private ItemIconBase _clanPtIcon = null!;
}

public sealed class ClanIndividualRankingScrollView : RankingPlaceScrollView<ClanIndividualRankingListItemData>;
