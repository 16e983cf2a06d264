using Rules.Protocol;

namespace Rules.Lessons;

/// <summary>
/// A quest whose battle teaches something, and all in which it differs from others. To change such a battle, change its row in <see cref="All"/>:
/// client and server go by it. What the navigator says and shows while it is fought stands in the client's <c>BattleLessons</c>.
/// </summary>
public sealed record LessonBattle(string Quest, LessonKind Lesson)
{
    public const string First = "code_quest_main_0101_10";
    public const string Second = "code_quest_main_0101_20";
    public const string Third = "code_quest_main_0101_30";
    public const string Fourth = "code_quest_main_0101_40";
    public const string Fifth = "code_quest_main_0101_50";
    public const string FirstRaid = "code_quest_raid_1001_00";
    public const string Attributes = "code_quest_free_0091_01";
    public const string WeaponKinds = "code_quest_free_0091_02";
    public const string Actions = "code_quest_free_0091_03";
    public const string SeveralSpecialSkills = "code_quest_free_0091_04";
    public const string Statuses = "code_quest_free_0091_05";
    public const string SeveralBlows = "code_quest_free_0091_06";

    public static readonly IReadOnlyList<LessonBattle> All =
    [
        new(First, LessonKind.FirstBattle)
        {
            AutomaticPlay = true,
            CanPause = false,
            HasSpecialSkills = false,
            HasResults = false,
            Next = NextStep.Name,
            IsReported = true,
        },
        new(Second, LessonKind.SpecialSkills)
        {
            AutomaticPlay = false,
            CanPause = false,
            BeginsWithPoints = true,
            SpecialSkillsFellAll = true,
            Next = NextStep.Download,
            IsReported = true,
        },
        new(Third, LessonKind.ThirdBattle)
        {
            AutomaticPlay = true,
            ShowsSwitches = true,
            CanPause = false,
            IsReported = true,
        },
        new(Fourth, LessonKind.None) { IsReported = true },
        new(Fifth, LessonKind.None) { IsReported = true },
        new(FirstRaid, LessonKind.Raid) { CanRetire = false },
        new(Attributes, LessonKind.AttributeExercise),
        new(WeaponKinds, LessonKind.WeaponKindExercise),
        new(Actions, LessonKind.ActionExercise),
        new(SeveralSpecialSkills, LessonKind.ChainExercise) { PausesInBackground = false, BeginsWithPoints = true },
        new(Statuses, LessonKind.StatusExercise),
        new(SeveralBlows, LessonKind.CounterExercise),
    ];

    /// <summary>Null for a battle that teaches nothing.</summary>
    public static LessonBattle? Of(string? quest) => quest is null ? null : All.FirstOrDefault(row => row.Quest == quest);

    /// <summary>Whether the party fights by itself. The player can change neither that nor the speed; null leaves both to him.</summary>
    public bool? AutomaticPlay { get; init; }

    /// <summary>The switches for both are there all the same.</summary>
    public bool ShowsSwitches { get; init; }

    /// <summary>The player can stop the battle, with the pause button or the back key. A raid never stops, whatever stands here.</summary>
    public bool CanPause { get; init; } = true;

    /// <summary>
    /// Who puts the game into the background finds the pause menu when he comes back. Otherwise, or if he can't pause, the battle just goes on.
    /// </summary>
    public bool PausesInBackground { get; init; } = true;

    public bool CanRetire { get; init; } = true;

    public bool HasSpecialSkills { get; init; } = true;

    /// <summary>The gauge for special skills is nearly full from the start.</summary>
    public bool BeginsWithPoints { get; init; }

    /// <summary>One special skill ends the battle, until the quest has been cleared.</summary>
    public bool SpecialSkillsFellAll { get; init; }

    /// <summary>The results are shown; otherwise the victory ends with a special skill's cut-in.</summary>
    public bool HasResults { get; init; } = true;

    /// <summary>What follows the victory.</summary>
    public NextStep Next { get; init; }

    /// <summary>Marketing hears how far new players come.</summary>
    public bool IsReported { get; init; }

    /// <summary>One of the free quests to which the master lends his own party. Whoever has fought it has had its lesson.</summary>
    public bool IsExercise => Lesson >= LessonKind.AttributeExercise;

    /// <summary>It stops to explain, which a battle that runs on the server can't.</summary>
    public bool StopsToExplain => AutomaticPlay is not null || IsExercise;

    public enum NextStep
    {
        /// <summary>Back to where the player came from, with the news of what he has opened.</summary>
        WayBack,

        /// <summary>He gives himself a name.</summary>
        Name,

        /// <summary>He gets what does not come with the game.</summary>
        Download,
    }
}
