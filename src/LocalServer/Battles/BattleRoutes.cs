using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>How battles of any kind begin and end.</summary>
public static class BattleRoutes
{
    public static void Add(Routes routes)
    {
        routes.Post("battles/start", Start);
        routes.Post("battles/finish", Finish);
        routes.Post("battles/surrender", Surrender);
        routes.Read("battles/status", call => new { Status = Open(call) is null ? 0 : 1 });
    }

    private static object Start(Call call)
    {
        var player = call.Player;
        var order = Order.Read(call.Values);
        Points.Recover(player, call.Masters, call.Now);
        // A battle that was left without an end is lost.
        if (Open(call) is { } left)
            call.Records.Remove(left);
        var battle = call.Records.Add(
            new StoredBattle
            {
                PlayerId = player.Id,
                Code = order.Code,
                PartyKind = order.PartyKind,
                UnitIds = [.. order.UnitIds.Where(id => id != 0)],
                EventCode = order.EventCode,
                OptionCodes = order.OptionCodes,
                StartedAt = call.Now,
            }
        );
        var reply = EncounterOf(order.PartyKind).Begin(call, order, battle);
        call.World.Tags.Expect(battle, reply, call.Masters);
        return new
        {
            Battle = reply["battle"],
            LocalBattle = reply["local_battle"],
            RivalInfo = reply["rival_info"],
            player.Ap,
            player.Bp,
            player.Ebp,
        };
    }

    private static object Finish(Call call)
    {
        var player = call.Player;
        var battle = Open(call) ?? throw new Refusal("この戦いは、もう終わっています。");
        var report = call.Values.Object("from_client") ?? throw new Refusal("戦いの記録がありません。");
        var outcome = Outcome.Read(report, battle, call.World.Tags.Salts);
        call.Records.Remove(battle);
        var reply = Json.Join(
            new
            {
                outcome.Won,
                outcome.TotalTime,
                BattleReport = outcome.Summary(),
                // What a quest costs is taken when it is entered or won; clients take no more than that by themselves.
                RequiredItemCode = "",
                RequiredItemNum = 0,
                UpdatedAchievements = Array.Empty<object>(),
            }
        );
        EncounterOf(battle.PartyKind).End(call, battle, outcome, reply);
        return Json.Join(
            reply,
            new
            {
                player.Ap,
                player.Bp,
                player.Ebp,
                player.RankExp,
            },
            new Journey(call).CurrentChapters()
        );
    }

    private static object Surrender(Call call)
    {
        if (Open(call) is { } battle)
            call.Records.Remove(battle);
        return new { Won = false };
    }

    private static StoredBattle? Open(Call call) => call.Records.Find<StoredBattle>($"of {call.Player.Id}");

    private static Encounter EncounterOf(int partyKind) =>
        partyKind switch
        {
            0 => new QuestEncounter(),
            _ => throw new Refusal("この戦いは、まだ始められません。"),
        };
}
