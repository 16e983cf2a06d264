using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

// All ways out of the room.
public sealed partial class RaidLobbyScreen
{
    public override void OnClickCloseButton()
    {
        if (_partyEditUnitListWindow.isShowWindow)
            _partyEditUnitListWindow.HideOneStep();
        else if (leaderSelectMode)
            OnCulickLeaderButton();
        else if (!SceneLoader.Instance.isLoading && !IsLesson)
            QuitLobby(isOwner ? "レイドを解散しました。" : "部屋を抜けました", kicked: false);
    }

    /// <summary>Leaves the room, whatever the server says to it.</summary>
    /// <param name="kicked">The server has taken the player out already.</param>
    public void QuitLobby(string message, bool kicked)
    {
        if (hasLeft)
            return;
        DisposeSubscriptions();
        SceneLoader.Instance.globalMenu.CloseChatWindow();
        DialogManager.CloseAll();
        if (kicked)
            Leave();
        else if (isOwner)
            App.proxy.matchingProxy.Quit(Leave, _ => Leave());
        else
            App.proxy.matchingProxy.Cancel(Leave, _ => Leave());

        void Leave()
        {
            Forget();
            ShortMessage.Show(message);
            if (this == null)
                return;
            // Whoever has opened something over the room goes on with that.
            bool isInSight = Node.ActiveInTree;
            ScreenManager.Close(this);
            if (isInSight)
                closeCallback?.Invoke();
        }
    }

    /// <summary>Whoever puts the game away has left the others. A glance at another window does not count.</summary>
    protected override void OnPaused(bool paused)
    {
        if (paused && !isSettingOut && !IsLesson)
            QuitLobby("レイドが解散されました。", kicked: false);
    }

    private bool hasLeft;

    /// <summary>The battle has been granted, and its scene is on its way.</summary>
    private bool isSettingOut;

    private void DisposeSubscriptions()
    {
        hasLeft = true;
        subscriptions.ForEach(static subscription => subscription.Dispose());
        subscriptions.Clear();
        room.reactiveRaidPlayerVOs.CollectionChanged -= OnMembersChanged;
        var live = App.proxy.fayeProxy;
        if (ReferenceEquals(live.onStampReceive?.Target, this))
            (live.onStampReceive, live.onChangePartyReceive, live.onBattleStart) = (null, null, null);
    }

    private void Forget()
    {
        if (App.core.currentMatchingVO != room)
            return;
        App.proxy.fayeProxy.CloseMatchingCh(room.id);
        App.core.currentMatchingVO = null;
    }
}
