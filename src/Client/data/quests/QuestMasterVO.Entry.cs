using Orvane.Core;
using Orvane.Extensions;
using Rules.Formulas;

namespace Orvane.VO;

public partial class QuestMasterVO
{
    private const int noDailyLimit = 99999;

    public bool isCleared => Progress?.is_received_reward ?? false;

    public bool isCleardRequredQuest => requiredQuestMasters.TrueForAll(quest => quest.isCleared);

    public bool isWeeklyQuest => required_wdays is { Count: > 0 };

    public bool ableToEnterWeekly =>
        !isWeeklyQuest || QuestDays.IsOpen(required_wdays, App.Now, App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default));

    public bool ableToEnter => areaMaster.isOpen && IsAvailable() && ableToEnterWeekly && isCleardRequredQuest && !(only_once && isCleared);

    public bool isOpenArea => areaMaster.isDispOnWorld;

    /// <summary>It is meant for a higher rank than the player has.</summary>
    public bool IsAboveRank => recommended_rank > App.core.playerVO.rank;

    public int beginnerBonusRemainingCount => beginner_bonus_count_limit - (Progress?.beginner_bonus_count ?? 0);

    public bool isBeginnerBonus => beginnerBonusRemainingCount > 0;

    /// <summary>How often the quest can still be entered today. May be below 0.</summary>
    public int RestDailyCount => daily_count_limit == 0 ? noDailyLimit : daily_count_limit - (Progress?.daily_count ?? 0);

    public string RestDailyCountText => daily_count_limit == 0 ? "" : $"あと{RestDailyCount}回";

    private QuestVO? Progress => App.core.playerVO.quests?.Find(quest => quest.quest_code == code);

    /// <summary>The raids that can be joined today. Those of the four forces and of event stories have lists of their own.</summary>
    public static List<QuestMasterVO> GetRaidQuestVOs() =>
        MasterVO.Instance.quest_masters.FindAll(quest =>
            quest.isRaid
            && quest.kind is not ((int)KIND.INFLUENCE_RAID or (int)KIND.EVENT_STORY)
            && quest.IsAvailable()
            && quest.ableToEnterWeekly
        );
}
