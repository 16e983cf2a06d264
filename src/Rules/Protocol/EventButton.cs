namespace Rules.Protocol;

/// <summary>What a button on the page of an event opens.</summary>
public enum EventButton
{
    Quest = 1,
    Raid = 2,
    Pvp = 10,
    Tower = 11,
    DamageRanking = 12,
    Gacha = 20,
    Shop = 21,
    FreeArea = 30,
    TeamBattleLeft = 40,
    TeamBattleRight = 41,
    Achievement = 100,
    Ranking = 101,
    Rewards = 102,
    Tutorial = 103,
    Story = 104,
    Movie = 105,
    Npc = 106,
    EventChange = 107,
    Vote = 108,
    StoryLookingBack = 109,
}
