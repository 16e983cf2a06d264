using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;

namespace Scenes.Home;

/// <summary>How much of the premium currency came free, and how much was bought.</summary>
public sealed class PowerDialog : DialogBase
{
    public void Initialize()
    {
        var player = App.core.playerVO;
        _freePowerText.Text = player.free_power.NumberWithDelimiter();
        _paidPowerText.Text = player.paid_power.NumberWithDelimiter();
    }

    [Bound]
    private Label _freePowerText = null!,
        _paidPowerText = null!;
}
