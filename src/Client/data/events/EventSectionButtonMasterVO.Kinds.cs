namespace Orvane.VO;

/// <remarks>What the button opens.</remarks>
public partial class EventSectionButtonMasterVO
{
    private const int Quest = 1;
    private const int Raid = 2;
    private const int Pvp = 10;
    private const int Tower = 11;
    private const int DamageRanking = 12;
    private const int Gacha = 20;
    private const int Shop = 21;
    private const int FreeArea = 30;
    private const int TeamBattleLeft = 40;
    private const int TeamBattleRight = 41;
    private const int Achievement = 100;
    private const int Ranking = 101;
    private const int Rewards = 102;
    private const int Tutorial = 103;
    private const int Story = 104;
    private const int Movie = 105;
    private const int Npc = 106;
    private const int EventChange = 107;
    private const int Vote = 108;
    private const int StoryLookingBack = 109;

    public bool isQuestButton => kind == Quest;

    public bool isRaidButton => kind == Raid;

    public bool isPvpButton => kind == Pvp;

    public bool isTowerButton => kind == Tower;

    public bool isDamageRankingButton => kind == DamageRanking;

    public bool isGachaButton => kind == Gacha;

    public bool isShopButton => kind == Shop;

    public bool isFreeAreaButton => kind == FreeArea;

    public bool isTeamBattleLeft => kind == TeamBattleLeft;

    public bool isTeamBattleRight => kind == TeamBattleRight;

    public bool isAchievementButton => kind == Achievement;

    public bool isRankingButton => kind == Ranking;

    public bool isRewardsButton => kind == Rewards;

    public bool isTutorialButton => kind == Tutorial;

    public bool isStoryButton => kind == Story;

    public bool isMovieButton => kind == Movie;

    public bool isNpcButton => kind == Npc;

    public bool isEventChangeButton => kind == EventChange;

    public bool isVote => kind == Vote;

    public bool isStoryLookingBack => kind == StoryLookingBack;
}
