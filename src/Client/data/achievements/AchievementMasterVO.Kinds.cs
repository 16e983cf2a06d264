namespace Orvane.VO;

public partial class AchievementMasterVO
{
    public const int KIND_DEFAULT_CLEAR = 1;
    public const int KIND_CLEAR_ALL_DAILY = 2;
    public const int KIND_UNIT_SOUL_RANK = 10;
    public const int KIND_ENEMY = 11;
    public const int KIND_SEEN_SKILL = 12;
    public const int KIND_UNIT_HAVE_NUM = 20;
    public const int KIND_UNIT_SOUL_HAVE_NUM = 21;
    public const int KIND_UNIT_GRADE_HAVE_NUM = 22;
    public const int KIND_UNIT_LEVEL = 23;
    public const int KIND_UNIT_ROOM_EVENT = 24;
    public const int KIND_BATTLE_WIN_NUM = 30;
    public const int KIND_RAID_BATTLE_WIN_NUM = 31;
    public const int KIND_SPEED_RUN = 32;
    public const int KIND_DEFEAT_ENEMY_IN_AREA = 33;
    public const int KIND_DEFEAT_ENEMY_IN_SCENARIO_RAID = 34;
    public const int KIND_DEFEAT_ENEMY_IN_HUNTING_RAID = 35;
    public const int KIND_QUEST_CLEAR_NUM = 40;
    public const int KIND_EQUIP_PRODUCE_NUM = 50;
    public const int KIND_GACHA_NUM = 51;
    public const int KIND_AP_COUNT = 52;
    public const int KIND_CLAN_LIMIT_BREAK_COUNT = 60;
    public const int KIND_CLAN_RAID_ENEMY = 61;
    public const int KIND_CLAN_SHOW_LIMITBREAK = 62;
    public const int KIND_CLAN_RAID_ENEMY_COUNT = 63;
    public const int KIND_CLAN_RAID_KIND = 64;
    public const int KIND_ACOUNT_LINK = 100;
    public const int KIND_CHAT = 110;
    public const int KIND_HOME_TAP = 120;
    public const int KIND_ICON_SETTING = 130;
    public const int KIND_MYPAGE_SETTING = 131;
    public const int KIND_ROOM_ITEM = 140;
    public const int KIND_UNIT_LEVEL_UP = 150;
    public const int KIND_UNIT_SOUL = 151;
    public const int KIND_UNIT_GIFT = 152;
    public const int KIND_FREE_QUEST_COUNT = 160;
    public const int KIND_FREE_QUEST_KIND = 161;
    public const int KIND_PVP_COUNT = 170;
    public const int KIND_HUNTING_COUNT = 171;
    public const int KIND_RAID_HOST = 180;
    public const int KIND_RAID_JOIN = 181;
    public const int KIND_MEMORI_CARD = 200;
    public const int KIND_SCORE_ATTACK = 220;

    public enum CATEGORY
    {
        DAILY = 0,
        WEEKLY = 1,
        TOTAL = 2,
        BEGINNER = 4,
        BOOK = 5,
        EVENT_DAILY = 6,
        CLAN = 7,
        EVENT = 8,
        MEMORIAL_COLLECT_BONUS = 9,
        MEMORIAL = 10,
        BATTLE_PASS = 11,
    }

    public enum REQUIREMENT_KIND
    {
        NONE = 0,
        BATTLE_PASS_PURCHASED = 1,
    }
}
