using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Requests;
using LocalServer.Units;
using Unit = LocalServer.Units.Unit;

namespace LocalServer.ScoreAttacks;

/// <summary>
/// Those with whom a player can go into the contest of few words: copies of his own fighters and some that are lent, all raised to one floor,
/// so that nobody is at a disadvantage for having played less.
/// </summary>
public sealed class RaisedFighters
{
    private readonly Call call;
    private readonly Row term;
    private readonly Row floor;

    public RaisedFighters(Call call, Row term)
    {
        (this.call, this.term) = (call, term);
        floor = call.Masters.Get("raising_status_masters", term.Text("raising_status_code"));
        var own = call.Records.Of<Unit>(call.Player.Id).ToDictionary(unit => unit.UnitCode);
        var lent = call.Masters.All("unit_masters").Where(row => row.Flag("is_rental")).Select(row => row.Text("code")).Except(own.Keys);
        All = [.. own.Values.Select(Raise), .. lent.Select((code, i) => Lend(code, -1 - i))];
    }

    /// <summary>The lent ones have numbers below 0.</summary>
    public List<Unit> All { get; }

    public static bool IsLent(Unit unit) => unit.Id < 0;

    /// <summary>Those whose codes came with a request, by their places; none in an empty one.</summary>
    public List<Unit?> Choose(List<string> codes)
    {
        var units = codes.ConvertAll(code =>
            code.Length == 0 ? null : All.Find(unit => unit.UnitCode == code) ?? throw new Refusal("このパーティには、いない闘士がいます。")
        );
        var present = units.OfType<Unit>().ToList();
        if (units.Count > Layout.Places || present.Distinct().Count() != present.Count)
            throw Refusal.Unreadable("unit_codes");
        return units;
    }

    /// <summary>The party as a battle needs it.</summary>
    public Party ForBattle(IReadOnlyList<Unit?> units, int leader, string passive)
    {
        var equipment = Equipment.Of(call, call.Player.Id);
        return new Party(
            [.. units.Index().Where(place => place.Item is not null).Select(place => Ready(place.Index, place.Item!))],
            leader,
            Expedition.Lends(call, units.ElementAtOrDefault(leader), passive) ? passive : ""
        );

        Fighter Ready(int place, Unit unit)
        {
            var fighter = equipment.ForBattle(unit);
            // Clients give the lent ones the same numbers, which nobody else has.
            var id = IsLent(unit) ? place - Layout.Places * call.Player.Id : fighter.Id;
            return fighter with { Id = id, Place = place, Weapons = [.. fighter.Weapons, .. Lent(unit, fighter.Weapons.Count)] };
        }
    }

    /// <summary>A copy: the fighter himself stays as he is.</summary>
    public Unit Raise(Unit unit)
    {
        var raised = new Unit
        {
            Id = unit.Id,
            PlayerId = unit.PlayerId,
            UnitCode = unit.UnitCode,
            Rarity = unit.Rarity,
            AttributeKind = unit.AttributeKind,
            JobLevel = Math.Max(unit.JobLevel, floor.Number("level")),
            Grade = Math.Max(unit.Grade, floor.Number("grade")),
            SpecialLevel = unit.SpecialLevel,
            ActiveAbilities = unit.ActiveAbilities.ConvertAll(skill => new Skill
            {
                ActiveAbilityCode = Raise(skill.ActiveAbilityCode),
                Position = skill.Position,
            }),
        };
        Growth.SetSoulRank(raised, Math.Max(Growth.SoulRank(unit, call.Masters), floor.Number("enhancement_level")), call.Masters);
        return raised;
    }

    /// <summary>Makes a fighter who is lent for the contest, with all the skills that he can have.</summary>
    public Unit Lend(string code, int id)
    {
        var unit = Fighters.New(call.Masters, code, call.Now, call.Player.Id);
        unit.Id = id;
        foreach (var (place, skill) in unit.ActiveAbilities.Index())
            skill.Position = place + 1;
        return Raise(unit);
    }

    private string Raise(string skill)
    {
        var row = call.Masters.Get("active_ability_masters", skill);
        return row.Number("level") >= floor.Number("ability_level")
            ? skill
            : Skills.AtLevel(call.Masters, row.Text("group_code"), floor.Number("ability_level")) ?? skill;
    }

    /// <summary>A weapon for each place that his own have left.</summary>
    private IEnumerable<CarriedWeapon> Lent(Unit unit, int own)
    {
        var role = call.Masters.Get("unit_masters", unit.UnitCode).Numbers("additional_roles").FirstOrDefault();
        var lent = term.Texts("rental_weapon_codes")
            .Select(code => call.Masters.Get("weapon_masters", code))
            .FirstOrDefault(row => row.Numbers("required_unit_additional_roles").Contains(role));
        if (lent is null)
            return [];
        var top = call
            .Masters.All("weapon_level_masters")
            .Where(row => row.Number("rarity") == lent.Number("rarity"))
            .Max(row => row.Number("level"));
        return Enumerable.Repeat(new CarriedWeapon(lent.Text("code"), top, []), Math.Max(0, unit.MaxWeaponCount - own));
    }
}
