using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// The ways out of a room.
public sealed partial class MatchingProxy
{
    /// <summary>Looks whether the room that a battle has offered is still open. Otherwise the player is in none any more.</summary>
    /// <param name="newMatchingVO">Not used.</param>
    /// <param name="errorCallback">Gets the reason.</param>
    public void Inspect(MatchingVO? newMatchingVO, Action? callback, Action<string>? errorCallback) =>
        loader.PostJSON(
            "/api/matchings/inspect.json",
            callback: _ => callback?.Invoke(),
            errorCallback: request =>
            {
                Leave();
                errorCallback?.Invoke(ReasonOf(request, otherwise: "レイドへの参加に失敗しました"));
            },
            // The room takes a moment to open: whoever goes elsewhere until then would find both over each other.
            nonModalHide: true
        );

    /// <summary>A guest goes. The caller closes the room's channel.</summary>
    public void Cancel(Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON("/api/matchings/cancel.json", callback: _ => callback?.Invoke(), errorCallback: error_callback);

    /// <summary>The host closes his room.</summary>
    public void Quit(Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON(
            "/api/matchings/quit.json",
            callback: _ =>
            {
                Leave();
                callback?.Invoke();
            },
            errorCallback: error_callback
        );

    /// <summary>Leaves the room that a battle has offered, if it has, without having been there.</summary>
    public void StayAway()
    {
        if (App.core.currentMatchingVO is null)
            return;
        Cancel(null, static _ => { });
        Leave();
    }

    /// <summary>Forgets the room. The server finds out by itself that the player does not come.</summary>
    public void Leave()
    {
        if (App.core.currentMatchingVO is { } room)
            App.proxy.fayeProxy.CloseMatchingCh(room.id);
        App.core.currentMatchingVO = null;
    }
}
