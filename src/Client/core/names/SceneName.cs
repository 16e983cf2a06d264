/*
 * Gives the scenes names that the compiler checks, and an array of names in the order of
 * declaration. Both are kept by hand: a constant does not enter the array by itself, and an entry
 * put in the middle moves those behind it. TutorialDatas.sceneNameToTutorialKind spells some of
 * these names out as its keys, so a text changed here has to be changed there too.
 */
namespace Orvane.Core;

/// <summary>The names of the scenes.</summary>
public static class SceneName
{
    public const string Initialize = "Initialize";
    public const string PlayerCreate = "PlayerCreate";
    public const string SoundTest = "SoundTest";
    public const string AssetBundleDownload = "AssetBundleDownload";
    public const string AssetBundleCheck = "AssetBundleCheck";
    /// <summary>
    /// Also a key in sceneNameToTutorialKind, where it leads to four battle lessons. If the
    /// spelling changed only here, everything would still compile, but the lookup would find
    /// nothing.
    /// </summary>
    public const string SoloBattle = "SoloBattle";
    public const string RaidBattle = "RaidBattle";
    public const string ShopMenu = "ShopMenu";
    public const string PowerShop = "PowerShop";
    public const string PowerConfirm = "PowerConfirm";
    public const string AssetBundleFirstDownload = "AssetBundleFirstDownload";
    public const string Garden = "Garden";
    public const string Dummy = "Dummy";
    public const string Tower = "Tower";
    public const string TapStart = "TapStart";
    public const string World = "World";
    /// <summary>
    /// The tutorials are looked up by the whole string, so this scene does not share those listed
    /// for World.
    /// </summary>
    public const string WorldStory = "WorldStory";
    public const string Unit = "Unit";
    /// <summary>
    /// The shop's tutorial hangs on this text and not on that of ShopMenu.
    /// </summary>
    public const string Shop = "Shop";
    public const string MageWars = "MageWars";
    public const string Gacha = "Gacha";
    public const string GachaResult = "GachaResult";
    public const string Home = "Home";
    public const string AchieveBook = "AchieveBook";
    public const string LoginBonus = "LoginBonus";
    public const string Clan = "Clan";
    public const string EvalBattle = "EvalBattle";
    public const string PvPEvent = "PvPEvent";
    public const string Valentine = "Valentine";
    public const string InfluenceBattle = "InfluenceBattle";
    public const string InfluenceSelectedTeam = "InfluenceSelectedTeam";
    public const string EventPage = "EventPage";
    public const string TestAddressables = "TestAddressables";
    public const string PlayerSetName = "PlayerSetName";
    public const string TradeShop = "TradeShop";
    public const string EventTowerPage = "EventTowerPage";
    public const string MemorialCard = "MemorialCard";
    public const string ScoreAttack = "ScoreAttack";
    public const string SpecialScoreAttack = "SpecialScoreAttack";
    public const string Vote = "Vote";
    public const string BattlePass = "BattlePass";

    /// <summary>
    /// Positions count from 0, so SoloBattle is at 5 and World at 15.
    /// </summary>
    public static readonly string[] names =
    [
        Initialize,
        PlayerCreate,
        SoundTest,
        AssetBundleDownload,
        AssetBundleCheck,
        SoloBattle,
        RaidBattle,
        ShopMenu,
        PowerShop,
        PowerConfirm,
        AssetBundleFirstDownload,
        Garden,
        Dummy,
        Tower,
        TapStart,
        World,
        WorldStory,
        Unit,
        Shop,
        MageWars,
        Gacha,
        GachaResult,
        Home,
        AchieveBook,
        LoginBonus,
        Clan,
        EvalBattle,
        PvPEvent,
        Valentine,
        InfluenceBattle,
        InfluenceSelectedTeam,
        EventPage,
        TestAddressables,
        PlayerSetName,
        TradeShop,
        EventTowerPage,
    ];
}
