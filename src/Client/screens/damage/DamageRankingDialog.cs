/*
 * Shows a damage ranking and lets the player switch between the places around him and those from
 * the top. Both toggles ask the ranking proxy and hand its answer to Refill, which runs Init
 * again, so the first filling and the later ones go the same way. Each ranking becomes the data of
 * one row, and a tap on a row opens the detail dialog for the ranking it last showed.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.EventPage;

/// <summary>Who has dealt the greatest damage in a battle: around the player, or from the first on.</summary>
public sealed class DamageRankingDialog : DialogBase
{
    /// <summary>
    /// The position is the index plus one: index 4 gives 5, a list from the top gives 1, and a
    /// player who isn't found gives 0. The quest code is kept because the toggles need it for their
    /// requests.
    /// </summary>
    public void Init(string questCode, TotalDamageRankingResultVO result)
    {
        this.questCode = questCode;
        _scrollView.Fill(result.rankings.Select(static place => new DamageRankingListItemData(place)));
        _emptyDescription.Active = IsAroundPlayer(result) && result.rankings.Count == 0;
        // His own place comes first, and not the one before.
        _scrollView.SetPlayerPosition(GetDrawIndex(result) + 1);
    }

    /// <summary>The place from which on the list is shown; -1 when the player has none around which it could be.</summary>
    public static int GetDrawIndex(TotalDamageRankingResultVO result) =>
        IsAroundPlayer(result) ? result.rankings.FindIndex(static place => place.owner_id == App.core.playerVO.id) : 0;

    private void OnSelectTopToggle(bool on)
    {
        // A call with false means that the toggle was left, and must not ask for a list.
        if (!on)
            return;
        PalySlideSE();
        _emptyDescription.Active = false;
        App.proxy.rankingProxy.TotalDamageRankingsTop(questCode, Refill);
    }

    private void OnSelectAroundToggle(bool on)
    {
        if (!on)
            return;
        PalySlideSE();
        App.proxy.rankingProxy.TotalDamageRankingsAroundPlayer(questCode, Refill);
    }

    [Bound]
    private DamageRankingScrollView _scrollView = null!;

    /// <summary>Says that the player has no place yet.</summary>
    [Bound]
    private Node _emptyDescription = null!;

    private string questCode = "";

    private static void PalySlideSE() => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SLIDE);

    private static bool IsAroundPlayer(TotalDamageRankingResultVO result) =>
        result.ranking_view_type == (int)TotalDamageRankingResultVO.RANKING_VIEW_TYPE.ForAround;

    private void Refill(string questCode, TotalDamageRankingResultVO result)
    {
        // The answer may come after the dialog is gone; nothing on it may be touched then.
        if (this != null)
            Init(questCode, result);
    }
}

public sealed class DamageRankingListItemData(TotalDamageRankingVO ranking) : RankingPlaceData(PlaceOf(ranking))
{
    public TotalDamageRankingVO Ranking => ranking;

    public override string Note => $"総戦闘力{ranking.ranking_members.Sum(static member => member.party_power):N0}";

    /// <summary>
    /// Static because it runs for the base constructor's argument, before there is an instance.
    /// Rank, id, name and value come from the ranking row; without an owner the name is empty and
    /// the crown 0.
    /// </summary>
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
        // Nothing is kept until UpdateContent has run.
        if (shown is null)
            return;
        var dialog = Dialogs.New<TotalDamageRankingDetailDialog>();
        dialog.Init(shown);
        DialogManager.Open(dialog);
    }

    private TotalDamageRankingVO? shown;
}

public sealed class DamageRankingScrollView : RankingPlaceScrollView<DamageRankingListItemData>;
