namespace Orvane.VO;

public partial class ItemMasterVO
{
    public const string CODE_HEAD = "code_item_";
    public const string COIN_KIND_CODE_HEAD = "code_item_0010_";
    public const string PVP_COIN = "code_item_0010_0006";
    public const string MONEY_ITEM_CODE = "code_item_0000_0001";
    public const string POWER_ITEM_CODE = "code_item_0000_0002";
    public const string PAID_RYUGYOKU = "code_item_0000_0003";

    public enum ITEM_KIND
    {
        KEYRING = -1,
        WEAPON = 1,
        SPEED_TICKET = 2,
        POWER = 3,
        AP = 4,
        PLAYER_EXP = 5,
        MONEY = 6,
        GARDEN_OBJECT = 7,
        ROOM_STONE_PLATE = 8,
        SKILL_BOOK = 9,
        PAID_POWER = 10,
        ZIROZEVIV_SOUL = 11,
        KEYRING_SOUL = 12,
        GUILD_SOUL = 13,
        LARGE_GOLD_COIN = 14,
        SMALL_GOLD_COIN = 15,
        YOMI_SOUL = 16,
        RANKING_MEDAL = 18,
        SOUL = 20,
        TRIGGER = 22,
        ROOM_MEDAL = 30,
        COIN = 31,
        COIN_FOR_EVENT = 32,
        COIN_FOR_TEAM = 33,
        GACHA_TICKET = 40,
        STANDARD_MEMORIAL_PACK = 41,
        SPECIAL_MEMORIAL_PACK = 42,
        KEY_RING_TICKET_1 = 51,
        KEY_RING_TICKET_2 = 52,
        KEY_RING_TICKET_3 = 53,
        KEY_RING_TICKET_4 = 54,
        KEY_RING_TICKET_5 = 55,
        KEY_RING_TICKET_6 = 56,
        CLAN_REWARD_POINT = 60,
        CLAN_POINT = 61,
        WORLD_BOSS_REWARD_POINT = 62,
        WORLD_BOSS_POINT = 63,
        PVP_EVENT_REWARD_POINT = 64,
        PVP_EVENT_POINT = 65,
        BP = 66,
        EBP = 67,
        BOX = 70,
        BOX_KEY = 71,
        PRESENT = 90,
        PLAYER_TITLE = 100,
        GOLD_TICKET = 110,
        ABILITY_UNLOCK_TICKET = 120,
        WORLD_BOSS_AP = 130,
        MEMORY_ILLUSTRATION = 140,
        MEMORIAL_NOMAL_PACK = 141,
        MEMORIAL_SPECIAL_PACK = 142,
        PASSIVE_SEAL = 150,
        PREMIUM_SEAL = 151,
        VOTE_TICKET = 160,
        BATTLE_PASS_EXP = 170,
        TRAINING_CAMP_TIME_SAVING = 180,
        OBJECT_SOUL_5 = 301,
        OBJECT_SOUL_6 = 302,
        OBJECT_SOUL_4 = 303,
        OBJECT_SOUL_2 = 304,
        OBJECT_SOUL_1 = 305,
        OBJECT_SOUL_3 = 306,
        ENHANCEMENT = 999,

        /// <summary>Shares its number with a soul, and always wins.</summary>
        AVATAR = 303,
    }

    /// <summary>The bazaar, the battles and the tower pay with the same coin.</summary>
    public enum COIN_KIND
    {
        LOVE = 1,
        BAZAAR = 4,
        BATTLE = 4,
        TOWER = 4,
        MAGE = 5,
        ORB = 6,
    }

    public bool isPowerCoin => IsPowerCoin(kind, kind_code);

    public bool isEventCoint => kind == (int)ITEM_KIND.COIN_FOR_EVENT;

    public bool isTeamBattlePoint => kind == (int)ITEM_KIND.COIN_FOR_TEAM;

    public bool isAP => kind == (int)ITEM_KIND.AP;

    public bool is_key_ring_ticket => isKeyRingTicket(kind);

    public static bool IsPowerCoin(int kind, string kindCode) => kind == (int)ITEM_KIND.COIN && kindCode == "6";

    public static bool isKeyRingTicket(int kind) => kind is >= (int)ITEM_KIND.KEY_RING_TICKET_1 and <= (int)ITEM_KIND.KEY_RING_TICKET_6;

    public static bool IsObjectSoul(int kind) => kind is >= (int)ITEM_KIND.OBJECT_SOUL_5 and <= (int)ITEM_KIND.OBJECT_SOUL_3;

    /// <summary>The end of a coin's item code.</summary>
    public static string GetCoinCodeFormat(int kind) => kind.ToString("D4");
}
