using Orvane.Core;
using Orvane.VO;
using Scenes.Raid;

namespace Orvane.SceneController;

// The realtime channel over which the player hears the others.
public sealed partial class ChatWindow
{
    /// <summary>Nothing happens until it is known where else the player could go.</summary>
    public void OnClickChannelButton()
    {
        if (fayeChannels is null)
            return;
        var dialog = Dialogs.New<ChangeChannelDialog>();
        dialog.Init(fayeChannels, ReOpenAfterClose);
        DialogManager.Open(dialog, chatRelationDialog: true);
    }

    /// <summary>What is said in the new channel is loaded anew.</summary>
    public void ReOpenAfterClose() => Close(() => Open(fromRaid));

    [Bound]
    private Node _channelButton = null!;

    [Bound]
    private Label _channelButtonText = null!;

    private List<FayeChannelVO>? fayeChannels;

    /// <summary>Shows where the player is, once it is known where else he could go.</summary>
    internal void ShowChannels(List<FayeChannelVO> channels)
    {
        if (this == null)
            return;
        fayeChannels = channels;
        _channelButtonText.Text = App.loader.faye_name ?? "";
        _channelButton.Active = _channelButtonText.Text.Length > 0;
    }
}
