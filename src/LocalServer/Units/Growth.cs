using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Units;

/// <summary>How fighters grow: in level by battles or money, in grade by presents, in soul rank by materials.</summary>
public static class Growth
{
    private static readonly string[] Slots =
    [
        "first_ability_unlocked_grade",
        "second_ability_unlocked_grade",
        "third_ability_unlocked_grade",
    ];

    /// <summary>The affection at which he breaks out of his clothes, again and again.</summary>
    private static readonly int[] BreakGrades = [5, 10, 25, 30];

    /// <summary>The highest level that a fighter can have: nobody is ahead of the head of the house.</summary>
    public static int MaxLevel(Unit unit, int playerRank, MasterRows masters)
    {
        var group = masters.Get("unit_masters", unit.UnitCode).Text("unit_level_attribute_group_code");
        return masters.FindLevel("unit_level_attribute_masters", group, playerRank) is not null
            ? playerRank
            : Math.Min(playerRank, masters.With("unit_level_attribute_masters", "group_code", group).Max(row => row.Number("level")));
    }

    /// <summary>Raises him as far as his experience and his limit go. At the limit, what he has towards the next level waits there.</summary>
    public static void Earn(Unit unit, int experience, int playerRank, MasterRows masters)
    {
        var limit = MaxLevel(unit, playerRank, masters);
        var exp = unit.Exp + experience;
        while (unit.JobLevel < limit && exp >= ToNextLevel(unit.JobLevel, masters))
        {
            exp -= ToNextLevel(unit.JobLevel, masters);
            unit.JobLevel++;
        }
        unit.Exp = Math.Min(exp, ToNextLevel(unit.JobLevel, masters));
    }

    /// <summary>After a rise of his player's rank he goes on, if he has waited for it: one level, as clients have it.</summary>
    public static void FollowRank(Unit unit, int playerRank, MasterRows masters)
    {
        var needed = ToNextLevel(unit.JobLevel, masters);
        if (unit.JobLevel >= MaxLevel(unit, playerRank, masters) || unit.Exp < needed)
            return;
        unit.JobLevel++;
        unit.Exp -= needed;
    }

    /// <summary>How far the player's own among them have come: clients count along, and take this over in the end.</summary>
    public static object Tell(Call call, IEnumerable<int> unitIds) =>
        Fighters
            .Owned(call.Records, call.Player.Id, unitIds)
            .Values.Select(static unit => new
            {
                unit.Id,
                unit.JobLevel,
                unit.Exp,
            });

    public static int ToNextLevel(int level, MasterRows masters) =>
        masters.With("unit_level_masters", "level", level).FirstOrDefault()?.Number("required_exp") ?? int.MaxValue;

    /// <summary>The rows of his grades, the lowest first.</summary>
    public static IEnumerable<Row> Grades(Unit unit, MasterRows masters)
    {
        var group = masters.Get("unit_masters", unit.UnitCode).Text("unit_grade_attribute_group_code");
        return masters.With("unit_grade_attribute_masters", "group_code", group);
    }

    /// <summary>A higher grade opens more slots for skills.</summary>
    public static void SetGrade(Unit unit, int grade, MasterRows masters)
    {
        unit.Grade = grade;
        unit.UnlockedActiveAbilityPositions =
        [
            .. unit.UnlockedActiveAbilityPositions.Union(Enumerable.Range(1, OpenSlots(masters, grade))).Order(),
        ];
        Skills.MoveIn(unit, masters);
    }

    public static int OpenSlots(MasterRows masters, int grade) => Slots.Count(slot => grade >= masters.Settings.Number(slot));

    /// <summary>How many clothes he has beside the first.</summary>
    public static int Breaks(Unit unit, MasterRows masters) =>
        Math.Min(masters.Get("unit_masters", unit.UnitCode).Number("burst_break_count"), BreakGrades.Count(grade => unit.Grade >= grade));

    public static int SoulRank(Unit unit, MasterRows masters) =>
        masters.Find("enhancement_masters", unit.EnhancementCode)?.Number("level") ?? 0;

    /// <summary>What reaching a soul rank takes; none above the highest.</summary>
    public static Row? SoulRankRow(string unitCode, int rank, MasterRows masters) =>
        masters.With("enhancement_masters", "unit_code", unitCode).FirstOrDefault(row => row.Number("level") == rank);

    /// <summary>The present that leads to a grade; none where presents lead no further.</summary>
    public static Row? PresentRow(Unit unit, int grade, MasterRows masters) =>
        masters.With("unit_grade_present_masters", "unit_code", unit.UnitCode).FirstOrDefault(row => row.Number("level") == grade);

    public static void SetSoulRank(Unit unit, int rank, MasterRows masters)
    {
        unit.EnhancementCode = SoulRankRow(unit.UnitCode, rank, masters)?.Text("code") ?? "";
        unit.MaxWeaponCount = masters
            .All("enhancement_grade_masters")
            .First(grade => grade.Number("level") == rank)
            .Number("max_weapon_count");
    }
}
