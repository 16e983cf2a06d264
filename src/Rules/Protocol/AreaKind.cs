namespace Rules.Protocol;

/// <summary>What can be done in a place of the map.</summary>
public enum AreaKind
{
    Quest = 1,
    Tower = 2,
    Event = 3,
    Arena = 4,
    WorldBoss = 5,
    Raid = 10,
    EventDuel = 104,
    StoryLookingBack = 105,
}
