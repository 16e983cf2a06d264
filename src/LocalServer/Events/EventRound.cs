using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Events;

/// <summary>
/// The running round of an event, as far as the player is concerned. What he earns counts for good, also when he spends it, and each of the event's
/// rewards comes once: into his present box, as soon as its part of the event is open.
/// </summary>
public sealed class EventRound(Call call, JObject row)
{
    private const int TotalPoint = 1;
    private const int RepeatPoint = 10;

    /// <summary>All that count points.</summary>
    public static IEnumerable<EventRound> All(Call call) => PointItems(call).Select(item => Of(call, item)).OfType<EventRound>();

    /// <summary>The one whose points that item counts.</summary>
    public static EventRound? Of(Call call, JObject item) =>
        call.Masters.Find("event_masters", item.Text("kind_code")) is { } its ? new EventRound(call, its) : null;

    /// <summary>What points are counted in: coins, or the points of teams.</summary>
    public static IEnumerable<JObject> PointItems(Call call) =>
        call.Masters.All("item_masters").Where(static item => EventPoints.Kinds.Contains((Items.ItemKind)item.Number("kind")));

    public string Code => row.Text("code");

    public bool IsOpen => row.IsOpen(call.Now);

    public EventScore Score => RoundRecord.Of<EventScore>(call, row);

    public void Earn(int points)
    {
        if (!IsOpen || points <= 0)
            return;
        var score = Score;
        (score.Points, score.EarnedAt) = (score.Points + points, call.Now);
        GiveRewards();
    }

    /// <summary>Another part of the event may have opened since the last points were earned, and rewards with it.</summary>
    public void GiveRewards()
    {
        if (!IsOpen || Score is not { Points: > 0 } score)
            return;
        var due = new List<JObject>();
        foreach (var reward in OpenRewards())
        {
            if (reward.Number("repeat_point") is > 0 and var step)
                for (; score.Points >= reward.Number("total_point") + score.Repeats * step; score.Repeats++)
                    due.Add(reward);
            else if (score.Points >= reward.Number("total_point") && !score.Rewards.Contains(reward.Text("code")))
            {
                score.Rewards.Add(reward.Text("code"));
                due.Add(reward);
            }
        }
        foreach (var reward in due)
            Present($"{row.Text("name")}「{reward.Number("total_point")}点の報酬」", reward);
        if (due.Count > 0)
            PresentBox.TellCount(call);
    }

    /// <summary>Puts all things of a reward into the player's box.</summary>
    internal void Present(string subject, JObject reward)
    {
        foreach (var item in reward.Parts("items"))
            PresentBox.Put(call.Records, call.Player.Id, subject, item.Text("item_code"), item.Number("amount"), call.Now);
    }

    private IEnumerable<JObject> OpenRewards()
    {
        var sections = call
            .Masters.All("event_section_masters")
            .Where(section => section.Text("event_code") == Code && section.IsOpen(call.Now))
            .Select(section => section.Text("code"))
            .ToHashSet();
        return call
            .Masters.All("event_section_reward_masters")
            .Where(reward =>
                reward.Number("reward_kind") is TotalPoint or RepeatPoint && sections.Contains(reward.Text("event_section_code"))
            );
    }
}
