using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Guardians;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.MageWars;

/// <summary>One battle of an attack: the crystal is met as the last one has left it, and whoever has fought rests until the attack is over.</summary>
public sealed class GuardianEncounter : Encounter
{
    public const int PartyKind = 4;

    private const string Group = "code_enemy_group_guardian";

    public override JObject Begin(Call call, Order order, StoredBattle battle)
    {
        var owner = call.Records.Find<Player>(order.Code) ?? throw new Refusal("プレイヤーが見つかりません。");
        var sieges = new Sieges(call);
        var siege = sieges.Against(owner);
        Expedition.Choose(call, order.UnitIds, mostParties: 1, Expedition.CostLimit(call));
        if (order.UnitIds.Exists(siege.BattledUnitIds.Contains))
            throw new Refusal("もう戦った闘士は、この攻撃が終わるまで休みます。");
        battle.RivalId = owner.Id;
        var reply = new BattleStart(call.Masters).AgainstWaves(
            [Group],
            Expedition.Lead(call, order.UnitIds, order.PartyKind),
            battle.Id,
            call.Now
        );
        var enemy = (JObject)reply["local_battle"]![Group]!["enemy_units"]![0]!;
        // What the owner has changed meanwhile counts, but for what was there to break.
        (GuardianStrength.Of(call, owner) with { Hp = siege.MaxHp }).Arm(enemy);
        reply["battle"]!["battle"]!["enemy_hp"] = siege.Hp;
        reply["guardian"] = JToken.Parse(Json.Join(sieges.View()!).ToJsonString());
        return reply;
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, JsonObject reply)
    {
        reply["mage_point"] = new Sieges(call).Strike(battle, outcome);
        if (outcome.Won)
            reply["reward"] = Json.Join(
                new
                {
                    Money = 0,
                    Exp = 0,
                    Items = Array.Empty<object>(),
                }
            );
    }
}
