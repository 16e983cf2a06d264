/*
 * Tells what a button opens by comparing its raw kind number with the EventButton values of the
 * protocol. A number that matches none leaves all these flags false. Sections and events use the
 * flags to sort buttons and to find towers, shops and gachas.
 */
using Rules.Protocol;

namespace Orvane.VO;

/// <remarks>What the button opens.</remarks>
public partial class EventSectionButtonMasterVO
{
    /// <summary>
    /// Also decides how image_name is read: for quest buttons it is split at the slashes.
    /// </summary>
    public bool isQuestButton => kind == (int)EventButton.Quest;

    public bool isRaidButton => kind == (int)EventButton.Raid;

    public bool isPvpButton => kind == (int)EventButton.Pvp;

    public bool isTowerButton => kind == (int)EventButton.Tower;

    public bool isDamageRankingButton => kind == (int)EventButton.DamageRanking;

    public bool isGachaButton => kind == (int)EventButton.Gacha;

    public bool isShopButton => kind == (int)EventButton.Shop;

    public bool isFreeAreaButton => kind == (int)EventButton.FreeArea;

    public bool isTeamBattleLeft => kind == (int)EventButton.TeamBattleLeft;

    public bool isTeamBattleRight => kind == (int)EventButton.TeamBattleRight;

    public bool isAchievementButton => kind == (int)EventButton.Achievement;

    public bool isRankingButton => kind == (int)EventButton.Ranking;

    public bool isRewardsButton => kind == (int)EventButton.Rewards;

    public bool isTutorialButton => kind == (int)EventButton.Tutorial;

    public bool isStoryButton => kind == (int)EventButton.Story;

    public bool isMovieButton => kind == (int)EventButton.Movie;

    public bool isNpcButton => kind == (int)EventButton.Npc;

    public bool isEventChangeButton => kind == (int)EventButton.EventChange;

    /// <summary>
    /// Looks at the button alone; a section counts as a vote by its own event_kind.
    /// </summary>
    public bool isVote => kind == (int)EventButton.Vote;

    public bool isStoryLookingBack => kind == (int)EventButton.StoryLookingBack;
}
