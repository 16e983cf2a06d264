/*
 * Checks the score attack: when its terms run, which options a player may combine, and which texts
 * the result screen shows. Most tests share the small master store below and differ in the clock,
 * which decides whether a normal term, the special term or neither is open. The result texts draw
 * on the logged-in player as well as on the battle result. The last test checks the sample content
 * itself for options that would count twice.
 */
using Orvane.Battle;
using Orvane.VO;

namespace Client.Tests.data.contests;

public class ScoreAttackTests
{
    /// <summary>
    /// The rows of attack n are out of order on purpose of the lookup: n2 stands before n1, with an
    /// undated and a misspelt row between them, so picking the next term by row order would go
    /// wrong.
    /// </summary>
    private const string Masters = """
        {
          "score_attack_masters": [
            { "code": "n", "kind": 1, "beginning_at": "2026/04/01 04:00", "end_at": "2026/05/01 04:00" },
            { "code": "s", "kind": 2, "beginning_at": "2026/04/10 04:00", "end_at": "2026/04/20 04:00" }
          ],
          "score_attack_term_masters": [
            { "code": "n2", "score_attack_code": "n", "beginning_at": "2026/04/08 04:00", "end_at": "2026/04/09 04:00" },
            { "code": "undated", "score_attack_code": "n" },
            { "code": "misspelt", "score_attack_code": "n", "beginning_at": "2026/04/31", "end_at": "?" },
            { "code": "n1", "score_attack_code": "n", "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/05 04:00" },
            { "code": "s1", "score_attack_code": "s", "beginning_at": "2026/04/10 04:00", "end_at": "2026/04/20 04:00", "option_group_code": "o" }
          ],
          "score_option_masters": [
            { "code": "a", "option_group_code": "o", "kind_group_code": "cost", "kind": 101, "kind_num": 60, "is_default": true },
            { "code": "b", "option_group_code": "o", "kind_group_code": "cost", "kind": 101, "kind_num": 45 },
            { "code": "c", "option_group_code": "o", "kind_group_code": "rule", "kind": 301, "kind_code": "r" }
          ],
          "tower_rule_choice_masters": [{ "code": "x", "group_code": "r", "rule_description": "回復が効かない。" }]
        }
        """;

    /// <summary>
    /// Both ends are strict: at 04:00:00 a term has not begun, one second later it has, and at its
    /// closing second it is over. A term counts as next only while its beginning lies in the
    /// future, so at the exact start of n2 it neither runs nor is next.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 04:00:00", false, "n2")]
    [InlineData("2026/04/01 04:00:01", true, "n2")]
    [InlineData("2026/04/05 03:59:59", true, "n2")]
    [InlineData("2026/04/05 04:00:00", false, "n2")]
    [InlineData("2026/04/08 04:00:00", false, null)]
    [InlineData("2026/04/08 04:00:01", true, null)]
    public void Neither_end_belongs_to_a_term_and_rows_without_times_never_run(string now, bool crowns, string? next)
    {
        using var world = new TestWorld(now, Masters);

        Assert.Equal(crowns, new ScoreAttackMemberVO { crown_kind = 4 }.IsPutCrown);
        Assert.Equal(crowns, new RankingVO { score_attack_crown_kind = 1 }.IsPutCrown);
        // Without a crown kind no crown is shown, whether a term runs or not.
        Assert.False(new ScoreAttackMemberVO().IsPutCrown);
        Assert.Equal(next, world.Masters.score_attack_masters[0].NextTerm?.code);
    }

    /// <summary>Read as 0, it would have been passed by every score.</summary>
    [Fact]
    public void An_answer_without_one_of_the_borders_is_refused() =>
        Assert.Throws<FormatException>(static () =>
            new ScoreAttackMemberVO().SetBorder(new() { ["highest_border"] = 30, ["keep_border"] = 10 })
        );

    /// <summary>
    /// The saved option a belongs to group cost, so choosing b there removes a and puts b at the
    /// end. If a is not among the chosen codes, b is simply added. Choosing c in group rule leaves
    /// a alone. On 2026/04/02 no special term is open, so nothing is removed and a stays beside b.
    /// </summary>
    [Theory]
    [InlineData("2026/04/11", "a x", "cost", "b", "x b")]
    [InlineData("2026/04/11", "x", "cost", "b", "x b")]
    [InlineData("2026/04/11", "a x", "rule", "c", "a x c")]
    [InlineData("2026/04/02", "a x", "cost", "b", "a x b")]
    public void An_option_takes_the_place_of_the_saved_one_of_its_group(
        string now,
        string chosen,
        string group,
        string option,
        string result
    )
    {
        using var world = new TestWorld(now, Masters);
        var member = new SpScoreAttackMemberVO { option_codes = ["a"] };
        List<string> codes = [.. chosen.Split(' ')];

        // The method edits the list it is handed and must leave the saved codes of the member
        // untouched, as the last assertion checks.
        member.UpdateOptionCode(group, option, codes);

        Assert.Equal(result, string.Join(' ', codes));
        Assert.Equal(["a"], member.option_codes);
    }

    [Fact]
    public void A_term_knows_its_options()
    {
        using var world = new TestWorld("2026/04/11", Masters);
        // The clock lies within s1, so the special term is not null here.
        var term = ScoreAttackTermMasterVO.OpenSpecialTerm!;

        Assert.Equal([60, 45], term.MaxCosts);
        Assert.Equal(["a"], term.GetDefaultOptionCodes);
        // The two cost options have no label. The rule option takes its text from the rule choice
        // whose group_code equals its kind_code, here "r".
        Assert.Equal([null, null, "回復が効かない。"], term.GetScoreOptionMasters.Select(option => option.GetLabel));
    }

    /// <summary>
    /// Each expected string holds the three texts of a line in the order of the enum, with nothing
    /// where a text is missing; "01:05||1500" has no middle one. Only the base and best lines group
    /// their thousands, and factors lose trailing zeros, as in "x 1". An unknown line name gives no
    /// texts instead of an error.
    /// </summary>
    [Theory]
    [InlineData("_baseText", "||12,000")]
    [InlineData("_timeText", "01:05||1500")]
    [InlineData("_aliveText", "3人|A|x 0.95")]
    [InlineData("_remainingHPText", "80%|B|x 1")]
    [InlineData("_optionRatioText", "||x 1.3")]
    [InlineData("_finalText", "||1234567")]
    [InlineData("_bestText", "||2,000,000")]
    [InlineData("_spBestText", "||0")]
    [InlineData("_totalText", "||4294967294")]
    [InlineData("_other", "||")]
    public void Each_line_of_the_result_has_its_texts(string line, string texts)
    {
        using var world = new TestWorld();
        var player = world.LogIn();
        player.score_attack_member.score = 2_000_000;
        // Two scores at the top of int add up to 4294967294, which a 32-bit sum could not hold.
        player.current_sp_score_attack_members = [new() { cost = 60, score = int.MaxValue }, new() { cost = 45, score = int.MaxValue }];
        var result = new ScoreAttackResultVO
        {
            remain_time_str = "01:05",
            clear_point = 12000,
            time_point = 1500,
            alive_unit_count = 3,
            death_penalty_rank_str = "A",
            death_penalty = 0.95,
            resthp_rate_ave = 80,
            resthp_penalty_rank_str = "B",
            resthp_penalty = 1,
            total_score_rate = 1.3,
            final_score = 1234567,
        };

        var shown = result.GetSelectTextDic(line);

        Assert.Equal(
            texts,
            string.Join('|', Enum.GetValues<ScoreAttackBattleResultText.TEXT_DIC_KEY>().Select(key => shown.GetValueOrDefault(key)))
        );
    }

    /// <summary>The cost limit brings its own option, and four fighters have at least four levels of special skill.</summary>
    [Fact]
    public void Each_number_of_a_composition_is_paid_once()
    {
        using var world = TestWorld.WithSamples();

        // A default option of kind max_cost would be counted on top of the one that the chosen
        // cost limit brings.
        Assert.DoesNotContain(world.Masters.score_option_masters, option =>
            option.is_default && option.kind == (int)ScoreOptionMasterVO.KINDS.max_cost
        );
        var compositions = world.Masters.score_option_masters.FindAll(static option =>
            ScoreOptionMasterVO.partyEditOptions.Contains(option.kind)
        );
        // The option group is part of the key, so different groups may repeat a kind and number,
        // but one group may not.
        Assert.Distinct(compositions.ConvertAll(static option => (option.option_group_code, option.kind, option.kind_num)));
    }
}
