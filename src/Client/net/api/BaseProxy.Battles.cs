/*
 * Turns the JSON reply of a battle or quest into result objects and applies its effects on the
 * way. BuildBattleResultVO binds the plain fields, then passes the nested parts to the other
 * builders and hangs what they return on the result. Optional parts are mostly tested with Given
 * and passed over when missing. Building also changes shared state: the achievements, the player's
 * clan_buff_ratio, and the current matching room with its channel.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// What a battle or a quest brought.
public abstract partial class BaseProxy
{
    /// <summary>
    /// Call it once for a reply: a second call would repeat the achievement updates and open the
    /// next room's channel again.
    /// </summary>
    public BattleResultVO BuildBattleResultVO(JToken json)
    {
        App.proxy.achievementProxy.UpdateAchievement(json);
        var result = BuildVO<BattleResultVO>(json);
        // A battle may bring nothing.
        var reward = Given(json["reward"]) ? json["reward"]! : new JObject();
        // With the empty object as a stand-by the reward is still built, so readers get empty item
        // lists instead of a missing reward.
        result.reward = BuildBattleRewardVO(reward);
        // The key is asked for through Required, unlike the optional parts around it, but its
        // value may still be null.
        if (Given(Required(json, "battle_report")))
            result.battleReportVO = BuildBattleReportVO(json["battle_report"]!);
        if (Given(json["quest_result"]))
            result.questResultVO = BuildQuestResultVO(json["quest_result"]!);
        if (Given(json["score_attack_result"]))
            result.scoreAttackResultVO = BuildScoreAttackResultVO(json["score_attack_result"]!);
        if (Given(json["next_matching"]))
            result.next_matching = EnterNextRoom(json["next_matching"]!);
        if (Given(json["displayable_bounties"]))
            result.displayable_bounties = DecodeAll<BountyVO>(json["displayable_bounties"]);
        // Kept as raw JSON; whoever reads the result has to decode it.
        if (Given(json["units"]))
            result.units = json["units"];
        result.total_damage_rewards = DecodeGroups<RewardItemVO>(json["total_damage_rewards"]);
        result.sp_score_attack_rewards = DecodeGroups<RewardItemVO>(json["sp_score_attack_rewards"]);
        // Must come after BuildVO, which fills the clan_buff_ratio that is passed on here.
        result.clanAchievements = BuildClanAchievements(json, result.clan_buff_ratio);
        if (Given(json["event"]))
            result.event_master = Decode<EventMasterVO>(json["event"]!);
        if (Given(json["pvp_master"]))
            result.pvp_master = Decode<PvpMasterVO>(json["pvp_master"]!);
        App.core.playerVO.clan_buff_ratio = result.current_clan_buff_ratio;
        return result;
    }

    public BattleRewardVO BuildBattleRewardVO(JToken json)
    {
        var reward = BuildVO<BattleRewardVO>(json);
        reward.battleRewardItemVOs = BuildBattleRewardItems(json["items"]);
        reward.eventrewardItemVOs = DecodeGroups<RewardItemVO>(json["event_rewards"]);
        if (App.core.selectedPartyKind is (int)PartyVO.KINDS.PVP or (int)PartyVO.KINDS.PVP_EVENT)
        {
            // The kind stays chosen after a duel, and what is read next may know no such prizes.
            reward.winRewardItemVOs = BuildBattleRewardItems(json["win_items"]);
            reward.loseRewardItemVOs = BuildBattleRewardItems(json["lose_items"]);
        }
        return reward;
    }

    /// <summary>
    /// A table in the reply must be left out or be an object: a JSON null is a token too, so it
    /// would pass these tests and fail in the cast to JObject. Each of take, give and heal needs
    /// its count table beside it.
    /// </summary>
    public BattleReportVO BuildBattleReportVO(JToken json)
    {
        var report = new BattleReportVO();
        if (json["take"] is { } take)
            (report.takeDamages, report.takeDamagesCount) = (Counts(take), Counts(Required(json, "take-count")));
        if (json["give"] is { } give)
            (report.giveDamages, report.giveDamagesCount) = (Counts(give), Counts(Required(json, "give-count")));
        if (json["heal"] is { } heal)
            (report.heal, report.healCount) = (Counts(heal), Counts(Required(json, "heal-count")));
        if (json["damage_players"] is { } players)
            report.damagePlayers = Counts(players);
        report.players.AddRange((json["players_info"] ?? new JArray()).Select(BuildPlayerVOBase));
        return report;

        Dictionary<int, int> Counts(JToken table) => BuildBattleReportDictionary(table);
    }

    /// <summary>Numbers by the ids of units or players, in the order of the reply.</summary>
    public Dictionary<int, int> BuildBattleReportDictionary(JToken json)
    {
        var numbers = new Dictionary<int, int>();
        // The sign is dropped: {"12": -340, "15": 20} gives 12 → 340 and 15 → 20. Add throws if
        // two keys parse to the same id.
        foreach (var (id, number) in (JObject)json)
            numbers.Add(int.Parse(id, CultureInfo.InvariantCulture), Math.Abs((int)number!));
        return numbers;
    }

    /// <summary>
    /// Quest, rewards, area and mission rewards may be null in spite of their types, so readers
    /// must test them.
    /// </summary>
    public QuestResultVO BuildQuestResultVO(JToken json)
    {
        App.proxy.achievementProxy.UpdateAchievement(json);
        return new QuestResultVO
        {
            quest = (Given(json["quest"]) ? BuildVO<QuestVO>(json["quest"]) : null)!,
            rewards = (Given(json["reward"]) ? DecodeAll<RewardItemVO>(json["reward"]) : null)!,
            area = OpenedArea()!,
            first_mission_reward = MissionReward("first_mission_reward"),
            second_mission_reward = MissionReward("second_mission_reward"),
            third_mission_reward = MissionReward("third_mission_reward"),
        };

        // An area whose code the master data doesn't know counts as none opened.
        AreaVO? OpenedArea() =>
            Given(json["area"]) && BuildVO<AreaVO>(json["area"]) is var area && MasterVO.Instance.AreaMasterDic.Knows(area.area_code)
                ? area
                : null;

        RewardItemVO MissionReward(string key) => (Given(json[key]) ? Decode<RewardItemVO>(json[key]!) : null)!;
    }

    /// <summary>A list of lists; groups that are null are left out.</summary>
    protected static List<List<T>> DecodeGroups<T>(JToken? json)
        where T : class, new() => Given(json) ? [.. json.Where(static group => Given(group)).Select(DecodeAll<T>)] : [];

    /// <summary>
    /// Entries without a reward_item are dropped, so the list may be shorter than the one in the
    /// reply.
    /// </summary>
    private static List<BattleRewardItemVO> BuildBattleRewardItems(JToken? json) =>
        Given(json) ? [.. json.Where(static item => Given(item["reward_item"])).Select(Decode<BattleRewardItemVO>)] : [];

    private static ScoreAttackResultVO BuildScoreAttackResultVO(JToken json)
    {
        var result = BuildVO<ScoreAttackResultVO>(json);
        result.reward_items.AddRange(DecodeAll<RewardItemVO>(Required(json, "reward_items")));
        result.completed_quests.AddRange(DecodeAll<QuestVO>(Required(json, "completed_quests")));
        return result;
    }

    /// <summary>The members of a raid go on to the next room together.</summary>
    private static MatchingVO EnterNextRoom(JToken json)
    {
        var room = Decode<MatchingVO>(json);
        // The channel is opened before the room becomes the current one; if opening throws, the
        // former room stays current.
        App.proxy.fayeProxy.OpenMatchingCh(room.id);
        return App.core.currentMatchingVO = room;
    }

    private static List<ClanAchievement> BuildClanAchievements(JToken json, int clanBuffRatio)
    {
        var achievements = App.proxy.achievementProxy;
        // Done before the test for rewards, so that completed achievements are recorded even when
        // the reply brings no reward items.
        var completed = Given(json["completed_achievements"]) ? achievements.UpdateAchievement(json, "completed_achievements") : [];
        if (!Given(json["achievement_reward_items"]))
            return [];
        // Rewards and achievements are paired by position. With three reward groups and two
        // completed achievements, the third group gets an empty AchievementVO. The list is filled
        // at once, so AddAchievementNoKeyRewards runs one time for each group, not again whenever
        // the list is read.
        return
        [
            .. json["achievement_reward_items"]!.Select(
                (rewards, index) =>
                    new ClanAchievement
                    {
                        clan_buff_ratio = clanBuffRatio,
                        achievement = completed.ElementAtOrDefault(index) ?? new AchievementVO(),
                        reward_items = achievements.AddAchievementNoKeyRewards(rewards),
                    }
            ),
        ];
    }
}
