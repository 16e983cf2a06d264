using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;

namespace Scenes.Home;

/// <summary>How much of the premium currency came free, and how much was bought.</summary>
public sealed class PowerDialog : DialogBase
{
    public void Initialize()
    {
        var player = App.core.playerVO;
        _freePowerText.Text = Utils.ConvertIntegerToCommaString(player.free_power);
        _paidPowerText.Text = Utils.ConvertIntegerToCommaString(player.paid_power);
    }

    [Bound]
    private Label _freePowerText = null!,
        _paidPowerText = null!;
}
