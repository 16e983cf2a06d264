namespace Orvane.VO;

/// <summary>What the page shows when it opens.</summary>
public enum EVENT_ENTER_STATE
{
    Top = 0,
    Quest = 1,
    Raid = 2,
    DamageRanking = 3,
    StoryLookingBack = 4,
}
