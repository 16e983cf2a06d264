namespace BattleServer;

/// <summary>What a message says. Its type tells what else belongs to it.</summary>
public class MessageData(string info_type) : Document
{
    public readonly string info_type = info_type;

    protected override Entries listed() => new(4) { { "info_type", info_type } };
}

/// <summary>What most messages say. Those about units also tell the special points of each side.</summary>
sealed class InfoData(string info_type, DocumentValue info, DocumentList? player_actions = null, DocumentList? enemy_player_actions = null)
    : MessageData(info_type)
{
    protected override Entries listed()
    {
        var entries = base.listed();
        entries.Add("info", info);
        if (player_actions != null)
            entries.Add("player_actions", player_actions);
        if (enemy_player_actions != null)
            entries.Add("enemy_player_actions", enemy_player_actions);
        return entries;
    }
}

/// <summary>The full state, and how many milliseconds of the battle's time have passed: −1 until it has begun.</summary>
sealed class FullState(DocumentList sides, long total_time) : MessageData("sync_all")
{
    protected override Entries listed()
    {
        var entries = base.listed();
        entries.Add("info", sides);
        entries.Add("total_time", total_time);
        return entries;
    }
}

/// <summary>A party must stay on the field.</summary>
sealed class WaitRejection(Battle.WAIT_REJECT_REASON reason) : MessageData("wait_reject")
{
    protected override Entries listed()
    {
        var entries = base.listed();
        entries.Add("reason", (int)reason);
        return entries;
    }
}
