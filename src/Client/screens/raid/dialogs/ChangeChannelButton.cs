using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.FayeChannelVO;

namespace Scenes.Raid;

/// <summary>A realtime channel in the list of those to choose from.</summary>
public sealed class ChangeChannelButton : Component
{
    public FayeChannelVO vo { get; private set; } = null!;

    public bool IsSelected => _button.IsOn;

    /// <param name="group">Only one of them is chosen; at first that is where the player is.</param>
    public void Init(FayeChannelVO channel, ToggleGroup group)
    {
        vo = channel;
        _nameText.Text = channel.name;
        _button.IsOn = channel.name == App.loader.faye_name;
        _button.Group = group;
        ChangeStatus(channel.active, (ChannelStatus)channel.status);
    }

    /// <summary>Nobody gets into a channel that is full or being mended. A status that this game doesn't know yet changes nothing.</summary>
    public void ChangeStatus(bool active, ChannelStatus status)
    {
        if (active && !Enum.IsDefined(status))
            return;
        _maintenance.Active = !active;
        _comfortable.Active = active && status == ChannelStatus.Comfortable;
        _busy.Active = active && status == ChannelStatus.Busy;
        _full.Active = active && status == ChannelStatus.Full;
        _button.Interactable = active && status != ChannelStatus.Full;
    }

    [Bound]
    private Toggle _button = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _comfortable = null!,
        _busy = null!,
        _full = null!,
        _maintenance = null!;
}
