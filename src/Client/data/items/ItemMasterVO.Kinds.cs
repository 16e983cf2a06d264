/*
 * Names the numbers and codes by which items are told apart, and answers yes-or-no questions about
 * an item's kind. ITEM_KIND takes its numbers from the shared ItemKind, and the item's plain int
 * kind is compared with them through casts. Some questions exist as a static method for callers
 * that hold only the bare numbers, with an instance property that passes the item's own fields to
 * it, so both give the same answer.
 */
using Rules.Protocol;

namespace Orvane.VO;

public partial class ItemMasterVO
{
    public const string CODE_HEAD = "code_item_";
    /// <summary>
    /// GetCoinCodeFormat supplies the rest, padded to four digits: 6 becomes "0006", which after
    /// this head gives the code in PVP_COIN.
    /// </summary>
    public const string COIN_KIND_CODE_HEAD = "code_item_0010_";
    public const string PVP_COIN = "code_item_0010_0006";
    public const string MONEY_ITEM_CODE = "code_item_0000_0001";

    /// <summary>What souls become that nobody needs.</summary>
    public const string SOUL_COIN_ITEM_CODE = "11";
    public const string POWER_ITEM_CODE = "code_item_0000_0002";
    public const string PAID_RYUGYOKU = "code_item_0000_0003";

    /// <summary>
    /// The names differ from ItemKind's in places, such as PLAYER_EXP for Experience, so go by the
    /// right-hand side. A kind that is counted outside the item stacks needs its own arm in
    /// have_num; without one it falls to InBag, which gives 0 when no stack has the item's code.
    /// </summary>
    public enum ITEM_KIND
    {
        KEYRING = (int)ItemKind.KeyRing,
        WEAPON = (int)ItemKind.Weapon,
        SPEED_TICKET = (int)ItemKind.SpeedTicket,
        POWER = (int)ItemKind.Power,
        AP = (int)ItemKind.Ap,
        PLAYER_EXP = (int)ItemKind.Experience,
        MONEY = (int)ItemKind.Money,
        GARDEN_OBJECT = (int)ItemKind.Furniture,
        ROOM_STONE_PLATE = (int)ItemKind.RoomPlate,
        SKILL_BOOK = (int)ItemKind.SkillBook,
        PAID_POWER = (int)ItemKind.PaidPower,
        ZIROZEVIV_SOUL = (int)ItemKind.ZirozevivSoul,
        KEYRING_SOUL = (int)ItemKind.KeyRingSoul,
        GUILD_SOUL = (int)ItemKind.GuildSoul,
        LARGE_GOLD_COIN = (int)ItemKind.LargeGoldCoin,
        SMALL_GOLD_COIN = (int)ItemKind.SmallGoldCoin,
        YOMI_SOUL = (int)ItemKind.YomiSoul,
        RANKING_MEDAL = (int)ItemKind.RankingMedal,
        SOUL = (int)ItemKind.Soul,
        TRIGGER = (int)ItemKind.Trigger,
        ROOM_MEDAL = (int)ItemKind.RoomMedal,
        COIN = (int)ItemKind.Coin,
        COIN_FOR_EVENT = (int)ItemKind.EventCoin,
        COIN_FOR_TEAM = (int)ItemKind.TeamPoint,
        GACHA_TICKET = (int)ItemKind.GachaTicket,
        STANDARD_MEMORIAL_PACK = (int)ItemKind.StandardMemorialPack,
        SPECIAL_MEMORIAL_PACK = (int)ItemKind.SpecialMemorialPack,
        /// <summary>
        /// isKeyRingTicket tests the range from this ticket to KEY_RING_TICKET_6, so the numbers of
        /// tickets 2 to 5 must stay between those two.
        /// </summary>
        KEY_RING_TICKET_1 = (int)ItemKind.KeyRingTicket1,
        KEY_RING_TICKET_2 = (int)ItemKind.KeyRingTicket2,
        KEY_RING_TICKET_3 = (int)ItemKind.KeyRingTicket3,
        KEY_RING_TICKET_4 = (int)ItemKind.KeyRingTicket4,
        KEY_RING_TICKET_5 = (int)ItemKind.KeyRingTicket5,
        KEY_RING_TICKET_6 = (int)ItemKind.KeyRingTicket6,
        CLAN_REWARD_POINT = (int)ItemKind.ClanRewardPoint,
        CLAN_POINT = (int)ItemKind.ClanPoint,
        WORLD_BOSS_REWARD_POINT = (int)ItemKind.WorldBossRewardPoint,
        WORLD_BOSS_POINT = (int)ItemKind.WorldBossPoint,
        PVP_EVENT_REWARD_POINT = (int)ItemKind.EventDuelRewardPoint,
        PVP_EVENT_POINT = (int)ItemKind.EventDuelPoint,
        BP = (int)ItemKind.Bp,
        EBP = (int)ItemKind.EventBp,
        BOX = (int)ItemKind.Box,
        BOX_KEY = (int)ItemKind.BoxKey,
        PRESENT = (int)ItemKind.Present,
        PLAYER_TITLE = (int)ItemKind.Title,
        GOLD_TICKET = (int)ItemKind.GoldTicket,
        ABILITY_UNLOCK_TICKET = (int)ItemKind.UnlockTicket,
        WORLD_BOSS_AP = (int)ItemKind.WorldBossAp,
        MEMORY_ILLUSTRATION = (int)ItemKind.Card,
        MEMORIAL_NOMAL_PACK = (int)ItemKind.Pack,
        MEMORIAL_SPECIAL_PACK = (int)ItemKind.SpecialPack,
        PASSIVE_SEAL = (int)ItemKind.PassiveSeal,
        PREMIUM_SEAL = (int)ItemKind.PremiumSeal,
        VOTE_TICKET = (int)ItemKind.VoteTicket,
        BATTLE_PASS_EXP = (int)ItemKind.BattlePassExp,
        TRAINING_CAMP_TIME_SAVING = (int)ItemKind.CampTimeSaver,
        OBJECT_SOUL_5 = (int)ItemKind.ObjectSoul5,
        OBJECT_SOUL_6 = (int)ItemKind.ObjectSoul6,
        /// <summary>
        /// Has the same number as AVATAR, so one switch cannot hold an arm for each. have_num
        /// therefore answers 1 or 0 for this kind, by whether the avatar is owned, and does not
        /// look for a stack.
        /// </summary>
        OBJECT_SOUL_4 = (int)ItemKind.Avatar,
        OBJECT_SOUL_2 = (int)ItemKind.ObjectSoul2,
        OBJECT_SOUL_1 = (int)ItemKind.ObjectSoul1,
        OBJECT_SOUL_3 = (int)ItemKind.ObjectSoul3,
        ENHANCEMENT = (int)ItemKind.Material,

        /// <summary>Shares its number with a soul, and always wins.</summary>
        AVATAR = (int)ItemKind.Avatar,
    }

    /// <summary>The bazaar, the battles and the tower pay with the same coin.</summary>
    public enum COIN_KIND
    {
        LOVE = 1,
        /// <summary>
        /// The three names for 4 are equal as values: code that gets a 4 cannot tell which of them
        /// was meant.
        /// </summary>
        BAZAAR = 4,
        BATTLE = 4,
        TOWER = 4,
        MAGE = 5,
        ORB = 6,
    }

    public bool isPowerCoin => IsPowerCoin(kind, kind_code);

    public bool isEventCoint => kind == (int)ITEM_KIND.COIN_FOR_EVENT;

    public bool isTeamBattlePoint => kind == (int)ITEM_KIND.COIN_FOR_TEAM;

    /// <summary>
    /// Narrower than IsStamina, which also accepts BP and EBP.
    /// </summary>
    public bool isAP => kind == (int)ITEM_KIND.AP;

    public bool is_key_ring_ticket => isKeyRingTicket(kind);

    /// <summary>
    /// Both parts must match, since a kind_code has meaning only within its kind. The code is
    /// compared as text: "6" passes, while "06" and null do not.
    /// </summary>
    public static bool IsPowerCoin(int kind, string kindCode) => kind == (int)ITEM_KIND.COIN && kindCode == "6";

    /// <summary>
    /// Both ends are included, so tickets 1 and 6 pass too.
    /// </summary>
    public static bool isKeyRingTicket(int kind) => kind is >= (int)ITEM_KIND.KEY_RING_TICKET_1 and <= (int)ITEM_KIND.KEY_RING_TICKET_6;

    /// <summary>
    /// The range goes by the numbers in ItemKind and not by the digits in the names, hence the ends
    /// 5 and 3. Whatever number lies between them passes, so renumbering ItemKind can change the
    /// answer.
    /// </summary>
    public static bool IsObjectSoul(int kind) => kind is >= (int)ITEM_KIND.OBJECT_SOUL_5 and <= (int)ITEM_KIND.OBJECT_SOUL_3;

    /// <summary>The end of a coin's item code.</summary>
    public static string GetCoinCodeFormat(int kind) => kind.ToString("D4");
}
