using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>
/// The latest notice of each status that runs, as clients that join late are told. As long as they stay the same the messages share one list.
/// </summary>
public sealed class BuffMemories
{
    readonly Dictionary<Key, Document> notices = [];
    DocumentList? told;

    /// <summary>What tells one status of a unit from another. Most have no ability code.</summary>
    public readonly record struct Key(BUFF_KINDS kind, bool buff, int attr, string ability_code);

    public void Remember(Key status, Document notice)
    {
        notices[status] = notice;
        told = null;
    }

    public void Forget(Key status)
    {
        if (notices.Remove(status))
            told = null;
    }

    public void Clear()
    {
        notices.Clear();
        told = null;
    }

    public DocumentList info() => told ??= list();

    DocumentList list()
    {
        var list = new DocumentList(notices.Count);
        foreach (var notice in notices.Values)
            list.Add(notice);
        return list;
    }
}
