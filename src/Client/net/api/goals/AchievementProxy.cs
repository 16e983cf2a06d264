using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Missions and the encyclopaedia's goals.</summary>
public sealed partial class AchievementProxy : BaseProxy
{
    /// <summary>Takes over how far the player has come, which many replies tell along with their own matter.</summary>
    /// <returns>The goals that the reply names.</returns>
    public List<AchievementVO> UpdateAchievement(JToken jsonData, string keyName = "updated_achievements")
    {
        var changed = DecodeAll<AchievementVO>(Find(jsonData, keyName));
        changed.ForEach(AddOrUpdateAchievement);
        if (changed.Count > 0)
            App.core.badgeVO?.UpdateAchievement();
        return changed;
    }

    /// <summary>The same for a reply that is a list: the goals stand in one of its things.</summary>
    public void UpdateByList(JToken reply)
    {
        foreach (var thing in reply)
            UpdateAchievement(thing);
    }

    public void AddOrUpdateAchievement(AchievementVO newAchievement)
    {
        MasterVO.Instance.AchievementMasterDic.Find(newAchievement.achievement_code)?.CacheReset();
        var achievements = App.core.playerVO.achievements;
        if (achievements.Find(known => known.achievement_code == newAchievement.achievement_code) is not { } known)
        {
            achievements.Add(newAchievement);
            return;
        }
        known.status = newAchievement.status;
        known.kind_amount = newAchievement.kind_amount;
    }

    public AchievementVO BuildAchievementVO(JToken json) => Decode<AchievementVO>(json);

    public List<AchievementVO> BuildAchievementVOs(JToken json) => DecodeAll<AchievementVO>(json);

    /// <summary>Gives the player the rewards, except experience, which the server tells as a total.</summary>
    public List<RewardItemVO> AddAchievementNoKeyRewards(JToken json)
    {
        var rewards = DecodeAll<RewardItemVO>(json);
        rewards.RemoveAll(static reward => reward.item_master?.kind == (int)ItemMasterVO.ITEM_KIND.PLAYER_EXP);
        rewards.ForEach(static reward => reward.AddToPlayer());
        return rewards;
    }
}
