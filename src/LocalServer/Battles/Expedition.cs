using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Battles;

/// <summary>The parties with which a player goes out, checked against what he has.</summary>
public static class Expedition
{
    /// <summary>Up to three parties of fighters of his own, nobody twice, within what his rank allows.</summary>
    public static List<List<Unit>> Choose(Call call, IReadOnlyList<int> unitIds, int mostParties, int costLimit)
    {
        if (unitIds.Count == 0 || unitIds.Count > mostParties * Layout.Places)
            throw new Refusal("パーティの数が合いません。");
        var chosen = unitIds.Where(id => id != 0).ToList();
        var owned = Fighters.Owned(call.Records, call.Player.Id, chosen);
        if (chosen.Count == 0)
            throw new Refusal("パーティが編成されていません。パーティ編成をしてください");
        if (chosen.Distinct().Count() != chosen.Count || chosen.Exists(id => !owned.ContainsKey(id)))
            throw new Refusal("このパーティには、いない闘士がいます。");
        if (chosen.Sum(id => Fighters.Cost(owned[id], call.Masters)) > costLimit)
            throw new Refusal("コストオーバーのため開始できません。");
        return [.. unitIds.Chunk(Layout.Places).Select(party => party.Where(id => id != 0).Select(id => owned[id]).ToList())];
    }

    /// <summary>The player with his parties as the battle needs them, led as he has laid them out.</summary>
    public static Participant Lead(Call call, IReadOnlyList<int> unitIds, PartyKind partyKind)
    {
        var layout = call.Records.Of<StoredParty>(call.Player.Id).Where(party => party.Kind == partyKind).ToList();
        var parties = unitIds
            .Chunk(Layout.Places)
            .Where(ids => ids.Any(id => id != 0))
            .Select(ids =>
            {
                var stored = layout.Find(party => party.UnitIds.SequenceEqual(ids));
                return PartyOf(call, call.Player.Id, ids, stored?.LeaderIndex ?? 0, stored?.SelectedPassiveAbilityCode ?? "");
            });
        return Of(call.Player, [.. parties]);
    }

    /// <summary>A party of anyone's fighters; 0 is an empty place.</summary>
    public static Party PartyOf(Call call, int playerId, IReadOnlyList<int> unitIds, int leader, string passive)
    {
        var equipment = Equipment.Of(call, playerId);
        var units = unitIds.Select(id => id == 0 ? null : call.Records.Find<Unit>(id)).ToList();
        return new Party(
            [
                .. units
                    .Index()
                    .Where(static place => place.Item is not null)
                    .Select(place => equipment.ForBattle(place.Item!) with { Place = place.Index }),
            ],
            leader,
            Lends(call, units.ElementAtOrDefault(leader), passive) ? passive : ""
        );
    }

    /// <summary>Whether a party's leader can lend it the power that was chosen with him: he may have stayed at home since.</summary>
    public static bool Lends(Call call, Unit? leader, string passive) =>
        passive.Length > 0 && leader is not null && Fighters.LeaderPassives(leader, call.Masters).Contains(passive);

    /// <summary>What the leader lends his party: that which was chosen, if he has it; otherwise what he has come to.</summary>
    public static string PassiveOf(Call call, IReadOnlyList<int> unitIds, int leader, string chosen = "")
    {
        if (unitIds.ElementAtOrDefault(leader) is not (not 0 and var id))
            return "";
        var passives = Fighters.LeaderPassives(call.Records.Find<Unit>(id)!, call.Masters).ToList();
        return passives.Contains(chosen) ? chosen : passives.LastOrDefault() ?? "";
    }

    public static Participant Of(Player player, IReadOnlyList<Party> parties) =>
        new(player.Id, player.Name, parties) { Rank = player.Rank, Channel = player.PlayerBattleCh };

    /// <summary>What all parties together may cost.</summary>
    public static int CostLimit(Call call) =>
        Ranks.Row(call.Player.Rank, call.Masters).Number("max_unit_cost")
        + (call.Player.CostExpandedUntil >= call.Now ? call.Masters.Settings.Number("expanded_cost") : 0);
}
