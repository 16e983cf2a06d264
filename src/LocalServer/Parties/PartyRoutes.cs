using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>Lays out the parties of every kind of battle.</summary>
public sealed class PartyRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("parties/set_parties", SetParties);
        routes.Post("parties/tutorial_party", Lend);
        routes.Post("parties/recommend", call => Recommendation.For(call));
        routes.Post("parties/expand_cost", ExpandCost);
        // Those of events come with the login.
        routes.Post("parties/get_defense_parties", call =>
            Layout.Of(call.Records, call.Player.Id).Where(party => party.Kind == PartyKind.DuelDefence)
        );
    }

    public override object OfPlayer(Call call) => new { AllParties = Layout.Of(call.Records, call.Player.Id) };

    private static object? SetParties(Call call)
    {
        var values = call.Values;
        var kind = values.Number("kind");
        var ids = values.Numbers("groups");
        var leaders = values.Objects("leaders");
        if (
            !IsKind(kind, call.Masters)
            || ids.Count % Layout.Places != 0
            || ids.Count / Layout.Places != leaders.Count
            || leaders.Count > GameLimits.KeptParties
        )
            throw Refusal.Unreadable("groups");
        var chosen = ids.Where(id => id != 0).ToList();
        var owned = Fighters.Owned(call.Records, call.Player.Id, chosen);
        if (chosen.Exists(id => !owned.ContainsKey(id)) || chosen.Distinct().Count() != chosen.Count)
            throw new Refusal("このパーティには、いない闘士がいます。");
        // All others are asked for their cost when they set out.
        var isDefence = (PartyKind)kind is PartyKind.DuelDefence or PartyKind.EventDuelDefence;
        if (isDefence && owned.Values.Sum(unit => Fighters.Cost(unit, call.Masters)) > Expedition.CostLimit(call))
            throw new Refusal("コストオーバーのため開始できません。");
        for (var index = 0; index < leaders.Count; index++)
        {
            var party = ids.GetRange(index * Layout.Places, Layout.Places);
            var leader = leaders[index].Number("leader_index");
            var passive = leaders[index].OptionalText("selected_passive_ability_code") ?? "";
            if (leader is < -1 or >= Layout.Places)
                throw Refusal.Unreadable("leader_index");
            if (
                passive.Length > 0
                && !(
                    leader >= 0
                    && owned.TryGetValue(party[leader], out var head)
                    && Fighters.LeaderPassives(head, call.Masters).Contains(passive)
                )
            )
                throw new Refusal("リーダーの力が合いません。");
            Layout.Save(call.Records, call.Player.Id, (PartyKind)kind, index, party, leader, passive);
        }
        // Nobody stands in two parties, also where a battle takes fewer: others may meet them all. Only who is named guards the house.
        foreach (var party in call.Records.Of<StoredParty>(call.Player.Id))
            if (party.Kind == (PartyKind)kind && party.Index >= leaders.Count)
                party.UnitIds = party.UnitIds.ConvertAll(id => isDefence || chosen.Contains(id) ? 0 : id);
        return null;
    }

    /// <summary>Parties for a raid are kept under the raid's own number.</summary>
    private static bool IsKind(int kind, MasterRows masters) =>
        Enum.IsDefined((PartyKind)kind) || masters.Find("raid_masters", $"{kind}") is not null;

    private static object Lend(Call call)
    {
        var units = Lessons.Units(call, call.Values.Number("party_id"));
        var places = units.Select((unit, place) => new PartyPlace(unit.Id, unit.UnitCode, place)).ToList();
        return new
        {
            TutorialPartys = new[] { new PartyReply(PartyKind.Main, 0, places, 0, "") },
            TutorialUnits = units.ConvertAll(unit => Lent(call, unit)),
        };
    }

    /// <summary>Of the player's own fighters clients know the special skills; of a lent one they have to be told.</summary>
    private static Fields Lent(Call call, Unit unit) =>
        Json.Join(
            unit,
            new
            {
                SpecialAbilities = Fighters
                    .SpecialSkills(unit, call.Masters)
                    .Select((code, place) => new { SpecialAbilityCode = code, Position = place + 1 }),
            }
        );

    /// <summary>Raises what parties may cost for a week. The first time is free.</summary>
    private static object ExpandCost(Call call)
    {
        var player = call.Player;
        if (player.CostExpandedUntil >= call.Now)
            throw new Refusal("既にコスト拡張済みです");
        if (player.CostExpandedUntil is not null)
            Inventory.Take(call, ItemCodes.First(call.Masters, ItemKind.Power), call.Masters.Settings.Number("power_to_expand_unit_cost"));
        player.CostExpandedUntil = call.Now.AddDays(GameLimits.DaysOfHigherCost);
        return new { player.CostExpandedUntil };
    }
}
