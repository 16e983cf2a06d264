using BattleServer;
using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Units;

/// <summary>What a fighter is: how he joins, what he costs a party, what he is in battle.</summary>
public static class Fighters
{
    private static readonly ActiveAbilityConst.ABILITY_KIND[] Healing =
    [
        ActiveAbilityConst.ABILITY_KIND.heal,
        ActiveAbilityConst.ABILITY_KIND.all_ally_heal,
        ActiveAbilityConst.ABILITY_KIND.regene,
        ActiveAbilityConst.ABILITY_KIND.detoxify,
        ActiveAbilityConst.ABILITY_KIND.cure,
        ActiveAbilityConst.ABILITY_KIND.sometimes_party_heal,
    ];

    private static readonly target_const.TARGET_TYPE[] OwnSide =
    [
        target_const.TARGET_TYPE.ally_one,
        target_const.TARGET_TYPE.ally_party,
        target_const.TARGET_TYPE.ally_all,
    ];

    public static Unit Join(Records records, MasterRows masters, int playerId, string unitCode, DateTime now) =>
        records.Add(New(masters, unitCode, now, playerId));

    /// <summary>Those of the fighters who are the player's. Only they are looked up: he may own hundreds.</summary>
    public static Dictionary<int, Unit> Owned(Records records, int playerId, IEnumerable<int> ids) =>
        ids.Distinct().Select(records.Find<Unit>).Where(unit => unit?.PlayerId == playerId).ToDictionary(unit => unit!.Id, unit => unit!);

    /// <summary>A fighter as he comes: with his first skills in the slots that are open.</summary>
    public static Unit New(
        MasterRows masters,
        string unitCode,
        DateTime now,
        int playerId = 0,
        int level = 1,
        int grade = 1,
        int soulRank = 0
    )
    {
        var row = masters.Get("unit_masters", unitCode);
        var open = Growth.OpenSlots(masters, grade);
        var unit = new Unit
        {
            PlayerId = playerId,
            UnitCode = unitCode,
            Rarity = row.Number("rarity"),
            AttributeKind = row.Number("attribute_kind"),
            JobLevel = level,
            Grade = grade,
            RewardedGrade = grade,
            CreatedAt = now,
            UnlockedActiveAbilityPositions = [.. Enumerable.Range(1, open)],
            ActiveAbilities =
            [
                .. row.Texts("initial_active_ability_codes")
                    .Select((code, place) => new Skill { ActiveAbilityCode = code, Position = place < open ? place + 1 : 0 }),
            ],
        };
        Growth.SetSoulRank(unit, soulRank, masters);
        return unit;
    }

    /// <summary>What he takes of what a party may cost; a higher grade makes some cheaper.</summary>
    public static int Cost(Unit unit, MasterRows masters)
    {
        var row = masters.Get("unit_masters", unit.UnitCode);
        var grade = masters.OfLevel("unit_grade_attribute_masters", row.Text("unit_grade_attribute_group_code"), unit.Grade);
        return row.Number("cost") - grade.Number("discounted_cost");
    }

    public static int Force(Unit unit, MasterRows masters) => masters.Get("unit_masters", unit.UnitCode).Number("group");

    /// <summary>The skills that he takes into battle; the others wait until he has room for them.</summary>
    public static IEnumerable<string> SetSkills(Unit unit) =>
        unit.ActiveAbilities.Where(skill => skill.Position > 0).OrderBy(skill => skill.Position).Select(skill => skill.ActiveAbilityCode);

    /// <summary>Whether somebody with these skills heals his own side.</summary>
    public static bool Heals(IEnumerable<string> skillCodes, MasterRows masters) =>
        skillCodes
            .SelectMany(code => masters.Get("active_ability_masters", code).Parts("effects"))
            .Any(effect =>
                Healing.Contains((ActiveAbilityConst.ABILITY_KIND)effect.Number("kind"))
                && OwnSide.Contains((target_const.TARGET_TYPE)effect.Number("target_kind"))
            );

    /// <summary>The passive abilities that he can lend his party as its leader: those of the grades that he has reached.</summary>
    public static IEnumerable<string> LeaderPassives(Unit unit, MasterRows masters) =>
        Growth.Grades(unit, masters).Where(row => row.Number("level") <= unit.Grade).Select(row => row.Text("passive_ability_code"));

    /// <summary>The special skills that he has, at the level to which they were raised.</summary>
    public static IEnumerable<string> SpecialSkills(Unit unit, MasterRows masters) =>
        masters
            .Get("unit_masters", unit.UnitCode)
            .Texts("initial_special_ability_codes")
            .Select(code =>
                Skills.AtLevel(masters, masters.Get("active_ability_masters", code).Text("group_code"), unit.SpecialLevel) ?? code
            );

    /// <summary>How clients read that level; one whom nobody has raised has none.</summary>
    public static object? SpecialLevelGroup(Unit unit, MasterRows masters) =>
        unit.SpecialLevel == 1
            ? null
            : new
            {
                UnitId = unit.Id,
                Level = unit.SpecialLevel,
                ActiveAbilityGroupCodes = SpecialSkills(unit, masters)
                    .Select(code => masters.Get("active_ability_masters", code).Text("group_code")),
            };
}
