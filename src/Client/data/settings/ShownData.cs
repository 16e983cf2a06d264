/*
 * Remembers, in lists of codes or indexes, in numbers and in flags, what has been put before the
 * player. It all starts empty, 0 or false, so for a new player nothing counts as shown yet.
 */
namespace Orvane.Core;

/// <summary>What the player has already been shown.</summary>
public partial class ShownData : SavableSingleton<ShownData>, IPlayersOwn
{
    public List<string> building_item_codes_in_shop = [];
    public List<int> hp_guardian_indexes = [];
    public List<string> gacha_codes = [];
    public List<string> login_story_codes = [];
    public List<int> lock_break_bounty_categories = [];
    public bool lock_break_clan_achievement;
    /// <summary>
    /// HasNotShownTitle does not consult this list and stays false whatever it holds.
    /// </summary>
    public List<string> title_codes = [];
    public List<string> event_story_codes = [];
    public List<string> period_codes = [];
    public int questlist_event;
    public int questlist_kizuna;
    public int questlist_slope;
    public int questlist_raid;
    public int questlist_free;
    public int questlist_pvp;
    public int questlist_score_attack;
    public bool frist_asset_dl;
    public bool frist_login_bonus;

    /// <summary>New titles are never announced.</summary>
    public static bool HasNotShownTitle => false;
}
