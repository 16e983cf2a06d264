/*
 * Offers the channels as buttons, asks the server to move the player to the selected one and then
 * switches the realtime connection. Init builds the buttons, OnChange sends the request, Move
 * handles the answer, and Tell reports success once the restarted connection calls back.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Raid;

/// <summary>Moves the player to another realtime channel.</summary>
public sealed class ChangeChannelDialog : DialogBase
{
    /// <param name="onChanged">Runs when he has arrived and knows it.</param>
    public void Init(IReadOnlyList<FayeChannelVO> channels, Action? onChanged)
    {
        this.onChanged = onChanged;
        _descriptionText.Text = $"現在のチャンネルは <color=#C73C37>{App.loader.faye_name}</color> です。";
        foreach (var channel in channels)
        {
            var button = Dialogs.New<ChangeChannelButton>(_content);
            // The list is read when a button is tapped, not here, so buttons added later in the
            // loop are cleared too.
            button.Init(channel, () => buttons.ForEach(static other => other.UnSelect()));
            buttons.Add(button);
        }
    }

    public void OnChange()
    {
        if (mode != Mode.Opened || buttons.Count == 0)
            return;
        var selected = buttons.Find(static button => button.IsSelected);
        if (selected == null)
        {
            Utils.LogError("ChangeChannelDialog.OnChange, selectedButton == null");
            return;
        }
        // The id comes from the button found now, so the answer is matched to the channel asked
        // for even if another is tapped while waiting.
        App.proxy.battleProxy.ChangeFayeChannel(selected.vo.id, answer => Move(answer, selected.vo.id));
    }

    [Bound]
    private Label _descriptionText = null!;

    [Bound]
    private Node _content = null!;

    private readonly List<ChangeChannelButton> buttons = [];
    private Action? onChanged;

    private void Move(ChangeFayeChannelVO answer, int id)
    {
        bool isRefused = answer.status == (int)ChangeFayeChannelVO.ChangeFayeChannelStatus.Failed;
        // The address is taken from the answer and not from the list given to Init. A refusal and
        // an answer without the wanted id both end as null and show the same error; only the
        // second is logged.
        var channel = isRefused ? null : answer.faye_channels?.Find(channel => channel.id == id);
        if (channel is null)
        {
            if (!isRefused)
                Utils.LogError("ChangeChannelDialog.OnChange, fayeChannel == null, id:" + id);
            DialogManager.Open(ConfirmDialog.Build("エラー", "チャンネルの変更に失敗しました。", null, "決定"));
            return;
        }
        // The old connection is dropped before the new one starts. A failed change returns above,
        // so it leaves the present connection alone.
        App.proxy.fayeProxy.Disconnect();
        App.Instance!.RestartFaye(channel.name, channel.faye_url, Tell, null);
        // The switch goes through even if the dialog was closed while waiting; only closing needs
        // it alive.
        if (this != null)
            Close();
    }

    /// <summary>
    /// The name is read when this runs, after the restart. The caller's onChanged goes to the
    /// confirmation, not straight to a call here.
    /// </summary>
    private void Tell() =>
        DialogManager.Open(
            ConfirmDialog.Build("チャンネル変更", $"<color=#C73C37>{App.loader.faye_name}</color> に変更しました。", onChanged, "決定")
        );
}
