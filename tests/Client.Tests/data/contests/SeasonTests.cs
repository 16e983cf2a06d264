/*
 * Checks the seasonal systems: vote rewards, battle passes, bonuses from collected cards and the
 * voices of a card. The tests on votes and passes share the master store below, and the clock
 * picks the running pass. Pass and bonus objects are changed step by step and read again, so these
 * tests also show that derived values follow later changes.
 */
using Orvane.VO;

namespace Client.Tests.data.contests;

public class SeasonTests
{
    /// <summary>
    /// The vote rewards stand out of order, at 100, 10 and 50 points, so the next one has to be
    /// found by points and not by position. The broken pass stands before the feast of the same
    /// kind.
    /// </summary>
    private const string Masters = """
        {
          "vote_reward_masters": [
            { "code": "c", "vote_code": "becca", "total_point": 100 }, { "code": "a", "vote_code": "becca", "total_point": 10 },
            { "code": "b", "vote_code": "becca", "total_point": 50 }, { "code": "x", "vote_code": "oriel", "total_point": 1 }
          ],
          "battle_pass_masters": [
            { "code": "spring", "kind": 1, "required_exp": 100, "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/30 04:59:59" },
            { "code": "broken", "kind": 2, "beginning_at": "soon" },
            { "code": "feast", "kind": 2, "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" }
          ],
          "battle_pass_reward_masters": [
            { "battle_pass_code": "spring", "level": 1, "items": [{}] }, { "battle_pass_code": "spring", "level": 2, "items": [{}, {}] },
            { "battle_pass_code": "spring", "level": 3, "items": [{}] }, { "battle_pass_code": "spring", "level": 1, "is_payment": true, "items": [{}] },
            { "battle_pass_code": "spring", "level": 2, "is_payment": true, "items": [{}] }, { "battle_pass_code": "spring", "level": 3, "is_payment": true, "items": [{}, {}] }
          ]
        }
        """;

    /// <summary>
    /// The next reward is the lowest one strictly above the votes: 10 votes have already earned a,
    /// so b at 50 comes next. Past the highest there is null.
    /// </summary>
    [Theory]
    [InlineData("becca", 0, "a")]
    [InlineData("becca", 10, "b")]
    [InlineData("becca", 99, "c")]
    [InlineData("becca", 100, null)]
    public void The_next_reward_needs_more_votes_than_the_last(string target, int votes, string? reward)
    {
        using var world = new TestWorld(masters: Masters);
        Assert.Equal(reward, VoteRewardMasterVO.GetNextVoteRewardMaster(target, votes)?.code);
        // Having no rewards left and having no rewards at all are different answers: a target
        // without rows throws.
        Assert.Throws<InvalidOperationException>(() => VoteRewardMasterVO.GetNextVoteRewardMaster("nobody", votes));
    }

    /// <summary>
    /// The opening second belongs to a pass. The row with the unreadable beginning is passed over
    /// and does not hide the feast. If no pass of a kind runs, its code is an empty string, not
    /// null.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 04:59:59", "", "")]
    [InlineData("2026/04/01 05:00:00", "spring", "feast")]
    [InlineData("2026/04/08 05:00:00", "spring", "")]
    public void One_pass_of_each_kind_runs(string now, string normal, string limited)
    {
        using var world = new TestWorld(now, Masters);
        Assert.Equal((normal, limited), (BattlePassMasterVO.CurrentBattlePassCode, BattlePassMasterVO.CurrentLimitedBattlePassCode));
    }

    /// <summary>
    /// A level takes 100 experience, rounded down, so 399 gives level 3. The free rows up to there
    /// hold 1 + 2 + 1 = 4 items, and the 2 of level 2 are already received, which leaves 2. A
    /// payment adds the paid rows with 1 + 1 + 2 = 4 and makes 6. Level 10 adds nothing, since the
    /// rows end at level 3.
    /// </summary>
    [Fact]
    public void Levels_come_with_experience_and_rewards_with_levels()
    {
        using var world = new TestWorld(masters: Masters);
        var pass = new BattlePassVO { battle_pass_code = "spring", received_rewards = [new BattlePassReceivedRewardVO { level = 2 }] };
        Assert.Equal(0, pass.unrecivedRewardsNum);

        pass.EditableExp = 99;
        Assert.Equal(0, pass.level);
        pass.EditableExp = 399;
        Assert.Equal((3, 2), (pass.level, pass.unrecivedRewardsNum));
        pass.payment_log_id = 1;
        Assert.Equal(6, pass.unrecivedRewardsNum);

        pass.EditableExp = 1000;
        Assert.Equal((10, 6), (pass.level, pass.unrecivedRewardsNum));
    }

    /// <summary>
    /// The scale depends on the status: HP is divided by 100 and cut to four places, so 0.019 gives
    /// 0.0001, while the critical and silence ratios are multiplied by 10.
    /// </summary>
    [Theory]
    [InlineData("total_hp", 1.25, MemorialCollectBonusVO.STATUS.HP, 0.0125)]
    [InlineData("total_hp", 0.019, MemorialCollectBonusVO.STATUS.HP, 0.0001)]
    [InlineData("total_critical_ratio", 0.5, MemorialCollectBonusVO.STATUS.CRITICAL, 5.0)]
    [InlineData("total_silence_resistance_ratio", 0.5, MemorialCollectBonusVO.STATUS.SILENCE, 5.0)]
    public void Collected_cards_raise_what_they_name(string name, double value, MemorialCollectBonusVO.STATUS status, double bonus)
    {
        using var world = new TestWorld();
        var collected = new MemorialCollectBonusVO();
        // Reading the totals once before the update makes sure that a later change still reaches
        // them.
        _ = collected.TotalCollectBonusDic;
        collected.UpdateCollectBonus(name, (decimal)value);

        Assert.Equal((decimal)bonus, collected.TotalCollectBonusDic[status]);
        // The update may touch the named status only; the other totals stay 0.
        Assert.Single(collected.TotalCollectBonusDic.Values, total => total != 0);
    }

    [Fact]
    public void Voices_of_a_card_follow_their_talk()
    {
        using var world = new TestWorld(
            masters: """
            {
              "memory_masters": [{ "code": "m", "talk_units": [{ "unit_code": "a" }, { "unit_code": "b" }] }],
              "voice_masters": [
                { "unit_code": "a", "kind": 226, "continue_order": 2, "number": "a2" }, { "unit_code": "b", "kind": 226, "continue_order": 1, "number": "b1" },
                { "unit_code": "a", "kind": 226, "continue_order": 1, "number": "a1" }, { "unit_code": "a", "kind": 228, "number": "second picture" }
              ]
            }
            """
        );
        var card = world.Masters.memory_masters[0];

        // Voices are sorted by continue_order first and by the order of the talk's units second:
        // a1 and b1 share order 1, and a stands before b. The flag switches from voices of kind
        // 226 to those of kind 228.
        Assert.Equal(["a1", "b1", "a2"], card.GetVoiceMasters(false).Select(voice => voice.number));
        Assert.Equal(["second picture"], card.GetVoiceMasters(true).Select(voice => voice.number));
        // A card without a date gives an empty text.
        Assert.Equal("", card.GetCreateDay);
    }
}
