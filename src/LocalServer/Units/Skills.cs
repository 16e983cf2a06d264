using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Units;

/// <summary>The skills that fighters learn: each family has a row for each level.</summary>
public static class Skills
{
    /// <summary>Material for any skill of its rarity, not a skill itself.</summary>
    private const string Material = "98";

    private const int HighestTeaching = 3;

    public static Row Row(Skill skill, MasterRows masters) => masters.Get("active_ability_masters", skill.ActiveAbilityCode);

    public static string? AtLevel(MasterRows masters, string group, int level) =>
        masters.With("active_ability_masters", "group_code", group).FirstOrDefault(row => row.Number("level") == level)?.Text("code");

    public static int TopLevel(MasterRows masters) => masters.All("active_ability_level_masters").Max(row => row.Number("level"));

    public static int LevelOf(int experience, MasterRows masters) => LevelWalk.OfSkill(experience, level => Required(level, masters)).Level;

    /// <summary>The experience to which more is added.</summary>
    public static int ExperienceBehind(Skill skill, MasterRows masters) =>
        LevelWalk.BehindSkill(skill.Exp, Row(skill, masters).Number("level"), level => Required(level, masters));

    /// <summary>Raises every skill that can still rise; one that lacks the level goes to the top.</summary>
    public static void RaiseAll(Unit unit, int levels, MasterRows masters) => Raise(unit.ActiveAbilities, levels, masters);

    public static void Raise(IEnumerable<Skill> skills, int levels, MasterRows masters)
    {
        foreach (var skill in skills)
        {
            var row = Row(skill, masters);
            var (group, level) = (row.Text("group_code"), row.Number("level"));
            skill.ActiveAbilityCode = AtLevel(masters, group, level + levels)
                ?? AtLevel(masters, group, TopLevel(masters))
                ?? skill.ActiveAbilityCode;
            skill.Exp = LevelWalk.RaisedSkill(skill.Exp, level, Row(skill, masters).Number("level"), below => Required(below, masters));
        }
    }

    private static int? Required(int level, MasterRows masters) =>
        masters.All("active_ability_level_masters").FirstOrDefault(row => row.Number("level") == level)?.Number("required_exp");

    public static bool IsAtTop(Skill skill, MasterRows masters) => Row(skill, masters).Number("level") >= TopLevel(masters);

    /// <summary>Of the skills with which a fighter has come, those that he knows.</summary>
    public static List<Skill> FirstOf(Unit unit, MasterRows masters)
    {
        var groups = masters
            .Get("unit_masters", unit.UnitCode)
            .Texts("initial_active_ability_codes")
            .Select(code => masters.Get("active_ability_masters", code).Text("group_code"))
            .ToHashSet();
        return unit.ActiveAbilities.FindAll(skill => groups.Contains(Row(skill, masters).Text("group_code")));
    }

    /// <summary>The skills with which he has come take the places that are open: a fighter who was raised has as many as one who came so far.</summary>
    public static void MoveIn(Unit unit, MasterRows masters)
    {
        var free = unit.UnlockedActiveAbilityPositions.Except([
            GameLimits.TaughtPlace,
            .. unit.ActiveAbilities.Select(skill => skill.Position),
        ]);
        foreach (var (skill, place) in FirstOf(unit, masters).Where(skill => skill.Position == 0).Zip(free.Order()).ToList())
            skill.Position = place;
    }

    public static bool CanLearn(Unit unit, Row skill, MasterRows masters)
    {
        var kind = masters.Get("unit_masters", unit.UnitCode).Text("kind");
        return Allows("equipment_type") ?? Allows("equipment_name_group") ?? Allows("equipment_unit_code") ?? true;

        // The first of the lists that says anything decides, and all of them name kinds.
        bool? Allows(string list) => skill.Texts(list).ToList() is { Count: > 0 } allowed ? allowed.Contains(kind) : null;
    }

    /// <summary>The old master's teachings raise all skills at once: rarer fighters read further on.</summary>
    public static bool IsTeachingFor(Row book, Unit unit, MasterRows masters) =>
        book.Texts("equipment_type").Contains(Material)
        && book.Number("rarity") == Math.Min(masters.Get("unit_masters", unit.UnitCode).Number("rarity"), HighestTeaching);

    public static bool IsMaterialFor(Row book, Row skill) =>
        book.Text("group_code") == skill.Text("group_code")
        || (book.Texts("equipment_type").Contains(Material) && book.Number("rarity") == skill.Number("rarity"));
}
