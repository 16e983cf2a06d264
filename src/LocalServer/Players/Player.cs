using LocalServer.Accounts;
using LocalServer.Storage;

namespace LocalServer.Players;

/// <summary>A head of house: who he is, what he has in countable things, and how far he has come.</summary>
public sealed class Player : Record
{
    public const int FirstWeaponCount = 100;

    /// <summary>How the names of players' own channels begin.</summary>
    public const string ChannelStart = "/player/";

    public string Name { get; set; } = "";

    /// <summary>The number by which others find him.</summary>
    public required string DisplayId { get; init; }

    public int Rank { get; set; } = 1;

    /// <summary>All experience since rank 1.</summary>
    public int RankExp { get; set; }

    public int Ap { get; set; }

    /// <summary>When the next point comes back; null while there is nothing to wait for.</summary>
    public DateTime? NextApRecoveryAt { get; set; }

    public int Bp { get; set; }

    public DateTime? NextBpRecoveryAt { get; set; }

    public int Ebp { get; set; }

    public DateTime? NextEbpRecoveryAt { get; set; }

    /// <summary>What comes back, or is given and spent, has changed since his client was last told what there is.</summary>
    public bool HasUntoldPoints { get; set; }

    /// <summary>
    /// The news may have come before the answer to what had changed them: his client has then counted the change twice, and hears it once more.
    /// </summary>
    public bool HasPointsToRepeat { get; set; }

    public int Money { get; set; }

    public int FreePower { get; set; }

    public int PaidPower { get; set; }

    public int MaxWeaponCount { get; set; } = FirstWeaponCount;

    /// <summary>How many things he can offer on the market at a time.</summary>
    public int MaxMarketItemCount { get; set; } = 5;

    public string FavoriteUnitCode { get; set; } = "";

    public string HomeUnitCode { get; set; } = "";

    /// <summary>The force that he stands with in the battles of the forces; 0 before he has one.</summary>
    public int Group { get; set; }

    /// <summary>The live connection that he has chosen, counted from 0.</summary>
    public int FayeChannel { get; set; }

    public string TitleCode { get; set; } = "";

    /// <summary>The crown that he wears while a score contest runs, for his place in the last one; 0 for none.</summary>
    public int ScoreAttackCrownKind { get; set; }

    /// <summary>The alliance that his profile names; a resident of the library says there that he is one.</summary>
    public string GuildName { get; set; } = "";

    /// <summary>When the last beast fell in whose spoils he has had a part.</summary>
    public DateTime? SharedHuntAt { get; set; }

    public int AgeYaer { get; set; }

    public int AgeMonths { get; set; }

    public DateTime CreatedAt { get; init; }

    /// <summary>Since when he counts as new, where newcomers have something for a while.</summary>
    [NeverMoved]
    public DateTime? NewSince { get; set; }

    public DateTime LastLoginAt { get; set; }

    /// <summary>How long he had been away when he came last.</summary>
    public int DaysAway { get; set; }

    public DateTime LastAccessedAt { get; set; }

    /// <summary>When an alliance has last greeted him as a newcomer.</summary>
    public DateTime? GreetedAt { get; set; }

    [NeverMoved]
    public DateTime? CostExpandedUntil { get; set; }

    /// <summary>The lessons that he has had, by their numbers.</summary>
    public HashSet<int> UnlockedTutorials { get; set; } = [];

    public HashSet<string> SeenStoryCodes { get; set; } = [];

    /// <summary>The names of his channels are secrets: who knows them hears what is told to him.</summary>
    public required string PlayerCh { get; set; }

    public required string PlayerBattleCh { get; set; }

    public required string PlayerPrivateChatCh { get; set; }

    public override string Key() => DisplayId;

    public static string NewChannel() => ChannelStart + Secrets.New();

    public static string NewChatChannel() => "/chat/private/" + Secrets.New();

    public bool HasHad(LessonKind lesson) => UnlockedTutorials.Contains((int)lesson);
}
