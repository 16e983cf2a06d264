namespace BattleServer;

/// <summary>
/// The latest notice of a running status for each ability code, as clients that join late are told. As long as they stay the same the
/// messages share one list.
/// </summary>
public sealed class BuffMemories
{
    readonly Dictionary<string, Document> notices = [];
    DocumentList? told;

    public void Remember(string ability_code, Document notice)
    {
        notices[ability_code] = notice;
        told = null;
    }

    public void Forget(string ability_code)
    {
        if (notices.Remove(ability_code))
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
