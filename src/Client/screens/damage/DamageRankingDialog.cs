using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.EventPage;

/// <summary>Who has dealt the greatest damage in a battle: around the player, or from the first on.</summary>
public sealed class DamageRankingDialog : DialogBase
{
    public static void Open(string questCode, TotalDamageRankingResultVO result)
    {
        var dialog = Dialogs.New<DamageRankingDialog>();
        dialog.Init(questCode, result);
        DialogManager.Open(dialog);
    }

    public void Init(string questCode, TotalDamageRankingResultVO result)
    {
        this.questCode = questCode;
        _scrollView.Fill(result.rankings.Select(static place => new DamageRankingListItemData(place)));
        if (result.ranking_view_type == (int)TotalDamageRankingResultVO.RANKING_VIEW_TYPE.ForAround)
            _scrollView.ShowOwn();
    }

    private void OnSelectTopToggle(bool on)
    {
        if (on)
            App.proxy.rankingProxy.TotalDamageRankingsTop(questCode, Refill);
    }

    private void OnSelectAroundToggle(bool on)
    {
        if (on)
            App.proxy.rankingProxy.TotalDamageRankingsAroundPlayer(questCode, Refill);
    }

    [Bound]
    private DamageRankingScrollView _scrollView = null!;

    private string questCode = "";

    private void Refill(string questCode, TotalDamageRankingResultVO result)
    {
        if (this != null)
            Init(questCode, result);
    }
}

public sealed class DamageRankingListItemData(TotalDamageRankingVO ranking) : RankingPlaceData(PlaceOf(ranking))
{
    public TotalDamageRankingVO Ranking => ranking;

    public override string Note => $"総戦闘力{ranking.ranking_members.Sum(static member => member.party_power):N0}";

    private static RankingVO PlaceOf(TotalDamageRankingVO ranking)
    {
        var place = ranking.owner?.rankingVO ?? new RankingVO();
        (place.rank, place.ranker_id, place.ranker_name) = (ranking.order, ranking.owner_id, ranking.owner?.name ?? "");
        place.score_attack_crown_kind = ranking.owner?.score_attack_crown_kind ?? 0;
        place.value = $"{ranking.total_damage:N0}";
        return place;
    }
}

/// <summary>A tap tells with whom the place was won.</summary>
public sealed class DamageRankingListItem : RankingPlaceItem<DamageRankingListItemData>
{
    public override void UpdateContent(DamageRankingListItemData itemData)
    {
        base.UpdateContent(itemData);
        shown = itemData.Ranking;
    }

    public void OnClick()
    {
        if (shown is null)
            return;
        var dialog = Dialogs.New<TotalDamageRankingDetailDialog>();
        dialog.Init(shown);
        DialogManager.Open(dialog);
    }

    private TotalDamageRankingVO? shown;
}

public sealed class DamageRankingScrollView : RankingPlaceScrollView<DamageRankingListItemData>;
