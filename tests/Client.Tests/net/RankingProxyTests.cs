/*
 * Feeds written JSON to the ranking proxy's builders, without a server, and checks the places and
 * reward bands that come out, above all where the reply has nulls or gaps.
 */
using Newtonsoft.Json.Linq;
using Orvane.Proxy;
using Orvane.VO;

namespace Client.Tests.net;

public class RankingProxyTests
{
    [Fact]
    public void A_reply_becomes_places_that_know_what_was_ranked()
    {
        var reply = JObject.Parse(
            """{"self_ranking":null,"count":3,"rankings":[{"rank":1,"ranker_name":"灯守","value":"61500"}],"beginning_at":"2026/12/01 00:00:00","end_at":null}"""
        );
        // The reply names neither kind nor kind_code; both are handed in and must be found on each
        // place.
        var result = new RankingProxy().BuildRankingResultVO(reply, (int)RankingVO.KIND.SPEED_RUN, kindCode: "race");
        Assert.Null(result.self_ranking);
        Assert.Equal((3, "灯守", (int)RankingVO.KIND.SPEED_RUN), (result.count, result.rankings[0].ranker_name, result.rankings[0].kind));
        Assert.Equal("race", result.rankings[0].kind_code);
        // An end of null becomes DateTime.MinValue and not an error.
        Assert.Equal((new DateTime(2026, 12, 1), DateTime.MinValue), (result.beginning_at, result.end_at));
    }

    [Fact]
    public void A_band_without_things_has_an_empty_list()
    {
        // The second band has no items key at all, and its count must be 0.
        var reply = JArray.Parse(
            """[{"top_rank":1,"worst_rank":1,"items":[{"item_code":"a","amount":2}]},{"top_rank":2,"worst_rank":9}]"""
        );
        Assert.Equal([1, 0], new RankingProxy().BuildRankingRewardVOs(reply).Select(band => band.items.Count));
    }
}
