/*
 * Builds the proxies together and hands them out by field, so that callers in different places
 * work on the same object and see the same state. The static initialiser of Instance runs the
 * constructor, and that runs the field initialisers from top to bottom. The battle builders in
 * BaseProxy, for example, reach achievementProxy and fayeProxy through App.proxy.
 */
using Orvane.Proxy;

namespace Orvane.Core;

/// <summary>One proxy of each kind for the whole run.</summary>
public sealed partial class AppProxy
{
    /// <summary>
    /// The runtime runs this initialiser once, even when several threads ask at the same time.
    /// Instance is still null while the proxies are being constructed, so a proxy's constructor
    /// must not look for another proxy through it. An exception in one of those constructors makes
    /// the whole type unusable for the rest of the run.
    /// </summary>
    public static AppProxy Instance { get; } = new();

    /// <summary>
    /// For this and the fields below, readonly fixes the reference but not what the proxy holds:
    /// state kept in a proxy outlives the scene that put it there.
    /// </summary>
    public readonly GameProxy gameProxy = new();
    public readonly UserProxy userProxy = new();
    /// <summary>
    /// Opens the channel of the next matching room when a battle result names one.
    /// </summary>
    public readonly FayeProxy fayeProxy = new();
    public readonly MatchingProxy matchingProxy = new();
    public readonly UnitProxy unitProxy = new();
    public readonly ActiveAbilityProxy activeAbilityProxy = new();
    public readonly PlayerProxy playerProxy = new();
    public readonly EnhancementProxy enhancementProxy = new();
    public readonly InventoryProxy inventoryProxy = new();
    public readonly DebugProxy debugProxy = new();
    public readonly EvoloveProxy evolveProxy = new();
    /// <summary>
    /// Battle results and quest results both report progress here, so they have to share this
    /// object.
    /// </summary>
    public readonly AchievementProxy achievementProxy = new();
    public readonly ShopProxy shopProxy = new();
    public readonly BazaarProxy bazaarProxy = new();
    public readonly WeaponProxy weaponProxy = new();
    public readonly WeaponPassiveProxy weaponPassiveProxy = new();
    public readonly GuardianProxy guardianProxy = new();
    /// <summary>
    /// The type is PvpEventProxy, though the field is called just pvpProxy.
    /// </summary>
    public readonly PvpEventProxy pvpProxy = new();
    public readonly StoryProxy storyProxy = new();
    public readonly GachaProxy gachaProxy = new();
    public readonly PresentBoxProxy presentBoxProxy = new();
    public readonly PaymentShopProxy paymentShopProxy = new();
    public readonly GroupChatProxy groupChatProxy = new();
    public readonly GardenProxy gardenProxy = new();
    public readonly GardenObjectProxy gardenObjectProxy = new();
    public readonly GardenSpecialTalkProxy gardenSpecialTalkProxy = new();
    public readonly MessageProxy messageProxy = new();
    public readonly PartyProxy partyProxy = new();
    public readonly TowerProxy towerProxy = new();
    public readonly TutorialProxy tutorialProxy = new();
    public readonly RankingProxy rankingProxy = new();
    public readonly GuildProxy guildProxy = new();
    public readonly SpeedRunProxy speedRunProxy = new();
    public readonly AvatarProxy avatarProxy = new();
    public readonly BingoProxy bingoProxy = new();
    public readonly HuntingProxy huntingProxy = new();
    public readonly BlockProxy blockProxy = new();
    public readonly QuestProxy questProxy = new();
    public readonly AreaProxy areaProxy = new();
    public readonly MageWarsProxy mageWarsProxy = new();
    public readonly BountyProxy bountyProxy = new();
    public readonly ClanProxy clanProxy = new();
    public readonly WorldBossProxy worldBossProxy = new();
    public readonly TitleProxy titleProxy = new();
    public readonly VoteProxy voteProxy = new();
    public readonly MiniIconProxy miniIconProxy = new();
    public readonly PartyPresetProxy partyPresetProxy = new();
    public readonly UnitTradeProxy unitTradeProxy = new();
    public readonly UnitGradeAttributeProxy unitGradeAttributeProxy = new();
    public readonly MemorialCardProxy memorialCardProxy = new();
    public readonly ScoreAttackProxy scoreAttackProxy = new();
    public readonly SpScoreAttackProxy spScoreAttackProxy = new();
    public readonly StampEditProxy stampEditProxy = new();
    public readonly BattlePassProxy battlePassProxy = new();
    public readonly TeamBattleProxy teamBattleProxy = new();
    public readonly WeaponMySetProxy weaponMySetProxy = new();
    public readonly RankUpPackProxy rankUpPackProxy = new();
    public readonly TrainingCampProxy trainingCampProxy = new();
    public readonly BrimwellConnectProxy brimwellConnectProxy = new();
    public readonly VantorProxy vantorProxy = new();
    public readonly SBPSProxy sbpsProxy = new();
    public readonly StoreProxy storeProxy = new();
}
