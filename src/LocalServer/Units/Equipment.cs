using LocalServer.Battles;
using LocalServer.Cards;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Weapons;
using Rules.Formulas;

namespace LocalServer.Units;

/// <summary>What makes a player's fighters stronger than they are by themselves, and how strong each of them is with it.</summary>
/// <param name="weapons">All that he has: each fighter carries his own.</param>
/// <param name="collected">What his collection lends them; none for what is worked out without it.</param>
public sealed class Equipment(MasterRows masters, IEnumerable<Weapon> weapons, IReadOnlyDictionary<string, int>? collected = null)
{
    public static Equipment Of(Call call, int playerId) =>
        new(call.Masters, call.Records.Of<Weapon>(playerId), CollectBonus.Of(call.Records, call.Masters, playerId));

    /// <summary>The one number by which fighters are compared.</summary>
    public int Power(Unit unit)
    {
        var status = StatusOf(unit);
        return UnitPower.Of(status["hp"], status["mp"], status["offense"], status["defense"], status["mind"], status["agility"]);
    }

    /// <summary>What he is by himself, with his weapons, outside any party.</summary>
    public FighterStatus StatusOf(Unit unit)
    {
        var fighter = ForBattle(unit);
        var passives = fighter
            .Weapons.SelectMany(weapon => weapon.PassiveCodes)
            .Select(code => masters.Get("passive_ability_masters", code));
        return new FighterStatus(masters, fighter, passives);
    }

    /// <summary>The fighter as a battle needs him.</summary>
    public Fighter ForBattle(Unit unit) =>
        new(unit.Id, unit.UnitCode)
        {
            Collected = collected ?? new Dictionary<string, int>(),
            Level = unit.JobLevel,
            Grade = unit.Grade,
            SoulRank = Growth.SoulRank(unit, masters),
            Weapons = [.. weapons.Where(weapon => weapon.UnitId == unit.Id).OrderBy(weapon => weapon.Position).Select(Armoury.ForBattle)],
            SkillCodes = [.. Fighters.SetSkills(unit)],
            SpecialSkillCodes = [.. Fighters.SpecialSkills(unit, masters)],
        };
}
