using LocalServer;
using LocalServer.Clans;
using LocalServer.Guilds;
using LocalServer.Items;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;
using Rules.Protocol;

namespace Client.Tests.ways.players;

/// <summary>
/// With whom somebody stands when his evening begins: with nobody, in one of the residents' alliances or at the head of his own. In days of war he has
/// done something for those with whom he fights. One of his fighters can't grow any fonder of him then.
/// </summary>
public static class Company
{
    /// <returns>Whether he has an alliance now that he had not.</returns>
    public static bool Find(World world, int playerId, int seed)
    {
        bool isNew = false;
        Call.Act(world, call =>
            {
                call.Become(call.Records.Find<Player>(playerId)!);
                isNew = seed % 3 != 0 && GuildBook.Of(call.Records, playerId) is null;
                if (!isNew)
                    return;
                Fight(call);
                Befriend(call);
                var known = call.Records.All<Guild>().First(static guild => guild.Policy == GuildPolicy.Public);
                if (seed % 3 == 1)
                    GuildBook.Join(call, known);
                else
                    Lead(call, GuildBook.Found(call, "夜食の会", GuildPolicy.Private, known.IconName));
            })
            .GetAwaiter()
            .GetResult();
        return isNew;
    }

    /// <summary>Some of those who had no alliance have come to his.</summary>
    private static void Lead(Call call, Guild guild)
    {
        var alone = call.Records.All<Resident>().Where(resident => GuildBook.Of(call.Records, resident.PlayerId) is null);
        foreach (var resident in alone.Take(5).ToList())
            GuildBook.Enter(call, guild, call.Records.Find<Player>(resident.PlayerId)!);
    }

    /// <summary>More of the friend's soul has come than he had use for.</summary>
    private static void Befriend(Call call)
    {
        var friend = call.Records.Of<Unit>(call.Player.Id)[0];
        Growth.SetGrade(friend, Growth.Grades(friend, call.Masters).Max(static row => row.Number("level")), call.Masters);
        var soul = call
            .Masters.With("item_masters", "kind_code", friend.UnitCode)
            .First(static row => (ItemKind)row.Number("kind") == ItemKind.Soul);
        Inventory.Put(call.Records, call.Player.Id, soul.Text("code"), 2, call.Now);
    }

    private static void Fight(Call call)
    {
        if (War.Current(call) is not { IsOpen: true, Own.ClanCode: "" } war)
            return;
        war.Join(war.Clans.Last());
        war.Earn(350);
    }
}
