using Orvane.VO;

namespace Scenes.PvP;

/// <summary>
/// How far the player has come at best: victories in a row, or his place in a war of alliances. Nothing opens it; players see the streak
/// over the rivals.
/// </summary>
public sealed class PvPDisplayRecord : Component
{
    /// <param name="kind">One that has a record.</param>
    /// <param name="count">Below 1 he has no place yet.</param>
    public void Initialize(EVENT_KINDS kind, int count)
    {
        bool isUnplaced = kind == EVENT_KINDS.Clan && count < 1;
        _recordLabel.Text = EventSectionMasterVO.recordLabelDic[kind];
        _recordUnitLabel.Text = EventSectionMasterVO.recordUnitLabelDic[kind];
        _recordUnitLabel.Node.Active = !isUnplaced;
        _displayCount.Text = isUnplaced ? "未参加" : $"{count}";
    }

    [Bound]
    private Label _recordLabel = null!,
        _recordUnitLabel = null!,
        _displayCount = null!;
}
