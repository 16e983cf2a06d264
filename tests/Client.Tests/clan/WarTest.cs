using Client.Tests.ways;
using LocalServer;
using LocalServer.Clans;
using LocalServer.Masters;
using Orvane.Core;

namespace Client.Tests.clan;

/// <summary>On some day of the alliances' war.</summary>
public abstract class WarTest() : WayTest(ReadyPlayer.Advanced)
{
    protected const string war = "code_event_0002";

    /// <param name="time">The field of its row that names the moment; the player comes an hour later.</param>
    protected void GoTo(string time) => WaitFor(Row.Time(time)!.Value.AddHours(1));

    /// <summary>The war is over, and the player has fought in it.</summary>
    /// <param name="knowsResult">His alliance has told him how it ended.</param>
    protected void HaveFought(bool knowsResult)
    {
        GoTo("end_at");
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records =>
        {
            records.Remove(records.Find<Enlistment>($"{player} {war}")!);
            records.Add(
                new Enlistment
                {
                    PlayerId = player,
                    Code = war,
                    Round = Row.Time("beginning_at")!.Value,
                    ClanCode = "code_clan_0002",
                    KnowsResult = knowsResult,
                }
            );
        });
    }

    private Row Row => Server.World.Masters.Get("clan_battle_masters", war);
}
