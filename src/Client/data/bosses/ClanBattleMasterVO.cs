using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A war between alliances. Before it begins the players choose theirs, unless they are assigned.</summary>
public class ClanBattleMasterVO : TerminableVO
{
    public string code;
    public string ranking_category_code;
    public string personal_ranking_category_code;
    public string select_beginning_at;
    public string select_end_at;
    public string story_code_before_select;
    public string close_at;
    public List<string> achievement_codes = [];

    /// <summary>The latest time until <see cref="select_beginning_at"/> has been read.</summary>
    public DateTime selectBeginningAsDate = DateTime.MaxValue;

    /// <summary>The earliest time until <see cref="select_end_at"/> has been read.</summary>
    public DateTime selectEndAsDate = DateTime.MinValue;

    private DateTime? keptCloseAt;

    /// <summary>The war that is fought, or whose result still shows; none between two wars.</summary>
    public static ClanBattleMasterVO? GetShowClanMaster =>
        MasterVO.Instance.clan_battle_masters.Find(static row => row.beginningAt <= App.Now && App.Now <= row.closeAt);

    /// <summary>The end of the time in which results show; without one they never do.</summary>
    public DateTime closeAt
    {
        get => keptCloseAt ??= close_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);
        set => keptCloseAt = value;
    }

    public DateTime select_beginning_at_date_time
    {
        get
        {
            if (selectBeginningAsDate == DateTime.MaxValue)
                selectBeginningAsDate = select_beginning_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);
            return selectBeginningAsDate;
        }
    }

    public DateTime select_end_at_date_time
    {
        get
        {
            if (selectEndAsDate == DateTime.MinValue)
                selectEndAsDate = select_end_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MaxValue);
            return selectEndAsDate;
        }
    }

    public bool isRandomClanBattle => string.IsNullOrEmpty(select_beginning_at) && string.IsNullOrEmpty(select_end_at);

    /// <summary>Whether the player may choose: his last login counts, not the present moment.</summary>
    public bool isAbleSelect
    {
        get
        {
            var login = App.core.playerVO.last_login_at_date_time;
            return !isRandomClanBattle && select_beginning_at_date_time <= login && login <= select_end_at_date_time;
        }
    }

    public List<ClanMasterVO> clanMasters => MasterVO.Instance.clan_masters.FindAll(row => row.event_code == code);

    public bool isClose() => endAt <= App.Now && App.Now <= closeAt;
}
