using Orvane.Core;

namespace Orvane.VO;

/// <summary>Something to reach, and the reward for it.</summary>
public partial class AchievementMasterVO : TerminableVO
{
    /// <summary>Daily goals begin anew at this hour, weekly ones on <see cref="REFLESH_WEEK"/>.</summary>
    public const int REFLESH_HOUR = 4;

    public const DayOfWeek REFLESH_WEEK = DayOfWeek.Monday;

    public string code;
    public string name;
    public int category;
    public int position;
    public string group_code;
    public string beginning_time;
    public string end_time;

    /// <summary>What has to be done: one of the kind constants.</summary>
    public int kind;

    public string kind_code;
    public int kind_amount;
    public string area_code;
    public string unit_code;
    public int requirement_kind;
    public List<AchievementRewardItemMasterVO> reward_item_masters;

    private AchievementVO? x_achievement;

    public static List<AchievementMasterVO> bookAchievements => MasterVO.Instance.achievement_masters.FindAll(row => row.ShowInBookScene);

    public static List<AchievementMasterVO> notBookAchievements =>
        MasterVO.Instance.achievement_masters.FindAll(row => !row.ShowInBookScene);

    public DateTime BeginingAT => beginningAt;

    public DateTime EndAt => endAt;

    /// <summary>Unlike availability, neither end belongs to the time in which it is open.</summary>
    public bool IsOpen
    {
        get
        {
            var now = App.Now;
            return BeginingAT < now && now < EndAt;
        }
    }

    public bool ShowInBookScene => category == (int)CATEGORY.BOOK;

    public bool IsMemorialCars => category == (int)CATEGORY.MEMORIAL_COLLECT_BONUS;

    public bool IsPremiumMission => requirement_kind == (int)REQUIREMENT_KIND.BATTLE_PASS_PURCHASED;

    /// <summary>The player's progress; searched again while there is none.</summary>
    public AchievementVO? achievement => x_achievement ??= App.core.playerVO.achievements.Find(row => row.achievement_code == code);

    public int status => achievement?.status ?? (int)AchievementVO.STATUS.UNACHIEVED;

    public int current_kind_amount => achievement?.kind_amount ?? 0;

    public string memorialCollectBonusStatusText
    {
        get
        {
            var reward = reward_item_masters[0];
            return MemorialCollectBonusData.GetUpStatusText(reward.GetItemMaster()!.kind_code, reward.amount);
        }
    }

    /// <summary>For when the player's progress record has been added or replaced.</summary>
    public void CacheReset() => x_achievement = null;

    public static void CachesReset() => MasterVO.Instance.achievement_masters.ForEach(row => row.CacheReset());
}
