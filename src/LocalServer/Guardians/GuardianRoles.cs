using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.Weapons;
using Rules.Formulas;

namespace LocalServer.Guardians;

/// <summary>Who does what in a guardian. Nobody does two things.</summary>
public static class GuardianRoles
{
    /// <summary>A player's guardian. The residents see to theirs themselves.</summary>
    public static Guardian Of(Records records, MasterRows masters, Player player) =>
        records.Find<Guardian>(Guardian.KeyOf(player.Id))
        ?? (
            Neighbourhood.RowOf(records, masters, player.Id) is null
                ? new Guardian { PlayerId = player.Id }
                : Recommend(records, masters, player, isResident: true)
        );

    /// <summary>The guardian that stands when somebody comes to attack it: whoever has posted nobody is defended by his best.</summary>
    public static Guardian Defending(Records records, MasterRows masters, Player player) =>
        Of(records, masters, player) is var posted && posted.Posted().Any() ? posted : Recommend(records, masters, player);

    /// <summary>Posts the player's fighters as he has sent them.</summary>
    public static void Set(Call call)
    {
        var values = call.Values;
        var guardian = new Guardian
        {
            PlayerId = call.Player.Id,
            OffenseUnitId = values.Number("offense_unit_id"),
            DefenseUnitId = values.Number("defense_unit_id"),
            MagicOffenseUnitId = values.Number("magic_offense_unit_id"),
            MagicDefenseUnitId = values.Number("magic_defense_unit_id"),
            Attr1ResistanceUnitId = values.Number("attr1_resistance_unit_id"),
            Attr10ResistanceUnitId = values.Number("attr10_resistance_unit_id"),
            Attr11ResistanceUnitId = values.Number("attr11_resistance_unit_id"),
            Attr12ResistanceUnitId = values.Number("attr12_resistance_unit_id"),
            Attr20ResistanceUnitId = values.Number("attr20_resistance_unit_id"),
            Attr21ResistanceUnitId = values.Number("attr21_resistance_unit_id"),
            HpUnitIds = values.Numbers("hp_unit_ids"),
        };
        if (guardian.HpUnitIds.FindLastIndex(static id => id > 0) >= GuardianRole.HpPlaces(call.Player.Rank))
            throw new Refusal("この持ち場は、まだ開いていません。");
        var posted = guardian.Posted().ToList();
        var owned = call.Records.Of<Unit>(call.Player.Id).Select(static unit => unit.Id).ToHashSet();
        if (!posted.TrueForAll(owned.Contains))
            throw new Refusal("この闘士は、いません。");
        if (posted.Distinct().Count() != posted.Count)
            throw new Refusal("一人の闘士に、二つの役は任せられません。");
        Keep(call, guardian);
    }

    /// <summary>Posts the best for each role.</summary>
    public static Guardian SetRecommended(Call call) => Keep(call, Recommend(call.Records, call.Masters, call.Player));

    /// <summary>
    /// Those who come first choose first: with few fighters the guardian lives, strikes and defends itself before it withstands single
    /// elements. Magic comes from the mind, which also withstands it.
    /// </summary>
    /// <param name="isResident">Only his party is known: it stands for all the others whom somebody like him has.</param>
    private static Guardian Recommend(Records records, MasterRows masters, Player player, bool isResident = false)
    {
        var equipment = new Equipment(masters, records.Of<Weapon>(player.Id));
        var left = records.Of<Unit>(player.Id).ToDictionary(static unit => unit.Id, equipment.StatusOf);
        var guardian = new Guardian
        {
            PlayerId = player.Id,
            HpUnitIds = [Best("hp")],
            OffenseUnitId = Best("offense"),
            DefenseUnitId = Best("defense"),
            MagicOffenseUnitId = Best("mind"),
            MagicDefenseUnitId = Best("mind"),
            Attr10ResistanceUnitId = BestCut("resistance_attr10"),
            Attr11ResistanceUnitId = BestCut("resistance_attr11"),
            Attr12ResistanceUnitId = BestCut("resistance_attr12"),
            Attr20ResistanceUnitId = BestCut("resistance_attr20"),
            Attr21ResistanceUnitId = BestCut("resistance_attr21"),
        };
        while (guardian.HpUnitIds.Count < GuardianRole.HpPlaces(player.Rank))
            guardian.HpUnitIds.Add(Best("hp"));
        guardian.Attr1ResistanceUnitId = Best("resistance_attr1");
        return guardian;

        int Best(string value) => Take(fighter => fighter[value]);

        int BestCut(string element) => Take(fighter => GuardianRole.Cut(fighter[element]));

        int Take(Func<FighterStatus, int> worth)
        {
            if (left.Count == 0)
                return 0;
            var best = left.MaxBy(fighter => worth(fighter.Value)).Key;
            if (!isResident)
                left.Remove(best);
            return best;
        }
    }

    private static Guardian Keep(Call call, Guardian guardian)
    {
        if (call.Records.Find<Guardian>(guardian.Key()) is { } former)
            call.Records.Remove(former);
        return call.Records.Add(guardian);
    }
}
