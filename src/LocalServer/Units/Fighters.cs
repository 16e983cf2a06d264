using LocalServer.Masters;
using LocalServer.Storage;
using LocalServer.Weapons;
using Rules.Formulas;

namespace LocalServer.Units;

/// <summary>How fighters join and grow.</summary>
public static class Fighters
{
    private static readonly string[] Slots =
    [
        "first_ability_unlocked_grade",
        "second_ability_unlocked_grade",
        "third_ability_unlocked_grade",
    ];

    public static Unit Join(Records records, MasterRows masters, int playerId, string unitCode, DateTime now) =>
        records.Add(New(masters, unitCode, now, playerId));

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
        var open = OpenSlots(masters, grade);
        var unit = new Unit
        {
            PlayerId = playerId,
            UnitCode = unitCode,
            JobLevel = level,
            Grade = grade,
            CreatedAt = now,
            UnlockedActiveAbilityPositions = [.. Enumerable.Range(1, open)],
            ActiveAbilities =
            [
                .. row.Texts("initial_active_ability_codes")
                    .Select((code, place) => new Skill { ActiveAbilityCode = code, Position = place < open ? place + 1 : 0 }),
            ],
        };
        SetSoulRank(unit, soulRank, masters);
        return unit;
    }

    public static int SoulRank(Unit unit, MasterRows masters) =>
        masters.Find("enhancement_masters", unit.EnhancementCode)?.Number("level") ?? 0;

    public static void SetSoulRank(Unit unit, int rank, MasterRows masters)
    {
        var row = masters
            .All("enhancement_masters")
            .FirstOrDefault(row => row.Text("unit_code") == unit.UnitCode && row.Number("level") == rank);
        unit.EnhancementCode = row?.Text("code") ?? "";
        unit.EnhancementId = row?.Number("id") ?? 0;
        unit.MaxWeaponCount = masters
            .All("enhancement_grade_masters")
            .First(grade => grade.Number("level") == rank)
            .Number("max_weapon_count");
    }

    /// <summary>The highest level that a fighter can have: nobody is ahead of the head of the house.</summary>
    public static int MaxLevel(Unit unit, int playerRank, MasterRows masters)
    {
        var group = masters.Get("unit_masters", unit.UnitCode).Text("unit_level_attribute_group_code");
        var highest = masters
            .All("unit_level_attribute_masters")
            .Where(row => row.Text("group_code") == group)
            .Max(row => row.Number("level"));
        return Math.Min(playerRank, highest);
    }

    /// <summary>Raises him as far as his experience and his limit go. At the limit, what he has towards the next level waits there.</summary>
    public static void Earn(Unit unit, int experience, int playerRank, MasterRows masters)
    {
        var limit = MaxLevel(unit, playerRank, masters);
        var exp = unit.Exp + experience;
        while (unit.JobLevel < limit && exp >= ToNextLevel(unit, masters))
        {
            exp -= ToNextLevel(unit, masters);
            unit.JobLevel++;
        }
        unit.Exp = Math.Min(exp, ToNextLevel(unit, masters));
    }

    public static int ToNextLevel(Unit unit, MasterRows masters) =>
        masters.All("unit_level_masters").FirstOrDefault(row => row.Number("level") == unit.JobLevel)?.Number("required_exp")
        ?? int.MaxValue;

    /// <summary>What a rise of the player's rank brings to everyone in the house: clients raise them all by the same rule.</summary>
    /// <param name="experience">What the battle brought that led to the rise; 0 when it was something else.</param>
    public static void FollowRank(Unit unit, int experience, int playerRank, MasterRows masters)
    {
        var needed = ToNextLevel(unit, masters);
        if (unit.JobLevel >= MaxLevel(unit, playerRank, masters) || unit.Exp + experience < needed)
            return;
        unit.JobLevel++;
        unit.Exp += experience - needed;
    }

    /// <summary>The one number by which fighters are compared.</summary>
    public static int Power(Unit unit, IEnumerable<Weapon> weapons, MasterRows masters)
    {
        var fighter = ForBattle(unit, weapons, masters);
        var passives = fighter
            .Weapons.SelectMany(weapon => weapon.PassiveCodes)
            .Select(code => masters.Get("passive_ability_masters", code));
        var status = new Battles.FighterStatus(masters, fighter, passives);
        return UnitPower.Of(status["hp"], status["mp"], status["offense"], status["defense"], status["mind"], status["agility"]);
    }

    /// <summary>What he takes of what a party may cost; a higher grade makes some cheaper.</summary>
    public static int Cost(Unit unit, MasterRows masters)
    {
        var row = masters.Get("unit_masters", unit.UnitCode);
        return row.Number("cost")
            - masters
                .OfLevel("unit_grade_attribute_masters", row.Text("unit_grade_attribute_group_code"), unit.Grade)
                .Number("discounted_cost");
    }

    public static int Force(Unit unit, MasterRows masters) => masters.Get("unit_masters", unit.UnitCode).Number("group");

    /// <summary>The passive abilities that he can lend his party as its leader: those of the grades that he has reached.</summary>
    public static IEnumerable<string> LeaderPassives(Unit unit, MasterRows masters)
    {
        var group = masters.Get("unit_masters", unit.UnitCode).Text("unit_grade_attribute_group_code");
        return masters
            .All("unit_grade_attribute_masters")
            .Where(row => row.Text("group_code") == group && row.Number("level") <= unit.Grade)
            .Select(row => row.Text("passive_ability_code"));
    }

    /// <summary>The fighter as a battle needs him.</summary>
    public static Battles.Fighter ForBattle(Unit unit, IEnumerable<Weapon> weapons, MasterRows masters) =>
        new(unit.Id, unit.UnitCode)
        {
            Level = unit.JobLevel,
            Grade = unit.Grade,
            SoulRank = SoulRank(unit, masters),
            Weapons =
            [
                .. weapons
                    .Where(weapon => weapon.UnitId == unit.Id)
                    .OrderBy(weapon => weapon.Position)
                    .Select(weapon => new Battles.Weapon(
                        weapon.WeaponCode,
                        weapon.Level,
                        [.. weapon.WeaponPassiveAbilities.Select(stamp => stamp.PassiveAbilityCode).Where(code => code.Length > 0)]
                    )),
            ],
            SkillCodes =
            [
                .. unit
                    .ActiveAbilities.Where(skill => skill.Position > 0)
                    .OrderBy(skill => skill.Position)
                    .Select(skill => skill.ActiveAbilityCode),
            ],
            SpecialSkillCodes = [.. masters.Get("unit_masters", unit.UnitCode).Texts("initial_special_ability_codes")],
        };

    private static int OpenSlots(MasterRows masters, int grade) => Slots.Count(slot => grade >= masters.Settings.Number(slot));
}
