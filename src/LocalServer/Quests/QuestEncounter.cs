/*
 * Starts and settles the battle of a quest. Begin checks the order, lets Journey admit the player,
 * settles the party and the price, and builds the battle. End does nothing but top up a beginner's
 * food after a defeat; after a victory it takes what is still owed and has Spoils write the
 * rewards into the reply. Both ask IsPaidOnEntry about the price, so it is taken at one end or the
 * other and not at both.
 */
using LocalServer.Battles;
using LocalServer.Events;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;
using Rules.Lessons;

namespace LocalServer.Quests;

/// <summary>The battle of a quest.</summary>
public class QuestEncounter : Encounter
{
    /// <summary>The kinds of quests that are fought by the rules of a contest.</summary>
    private static readonly QuestKind[] Contests = [QuestKind.DamageRace, QuestKind.ScoreAttack];

    /// <summary>Of these alone clients believe that a server runs them: all others they begin themselves.</summary>
    private static readonly QuestKind[] LeftToServer = [QuestKind.Main, QuestKind.Side, QuestKind.Free, QuestKind.EventStory];

    /// <summary>Contests are never left to clients. Lessons always are: they stop to explain.</summary>
    public override bool IsInHall(Call call, Order order) =>
        order.PartyKind != PartyKind.Main
        || call.World.Settings.BattlesOnServer
            && LessonBattle.Of(order.Code) is not { StopsToExplain: true }
            && LeftToServer.Contains((QuestKind)call.Masters.Get("quest_masters", order.Code).Number("kind"));

    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var quest = call.Masters.Find("quest_masters", order.Code) ?? throw Refusal.Unreadable("code");
        if ((QuestTarget)quest.Number("target_kind") != QuestTarget.Battle)
            throw new Refusal("このクエストに、戦いはありません。");
        // Each contest has parties of its own kind.
        if (order.PartyKind == PartyKind.Main && Contests.Contains((QuestKind)quest.Number("kind")))
            throw Refusal.Unreadable("party_kind");
        // Kept for the whole method: it admits the player here, and below it tells whether the
        // quest was cleared before.
        var journey = new Journey(call);
        journey.Admit(quest);
        // A quest with a tutorial_party_id above 0 is fought by a party made for the lesson, which
        // skips the checks in Choose on party count, cost and forces.
        var participant = quest.Number("tutorial_party_id") is > 0 and var lesson
            ? Expedition.Of(call.Player, [Lessons.PartyFor(call, lesson, order.UnitIds)])
            : Chosen(call, order, quest);
        // Comes after the checks above, so that an order refused by them costs nothing.
        Pay(call, quest, battle);
        // A lesson in which special skills felled all teaches them only until the quest has been
        // cleared; on a repeat the flag is false.
        return new BattleStart(call.Masters).OfQuest(
            order.Code,
            participant with
            {
                LearnsSpecialSkills = LessonBattle.Of(order.Code) is { SpecialSkillsFellAll: true } && !journey.HasCleared(order.Code),
            },
            battle.Id,
            call.Now,
            EventGuests.Groups(call, quest)
        );
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        if (!outcome.Won)
        {
            // A price that is due only after a victory is not touched here, so the loser keeps it.
            BeginnersFood.Serve(call);
            return;
        }
        var quest = call.Masters.Get("quest_masters", battle.Code);
        // The counterpart of Pay: what was merely counted at the start is taken now. Both must go
        // by the same test, or the price would be taken twice or not at all.
        if (!IsPaidOnEntry(call, quest))
            Inventory.Take(call, quest.Text("required_item_code"), quest.Number("required_item_num"));
        var spoils = new Spoils(call, quest);
        spoils.Write(battle, outcome, reply);
    }

    /// <summary>Those whom the player sends there, if they may go.</summary>
    public List<Unit> Choose(Call call, IReadOnlyList<int> unitIds, Row quest)
    {
        // A party_count_limit of 0 still allows one party, since the limit is raised to at least
        // 1. The list of parties is then flattened, as the callers need only the fighters.
        var units = Expedition
            .Choose(call, unitIds, Math.Max(1, quest.Number("party_count_limit")), RulesOf(call, quest.Text("code")).MostCost)
            .SelectMany(static party => party)
            .ToList();
        // An empty list admits every force. Otherwise a single fighter of another force turns the
        // whole selection away.
        var forces = quest.Numbers("allowed_groups").ToList();
        if (forces.Count > 0 && units.Exists(unit => !forces.Contains(Fighters.Force(unit, call.Masters))))
            throw new Refusal("このクエストには行けない闘士がいます。");
        return units;
    }

    private Participant Chosen(Call call, Order order, Row quest)
    {
        // Called for its refusals alone; the fighters it returns are dropped, and Lead builds the
        // participant from the same ids.
        Choose(call, order.UnitIds, quest);
        return Expedition.Lead(call, order.UnitIds, order.PartyKind);
    }

    private static void Pay(Call call, Row quest, StoredBattle battle)
    {
        var (item, count) = (quest.Text("required_item_code"), quest.Number("required_item_num"));
        // Where the price falls due after the victory, the player must still own enough to set
        // out: with 3 asked and 2 owned he is refused, with 3 he goes and keeps them for now. A
        // quest that names no item counts as paid on entry, so End takes nothing for it either.
        if (IsPaidOnEntry(call, quest))
            Spend(call, battle, item, count);
        else if (Inventory.Count(call, item) < count)
            throw new Refusal($"{Inventory.Row(call.Masters, item).Text("name")}が足りません。");
    }

    /// <summary>Food is eaten on the way there. Clients take other things only after a victory.</summary>
    private static bool IsPaidOnEntry(Call call, Row quest) =>
        quest.Text("required_item_code") is not { Length: > 0 } item
        || (ItemKind)Inventory.Row(call.Masters, item).Number("kind") is ItemKind.Ap or ItemKind.Bp or ItemKind.EventBp;
}
