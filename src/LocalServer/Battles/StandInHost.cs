using BattleServer;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>
/// The host's client gives the sign for a battle to begin, and to go on after a special skill or a pause. This does so for a resident, who has
/// no client, and for a player who never comes, or stops the battle and doesn't come back: it would never end.
/// </summary>
internal sealed class StandInHost(Instance instance, HallBattle battle)
{
    private const int LongestWait = 120_000;

    /// <summary>Milliseconds after the last guest has come: by then his screen has shown him the field.</summary>
    private const int GuestsEntry = 8_000;

    /// <summary>Milliseconds that the guests' screens take to show a special skill.</summary>
    private const int SpecialSkill = 5_000;

    /// <summary>Whoever has stopped a battle for the night goes on with it in the morning.</summary>
    private const int LongestPause = 12 * 3_600_000;

    private long? lastArrival;
    private long? pausedAt;
    private long? suspendedAt;

    /// <summary>A guest who asks for the whole state has come.</summary>
    public void Hear(HeardCommand command)
    {
        if ((string?)command.Command["command_type"] == "sync_all")
            lastArrival = command.At;
    }

    /// <summary>So many milliseconds nobody waits for.</summary>
    public void PassOver(long slept) => (lastArrival, pausedAt, suspendedAt) = (lastArrival + slept, pausedAt + slept, suspendedAt + slept);

    /// <summary>The command that the host would send at this time; null for none.</summary>
    public JObject? Order(long now)
    {
        if (instance.battle.pause)
            return now - (pausedAt ??= now) >= LongestPause ? Command("pause", ("pause", false)) : null;
        pausedAt = null;
        if (!instance.battle.started)
            return now - battle.StartedAt >= LongestWait || (battle.HostIsResident && now - lastArrival >= GuestsEntry)
                ? Command("start", ("speed2x", false))
                : null;
        if (!instance.battle.special_ability_manager.is_suspend_battle)
            suspendedAt = null;
        else if (battle.HostIsResident && now - (suspendedAt ??= now) >= SpecialSkill)
            return Command("finish_special_ability");
        return null;
    }

    private JObject Command(string type, params ReadOnlySpan<(string, JToken)> values) =>
        PlayerCommand.create(type, instance.battle.owner_id, values);
}
