using LocalServer.Items;
using LocalServer.Parties;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Battles;

/// <summary>Something that can be fought: a quest, a step of a tower, a rival. Each subject brings its own.</summary>
public abstract class Encounter
{
    /// <summary>What is fought with such a party; none when there is nothing of the kind.</summary>
    public static Encounter? For(Call call, PartyKind partyKind, string code) =>
        Subject.All.Select(subject => subject.EncounterOf(call, partyKind, code)).FirstOrDefault(static encounter => encounter is not null);

    /// <summary>Admits the player, takes what the fight costs, and sets it up.</summary>
    public abstract StartedBattle Begin(Call call, Order order, StoredBattle battle);

    /// <summary>Gives what the end brings, and writes it into the reply.</summary>
    public abstract void End(Call call, StoredBattle battle, Outcome outcome, Fields reply);

    /// <summary>The player has broken the fight off, or his game has: he has lost it, without a report.</summary>
    public virtual void Abandon(Call call, StoredBattle battle) { }

    /// <summary>
    /// Who may be sent there, and what they may cost together: as much as the player's rank allows, unless the fight has a limit of its own.
    /// <see cref="Begin"/> holds parties to it, and recommended ones keep to it; the client's <c>Occasion</c> shows the same.
    /// </summary>
    public virtual PartyRules RulesOf(Call call, string code) => new(call, "", Expedition.CostLimit(call));

    /// <summary>How many parties go together, where no quest tells it.</summary>
    public virtual int PartyCount(Call call) => 1;

    /// <summary>The player's fighters who have had their turn there, and rest.</summary>
    public virtual IReadOnlyCollection<int> RestingUnitIds(Call call) => [];

    /// <summary>Whoever never came back from the fight has lost his fighters' turn by it: they still rest.</summary>
    public virtual bool IsTurnSpent(Call call, StoredBattle battle) => false;

    /// <summary>The element without which nobody gets at the enemy, whose barrier stands; 0 when all do.</summary>
    public virtual int BarrierElement(Call call) => 0;

    /// <summary>Whether it is fought in the hall, not in the client.</summary>
    public virtual bool IsInHall(Call call, Order order) => false;

    /// <summary>Calls those who fight along into the hall.</summary>
    /// <param name="start">The part "battle" of the reply.</param>
    public virtual void CallOthers(Call call, Order order, StoredBattle battle, Fields start) { }

    /// <summary>Takes what the way there costs, and notes it for whoever never comes back from the fight.</summary>
    protected static void Spend(Call call, StoredBattle battle, string item, int count)
    {
        Inventory.Take(call, item, count);
        if (count > 0)
            battle.Cost = (ItemKind)Inventory.Row(call.Masters, item).Number("kind");
    }

    /// <summary>The part "reward" of the reply where victory counts for something else.</summary>
    protected static Fields NoSpoils() =>
        Json.Join(
            new
            {
                Money = 0,
                Exp = 0,
                Items = Array.Empty<object>(),
            }
        );
}
