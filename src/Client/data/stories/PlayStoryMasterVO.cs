using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A story that belongs to a fighter or a quest and can be watched again.</summary>
public class PlayStoryMasterVO
{
    public string code;
    public string group_code;
    public int sort_order;
    public string title;
    public string story_code;
    public int pair_kind;
    public string pair_kind_code;
    public List<PlayStoryKeyMasterVO> keys;
    public bool is_asmr;
    public int play_timing_kind;
    public string beginning_at;
    public string end_at;

    public enum PAIR_KIND
    {
        UNIT = 1,
        QUEST = 2,
    }

    public enum PLAY_TIMING_KIND
    {
        BUTTON = 0,
        HOME = 1,
    }

    /// <summary>The earliest time stands for no start. An unreadable one never comes.</summary>
    public DateTime Begging_At => beginning_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue);

    /// <summary>The earliest time stands for no end.</summary>
    public DateTime End_At => end_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue.AddTicks(1));

    public PAIR_KIND PairKind => (PAIR_KIND)pair_kind;

    public PLAY_TIMING_KIND PlayTimingKind => (PLAY_TIMING_KIND)play_timing_kind;

    public bool PlayHome => PlayTimingKind == PLAY_TIMING_KIND.HOME;

    /// <summary>Neither end belongs to the period.</summary>
    public bool isActive => IsAfterStart(App.Now) && IsBeforeEnd(App.Now);

    public bool IsUnLockALL => keys.TrueForAll(key => key.IsUnLock);

    /// <summary>One line for each condition that is still open.</summary>
    public string GetUnAchievedKeyText => string.Concat(keys.Where(key => !key.IsUnLock).Select(key => key.GetUnAchievedKeyText + "\n"));

    public bool IsPair(PAIR_KIND kind, string code) => kind == PairKind && code == pair_kind_code;

    private bool IsAfterStart(DateTime now) => Begging_At == DateTime.MinValue || Begging_At < now;

    private bool IsBeforeEnd(DateTime now) => End_At == DateTime.MinValue || End_At > now;
}
