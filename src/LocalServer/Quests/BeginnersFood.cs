using LocalServer.Players;
using LocalServer.Requests;
using Rules.Lessons;

namespace LocalServer.Quests;

/// <summary>
/// Whoever is still led through his first battles can get no food anywhere, and may have lost his in battles that he has left: he has what the next
/// of them takes.
/// </summary>
public static class BeginnersFood
{
    private static readonly string[] FirstBattles = [LessonBattle.First, LessonBattle.Second, LessonBattle.Third];

    public static void Serve(Call call)
    {
        var journey = new Journey(call);
        if (Array.Find(FirstBattles, quest => !journey.HasCleared(quest)) is not { } next)
            return;
        var missing = call.Masters.Get("quest_masters", next).Number("required_item_num") - call.Player.Ap;
        if (missing > 0)
            Points.GiveAp(call.Player, missing, call.Masters, call.Now);
    }
}
