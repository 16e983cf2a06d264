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
    /// <summary>After this time the battle is over, and the player goes on with fighters who are fresh.</summary>
    private const int LimitMilliseconds = 90_000;

    private const string Group = "code_enemy_group_guardian";

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var owner = call.Records.Find<Player>(order.Code) ?? throw new Refusal("プレイヤーが見つかりません。");
        var sieges = new Sieges(call);
        var siege = sieges.Against(owner);
        Expedition.Choose(call, order.UnitIds, mostParties: 1, RulesOf(call, order.Code).MostCost);
        if (order.UnitIds.Exists(siege.BattledUnitIds.Contains))
            throw new Refusal("もう戦った闘士は、この攻撃が終わるまで休みます。");
        // Whoever breaks the battle off has had his turn as well.
        siege.BattledUnitIds.AddRange(order.UnitIds.Where(static id => id != 0));
        battle.RivalId = owner.Id;
        // The owner's fighters count as they are posted now, but the guardian keeps the HP with which the attack on it began.
        var guardian = GuardianStrength.Of(call, owner) with { Hp = siege.MaxHp };
        return SetUp(call.Masters, guardian, siege.Hp, Expedition.Lead(call, order.UnitIds, order.PartyKind), battle.Id, call.Now) with
        {
            Guardian = sieges.View(),
        };
    }

    /// <summary>A battle against a guardian of which so much is left.</summary>
    public static StartedBattle SetUp(
        MasterRows masters,
        GuardianStrength guardian,
        int hp,
        Participant attacker,
        int battleId,
        DateTime now
    )
    {
        var started = new BattleStart(masters).AgainstWaves([Group], attacker, battleId, now);
        guardian.Arm((JObject)started.Records.Change(Group)["enemy_units"]![0]!);
        (started.Battle["enemy_hp"], started.Battle["limit_time"]) = (hp, LimitMilliseconds);
        return started;
    }

    public override IReadOnlyCollection<int> RestingUnitIds(Call call) => new Sieges(call).Running?.BattledUnitIds ?? [];

    public override bool IsTurnSpent(Call call, StoredBattle battle) => RestingUnitIds(call).Any(battle.UnitIds.Contains);

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        reply["mage_point"] = new Sieges(call, isEndingBattle: true).Strike(battle, outcome);
        if (outcome.Won)
            reply["reward"] = NoSpoils();
    }
}
