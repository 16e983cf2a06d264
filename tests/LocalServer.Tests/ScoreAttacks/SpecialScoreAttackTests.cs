using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.ScoreAttacks;

public class SpecialScoreAttackTests
{
    private const string Lent = "code_unit_3419_01";
    private const string Dear = "code_unit_3101_01";
    private const string Limit = "code_score_option_0002_02";

    [Fact]
    public async Task A_party_with_a_lent_fighter_is_there_again_at_the_next_login()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players", new { os_type = 2 });
        await client.LogIn("device");
        Assert.Equal("イベント期間が終了しました", await client.Refused("parties/set_sp_score_attack_party", Party(Lent)));
        Open(test);
        await client.Post("parties/set_sp_score_attack_party", Party(Lent));

        Assert.Equal(
            "制限コストを超えている闘士が存在するため適用できません",
            await client.Refused("parties/set_sp_score_attack_party", Party(Dear))
        );
        await client.Refused("parties/set_sp_score_attack_party", Party("code_unit_9999_01"));

        await client.LogIn("device");
        var party = client.Player["all_parties"]!.Single(party => (int)party["kind"]! == 1012);
        var place = Assert.Single(party["party_units"]!);
        Assert.Equal((0, Lent, 1), ((int)place["unit_id"]!, (string?)place["unit_code"], (int)place["unit_index"]!));
        var member = Assert.Single(client.Player["current_sp_score_attack_members"]!);
        Assert.Equal((12, Limit), ((int)member["cost"]!, (string?)member["option_codes"]![0]));
    }

    [Fact]
    public async Task Parties_are_put_together_and_put_aside_within_the_limit()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        var wishes = JObject.FromObject(
            new
            {
                kind = 1012,
                kind_code = "",
                is_sp_score_attack = true,
                option_code = Limit,
            }
        );
        var answer = await client.Send(HttpMethod.Post, "parties/recommend", wishes);
        var codes = answer.Expect()[0]!["party_units"]!.Select(unit => (string)unit["unit_code"]!).ToArray();
        Assert.Equal(4, codes.Length);
        Assert.All(codes, code => Assert.InRange(Samples.Masters.Get("unit_masters", code).Number("cost"), 1, 12));

        var name = new
        {
            preset_kind = 5,
            party_preset_id = 0,
            unit_codes = codes,
            leader_index = 2,
        };
        var kept = await client.Post("party_preset/register_sp_score_attack_party", name);
        Assert.Equal(codes, kept["party_units"]!.Select(unit => (string)unit["unit_code"]!));
        var all = (await client.Ask("party_preset/get_preset_party_info", new { preset_kind = 5 })).Expect();
        Assert.True(JToken.DeepEquals(kept, Assert.Single(all)));
    }

    private static object Party(string unit) =>
        new
        {
            kind = 1012,
            unit_codes = new[] { "", unit, "", "" },
            leader_info = new { leader_index = 1, selected_passive_ability_code = (string?)null },
            option_codes = new[] { Limit },
        };

    /// <summary>Moves the clock to the next day on which it is open.</summary>
    private static void Open(TestServer test)
    {
        while (
            !Samples
                .On(test.Time.GetUtcNow().Date)
                .Get("score_attack_masters", "code_score_attack_0002")
                .IsOpen(test.Time.GetUtcNow().DateTime)
        )
            test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
    }
}
