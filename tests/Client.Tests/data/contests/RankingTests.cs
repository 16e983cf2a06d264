/*
 * Checks how ranking rows are found, bound from JSON and turned into display text. The lookup and
 * score tests need a TestWorld, because they consult the ranking and tower masters; the label,
 * binding and best time tests work on the value objects alone.
 */
using Orvane.VO;

namespace Client.Tests.data.contests;

public class RankingTests
{
    private const string Masters = """
        {
          "ranking_masters": [{ "code": "a", "kind": 1 }, { "code": "b", "kind": 2 }, { "code": "c", "kind": 2 }],
          "tower_masters": [
            { "code": "t", "floors": [{ "steps": [{ "position": 1 }, { "position": 2 }] }, { "steps": [{ "position": 3 }, { "position": 4 }, { "position": 5 }] }] },
            { "code": "u", "floors": [{ "steps": [{ "position": 1 }] }, { "steps": [{ "position": 2 }] }] }
          ]
        }
        """;

    /// <summary>
    /// The kind decides before the code does: "a" is of kind 1, so asking for it with kind 2 gives
    /// b, the first row of kind 2. A kind without rows gives null even if the code exists.
    /// </summary>
    [Theory]
    [InlineData(2, "c", "c")]
    [InlineData(2, "a", "b")]
    [InlineData(2, "", "b")]
    [InlineData(3, "c", null)]
    public void A_ranking_is_found_by_code_or_else_the_first_of_its_kind(int kind, string code, string? found)
    {
        using var world = new TestWorld(masters: Masters);

        Assert.Equal(found, RankingMasterVO.GetRankingMaster(kind, code)?.code);
    }

    /// <summary>
    /// Kind 1 turns a running step position into floor and step: tower t has two steps on its first
    /// floor, so position 5 is the third on floor 2. An empty code reads like t, the first tower.
    /// Kind 2 takes milliseconds, and from an hour on it drops the fraction. Other kinds, such as
    /// 9, show the raw value.
    /// </summary>
    [Theory]
    [InlineData(1, "", "5", "Area 2-3")]
    [InlineData(1, "", "1", "Area 1-1")]
    [InlineData(1, "t", "2", "Area 1-2")]
    [InlineData(1, "u", "2", "Area 2-1")]
    [InlineData(2, "", "75123", "01:15.123")]
    [InlineData(2, "", "3723456", "1:02:03")]
    [InlineData(9, "", "75123", "75123")]
    public void A_score_reads_as_its_kind_asks(int kind, string code, string value, string score)
    {
        using var world = new TestWorld(masters: Masters);

        Assert.Equal(
            score,
            new RankingVO
            {
                kind = kind,
                kind_code = code,
                value = value,
            }.score
        );
    }

    [Theory]
    [InlineData("2021/12/28", "2022/01/04", "第3回（2021年12月28日〜2022年1月4日）")]
    [InlineData("2021/03/01", "2021/03/08", "第3回（2021年3月1日〜3月8日）")]
    public void The_second_year_stands_only_where_it_differs(string from, string to, string label) =>
        Assert.Equal(
            label,
            new RankingResultVO
            {
                count = 3,
                beginning_at = DateTime.Parse(from),
                end_at = DateTime.Parse(to),
            }.termLabel
        );

    [Fact]
    public void A_raid_party_binds_with_its_players()
    {
        var party = RecordBinder.Read<TotalDamageRankingVO>(
            """{ "total_damage": 5000000000, "owner_id": 2, "member_id_1": 3, "ranking_members": [{ "player_id": 3, "party_power": 7 }, { "player_id": 2, "name": "x" }] }"""
        );

        // The damage exceeds the range of int and needs 64 bits. Owner and members are found by
        // player id, not by their order in the list, and a place without an id gives null.
        Assert.Equal((5000000000, "x", 7, null), (party.total_damage, party.owner?.name, party.member1?.party_power, party.member2?.name));
    }

    [Fact]
    public void A_clan_ranking_fills_its_own_list_of_places()
    {
        var result = RecordBinder.Read<ClanRankingResultVO>("""{ "count": 2, "self_rankings": [{ "rank": 4 }] }""");

        Assert.Equal((2, 4), (result.count, Assert.Single(result.self_rankings).rank));
    }

    /// <summary>
    /// Zero means no run yet and has its own word. Fractions are cut, not rounded: 83500 ms is 83.5
    /// s and shows 01:23.
    /// </summary>
    [Theory]
    [InlineData(0, "無し")]
    [InlineData(59999, "00:59")]
    [InlineData(83500, "01:23")]
    [InlineData(3600000, "01:00")]
    public void A_race_shows_the_best_time_in_whole_seconds(int milliseconds, string text) =>
        Assert.Equal(text, new SpeedRunVO { best_time = milliseconds }.best_time_str);
}
