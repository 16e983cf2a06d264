/*
 * Answers the requests for quests that are cleared without fighting: deliveries, stories and
 * battles skipped with tickets, besides those that open areas and fetch their rewards. Deliver and
 * TellStory pass through Enter, which checks the quest and admits the player, and then clear it
 * through Spoils. Skip makes its own checks, pays for all rounds together and then gains the
 * spoils round by round. When a player arrives, rewards left over from ended events are sent
 * before the progress of those events is wiped.
 */
using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Bounties;
using LocalServer.Events;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Stories;
using LocalServer.Units;

namespace LocalServer.Quests;

/// <summary>The quests without a battle, and the areas with their rewards.</summary>
public sealed class QuestRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("quests/deliver", Deliver);
        routes.Post("quests/story_only", TellStory);
        routes.Post("areas/{}/receive_reward", ReceiveReward);
        routes.Post("areas/open_event_area", OpenEventAreas);
        routes.Post("battles/use_speed_ticket", Skip);
    }

    public override void Arrive(Call call)
    {
        var journey = new Journey(call);
        // Must precede BeginEventsAnew, which removes the quest records of an earlier round and
        // sets the area's count of received rewards to 0. SendForgotten works out from both what
        // is still owed, so in the other order those rewards would be lost.
        SendForgotten(call, journey);
        journey.BeginEventsAnew();
        journey.OpenLairs();
        BeginnersFood.Serve(call);
    }

    public override object OfPlayer(Call call)
    {
        var journey = new Journey(call);
        // Rewrites the daily counts in the records, so it has to run before journey.Quests is read
        // for the reply.
        journey.ForgetYesterday();
        return Json.Join(new { journey.Quests, journey.Areas }, journey.CurrentChapters());
    }

    /// <summary>
    /// Null for other party kinds leaves their battles unclaimed by this subject.
    /// </summary>
    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.Main ? new QuestEncounter() : null;

    private static object Deliver(Call call)
    {
        var quest = Enter(call, QuestTarget.Delivery);
        // Only the first target code is used, and the row must have one: First throws on an empty
        // list.
        var delivery = call.Masters.Get("delivery_masters", quest.Texts("target_codes").First());
        Inventory.Take(call, delivery.Text("required_code"), delivery.Number("required_amount"));
        // The quest is cleared while the first argument is worked out, so Progress.Tell already
        // sees it counted.
        return Json.Join(new Spoils(call, quest).Clear(), Progress.Tell(call));
    }

    private static object TellStory(Call call)
    {
        var quest = Enter(call, QuestTarget.Story);
        // Runs before the reply is put together, so that Progress.Moved, read last, includes this
        // quest.
        var result = new Spoils(call, quest).Clear();
        return new
        {
            result.Quest,
            BeforeStory = Tell("before_story_code"),
            AfterStory = Tell("after_story_code"),
            Rewards = result.Reward,
            UpdatedAchievements = Progress.Moved(call),
        };

        JsonObject? Tell(string name)
        {
            if (quest.Text(name) is not { Length: > 0 } code)
                return null;
            // Both stories are noted as seen as soon as they are sent.
            call.Player.SeenStoryCodes.Add(code);
            return Library.Read(call, code);
        }
    }

    private static Row Enter(Call call, QuestTarget target)
    {
        var quest = call.Masters.Find("quest_masters", call.Values.Text("code")) ?? throw Refusal.Unreadable("code");
        // Keeps a quest from being cleared by the wrong request, for instance one with a battle
        // through the story route.
        if ((QuestTarget)quest.Number("target_kind") != target)
            throw Refusal.Unreadable("code");
        new Journey(call).Admit(quest);
        return quest;
    }

    private static object? ReceiveReward(Call call)
    {
        var journey = new Journey(call);
        var row = call.Masters.Find("area_masters", call.Code) ?? throw Refusal.Unreadable("code");
        // Earned rewards are compared with those already received: with 3 earned and 2 received,
        // one is paid and the next request is refused. A request pays a single reward, however
        // many are waiting.
        if (
            journey.Areas.Find(area => area.AreaCode == call.Code) is not { } area
            || journey.RewardsEarned(row) <= area.RewardReceivedCount
        )
            throw new Refusal("受け取れる報酬がありません。");
        area.RewardReceivedCount++;
        Rewarding.Give(call, row.Text("reward_code"), row.Number("reward_amount"));
        return null;
    }

    /// <summary>The event is over: what its places have earned the player, and he has not fetched, waits among his presents.</summary>
    private static void SendForgotten(Call call, Journey journey)
    {
        foreach (var area in journey.Areas)
        {
            // Areas of a round that still runs keep their rewards to be fetched by hand; those
            // without a reward code have nothing to send.
            if (
                call.Masters.Find("area_masters", area.AreaCode) is not { } row
                || !journey.IsOver(row)
                || row.Text("reward_code").Length == 0
            )
                continue;
            // With 5 earned, 3 received and a reward_amount of 10, the present holds 2 × 10 = 20.
            var forgotten = journey.RewardsEarned(row) - area.RewardReceivedCount;
            if (forgotten <= 0)
                continue;
            // Brings the count level with what was earned, or the next arrival would send the same
            // present again.
            area.RewardReceivedCount += forgotten;
            PresentBox.PutForgotten(call, row.Text("name"), row.Text("reward_code"), forgotten * row.Number("reward_amount"));
        }
    }

    private static object OpenEventAreas(Call call)
    {
        var journey = new Journey(call);
        journey.OpenEventAreas();
        // Tells all areas of the player, not just those opened now.
        return journey.Areas;
    }

    /// <summary>Clears a quest several times at once. Whoever has done it himself may read over it.</summary>
    private static object Skip(Call call)
    {
        var values = call.Values;
        var quest = call.Masters.Find("quest_masters", values.Text("quest_code")) ?? throw Refusal.Unreadable("quest_code");
        // Each battle costs stamina, and nobody can have more of it than this.
        var count = values.Count("num", most: call.Masters.Settings.Number("max_ap"));
        var journey = new Journey(call);
        if (!quest.Flag("can_skip") || !journey.HasCleared(quest.Text("code")))
            throw new Refusal("このクエストは、読みとばせません。");
        // Admits the player for one more try; the check below covers all the rounds he asks for.
        journey.Admit(quest);
        var limit = quest.Number("daily_count_limit");
        // A limit of 0 means none. With a limit of 3 and 2 done today, one more round passes,
        // while two make 4 and are refused.
        if (limit > 0 && journey.ClearedToday(journey.Enter(quest.Text("code"))) + count > limit)
            throw new Refusal("このクエストは、今日はもう行けません。");
        // The fighters must satisfy the same rules as for a battle that is fought.
        var ids = new QuestEncounter().Choose(call, values.Numbers("unit_ids"), quest).ConvertAll(static unit => unit.Id);
        // One that was begun before would come on top of the day's last.
        BattleRoutes.Abandon(call);
        // The price is taken at once for all rounds, whatever the item's kind: 10 for each of 3
        // rounds makes 30, plus 3 tickets.
        var cost = quest.Number("required_item_num") * count;
        Inventory.Take(call, quest.Text("required_item_code"), cost);
        Inventory.Take(call, ItemCodes.SpeedTicket(call.Masters), count);
        // Counted here in one go, because the rounds below call journey.Clear directly and not
        // Spoils.Clear, which would count the quest again.
        Progress.CountQuest(call, quest, count);
        Progress.Count(call, GoalKind.BattlesWon, count);
        Beat(call, EventGuests.WithOwn(call, quest), count);
        var spoils = new Spoils(call, quest);
        // Each round raises the day's count and draws its finds anew. ToList makes the rounds run
        // now: the reply below reads stamina, experience and fighters, which must already include
        // the gains, and a lazy sequence would pay again whenever it was read.
        var rewards = Enumerable
            .Range(0, count)
            .Select(_ =>
            {
                journey.Clear(quest.Text("code"));
                var (gain, ofEvents) = EventRound.Tell(call, () => spoils.Gain(ids));
                return Json.Join(gain, new { EventRewards = ofEvents });
            })
            .ToList();
        return new
        {
            PlayerAp = call.Player.Ap,
            call.Player.RankExp,
            Units = Growth.Tell(call, ids),
            SpeedTicketResults = new
            {
                ReduceNum = cost,
                BattleRewards = rewards,
                DisplayableBounties = BountyBoard.Of(call),
            },
            UpdatedAchievements = Progress.Moved(call),
        };
    }
}
