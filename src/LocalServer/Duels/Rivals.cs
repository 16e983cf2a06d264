using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;

namespace LocalServer.Duels;

/// <summary>Whom a player meets in duels: other players, and residents who like to fight.</summary>
public static class Rivals
{
    /// <summary>Each rival is drawn from so many whose strength comes nearest.</summary>
    private const int Nearest = 5;

    /// <summary>How far one who is drawn may be from the strength that is looked for, also later. Of the weakest there are few: then it is the nearest.</summary>
    private const double Leeway = 0.15;

    /// <summary>How strong they are, measured by the player: one harder to beat, one even, one easier.</summary>
    private static readonly double[] Offer = [1.25, 1, 0.8];

    /// <summary>Whoever has never fought a duel finds one that he wins.</summary>
    private static readonly double[] FirstOffer = [1, 0.8, 0.5];

    /// <summary>Three, the strongest first.</summary>
    public static List<Player> Choose(Call call, Season season)
    {
        var strength = Math.Max(1, StrengthOf(call, season));
        var candidates = Candidates(call, season).Select(player => (player, power: Power(call, player))).ToList();
        var chosen = new List<(Player Player, int Power)>();
        foreach (var share in IsNew(call, call.Player) ? FirstOffer : Offer)
        {
            var wished = strength * share;
            var near = candidates.OrderBy(rival => Math.Abs(rival.power - wished)).Take(Nearest).ToList();
            var alike = near.Count(rival => Math.Abs(rival.power - wished) <= wished * Leeway);
            var rival = near[call.World.Chance.Next(Math.Max(1, alike))];
            candidates.Remove(rival);
            chosen.Add(rival);
        }
        return [.. chosen.OrderByDescending(static rival => rival.Power).Select(static rival => rival.Player)];
    }

    /// <summary>
    /// Which of the three somebody is, for whom the player is rewarded by his place. None when they were chosen for another season, or when he has made
    /// himself weaker since: two friends would win for nothing.
    /// </summary>
    public static int? PlaceOf(Call call, Player rival, Season season)
    {
        var duelist = Duelist.Of(call.Records, call.Player.Id);
        var place = duelist.RivalIds.IndexOf(rival.Id);
        return
            place >= 0
            && (duelist.RivalsSeason.Length == 0 || duelist.RivalsSeason == season.Code)
            && Power(call, rival) >= duelist.RivalPowers.ElementAtOrDefault(place) * (1 - Leeway)
            ? place
            : null;
    }

    /// <summary>Whether the player has still to win the duel that the lesson is about, whatever his client says of it: until then it is easy.</summary>
    public static bool IsNew(Call call, Player player) =>
        !player.HasHad(LessonKind.Duels) && Duelist.Find(call.Records, player.Id) is not { HasWon: true };

    /// <summary>
    /// The party with which he awaits others; his usual one until he has laid out any for it, and the last that he had once he has emptied both. As
    /// many await as come.
    /// </summary>
    public static List<StoredParty> Parties(Call call, int playerId) =>
        [
            .. (
                Layouts(call, playerId, PartyKind.DuelDefence) is { Count: > 0 } defence ? defence
                : Layouts(call, playerId, PartyKind.Main) is { Count: > 0 } usual ? usual
                : Emptied(call, playerId)
            ).Take(1),
        ];

    /// <summary>The parties with which he goes to others himself.</summary>
    public static List<StoredParty> Challengers(Call call, int playerId, Season season) =>
        Layouts(call, playerId, season.PartyKind) is { Count: > 0 } own ? own : Layouts(call, playerId, PartyKind.Main);

    public static int Power(Call call, Player player) =>
        Power(call, player, Parties(call, player.Id).SelectMany(static party => party.UnitIds));

    public static int Power(Call call, Player player, IEnumerable<int> unitIds)
    {
        var equipment = Equipment.Of(call, player.Id);
        return unitIds.Where(static id => id != 0).Sum(id => equipment.Power(call.Records.Find<Unit>(id)!));
    }

    public static object View(Call call, Player player) =>
        new
        {
            player.Id,
            player.DisplayId,
            player.Name,
            player.FavoriteUnitCode,
            player.ScoreAttackCrownKind,
            player.Rank,
            RivalRate = Duelist.Of(call.Records, player.Id).Rate,
            Power = Power(call, player),
            ClanCode = Clans.War.Current(call)?.ClanOf(player) ?? "",
            Unit = Parties(call, player.Id)
                .SelectMany((party, index) => party.UnitIds.Select((id, place) => (id, place, index)))
                .Where(static slot => slot.id != 0)
                .Select(slot => new
                {
                    UnitId = slot.id,
                    UnitIndex = slot.place,
                    PartyIndex = slot.index,
                    call.Records.Find<Unit>(slot.id)!.UnitCode,
                }),
        };

    /// <summary>In a war nobody meets those of his own alliance.</summary>
    private static IEnumerable<Player> Candidates(Call call, Season season)
    {
        var residents = call.Records.All<Resident>().ToDictionary(static resident => resident.PlayerId, static resident => resident.Code);
        var fond = call
            .Records.All<Player>()
            .Where(player =>
                residents.TryGetValue(player.Id, out var code)
                    ? call.Masters.Get("resident_masters", code).Number("arena") > 0
                    : player.Id != call.Player.Id && !IsNew(call, player) && Parties(call, player.Id).Count > 0
            );
        return Clans.War.Current(call) is { Own.ClanCode: { Length: > 0 } own } war && war.Code == season.EventCode
            ? fond.Where(player => war.ClanOf(player) != own)
            : fond;
    }

    /// <summary>How strong the player goes himself. Nobody is bound to the party that he has laid out: his best counts so far.</summary>
    private static int StrengthOf(Call call, Season season) =>
        Math.Max(
            season.Score.BestPower,
            Power(call, call.Player, Challengers(call, call.Player.Id, season).FirstOrDefault()?.UnitIds ?? [])
        );

    private static List<StoredParty> Layouts(Call call, int playerId, PartyKind kind) =>
        [
            .. call
                .Records.Of<StoredParty>(playerId)
                .Where(party => party.Kind == kind && party.UnitIds.Exists(static id => id != 0))
                .OrderBy(static party => party.Index),
        ];

    private static IEnumerable<StoredParty> Emptied(Call call, int playerId) =>
        call
            .Records.Of<StoredParty>(playerId)
            .Where(static party => party is { Kind: PartyKind.Main, LastUnitIds.Count: > 0 })
            .Select(party => new StoredParty
            {
                PlayerId = playerId,
                Kind = party.Kind,
                Index = party.Index,
                UnitIds = party.LastUnitIds,
            });
}
