namespace Rules.Protocol;

/// <summary>To which part of the game a quest belongs.</summary>
public enum QuestKind
{
    Main = 1,

    /// <summary>Can be fought at any time.</summary>
    Free = 2,

    Event = 3,
    Side = 4,
    Challenge = 6,
    Collect = 7,
    ForceRaid = 8,
    EventStory = 9,
    Raid = 10,
    DamageRace = 11,
    ScoreAttack = 12,
    StoryLookingBack = 13,
}

/// <summary>What is done in a quest.</summary>
public enum QuestTarget
{
    /// <summary>Nothing but its story.</summary>
    Story = 0,

    Battle = 1,
    Delivery = 2,
    Raid = 3,
}

/// <summary>What the first victory in a quest brings.</summary>
public enum QuestReward
{
    Item = 1,
    Fighter = 2,
}

/// <summary>What a quest asks for beyond winning.</summary>
public enum MissionKind
{
    Fallen = 1,
    Seconds = 2,
    Force = 3,
    Cost = 4,
}

/// <summary>Who finds something in a battle.</summary>
public enum DropKind
{
    /// <summary>Whoever leads the battle finds it.</summary>
    Owner = 0,

    Guest = 1,

    /// <summary>A campaign's fighter finds it.</summary>
    WithFighter = 2,

    WithWeapon = 3,

    /// <summary>A weapon for which there was no room.</summary>
    OverWeapon = 10,
}
