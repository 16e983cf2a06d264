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
    /// <summary>Whoever lasts so long has done his part: the others of his house go on.</summary>
    private const int LimitMilliseconds = 90_000;

    private const string Group = "code_enemy_group_guardian";

    public override JObject Begin(Call call, Order order, StoredBattle battle)
    {
        var owner = call.Records.Find<Player>(order.Code) ?? throw new Refusal("プレイヤーが見つかりません。");
        var sieges = new Sieges(call);
        var siege = sieges.Against(owner);
        Expedition.Choose(call, order.UnitIds, mostParties: 1, RulesOf(call, order.Code).MostCost);
        if (order.UnitIds.Exists(siege.BattledUnitIds.Contains))
            throw new Refusal("もう戦った闘士は、この攻撃が終わるまで休みます。");
        // Whoever breaks the battle off has had his turn as well.
        siege.BattledUnitIds.AddRange(battle.UnitIds);
        battle.RivalId = owner.Id;
        // What the owner has changed meanwhile counts, but for what was there to break.
        var guardian = GuardianStrength.Of(call, owner) with { Hp = siege.MaxHp };
        var reply = SetUp(call.Masters, guardian, siege.Hp, Expedition.Lead(call, order.UnitIds, order.PartyKind), battle.Id, call.Now);
        reply["guardian"] = Json.Token(Json.Join(sieges.View()!));
        return reply;
    }

    /// <summary>A battle against a guardian of which so much is left.</summary>
    public static JObject SetUp(MasterRows masters, GuardianStrength guardian, int hp, Participant attacker, int battleId, DateTime now)
    {
        var reply = new BattleStart(masters).AgainstWaves([Group], attacker, battleId, now);
        guardian.Arm((JObject)reply["local_battle"]![Group]!["enemy_units"]![0]!);
        var battle = reply["battle"]!["battle"]!;
        (battle["enemy_hp"], battle["limit_time"]) = (hp, LimitMilliseconds);
        return reply;
    }

    public override IReadOnlyCollection<int> RestingUnitIds(Call call) => new Sieges(call).Running?.BattledUnitIds ?? [];

    public override void End(Call call, StoredBattle battle, Outcome outcome, JsonObject reply)
    {
        reply["mage_point"] = new Sieges(call).Strike(battle, outcome);
        if (outcome.Won)
            reply["reward"] = NoSpoils();
    }
}
