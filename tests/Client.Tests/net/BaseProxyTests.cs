/*
 * Checks how the proxies turn JSON answers into records and into changes of the player's state.
 * Each test works in a small TestWorld whose master data is written out as JSON, logs in, hands
 * parsed JSON to a proxy and looks at the returned record or at world.Core. Login comes first
 * because the proxies write into the state of the logged-in player.
 */
using Client.Tests.data;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.VO;

namespace Client.Tests.net;

public sealed class BaseProxyTests : IDisposable
{
    /// <summary>
    /// Unit "a" has to be among the masters because the units in the tests carry that code. xUnit
    /// makes a new world for each test and disposes of it afterwards.
    /// </summary>
    private readonly TestWorld world = new(masters: """{ "unit_masters": [{ "code": "a" }] }""");

    public BaseProxyTests() => world.LogIn();

    [Fact]
    public void Single_values_go_into_a_record_and_leave_the_rest_of_it_alone()
    {
        var item = new ItemVO("rice", 3) { created_at = "then" };
        // The number goes from 3 to 5 and the code becomes "tea", while null leaves "then" in
        // place. The array and the unknown key are passed over without an exception.
        BaseProxy.json2vo(item, JObject.Parse("""{ "num": 5, "created_at": null, "item_code": "tea", "extra": [1], "unknown": 1 }"""));
        Assert.Equal(("tea", 5, "then"), (item.item_code, item.num, item.created_at));
        // A value that cannot be read as a number is not passed over like null; it throws.
        Assert.Throws<FormatException>(() => BaseProxy.json2vo(item, JObject.Parse("""{ "num": "many" }""")));
    }

    [Fact]
    public void A_unit_that_the_player_has_is_brought_up_to_date_and_a_new_one_is_added()
    {
        var owned = world.Own("""{ "id": 4, "unit_code": "a", "job_level": 1 }""");
        var proxy = App.proxy.unitProxy;
        // The unit is found by id 4 and changed in place, so whoever already holds it sees job
        // level 2. The answer may leave out the unit code; an id not yet owned, like 5, is added
        // at the end.
        Assert.Same(owned, proxy.UpdateUnitVO(JObject.Parse("""{ "id": 4, "job_level": 2 }""")));
        proxy.UpdateUnitVO(JObject.Parse("""{ "id": 5, "unit_code": "a" }"""));
        Assert.Equal(2, owned.job_level);
        Assert.Equal([4, 5], world.Core.unitVOs.Select(unit => unit.id));
    }

    [Fact]
    public void A_result_leaves_out_what_is_null_and_keeps_its_groups()
    {
        var result = App.proxy.battleProxy.BuildBattleResultVO(
            JObject.Parse(
                """
                {
                  "won": true, "current_clan_buff_ratio": 7,
                  "battle_report": { "take": { "3": -40, "1": 5 }, "take-count": { "3": 2, "1": 1 } },
                  "reward": { "money": 9, "items": [{ "kind": 0, "reward_item": null }, { "kind": 1, "reward_item": { "item": { "num": 2 } } }] },
                  "total_damage_rewards": [[{ "item": { "num": 1 } }, null, { "item": { "num": 2 } }], null, [{ "item": { "num": 3 } }]]
                }
                """
            )
        );
        // Keys keep the order of the JSON, 3 before 1, and damage of -40 is stored as 40.
        Assert.Equal([3, 1], result.battleReportVO.takeDamages.Keys);
        Assert.Equal(40, result.battleReportVO.takeDamages[3]);
        Assert.Equal(1, Assert.Single(result.reward.battleRewardItemVOs).kind);
        // Nulls are dropped on both levels: the first group keeps 2 of its 3 entries, the null
        // group vanishes, and the last keeps 1.
        Assert.Equal([2, 1], result.total_damage_rewards.Select(group => group.Count));
        // Building the result also has a side effect: the ratio is written to the player.
        Assert.Equal(7, world.Core.playerVO.clan_buff_ratio);
    }

    [Fact]
    public void Each_skill_rises_for_itself_and_one_without_that_level_goes_to_the_top()
    {
        // This test needs skill masters that the shared world lacks, so it brings its own.
        using var school = new TestWorld(
            masters: """
            {
              "unit_masters": [{ "code": "a" }],
              "active_ability_level_masters": [{ "level": 1, "required_exp": 10 }, { "level": 10, "required_exp": 10 }],
              "active_ability_masters": [
                { "code": "a4", "group_code": "a", "level": 4 }, { "code": "a10", "group_code": "a", "level": 10 },
                { "code": "b6", "group_code": "b", "level": 6 }, { "code": "b7", "group_code": "b", "level": 7 },
                { "code": "b10", "group_code": "b", "level": 10 }
              ]
            }
            """
        );
        school.LogIn();
        var unit = school.Own(
            """{ "id": 4, "unit_code": "a", "active_abilities": [{ "active_ability_code": "a4" }, { "active_ability_code": "b6" }] }"""
        );
        // Each skill looks for its level plus 1 in its own group. From a4 that is 5, which group a
        // lacks, so it goes to a10; from b6 it is 7, which exists, so b7 is taken and not b10.
        App.proxy.unitTradeProxy.updateActiveAbilities(unit, 1);
        Assert.Equal(["a10", "b7"], unit.active_abilities.Select(skill => skill.active_ability_code));
    }

    public void Dispose() => world.Dispose();
}
