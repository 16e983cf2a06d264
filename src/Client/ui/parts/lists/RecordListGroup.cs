namespace Scenes.Shared;

/// <summary>Some of the player's records as a list. A screen derives its own from one of the kinds and hands the rows to its list view.</summary>
public abstract class RecordListGroup<TRecord> : Component
{
    /// <summary>Takes the records; the list shows them when it is updated.</summary>
    public void Initialize(List<TRecord> records) => Records = records;

    protected List<TRecord> Records { get; private set; } = [];
}
