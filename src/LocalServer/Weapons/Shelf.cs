using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Weapons;

/// <summary>Weapons are things of their own, each with its level and its past.</summary>
internal sealed class Shelf : Holding
{
    public override int Most(Call call, Row row) => call.Player.MaxWeaponCount;

    public override int Room(Call call, Row row) => Armoury.Room(call);

    public override Reward Give(Call call, Row row, int count) => new() { Weapons = Armoury.Add(call, row.Text("kind_code"), count) };
}
