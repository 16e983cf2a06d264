/*
 * Loads goals, claims their rewards and books them for the player. The ways to claim one, a
 * category, a group or a kind of goal differ in request and callback, but their replies all go
 * through TakeRewards, which updates the goals, adds the rewards and then takes over the player's
 * progress. CompleteList is the common request for those that also report which goals were
 * completed. By the time a callback runs, the rewards have been booked, so callers should only
 * show them.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// Looks goals up, and takes what they bring.
public sealed partial class AchievementProxy
{
    /// <summary>What a goal that was reached has brought; the player has it already.</summary>
    public sealed class AchievementReward
    {
        /// <summary>From events, by group. Null when there are none.</summary>
        public List<List<RewardItemVO>>? event_rewards;

        /// <summary>
        /// Empty when GetAchievementReward returns it; TakeRewards fills it in afterwards.
        /// </summary>
        public List<RewardItemVO> reward_items = [];

        public int rank;
    }

    public void LoadAchievements(Action callback, bool nonModalHide = false, AppLoader.ErrorCallback? errorCallback = null) =>
        loader.GetJSON(
            "/api/achievements.json",
            callback: reply =>
            {
                // The list lies under "achievements" here, so the key is named; TakeRewards calls
                // the same method without one.
                UpdateAchievement(reply, "achievements");
                if (Given(reply["displayable_bounties"]))
                    App.core.playerVO.TakeBounties(DecodeAll<BountyVO>(reply["displayable_bounties"]));
                callback();
            },
            errorCallback: errorCallback,
            nonModalHide: nonModalHide
        );

    /// <summary>The goals of the encyclopaedia.</summary>
    public void LoadBookAchievements(Action callback) => loader.GetJSON("/api/achievements/book.json", callback: reply =>
        {
            // Adds or updates goal by goal, so goals that are missing from this reply stay as they
            // are.
            BuildAchievementVOs(reply).ForEach(AddOrUpdateAchievement);
            callback();
        });

    public void Complete(AchievementVO achievementVO, Action<AchievementReward>? callback = null, bool is_memorial = false) =>
        loader.PostJSON($"/api/achievements/{achievementVO.id}/complete.json", new JObject { ["is_memorial"] = is_memorial }, reply =>
            callback?.Invoke(TakeRewards(reply))
        );

    /// <param name="callback">Gets the codes of what came, too.</param>
    public void CompleteAll(int category, Action<AchievementReward, List<string>>? callback) =>
        loader.PostJSON("/api/achievements/complete_all.json", new JObject { ["category"] = category }, reply =>
        {
            var reward = TakeRewards(reply);
            callback?.Invoke(reward, reward.reward_items.ConvertAll(static item => item.item_code));
        });

    /// <param name="group">A number goes as one; skills have groups with names.</param>
    public void CompleteGroup(string group, Action<List<AchievementMasterVO>, AchievementReward>? callback) =>
        CompleteList(
            "complete_all_by_group",
            "group_code",
            int.TryParse(group, CultureInfo.InvariantCulture, out int number) ? number : group,
            callback
        );

    /// <summary>
    /// The badge is updated after the callback, so it also counts what the callback has changed.
    /// </summary>
    public void CompleteKind(int kind, Action<List<AchievementMasterVO>, AchievementReward>? callback) =>
        CompleteList("complete_all_with", "kind", kind, callback, UpdateBadge);

    public void CompleteBooks(int kind, Action<List<AchievementMasterVO>, AchievementReward>? callback) =>
        CompleteList("complete_books", "kind", kind, callback, UpdateBadge);

    /// <summary>Gives the player what lies under "reward_items".</summary>
    public List<RewardItemVO> AddAchievementRewards(JToken json)
    {
        if (!Given(json["reward_items"]))
            return [];
        var rewards = AddAchievementNoKeyRewards(json["reward_items"]!);
        // Experience for the battle pass may open new steps there, so its badge is marked for an
        // update. The flag is only ever set here, not cleared. Rewards without master data are
        // passed over.
        if (rewards.Exists(static reward => reward.item_master?.kind == (int)ItemMasterVO.ITEM_KIND.BATTLE_PASS_EXP))
            App.core.playerVO.UpdateBattlePassBadgeFlag = true;
        return rewards;
    }

    /// <summary>
    /// Reads the rank and the event rewards but books nothing; a caller that wants the rewards
    /// given out needs TakeRewards.
    /// </summary>
    public AchievementReward GetAchievementReward(JToken json) =>
        new() { rank = (int)Required(json, "rank"), event_rewards = SetEventReward(json) };

    /// <summary>What the events have paid out, each for itself; null when none did.</summary>
    public List<List<RewardItemVO>>? SetEventReward(JToken json)
    {
        // Groups that are null are dropped, while an empty group stays and counts. A reply with
        // null and one group of two rewards gives one list of two; a reply with only nulls gives
        // null.
        var groups = Given(json["event_rewards"])
            ? json["event_rewards"]!.Where(static group => Given(group)).Select(DecodeAll<RewardItemVO>).ToList()
            : [];
        return groups.Count > 0 ? groups : null;
    }

    private static void UpdateBadge() => App.core.badgeVO?.UpdateAchievement();

    private AchievementReward TakeRewards(JToken reply)
    {
        UpdateAchievement(reply);
        var reward = GetAchievementReward(reply);
        reward.reward_items = AddAchievementRewards(reply);
        // AddAchievementRewards deals only with "reward_items", so the event rewards have to be
        // added to the player here, one by one.
        foreach (var earned in (reward.event_rewards ?? []).SelectMany(static group => group))
            earned.AddToPlayer();
        TakeProgress(reply);
        return reward;
    }

    /// <summary>
    /// The value is a JToken so that a number and a name can both be sent under the given key:
    /// group "12" goes out as 12, and a group that is no number as text.
    /// </summary>
    private void CompleteList(
        string action,
        string key,
        JToken value,
        Action<List<AchievementMasterVO>, AchievementReward>? callback,
        Action? afterwards = null
    ) => loader.PostJSON($"/api/achievements/{action}.json", new JObject { [key] = value }, reply =>
        {
            var reward = TakeRewards(reply);
            var rows = MasterVO.Instance.AchievementMasterDic;
            // A code that the master data does not know gives null, and OfType drops it on the
            // next line: three codes with one unknown give two goals. The rewards are not affected
            // by this.
            var completed = Required(reply, "achievement_codes").Select(code => rows.GetValueOrDefault((string)code!));
            callback?.Invoke([.. completed.OfType<AchievementMasterVO>()], reward);
            afterwards?.Invoke();
        });

    private static void TakeProgress(JToken reply)
    {
        var player = App.core.playerVO;
        // The new total from the server, so it replaces the old one. The next challenge is
        // replaced only if the reply has one; otherwise the player keeps the earlier one.
        player.rank_exp = (int)Required(reply, "rank_exp");
        if (Given(reply["next_challenge_achievement"]))
            player.next_challenge_achievement = Decode<AchievementVO>(reply["next_challenge_achievement"]!);
    }
}
