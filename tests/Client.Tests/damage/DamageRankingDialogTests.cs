/*
 * Checks where the list of a damage ranking begins and what its rows show. Result builds the
 * server's answer, TotalDamageRanking.ShowDialog opens the dialog with it, and half a second of
 * play lets the list lay itself out before nodes and labels are read. The login must come first,
 * because Result takes the player's id and favourite unit from App.core.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.EventPage;

namespace Client.Tests.damage;

public class DamageRankingDialogTests : GameTest
{
    private const TotalDamageRankingResultVO.RANKING_VIEW_TYPE Around = TotalDamageRankingResultVO.RANKING_VIEW_TYPE.ForAround;
    private const TotalDamageRankingResultVO.RANKING_VIEW_TYPE Top = TotalDamageRankingResultVO.RANKING_VIEW_TYPE.ForTop;

    /// <param name="own">The row of the player; -1 when he is not among them.</param>
    /// <param name="first">The row that the list begins with.</param>
    [Theory]
    [InlineData(Around, 20, 7, 7, false)]
    [InlineData(Around, 20, -1, 0, false)]
    [InlineData(Around, 0, -1, 0, true)]
    [InlineData(Top, 20, 7, 0, false)]
    [InlineData(Top, 0, -1, 0, false)]
    public void Around_the_player_it_begins_with_him_and_only_there_it_says_that_he_has_no_place(
        TotalDamageRankingResultVO.RANKING_VIEW_TYPE view,
        int count,
        int own,
        int first,
        bool isMissed
    )
    {
        SampleGame.LogIn();
        TotalDamageRanking.ShowDialog("", Result(view, count, own));
        Play(0.5);
        var list = Stage.Root.GetBelow<DamageRankingScrollView>()!;
        // An empty list has no cell whose height could be asked for, and the expected offset is 0
        // anyway. Otherwise a row is its height plus the gap to the next.
        float row = count == 0 ? 0 : list.GetCellHeightAtIndex(0) + list.spacingHeight;
        Assert.Equal((first * row, isMissed), (list.Node.Get<ScrollView>()!.Content.Position.Y, IsShown("EmptyNote")));
    }

    [Fact]
    public void Of_whom_the_server_tells_nothing_only_the_damage_is_shown_and_the_others_come_after_him()
    {
        SampleGame.LogIn();
        var result = Result(Top, 3, own: 0);
        // The second row keeps its damage but loses its members, so its name is empty. The third
        // must still appear with its own name, which shows that one incomplete row does not end
        // the list.
        result.rankings[1].ranking_members = [];
        TotalDamageRanking.ShowDialog("", result);
        Play(0.5);
        var rows = Stage.Root.GetAllBelow<DamageRankingListItem>();
        // The label groups its digits, so the commas are taken out before the comparison.
        Assert.Equal(
            ["1000 P1", "1000 ", "1000 P3"],
            rows.Select(static row => $"{Text(row, "ValueText")} {Text(row, "NameText")}".Replace(",", ""))
        );
    }

    private static string Text(DamageRankingListItem row, string label) => row.Node.Find(label)!.Get<Label>()!.Text;

    /// <summary>
    /// Builds count rows of equal damage with places from 1. Rows of others get distinct negative
    /// ids, -1 for the first and -20 for the twentieth, to keep them apart from the player's; with
    /// own at -1 no row is his.
    /// </summary>
    private static TotalDamageRankingResultVO Result(TotalDamageRankingResultVO.RANKING_VIEW_TYPE view, int count, int own) =>
        new()
        {
            ranking_view_type = (int)view,
            rankings =
            [
                .. Enumerable
                    .Range(0, count)
                    .Select(index => (Index: index, Id: index == own ? App.core.playerVO.id : -1 - index))
                    .Select(static place => new TotalDamageRankingVO
                    {
                        order = place.Index + 1,
                        owner_id = place.Id,
                        total_damage = 1000,
                        ranking_members =
                        [
                            new()
                            {
                                player_id = place.Id,
                                name = $"P{place.Index + 1}",
                                favorite_unit_code = App.core.playerVO.favorite_unit_code,
                                title_code = "",
                            },
                        ],
                    }),
            ],
        };
}
