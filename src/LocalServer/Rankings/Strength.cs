using LocalServer.Cards;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Rankings;

/// <summary>How strong the party is with which somebody goes out.</summary>
public static class Strength
{
    public static int Of(Call call, Player player)
    {
        var weapons = call.Records.Of<Weapon>(player.Id);
        var party = call.Records.Of<StoredParty>(player.Id).Find(party => party is { Kind: PartyKind.Main, Index: 0 });
        var collected = CollectBonus.Of(call.Records, call.Masters, player.Id);
        return party?.UnitIds.Where(id => id != 0).Sum(id => Fighters.Power(call.Records.Find<Unit>(id)!, weapons, call.Masters, collected))
            ?? 0;
    }

    /// <summary>A resident stays as strong as he has moved in: that is worked out once.</summary>
    public static int Of(Call call, Resident resident) => resident.Power ??= Of(call, call.Records.Find<Player>(resident.PlayerId)!);
}
