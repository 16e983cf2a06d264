namespace Rules.Protocol;

/// <summary>How many there are of something that both sides count: the client shows it, and the server holds to it.</summary>
public static class GameLimits
{
    public const int PartyPlaces = 4;

    /// <summary>Parties that go to one battle together.</summary>
    public const int PartiesInBattle = 3;

    /// <summary>Parties of one kind that a player can keep.</summary>
    public const int KeptParties = 10;

    /// <summary>How long parties may cost more once that was paid for.</summary>
    public const int DaysOfHigherCost = 7;

    /// <summary>Places for a fighter's skills.</summary>
    public const int SkillPlaces = 4;

    /// <summary>Beyond those that affection opens: one of the skills that a fighter was taught is used there.</summary>
    public const int TaughtPlace = 4;

    public const int RaidMembers = 3;

    /// <summary>Letters with which a raid's host looks for companions.</summary>
    public const int RaidComment = 20;

    /// <summary>Letters of the phrase that closes a raid's room.</summary>
    public const int ShortestRaidPhrase = 4;
    public const int LongestRaidPhrase = 8;

    /// <summary>Places for the stamps that a player has at hand.</summary>
    public const int StampPlaces = 40;

    /// <summary>Messages of an alliance's hunt that are kept.</summary>
    public const int HuntMessages = 30;

    public const int DrawsForStamp = 10;
    public const int StampsOnCard = 10;

    /// <summary>With so many copies a memory is complete; what comes after them becomes coins.</summary>
    public const int CardCopies = 5;

    public const int PacksAtOnce = 10;

    /// <summary>Presents that were taken and are still shown.</summary>
    public const int TakenPresents = 50;

    /// <summary>Cells of a room, in either direction.</summary>
    public const int RoomCells = 16;

    public const int RoomFighters = 4;

    /// <summary>To how many weapons a player's room for them can grow.</summary>
    /// <param name="configured">What the game's settings say; 0 leaves it as usual.</param>
    public static int MostWeapons(int configured) => configured == 0 ? 3000 : configured;
}
