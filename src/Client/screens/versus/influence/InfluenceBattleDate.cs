using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>Until when the alliances fight.</summary>
public sealed class InfluenceBattleDate : Component
{
    /// <summary>The last moment still counts as open.</summary>
    public void Show(EventMasterVO? war)
    {
        bool isOpen = war is { isOpen: true };
        _openDateObject.Active = isOpen;
        _closeDateObject.Active = !isOpen;
        if (isOpen)
            _displayDate.Text = $"{war!.endAt:MM/dd HH:mm}";
    }

    [Bound]
    private Node _openDateObject = null!,
        _closeDateObject = null!;

    [Bound]
    private Label _displayDate = null!;
}
