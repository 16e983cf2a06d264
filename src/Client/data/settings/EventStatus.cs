using Orvane.VO;

namespace Orvane.Core;

/// <summary>What the player has already seen of each event.</summary>
public partial class EventStatus : SavableSingleton<EventStatus>, IPlayersOwn
{
    public Dictionary<string, EventStatusData> event_status_dic = [];

    /// <summary>The state of the event. One that has none yet, or comes round again, gets one in which all is new.</summary>
    public EventStatusData GetEventState(string code)
    {
        string round = MasterVO.Instance.event_masters?.Find(row => row.code == code)?.beginning_at ?? "";
        if (event_status_dic.TryGetValue(code, out var known) && (known.round == round || known.round.Length == 0))
        {
            known.round = round;
            return known;
        }
        // How it is played he remembers, and its film.
        return event_status_dic[code] = new()
        {
            round = round,
            knows_film = known is { knows_film: true } or { movie_view_flg_num: > 0 },
            tutorial_view_flg_num = known?.tutorial_view_flg_num ?? 0,
            vote_tutorial_view_flg_num = known?.vote_tutorial_view_flg_num ?? 0,
        };
    }

    /// <summary>The player has come there, by whatever way: it is no news any more.</summary>
    public void Visit(string code)
    {
        GetEventState(code).top_new_flg = false;
        Save();
    }

    /// <summary>Whether a page that comes once has been shown.</summary>
    public enum eViewFlgNum
    {
        NONE = 0,
        VIEW = 1,
        END_VIEW = 2,
    }

    /// <summary>What was seen of one event, and which of its locks have been shown opening.</summary>
    public partial class EventStatusData
    {
        /// <summary>When the event began that was seen; empty in what an older game has stored.</summary>
        public string round = "";

        /// <summary>The film was shown in an earlier round.</summary>
        public bool knows_film;

        public int movie_view_flg_num;
        public int dialog_view_flg_num;
        public int tutorial_view_flg_num;
        public int vote_tutorial_view_flg_num;
        public bool quest_new_flg = true;
        public int quest_new_lock_open_anim_num;
        public bool damage_ranking_new_flg = true;
        public bool damage_ranking_lock_open_anim_flg;
        public bool pvp_new_flg = true;
        public bool pvp_lock_open_anim_flg;
        public bool raid_new_flg = true;
        public bool raid_lock_open_anim_flg;
        public bool slope_new_flg = true;
        public bool slope_lock_open_anim_flg;
        public bool shop_new_flg = true;
        public bool gacha_new_flg = true;
        public int story_lock_open_anim_num;
        public bool top_new_flg = true;

        /// <summary>Below 0 until the result of its alliances was shown.</summary>
        public int clan_result_view_flg_num = -1;
    }
}
