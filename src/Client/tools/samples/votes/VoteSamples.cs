using System.Numerics;

namespace Orvane.Tools;

/// <summary>Four who stand for the vote, and how all players have voted.</summary>
public sealed class VotePageTopManagerSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["ranking"];

    protected override void Open(Stage stage)
    {
        page = OpenPage(stage, "votes/VotePageTopManager", "イベント", "");
        page.Find("LogoImageGO")!.SetAll("NameText | NoteText", "人気投票 | 本も人も、開いてみないと。");
        page.SetAll("TotalVoteAmountText | NextTargetText | ItemIcon | Cord", "64 | 100 | 1040_0001 | 0.64");
        page.FillRows(
            "VoteCharaScrollView",
            "VoteIcon | Name | VotedAmountText | Favourite",
            "face 3101 story_02 | オリエル | 30 | +",
            "face 3311 story_02 | ベッカ | 24 | -",
            "face 3103 story_01 | ガスパル | 10 | -",
            "face 3332 story_01 | セレス | 0 | -"
        );
    }

    public override void Enter(Stage stage, string state)
    {
        page.SetAll("VoteCharaScrollView | VoteRankingScrollView", "- | +");
        page.Find("RankingToggle")!.Get<Toggle>()!.IsOn = true;
        page.FillRows(
            "VoteRankingScrollView",
            "VoteIcon | RankingIcon | RankingText | Name | VotedAmountText",
            "chip 3311 win_R | controls/medal-1 |  | ベッカ | 48,210",
            "chip 3101 wait_R | controls/medal-2 |  | オリエル | 47,995",
            "chip 3332 wait_R | controls/medal-3 |  | セレス | 31,640",
            "chip 3103 wait_R | controls/medal-plain | 4 | ガスパル | 29,300"
        );
        var places = page.Find("VoteRankingScrollView")!;
        for (int i = 0; i < piles.Length; i++)
        {
            places[i].Find("Pile")!.Extent = new(132, piles[i]);
            places[i].Find("Top")!.Position += new Vector2(0, piles[i]);
        }
    }

    private static readonly int[] piles = [182, 130, 78, 52];

    private Node page = null!;
}

public sealed class VoteDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "votes/VoteDialog", "places/town");
        dialog.SetAll(
            "VoteIcon | Name | VotedAmountText | CurrentBuyNumText | LimitBuyNumText | RequireCurrencyNumText | BelongCurrencyNumText",
            "face 3103 story_02 | ガスパル | 10 | 12 | /46 | 12 | 46"
        );
        dialog.Find("Slider")!.Get<Slider>()!.Value = 12 / 46f;
    }
}
