/*
 * Lets a player hear a talk between fighters who share one of his rooms, and pays its reward.
 * Playing one looks up its row, refuses it if a record says it was heard, looks for a room where
 * enough of its fighters stand, then gives the reward and adds the record. The player's own data
 * lists those records.
 */
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Units;

namespace LocalServer.Gardens;

/// <summary>What fighters who share a room have to say to each other. Each talk is heard, and rewarded, once.</summary>
public sealed class TalkRoutes : Subject
{
    private const int Fewest = 2;

    public override void Add(Routes routes)
    {
        routes.Read("garden_special_talks/reward", RewardOf);
        routes.Post("garden_special_talks/play", Play);
        // No screen asks for it.
        routes.Read("garden_special_talks/reset", static _ => throw new Refusal("聞いた話は、なかったことにできません。"));
    }

    public override object OfPlayer(Call call) =>
        new
        {
            GardenSpecialTalks = call
                .Records.Of<HeardTalk>(call.Player.Id)
                .Select(static talk => new { GardenSpecialTalkCode = talk.Code, talk.PlayAt }),
        };

    private static object RewardOf(Call call)
    {
        // This is the code of a reward row, while playing takes the code of a talk, whose
        // remuneration_code leads to such a row.
        string code = call.Values.Text("code");
        var row = call.Masters.Find("special_talk_reward_masters", code) ?? throw Refusal.Unreadable("code");
        return new { Code = code, Items = row.Parts("items") };
    }

    private static object Play(Call call)
    {
        string code = call.Values.Text("code");
        var talk = call.Masters.Find("garden_special_talk_masters", code) ?? throw Refusal.Unreadable("code");
        // Checked before anything is given, since the record added below is what bars a second
        // reward.
        if (call.Records.Find<HeardTalk>(call.Player.Id, code) is not null)
            throw new Refusal("このおしゃべりは、もう聞きました。");
        // One room must meet all conditions by itself; fighters spread over two rooms do not add
        // up.
        if (!Household.Of(call).Exists(garden => AreTalking(call, garden, talk)))
            throw new Refusal("話をする闘士が、部屋にそろっていません。");
        Rewarding.Give(call, call.Masters.Get("special_talk_reward_masters", talk.Text("remuneration_code")).Parts("items"));
        var heard = call.Records.Add(
            new HeardTalk
            {
                PlayerId = call.Player.Id,
                Code = code,
                PlayAt = call.Now,
            }
        );
        return new { heard.PlayAt };
    }

    /// <summary>At least two of them, each grown enough, and all together too.</summary>
    private static bool AreTalking(Call call, Garden garden, Row talk)
    {
        var present = garden.UnitIds.Select(id => call.Records.Find<Unit>(id)!).ToList();
        // A place whose fighter is absent or below its grade gives null, which OfType drops.
        // Grades 3 and 4 make two speakers, but their sum of 7 fails a total_grade of 8.
        var grades = ((string[])["a", "b", "c", "d"])
            .Select(place =>
                present.Find(unit => unit.UnitCode == talk.Text($"unit_{place}_code") && unit.Grade >= talk.Number($"unit_{place}_grade"))
            )
            .OfType<Unit>()
            .Select(static unit => unit.Grade)
            .ToList();
        return grades.Count >= Fewest && grades.Sum() >= talk.Number("total_grade");
    }
}
