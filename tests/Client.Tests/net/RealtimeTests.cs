/*
 * Checks that the player goes on hearing from the server over the realtime line when the server
 * goes away or the line misbehaves. Messages are published on the server's channels, and the
 * client's session or chat callback shows what has arrived. One test stops and revives the server;
 * the other leads the client over a CrookedLine that spoils, cuts or holds up the traffic. Both
 * wait for the channel to have listeners before they publish.
 */
using Orvane.Core;
using Orvane.Proxy;

namespace Client.Tests.net;

public class RealtimeTests : OnlineTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    [InlineData(120)]
    public void After_the_server_was_away_the_player_hears_from_it_again(int seconds)
    {
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayInRealTimeUntil(() => isIn && Server.Channels.HasListeners(App.core.playerVO.player_ch));
        // Proves that the line works before the server is stopped. The later value is a different
        // one, so that 7 can only come from the new connection.
        TellStamina(5);
        PlayInRealTimeUntil(() => App.core.playerVO.ap == 5);

        Kill();
        Play(seconds);
        Revive();
        // The revived server has no listeners until the client has subscribed again, and the next
        // message must not be sent before that.
        PlayInRealTimeUntil(() => Server.Channels.HasListeners(App.core.playerVO.player_ch));
        TellStamina(7);
        PlayInRealTimeUntil(() => App.core.playerVO.ap == 7);
        Logged.Clear();
    }

    /// <summary>What is done to the line and taken back again, and after how many seconds.</summary>
    private static readonly Dictionary<string, (Action<CrookedLine, bool> Trouble, double Seconds)> troubles = new()
    {
        ["each frame comes twice"] = ((line, _) => line.Tamper = frame => [frame, frame], 15),
        ["rubbish comes in between"] = ((line, _) => line.Tamper = frame => ["{", "[1,", frame[..^2], frame, "{}", "[null, 7]"], 15),
        ["frames overtake each other"] = (
            (line, isOn) =>
            {
                // Holds one frame back until the next has passed, so 1 2 3 4 arrives as 2 1 4 3.
                string? late = null;
                if (isOn)
                    line.Tamper = frame =>
                    {
                        string[] passing = late is null ? [] : [frame, late];
                        late = late is null ? frame : null;
                        return passing;
                    };
            },
            15
        ),
        ["it breaks in the middle of a frame"] = ((line, isOn) => line.BreaksNext = isOn, 15),
        ["it is cut for ten seconds"] = ((line, isOn) => line.IsCut = isOn, 10),
        ["it is cut for two minutes"] = ((line, isOn) => line.IsCut = isOn, 120),
        ["it is stuck for ten seconds"] = ((line, isOn) => line.IsStuck = isOn, 10),
        ["it is stuck for two minutes"] = ((line, isOn) => line.IsStuck = isOn, 120),
    };

    public static TheoryData<string> Troubles => [.. troubles.Keys];

    [Theory]
    [MemberData(nameof(Troubles))]
    public void Whatever_happens_to_the_line_all_is_heard_once(string trouble)
    {
        using var line = new CrookedLine(Server.Address);
        LogInAndWait();
        bool hasMoved = false;
        App.proxy.fayeProxy.Disconnect();
        // Whoever still listens on the old line would be taken for him on the new one.
        PlayInRealTimeUntil(() => !Server.Channels.HasListeners(FayeProxy.WORLD_CHAT_CH));
        App.Instance!.RestartFaye("", line.Address, () => hasMoved = true, null);
        PlayInRealTimeUntil(() => hasMoved && Server.Channels.HasListeners(FayeProxy.WORLD_CHAT_CH));
        var heard = new List<string>();
        // Keeps just this test's own texts, so that other talk on the world channel does not
        // count.
        App.proxy.fayeProxy.onReceiveChatMessage = message =>
        {
            if (message.content.StartsWith(own))
                heard.Add(message.content);
        };

        var (make, seconds) = troubles[trouble];
        // Five messages go out before the trouble, 5 to 14 after it has begun, and 15 to 19 at the
        // end.
        Say(0, 5);
        make(line, true);
        Say(5, 15);
        Play(seconds);
        make(line, false);
        Say(15, 20);
        PlayInRealTimeUntil(() => heard.Count >= 20);
        // Twenty may be reached while a repetition is still on its way; the extra time lets it
        // arrive and spoil the comparison.
        Play(15);
        // The texts are sorted first, so the order of arrival is free, but a missing or doubled
        // one fails. Two digits make the sorted texts follow the numbers.
        Assert.Equal(Enumerable.Range(0, 20).Select(number => $"{own}{number:00}"), heard.Order());
        Logged.Clear();
    }

    /// <summary>The residents talk as well.</summary>
    private const string own = "聞こえますか";

    /// <summary>
    /// Publishes the numbers from first up to but not including end, directly on the server.
    /// </summary>
    private void Say(int first, int end)
    {
        for (int number = first; number < end; number++)
            Server.Channels.Publish(
                FayeProxy.WORLD_CHAT_CH,
                new
                {
                    Content = $"{own}{number:00}",
                    MessageType = 1,
                    Player = new { Id = 1 },
                }
            );
    }

    /// <summary>The next point is far away: one that came in between would hide what was told.</summary>
    private void TellStamina(int ap) =>
        Server.Channels.Publish(
            App.core.playerVO.player_ch,
            new { Command = "update_ap", Info = new { Ap = ap, NextApRecoveryAt = "2100/01/01 00:00:00" } }
        );
}
