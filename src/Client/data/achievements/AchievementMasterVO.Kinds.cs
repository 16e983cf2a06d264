/*
 * Names the numbers that achievement rows carry as plain ints in kind, category and
 * requirement_kind. Goal kinds and categories are cast from the protocol's enums, so their values
 * follow it, while the requirement kinds are set here. The other half of the class compares its
 * fields with these names to sort achievements into the book, the collection bonuses and the
 * premium missions.
 */
using Rules.Protocol;

namespace Orvane.VO;

public partial class AchievementMasterVO
{
    /// <summary>
    /// The goal kinds are int constants, not an enum, so they compare with the kind field without a
    /// cast and can serve as case labels.
    /// </summary>
    public const int KIND_DEFAULT_CLEAR = (int)GoalKind.QuestCleared;
    public const int KIND_CLEAR_ALL_DAILY = (int)GoalKind.AllOfToday;
    public const int KIND_UNIT_SOUL_RANK = (int)GoalKind.SoulRankOf;
    public const int KIND_ENEMY = (int)GoalKind.Beaten;
    public const int KIND_SEEN_SKILL = (int)GoalKind.SkillSeen;
    public const int KIND_UNIT_HAVE_NUM = (int)GoalKind.Fighters;
    public const int KIND_UNIT_SOUL_HAVE_NUM = (int)GoalKind.FightersOfSoulRank;
    public const int KIND_UNIT_GRADE_HAVE_NUM = (int)GoalKind.FightersOfGrade;
    public const int KIND_UNIT_LEVEL = (int)GoalKind.FighterLevel;
    public const int KIND_UNIT_ROOM_EVENT = (int)GoalKind.RoomTalks;
    public const int KIND_BATTLE_WIN_NUM = (int)GoalKind.BattlesWon;
    public const int KIND_RAID_BATTLE_WIN_NUM = (int)GoalKind.RaidsWon;
    public const int KIND_SPEED_RUN = (int)GoalKind.SpeedRuns;
    public const int KIND_DEFEAT_ENEMY_IN_AREA = (int)GoalKind.BeatenInArea;
    public const int KIND_DEFEAT_ENEMY_IN_SCENARIO_RAID = (int)GoalKind.BeatenInStoryRaid;
    public const int KIND_DEFEAT_ENEMY_IN_HUNTING_RAID = (int)GoalKind.BeatenInHunt;
    public const int KIND_QUEST_CLEAR_NUM = (int)GoalKind.Quests;
    public const int KIND_EQUIP_PRODUCE_NUM = (int)GoalKind.WeaponsMade;
    public const int KIND_GACHA_NUM = (int)GoalKind.Draws;
    public const int KIND_AP_COUNT = (int)GoalKind.ApSpent;
    public const int KIND_CLAN_LIMIT_BREAK_COUNT = (int)GoalKind.ClanSpecials;
    /// <summary>
    /// Three goals on clan raids have similar names but separate protocol kinds: this one from
    /// ClanRaidEnemy, the count from ClanRaidEnemies and KIND_CLAN_RAID_KIND from ClanRaids.
    /// </summary>
    public const int KIND_CLAN_RAID_ENEMY = (int)GoalKind.ClanRaidEnemy;
    public const int KIND_CLAN_SHOW_LIMITBREAK = (int)GoalKind.ClanSpecialSeen;
    public const int KIND_CLAN_RAID_ENEMY_COUNT = (int)GoalKind.ClanRaidEnemies;
    public const int KIND_CLAN_RAID_KIND = (int)GoalKind.ClanRaids;
    public const int KIND_ACOUNT_LINK = (int)GoalKind.AccountLinked;
    public const int KIND_CHAT = (int)GoalKind.Chats;
    public const int KIND_HOME_TAP = (int)GoalKind.HomeTaps;
    public const int KIND_ICON_SETTING = (int)GoalKind.IconChosen;
    public const int KIND_MYPAGE_SETTING = (int)GoalKind.HomeFighterChosen;
    public const int KIND_ROOM_ITEM = (int)GoalKind.Furniture;
    /// <summary>
    /// Taken from FighterLevels, whereas KIND_UNIT_LEVEL comes from FighterLevel; the two are not
    /// interchangeable.
    /// </summary>
    public const int KIND_UNIT_LEVEL_UP = (int)GoalKind.FighterLevels;
    /// <summary>
    /// Not to be confused with KIND_UNIT_SOUL_RANK, which is SoulRankOf, or
    /// KIND_UNIT_SOUL_HAVE_NUM, which is FightersOfSoulRank.
    /// </summary>
    public const int KIND_UNIT_SOUL = (int)GoalKind.SoulRanks;
    public const int KIND_UNIT_GIFT = (int)GoalKind.GiftsToFighters;
    public const int KIND_FREE_QUEST_COUNT = (int)GoalKind.FreeQuests;
    public const int KIND_FREE_QUEST_KIND = (int)GoalKind.QuestsOfKind;
    public const int KIND_PVP_COUNT = (int)GoalKind.Duels;
    public const int KIND_HUNTING_COUNT = (int)GoalKind.Hunts;
    public const int KIND_RAID_HOST = (int)GoalKind.RaidsHosted;
    public const int KIND_RAID_JOIN = (int)GoalKind.RaidsJoined;
    public const int KIND_MEMORI_CARD = (int)GoalKind.Cards;
    public const int KIND_SCORE_ATTACK = (int)GoalKind.ScoreAttacks;

    public enum CATEGORY
    {
        DAILY = (int)GoalCategory.Daily,
        WEEKLY = (int)GoalCategory.Weekly,
        TOTAL = (int)GoalCategory.Total,
        BEGINNER = (int)GoalCategory.Beginner,
        /// <summary>
        /// Splits the achievements in two: rows of this category make up bookAchievements, and
        /// those of other categories notBookAchievements.
        /// </summary>
        BOOK = (int)GoalCategory.Book,
        EVENT_DAILY = (int)GoalCategory.DailyOfEvent,
        CLAN = (int)GoalCategory.Clan,
        EVENT = (int)GoalCategory.Event,
        /// <summary>
        /// The category that IsMemorialCars tests; MEMORIAL, taken from Album, does not satisfy it.
        /// </summary>
        MEMORIAL_COLLECT_BONUS = (int)GoalCategory.CollectBonus,
        MEMORIAL = (int)GoalCategory.Album,
        BATTLE_PASS = (int)GoalCategory.BattlePass,
    }

    public enum REQUIREMENT_KIND
    {
        /// <summary>
        /// Equals the default of an int, so a row that sets no requirement has none.
        /// </summary>
        NONE = 0,
        /// <summary>
        /// Decides IsPremiumMission on its own: a row in the BATTLE_PASS category whose requirement
        /// is NONE is not premium.
        /// </summary>
        BATTLE_PASS_PURCHASED = 1,
    }
}
