using LocalServer.Battles;
using LocalServer.Events;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Quests;

/// <summary>What a won quest brings: experience, money, what the enemies leave behind, and what is earned once.</summary>
/// <param name="isGuest">He fights along in someone else's raid, and finds other things.</param>
public sealed class Spoils(Call call, Row quest, bool isGuest = false)
{
    private const int PerMille = 1000;

    private readonly Journey journey = new(call);

    /// <param name="withFinds">Contests hand out what is found apart from the rest, and only once a day.</param>
    public QuestResult Write(StoredBattle battle, Outcome outcome, Fields reply, bool withFinds = true)
    {
        var ((gain, result, missions), ofEvents) = EventRound.Tell(call, () =>
        {
            var gain = Gain(battle.UnitIds, withFinds);
            var result = Clear(battle.StartedAt);
            return (gain, result, new Missions(call, quest, battle.UnitIds, outcome).Reward(result.Quest));
        });
        reply["reward"] = Json.Join(gain, new { EventRewards = ofEvents });
        reply["quest_result"] = Json.Join(
            result,
            new
            {
                FirstMissionReward = missions[0],
                SecondMissionReward = missions[1],
                ThirdMissionReward = missions[2],
            }
        );
        return result;
    }

    /// <summary>Notes the success, and pays what is earned once.</summary>
    /// <inheritdoc cref="Journey.Clear"/>
    public QuestResult Clear(DateTime? begunAt = null)
    {
        var first = !journey.HasCleared(quest.Text("code"));
        var (progress, opened) = journey.Clear(quest.Text("code"), begunAt);
        // A story costs nothing: if it counted each time, goals could be filled with it for free.
        if (first || (QuestTarget)quest.Number("target_kind") != QuestTarget.Story)
            Progress.CountQuest(call, quest);
        if (first)
            PresentBox.Send(call, letter => letter.Text("quest_code") == quest.Text("code"));
        return new QuestResult(progress, opened, first ? FirstTime() : []);
    }

    /// <summary>What every victory brings, also one that is skipped with a ticket.</summary>
    public object Gain(IReadOnlyCollection<int> unitIds, bool withFinds = true)
    {
        var (exp, money) = (quest.Number("exp"), quest.Number("money"));
        var player = call.Player;
        Purse.Earn(player, money, call.Masters);
        var units = call.Records.Of<Unit>(player.Id);
        foreach (var unit in units.Where(unit => unitIds.Contains(unit.Id)))
            Growth.Earn(unit, exp, player.Rank, call.Masters);
        Ranks.Earn(call, exp);
        // Money is told as one sum, whether it was paid or found: two would look as if one of them were wrong.
        var finds = (withFinds ? Drops(unitIds) : []).ToLookup(find => IsMoney(find.RewardItem));
        return new
        {
            Money = money + finds[true].Sum(static find => find.RewardItem.Item!.Num),
            Exp = exp,
            Items = finds[false].Select(static find => new { find.Kind, find.RewardItem }),
        };
    }

    /// <summary>Only what the enemies leave behind.</summary>
    public IEnumerable<Reward> Find(IReadOnlyCollection<int> unitIds) => Drops(unitIds).ConvertAll(static find => find.RewardItem);

    private List<(DropKind Kind, Reward RewardItem)> Drops(IReadOnlyCollection<int> unitIds)
    {
        var finders = new Finders(call, unitIds);
        var found = new List<(DropKind, Reward)>();
        foreach (var drop in quest.Parts("drop_item_masters").Concat(EventGuests.Finds(call, quest)))
            if (IsFound(drop, finders) && call.World.Chance.Next(PerMille) < drop.Number("drop_ratio"))
            {
                var reward = Rewarding.Give(call, drop.Text("item_code"), drop.Number("drop_num") + finders.More(drop.Text("item_code")));
                found.Add((IsLeftOut(reward) ? DropKind.OverWeapon : (DropKind)drop.Number("drop_type"), reward));
            }
        return found;
    }

    /// <summary>What the purse can't hold goes into the present box, as other things do.</summary>
    private bool IsMoney(Reward reward) =>
        reward is { Item: { } item, Sent: null } && (ItemKind)Inventory.Row(call.Masters, item.ItemCode).Number("kind") == ItemKind.Money;

    /// <summary>Clients show weapons that found no place on the shelf on a page of their own.</summary>
    private bool IsLeftOut(Reward reward) =>
        reward is { Weapons: [], Sent.ItemCode: { } sent } && (ItemKind)Inventory.Row(call.Masters, sent).Number("kind") == ItemKind.Weapon;

    private bool IsFound(Row drop, Finders finders) =>
        (DropKind)drop.Number("drop_type") switch
        {
            DropKind.Owner => !isGuest,
            DropKind.Guest => isGuest,
            DropKind.WithFighter => finders.HaveFighterFor(quest),
            DropKind.WithWeapon => finders.HaveWeapon,
            _ => false,
        };

    private List<Reward> FirstTime() =>
        [
            .. quest
                .Parts("first_time_reward_masters")
                .Select(row =>
                    (QuestReward)row.Number("reward_kind") == QuestReward.Fighter
                        ? Rewarding.GiveUnit(call, row.Text("reward_code"))
                        : Rewarding.Give(call, row.Text("reward_code"), row.Number("reward_amount"))
                ),
        ];
}

/// <param name="Area">The one that it opened.</param>
public sealed record QuestResult(Quest Quest, Area? Area, List<Reward> Reward);
