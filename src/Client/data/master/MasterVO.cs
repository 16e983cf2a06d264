namespace Orvane.VO;

/// <summary>
/// Everything that the game's master data defines: the lists as they came, the settings record, and the look-ups by code or level.
/// The game changes nothing in it after <see cref="Initialize"/>; samples and tests put rows of their own in.
/// </summary>
public partial class MasterVO
{
    /// <summary>The store of the last load. Before any load: an empty one, new at each read.</summary>
    public static MasterVO Instance => MasterAsset.Instance.masterVO ?? RecordBinder.Empty<MasterVO>();
}
