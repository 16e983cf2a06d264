using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// One battle, as its host holds it. It moves only inside <see cref="step"/> and <see cref="listen"/>, on the caller's thread, and these
/// return what it has to say. Times are milliseconds since the Unix epoch.
/// </summary>
public sealed partial class Instance
{
    /// <summary>Where the players of a battle on a server are heard, and where they hear of it.</summary>
    public static class FayeChannel
    {
        public const string START = "/battle/";

        public static string command(string battle_id) => $"{START}{battle_id}/command";

        public static string info(string battle_id) => $"{START}{battle_id}/info";
    }

    readonly BattleSetup setup;
    readonly PriorityQueue<System.Action, (long time, long sequence)> delayed = new();
    List<Message> messages = [];
    long delayed_count;

    public Instance(BattleSetup setup, long now)
    {
        this.setup = setup;
        this.now = now;
        battle = new Battle(setup, this);
    }

    public Battle battle { get; }

    /// <summary>The time of the running step or command.</summary>
    public long now { get; private set; }

    /// <summary>The latest result report; none until the battle has written one.</summary>
    public Document? report { get; internal set; }

    /// <summary>Lets the battle go on to the given time.</summary>
    public IReadOnlyList<Message> step(long now)
    {
        this.now = now;
        battle.battle_loop();
        return end();
    }

    /// <summary>Hands the battle a command of a player. One that is malformed changes nothing.</summary>
    public IReadOnlyList<Message> listen(JObject command, long now)
    {
        this.now = now;
        handle_message(command);
        return end();
    }

    /// <summary>Commands come through <see cref="listen"/> alone: there is nothing to stop.</summary>
    public void stop_listen() { }

    /// <summary>
    /// Runs the action so many milliseconds from now. They must be few: nothing else happens in between, so it runs when the step or command
    /// has ended, as of its own time.
    /// </summary>
    public void after(int milliseconds, System.Action action) => delayed.Enqueue(action, (now + milliseconds, delayed_count++));

    /// <summary>Tells every client. A message that could not be built is none, and is not sent.</summary>
    public void publish_info(MessageData? data) => publish("info", data);

    /// <summary>Tells one player's client.</summary>
    public void publish_player_info(PlayerBase player, MessageData? data) => publish(player.player_battle_ch, data);

    public void log_error(Exception error) => setup.log_error(error);

    void publish(string channel, MessageData? data)
    {
        if (data != null)
            messages.Add(new Message(channel, data, now));
    }

    IReadOnlyList<Message> end()
    {
        while (delayed.TryDequeue(out var action, out var due))
        {
            now = due.time;
            try
            {
                action();
            }
            catch (Exception error)
            {
                log_error(error);
            }
        }
        if (messages.Count == 0)
            return [];
        var taken = messages;
        messages = new List<Message>(taken.Count);
        return taken;
    }
}
