/*
 * Turns the store SDK's answers into wrapper state and text: new tokens go into the shared fields,
 * while other successes just leave a line. Each callback first empties logger, so what the overlay
 * reads through Result belongs to the latest answer. InitializeSdk reports its outcome through the
 * same helpers.
 */
using Orvane.Core;
using Orvane.Util;

namespace Vantor.Games.Client.Sdk.Wrapper;

// What the store answers, and the text of it that developers see.
public sealed partial class VantorSdkWrapper
{
    public void OnSuccessCallback(VantorSdk.Kind kind, VantorSdk sender, VantorApiResult result)
    {
        clearLog();
        log("OnSuccessCallback");
        log("Kind: " + kind);
        switch (kind)
        {
            case VantorSdk.Kind.UpdateToken:
                // Both tokens change together and their age restarts at 0, so
                // BeforeBuyVantorGameContent asks for no renewal until tokenSeconds reaches 6900.
                onetimeToken = result.onetime_token;
                accessToken = result.access_token;
                RrfleshTokenTtime();
                break;
            case VantorSdk.Kind.CheckLogin:
                log("InstallStatus: " + result.install_status);
                break;
            case VantorSdk.Kind.GetPoint:
                log("CanUsePoint: " + result.can_use_point);
                break;
            case VantorSdk.Kind.GetChip:
                log("CanUseChip: " + result.can_use_chip);
                break;
            case VantorSdk.Kind.GetProfile:
                log("Nickname: " + result.nickname);
                break;
            case VantorSdk.Kind.Payment:
                log("PaymentId: " + result.payment_id);
                break;
        }
    }

    public void OnFailureCallback(VantorSdk.Kind kind, VantorSdk sender, VantorSdk.ErrorCode error)
    {
        clearLog();
        foreach (string line in (string[])["OnFailureCallback", "Kind: " + kind, "Result: " + error, "Vantor失敗"])
            Utils.Log(line);
    }

    public void OnFailureOneTimeTokenCallback(VantorSdk.Kind kind, VantorSdk sender, VantorSdk.ErrorCode error)
    {
        clearLog();
        Utils.Log("OnFailureOneTimeToken Callback");
        _vantorTokenState = VANTOR_ONE_TIME_TOLEN_STATE.NONE;
        onetimeToken = "";
        App.Instance!.OpenVantorTokenErrorDialog();
    }

    public void clearLog() => logger = "";

    public void log(string message)
    {
        Utils.Log(message);
        // Result keeps the first 1000 characters, so in a long text the earliest lines stay
        // visible and later ones drop out.
        logger += message + "\n";
    }

    /// <summary>
    /// InitializeSdk calls this on an ArgumentException; clearing first leaves "Exception" and the
    /// message as the whole text.
    /// </summary>
    public void logException(string message)
    {
        clearLog();
        log("Exception");
        log(message);
    }

    private string logger = "";
}
