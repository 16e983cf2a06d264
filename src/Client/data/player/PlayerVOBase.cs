using Orvane.Core;
using Orvane.Extensions;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>What every player may see of a player.</summary>
public class PlayerVOBase : BaseVO, IRecordHooks
{
    public string name;
    public string display_id;
    public int rank;
    public string last_accessed_at;
    public string last_login_at;
    public int guild_id;
    public string guild_name;

    public string favorite_unit_code;
    public string home_unit_code;
    public int group;
    public string clan_code;
    public int clan_point;
    public int clan_contribution_point;
    public int world_boss_reward_point;
    public bool inspected;
    public bool ready;
    public bool ghost;
    public string title_code;

    /// <summary>The birth year; 0 while the player has not entered it.</summary>
    public int age_yaer;

    public int age_months;
    public bool chat_ban_flg;
    public string created_at;

    /// <summary>Which crown picture the player wears, counted from 1; 0 for none.</summary>
    public int score_attack_crown_kind;

    public string team_code;
    public DateTime lastLoginAtAsDate = DateTime.MaxValue;

    /// <summary>The name for a text with tags: it may look like one, and is none.</summary>
    public string NameInTexts => name?.Untagged() ?? "";

    public PlayerRankMasterVO? master => MasterVO.Instance.PlayerRankMasterDic.GetValueOrDefault(rank);

    /// <summary>What the units of one party may cost together.</summary>
    public virtual int max_unit_cost => master?.max_unit_cost ?? 0;

    /// <summary>Up to here stamina comes back by itself.</summary>
    public int max_ap => master?.max_ap ?? 0;

    public DateTime last_login_at_date_time => last_login_at.ToDateTimeOnce(ref lastLoginAtAsDate);

    /// <summary>Who waits at home: the fighter whom the player has chosen, or his favourite while he has chosen none.</summary>
    public string HomeFighter => string.IsNullOrEmpty(home_unit_code) ? favorite_unit_code ?? "" : home_unit_code;

    public bool belongToClan => !string.IsNullOrEmpty(clan_code);

    /// <summary>An event with clans runs, and the player has joined none of them.</summary>
    public bool notSelectCurrentClanYet
    {
        get
        {
            var current = MasterVO.Instance.event_masters.Find(row => row.IsAvailable());
            return current is not null
                && App.core.playerVO.rank >= App.core.gameInfoVO.unlock_clan_rank
                && !MasterVO.Instance.clan_masters.Exists(clan => clan.event_code == current.code && clan.code == clan_code);
        }
    }

    public string favoriteUnitChipPath
    {
        get
        {
            Utils.Log(favorite_unit_code);
            return UnitMasterVO.ChipPath(favorite_unit_code, false);
        }
    }

    public string favorite_icon_path => UnitMasterVO.FaceIconImagePath(favorite_unit_code);

    public bool IsPutCrown => score_attack_crown_kind != 0 && MasterVO.Instance.score_attack_term_masters.Exists(term => term.IsOpen);

    public void UpdateGuildInfo(int guildId, string guildName)
    {
        guild_id = guildId;
        guild_name = guildName;
    }

    public virtual void OnBeforeSerialize() { }

    public virtual void OnAfterDeserialize() { }
}
