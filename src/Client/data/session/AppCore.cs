using System.Collections.ObjectModel;
using Orvane.Proxy.Faye;
using Orvane.SceneController;
using Orvane.VO;
using R3;
using Rules.Protocol;

namespace Orvane.Core;

/// <summary>The state of one run: the logged-in player, what he owns, and what one screen hands to the next.</summary>
public partial class AppCore
{
    public PlayerVO playerVO = new();
    public List<UnitVO> unitVOs = [];
    public List<PartyVO> partyVOs = [];
    public List<WorldBossEnemyVO> worldBossEnemyVOs = [];
    public List<SpScoreAttackUnitVO>? spScoreAttackUnitVOs;
    public List<HomeBannerVO> homeBannerVOs = [];
    public List<HomeInformationVO> homeInformationVOs = [];
    public List<MiniIconVO> miniIconVOs = [];
    public List<ItemVO> items = [];
    public List<EventItemVO> eventItemVOs = [];
    public List<PvpDetailVO> pvpDetailVOs = [];
    public List<PartyVO> selectedPartyVOs = [];
    public List<int> selectedSupporterIds = [];
    public int selectedPartyKind;
    public MatchingVO? currentMatchingVO;
    public ObservableCollection<MatchingVO> currentMatchingList = [];

    /// <summary>Counts the commands that went to a battle server.</summary>
    public int battle_message_id;
    public List<MessageVO> messageVOList = [];
    public List<MessageVO> personalMessageVOList = [];

    /// <summary>The player's own stamps by their place.</summary>
    public Dictionary<int, string>? editStampVOList;
    public List<GardenVO> gardenVOs = [];
    public Tips tips = new();
    public ConfigVO configVO = new();
    public int huntingStatus;

    /// <summary>The open screen that the news of the guild's hunt goes to.</summary>
    public IHuntScreen? currentGuildHuntScreen;
    public List<TrainingCampPartyVO> trainingCampPartyVOs = [];
    public List<SubscribedPaymentItemVO> subscribedPaymentItemVOs = [];
    public BattleVO? currentBattleVO;
    public int currentWorldCode = firstWorld;
    public List<GroupChatVO> currentGroupChatVOs = [];
    public List<PresentVO> presentVOs = [];
    public List<PresentVO> receivedPresentVOs = [];
    public BadgeVO? badgeVO;

    /// <summary>The story that begins the game.</summary>
    public StoryVO? gameStartStoryVO;

    /// <summary>Stories that explain something new.</summary>
    public List<StoryVO> functionStoryVOs = [];
    public List<LoginBonusVO>? loginBonusVOs;
    public ScoreAttackLoginRsultVO? scoreAttackLoginRsultVO;

    /// <summary>When the copy was made that the server has put in the place of its damaged records, until the player has been told.</summary>
    public DateTime restoredFrom;
    public bool isServerForMainBattle;
    public bool isServerForSubBattle;
    public bool isServerForFreeBattle;
    public ReactiveProperty<bool> isExistenceMatchingList = new(false);

    /// <summary>The player has cancelled the download of the assets.</summary>
    public bool isCancelLoadAssetBundle;

    /// <summary>The store waits for the payment of a purchase.</summary>
    public bool pending;

    public bool IsSelectedPartySpScoreAttack =>
        selectedPartyKind is >= (int)PartyKind.SpecialScoreAttack and < (int)PartyKind.SpecialScoreAttack + 100;

    /// <summary>
    /// Somebody else plays from now on, and finds nothing of whoever played before. What every login brings is left to the login.
    /// </summary>
    public void ForgetPlayer()
    {
        partyVOs = [];
        spScoreAttackUnitVOs = null;
        miniIconVOs = [];
        messageVOList = [];
        personalMessageVOList = [];
        editStampVOList = null;
        currentGroupChatVOs = [];
        presentVOs = [];
        receivedPresentVOs = [];
        gardenVOs = [];
        worldBossEnemyVOs = [];
        huntingStatus = 0;
        trainingCampPartyVOs = [];
        subscribedPaymentItemVOs = [];
        pending = false;
        currentMatchingVO = null;
        currentBattleVO = null;
        (leftBattleCost, leftBattleRests, restoredFrom) = (0, false, default);
        (loginBonusVOs, scoreAttackLoginRsultVO) = (null, null);
        currentWorldCode = firstWorld;
        selectedPartyVOs = [];
        selectedSupporterIds = [];
        selectedPartyKind = 0;
        ForgetChoices();
    }

    private const int firstWorld = 1;
}
