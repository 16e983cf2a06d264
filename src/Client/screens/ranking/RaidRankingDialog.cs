/*
 * Lists the fastest companies of a raid, one row for each. Init wraps every TimeAttackRankingVO in
 * a RaidRankingListItemData, which presents the host as the ranked player and the company's total
 * time as the value. The row adds the two companions and keeps its company, so that a tap can open
 * RaidRankingDetailDialog with it.
 */
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Ranking;

/// <summary>Who has won a raid fastest, and with whom. A tap shows their parties.</summary>
public sealed class RaidRankingDialog : DialogBase
{
    /// <param name="result">None leaves it empty.</param>
    public void Init(string questName, TimeAttackRankingResultVO? result)
    {
        if (result is null)
            return;
        _title.Text = "レイドクエスト/" + questName;
        _myRanking.Text = result.player_rank;
        _scrollView.Fill(result.rankings.Select(static company => new RaidRankingListItemData(company)));
    }

    [Bound]
    private RaidRankingScrollView _scrollView = null!;

    [Bound]
    private Label _title = null!,
        _myRanking = null!;
}

/// <summary>The host stands for his company.</summary>
public sealed class RaidRankingListItemData(TimeAttackRankingVO ranking) : RankingPlaceData(PlaceOf(ranking))
{
    public TimeAttackRankingVO Ranking => ranking;

    public override string Value => Utils.ConvertMiliSecToTimeStringWithFewSec(ranking.total_time);

    private static RankingVO PlaceOf(TimeAttackRankingVO ranking)
    {
        // A company without a host still gets a row, with a blank record. The rank is then set to
        // the company's order, so a host's record that says 12 shows 1 if his company came first.
        var place = ranking.owner?.rankingVO ?? new();
        place.rank = ranking.order;
        return place;
    }
}

public sealed class RaidRankingListItem : RankingPlaceItem<RaidRankingListItemData>
{
    public override void UpdateContent(RaidRankingListItemData itemData)
    {
        base.UpdateContent(itemData);
        // Kept for OnClick, which must open the company shown last in this row; a tap therefore
        // needs UpdateContent to have run.
        ranking = itemData.Ranking;
        Show(_member1Face, _member1Npc, ranking.member1);
        Show(_member2Face, _member2Npc, ranking.member2);
    }

    public void OnClick()
    {
        var dialog = Dialogs.New<RaidRankingDetailDialog>();
        dialog.Init(ranking);
        DialogManager.Open(dialog);
    }

    [Bound]
    private ProfileFaceIcon _member1Face = null!,
        _member2Face = null!;

    /// <summary>Tells that the game has lent him.</summary>
    [Bound]
    private Node _member1Npc = null!,
        _member2Npc = null!;

    private TimeAttackRankingVO ranking = null!;

    private static void Show(ProfileFaceIcon face, Node npcMark, TimeAttackRankingMemberVO? member)
    {
        // Face and mark are set for a missing companion too, since the row may have shown another
        // company before. Initialize is left out then, as it needs a record.
        face.Node.Active = member is not null;
        npcMark.Active = member is { npc_flg: true };
        if (member is not null)
            face.Initialize(member.rankingVO, showRank: false);
    }
}

public sealed class RaidRankingScrollView : RankingPlaceScrollView<RaidRankingListItemData>;
