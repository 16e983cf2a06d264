namespace BattleServer;

/// <summary>One thing that the battle says, on the channel of everyone or of one player. Readers are told the time in seconds.</summary>
public sealed class Message(string channel, MessageData data, long now) : Document
{
    public readonly string channel = channel;
    public readonly MessageData data = data;

    protected override Entries listed() =>
        new(3)
        {
            { "channel", channel },
            { "data", data },
            { "time", now / 1000.0 },
        };
}
