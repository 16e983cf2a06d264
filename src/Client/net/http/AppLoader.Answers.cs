using System.Globalization;
using Orvane.SceneController;
using Orvane.Util;
using Rules.Protocol;
using Scenes.Shared;

namespace Orvane.Core;

// What the server's status means for the player.
public sealed partial class AppLoader
{
    /// <summary>The header "App-Status".</summary>
    public enum STATUS
    {
        SUCCESS = (int)AnswerStatus.Done,
        PLAYER_ERROR = (int)AnswerStatus.Refused,
        PLAYER_NOT_FOUND = (int)AnswerStatus.NoPlayer,
        IN_EXPEDITION = (int)AnswerStatus.InExpedition,
        USER_NOT_FOUND = (int)AnswerStatus.NoUser,
        INVALID_CLIENT_ID = (int)AnswerStatus.StaleLogin,
        UNDER_MAINTENANCE = (int)AnswerStatus.Maintenance,
        BUNNED_ACCOUNT = (int)AnswerStatus.Banned,
    }

    /// <summary>Shows a message that the player has to confirm.</summary>
    public static ConfirmDialog Print(string subject, string message, bool cannotCloseByModal = false, Action? callback = null)
    {
        var dialog = ConfirmDialog.Build(subject, message, callback, "決定", bestfit: true);
        DialogManager.Open(dialog, cannotCloseByModal: cannotCloseByModal, modalName: DialogManager.errorModal);
        return dialog;
    }

    /// <summary>Removes every open dialog.</summary>
    public static void ObjectRefresh() => DialogManager.DestroyChildObjects();

    /// <summary>Shows what a developer sees of a changed day.</summary>
    public void DebugOnNextDay() => OnUpdatedServer();

    /// <returns>Whether the body may go on to the caller. If not, the player has been told, or the caller.</returns>
    private bool ValidateResponse(ServerRequest request, ErrorCallback? errorCallback)
    {
        if (request.Header("App-Time") is { Length: > 0 } time)
            ServerConfig.Instance.SetServerTime(time);
        int status = int.TryParse(request.Header("App-Status"), CultureInfo.InvariantCulture, out int told) ? told : -1;
        // Half an answer would be read as one that says nothing.
        if (status == (int)STATUS.SUCCESS && !request.IsBrokenOff)
            return true;
        var errorAction = ErrorActionOf(errorCallback, request);
        if (request.error.Length > 0)
            OnTransferError(request, errorAction);
        else
            OnStatus((STATUS)status, MessageOf(request), errorAction);
        return false;
    }

    private static Action? ErrorActionOf(ErrorCallback? errorCallback, ServerRequest request) =>
        errorCallback is null ? null : () => errorCallback(request);

    /// <summary>The server has answered, and the answer is no. Whatever else goes wrong is told here, and leads to the title.</summary>
    public static bool HasRefused(ServerRequest request) =>
        request.error.Length == 0 && request.Header("App-Status") != $"{(int)STATUS.SUCCESS}";

    /// <summary>The server has answered, but it could not do what was asked, for want of room or by a fault of its own. The same may be sent again.</summary>
    public static bool HasFailed(ServerRequest request) => request.Header("App-Failed") is not null;

    /// <summary>The server's own words.</summary>
    public static string MessageOf(ServerRequest request)
    {
        try
        {
            return Base64Decode(request.Header("App-Message") ?? "");
        }
        catch (FormatException)
        {
            return "";
        }
    }

    private void OnStatus(STATUS status, string message, Action? errorAction)
    {
        switch (status)
        {
            case STATUS.PLAYER_ERROR or STATUS.PLAYER_NOT_FOUND or STATUS.IN_EXPEDITION or STATUS.USER_NOT_FOUND:
                OnUserError(message, errorAction);
                break;
            case STATUS.INVALID_CLIENT_ID:
                OnInvalidClientIdError(message);
                break;
            case STATUS.UNDER_MAINTENANCE:
                // Written by hand: its line breaks arrive as letters.
                OnUnderMaintenanceError(message.Replace(@"\r\n", "\n"));
                break;
            case STATUS.BUNNED_ACCOUNT:
                OnBunnedAccountError(message);
                break;
            default:
                OnUnknownError();
                break;
        }
    }

    /// <summary>The player has logged in elsewhere, or his login has ended.</summary>
    private static void OnInvalidClientIdError(string message) => Print("確認", message, cannotCloseByModal: true, LeaveForTitle);

    private static void OnUnderMaintenanceError(string message) => Print("確認", message, callback: LeaveForTitle);

    private static void OnBunnedAccountError(string message) => Print("確認", message, callback: LeaveForTitle);

    private static void OnUnknownError()
    {
        Utils.LogError("[AppLoader] : Unknown STATUS");
        CanvasModal.Instance.Hide();
        Print("エラー", "不明なステータスを受け取りました。", callback: App.GoOnAfterFailure);
    }

    private static void OnUserError(string message, Action? errorAction)
    {
        if (errorAction is not null)
        {
            errorAction();
            return;
        }
        CanvasModal.Instance.Hide();
        Print("確認", message, callback: App.GoOnAfterFailure);
    }

    private void OnTransferError(ServerRequest request, Action? errorAction)
    {
        CanvasModal.Instance.Hide();
        Utils.LogWarning("Error occured: " + request.error);
        if (IsCutOff(request))
            OnNetworkError(errorAction);
        else if (request.Header("STATUS")!.Split(' ') is [_, "401", _, ..])
            OnUnauthorizedError();
        else
            OnSystemError(errorAction);
    }

    /// <summary>The server can't be reached, or the line broke before it had said anything.</summary>
    private static bool IsCutOff(ServerRequest request) => request.error.Length > 0 && request.Header("STATUS") is null;

    private static void OnUnauthorizedError() => Print("認証", "ログインが必要です。\nタイトル画面に戻ります", callback: LeaveForTitle);

    private static void OnSystemError(Action? errorAction) =>
        Print("エラー", "通信エラーが発生しました。\n通信状況の良い所でお試し下さい。", callback: () =>
        {
            LeaveForTitle();
            errorAction?.Invoke();
        });

    /// <summary>The server can't be reached: there is nothing left but the title.</summary>
    public void OnNetworkError(Action? errorAction)
    {
        ObjectRefresh();
        Print("エラー", "ネットワークが切断したため、\nタイトル画面にもどります。", callback: () =>
        {
            LeaveForTitle();
            errorAction?.Invoke();
        });
    }

    private static ConfirmDialog OnNextDay()
    {
        // Scenes keep the veil until all has come that they wait for. It lies over the dialogs, and now that will not come.
        SceneLoader.Instance.HideHTTPConnectionModal();
        return Print("確認", "ログインボーナスが更新されました。\nタイトル画面に戻ります。", callback: LeaveForTitle);
    }

    private static void OnUpdatedServer() =>
        Print("情報", "サーバー情報が更新されています。\nタイトル画面に戻ります。", callback: LeaveForTitle);

    private static void LeaveForTitle()
    {
        ObjectRefresh();
        App.ReturnToTitle();
    }
}
