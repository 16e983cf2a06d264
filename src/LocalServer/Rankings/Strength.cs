using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;

namespace LocalServer.Rankings;

/// <summary>How strong the party is with which somebody goes out.</summary>
public static class Strength
{
    public static int Of(Call call, Player player)
    {
        var party = call.Records.Of<StoredParty>(player.Id).Find(party => party is { Kind: PartyKind.Main, Index: 0 });
        var equipment = Equipment.Of(call, player.Id);
        return party?.UnitIds.Where(id => id != 0).Sum(id => equipment.Power(call.Records.Find<Unit>(id)!)) ?? 0;
    }

    /// <summary>A resident stays as strong as he has moved in: that is worked out once.</summary>
    public static int Of(Call call, Resident resident) => resident.Power ??= Of(call, call.Records.Find<Player>(resident.PlayerId)!);
}
