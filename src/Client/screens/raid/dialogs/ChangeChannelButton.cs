using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.FayeChannelVO;

namespace Scenes.Raid;

/// <summary>A realtime channel in the list of those to choose from.</summary>
public sealed class ChangeChannelButton : Component
{
    public FayeChannelVO vo { get; private set; } = null!;

    /// <summary>At first that is where the player is.</summary>
    public bool IsSelected { get; private set; }

    /// <param name="selecting">Runs before it is chosen, and takes the choice from the others.</param>
    public void Init(FayeChannelVO channel, Action selecting)
    {
        vo = channel;
        _nameText.Text = channel.name;
        IsSelected = _button.IsOn = channel.name == App.loader.faye_name;
        _button.Change.Add(on =>
        {
            if (on)
                Select(selecting);
            else if (IsSelected)
                // A tap on the chosen one leaves it chosen.
                _button.IsOn = true;
        });
        ChangeStatus(channel.active, (ChannelStatus)channel.status);
    }

    public void Select(Action? selecting)
    {
        if (IsSelected)
            return;
        selecting?.Invoke();
        Choose(true);
    }

    public void UnSelect() => Choose(false);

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

    private void Choose(bool isChosen)
    {
        // The switch asks for it when it turns.
        IsSelected = isChosen;
        _button.IsOn = isChosen;
    }
}
