/*
 * Opens in two steps: Open asks for the messages, and Show, run once they have come, puts up tabs,
 * stamps and list and starts the slide. The object in loading ties the two together: Close clears
 * it, so an answer that comes after a close or a newer opening is dropped. The window counts as
 * opened from Show on, not from Open. Both directions share one slide tween, so that a close or
 * reopening takes over from the movement under way.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Extensions;
using Scenes.Raid;

namespace Orvane.SceneController;

/// <summary>
/// The chat: it slides in over the screen from the right, with a tab for each channel and each person one talks to. While it is closed, a
/// balloon shows what is said.
/// </summary>
public sealed partial class ChatWindow : ChatWindowBase
{
    public override bool IsOpened => opened;

    public override void Open(bool fromRaid)
    {
        if (opened || loading is not null)
            return;
        this.fromRaid = fromRaid;
        // A fresh object marks this opening. After open, close and open again, the first answer
        // finds another object in loading and returns, and just the second shows the window.
        var opening = loading = new object();
        App.proxy.messageProxy.Load(
            () =>
            {
                // The player may have gone elsewhere meanwhile.
                if (loading != opening || this == null)
                    return;
                Show();
                App.proxy.messageProxy.LoadPersonalChatMemberList(CreatePersonalTabs);
                App.proxy.battleProxy.FayeChannels(ShowChannels);
            },
            () => loading = null
        );
    }

    /// <summary>
    /// The callback runs when the slide is over and the list is empty. If the window is not open,
    /// it is not called.
    /// </summary>
    public override void Close(Action? onFinishClose = null)
    {
        // Comes before the test of opened, because a window that still waits for its messages is
        // not opened yet. Clearing the field is what cancels that wait.
        loading = null;
        if (!opened)
            return;
        opened = false;
        SceneLoader.Instance.globalMenu.CloseOnModalDialog();
        _stampModule.CloseStampWindown();
        DestroyPersonalTabs();
        _input.Close();
        _modalGO.Active = false;
        // The content is hidden and the rows are destroyed at the end of the slide, so the
        // messages stay visible while the window moves out.
        Slide(initialPosition, () =>
        {
            _mainContentRt.Active = false;
            _list.ClearList();
            onFinishClose?.Invoke();
        });
    }

    public void OnClickModal() => Close();

    public void OnClickChatBaloonTab(bool isOn)
    {
        // An unchanged value is not saved again, such as the one that Show itself puts into the
        // toggle.
        if (Settings.Instance.showChatBalloon == isOn)
            return;
        Settings.Instance.showChatBalloon = isOn;
        Settings.Instance.Save();
    }

    protected override void OnCreated()
    {
        _input.Change.Add(_ => _input.Clean(static text => text.WithoutEmoji()));
        _stampModule.onChange = isOpen => _messageListContaier.SetEdges(0, 0, 0, isOpen ? drawerHeight : 0);
        App.proxy.fayeProxy.onReceiveChatMessage = OnReceiveMessage;
    }

    protected override void OnDestroyed()
    {
        // The proxy has room for one receiver. If another window has put its own handler there
        // meanwhile, it must stay, or that window would get no more messages.
        if (App.proxy.fayeProxy.onReceiveChatMessage == OnReceiveMessage)
            App.proxy.fayeProxy.onReceiveChatMessage = null;
    }

    private const float slideSeconds = 0.2f;
    private const float drawerHeight = 246;
    private static readonly Vector2 initialPosition = new(660, 0);

    [Bound]
    private Node _modalGO = null!,
        _mainContentRt = null!,
        _messageListContaier = null!;

    [Bound]
    private Toggle _chatBalloonTab = null!;

    [Bound]
    private StampModule _stampModule = null!;

    private bool fromRaid;
    private bool opened;

    /// <summary>The opening that waits for its messages.</summary>
    private object? loading;

    private Tween? slide;

    /// <summary>Slides in with what is known.</summary>
    internal void Show()
    {
        loading = null;
        opened = true;
        // It may still name the channel that the player has left.
        _channelButton.Active = false;
        ShowTabs();
        _chatBalloonTab.IsOn = Settings.Instance.showChatBalloon;
        _chatBaloon.Close();
        var menu = SceneLoader.Instance.globalMenu;
        menu.ChangeHedarCanvas(true);
        menu.OpenOnModalDialog();
        _modalGO.Active = true;
        // A window reopened while it still slides out goes on from where it is. Setting the
        // position then would make it jump back to x = 660.
        if (slide is null or { IsDone: true })
            _mainContentRt.Position = initialPosition;
        _mainContentRt.Active = true;
        _stampModule.Initialize(App.core.stampMasters.Values, OnSubmitStamp);
        SelectLastTab();
        Slide(Vector2.Zero, null);
    }

    private void Slide(Vector2 to, Action? then)
    {
        // The former tween must stop first, or two of them would pull the same node to different
        // places.
        slide?.Stop();
        slide = Tween.Place(_mainContentRt, to, slideSeconds).Ease(Easing.CubicOut).InRealTime();
        if (then is not null)
            slide.Then(then);
        slide.Start();
    }
}
