using Orvane.Util;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Core;

// What the servers say of themselves and of the login.
public sealed partial class ServerConfig
{
    /// <summary>The page on which the house tells its news.</summary>
    public const string Notices = "/informations";

    /// <summary>A page of the game's site, as it is for this platform.</summary>
    public string GetPlatformURL(string path) =>
        SITE_URL
        + path
        + App.core.playerVO.osType switch
        {
            PlayerVO.OS_TYPE.IOS => "?os_type=ios",
            PlayerVO.OS_TYPE.ANDROID => "?os_type=android",
            PlayerVO.OS_TYPE.VANTOR => "?os_type=vantor",
            PlayerVO.OS_TYPE.SBPS => "?os_type=sbps",
            _ => "",
        };

    /// <summary>Asks which servers this version of the client belongs to.</summary>
    /// <param name="version">As "1.0.0".</param>
    /// <param name="buildNumber">Counts the releases.</param>
    /// <param name="callback">Gets <see cref="apiHost"/>, once the player may go on.</param>
    public void GetAccessPoint(string version, string buildNumber, Action<string?> callback) =>
        WhenServerIsUp(() => App.proxy.gameProxy.GetAccessPoint(ACCESS_POINT_URL, version, buildNumber, callback));

    /// <summary>The server beside the game may still be getting up: until then nobody knows its address. One that can't is told to the player.</summary>
    /// <param name="goOn">Runs at once where another server is played on.</param>
    public void WhenServerIsUp(Action goOn) => App.Instance!.StartRoutine(AwaitServer(goOn));

    private static IEnumerator<Wait> AwaitServer(Action goOn)
    {
        if (ServerProcess.Current is { } server)
        {
            // The player may have closed another window since he was told of it.
            if (server is { Address: null, WentBackToCopy: false })
                server.TryAgain();
            if (server is { Address: null, Failure: null })
            {
                SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
                yield return Wait.Until(() => server.Address is not null || server.Failure is not null);
                SceneLoader.Instance.HideHTTPConnectionModal();
            }
            if (server.Failure is { } failure)
            {
                Log.Error("The game server can't be started: " + failure);
                if (server.FailureCopy is { } madeAt)
                    OlderCopy.Offer(server, madeAt, TryAgain);
                else
                    AppLoader.Print("エラー", "ゲームサーバーを起動できません。\n" + Explain(server), callback: TryAgain);
                yield break;
            }
        }
        goOn();

        static void TryAgain()
        {
            ServerProcess.Current?.TryAgain();
            App.GoOnAfterFailure();
        }
    }

    /// <summary>Where the player has to look for himself he reads the place: errors.txt may be what could not be written.</summary>
    private static string Explain(ServerProcess server) =>
        server.FailureKind switch
        {
            StartFailure.DamagedFile =>
                $"遊んだ記録のファイルが壊れていて、使える控えもありません。\nファイルには手を付けていません。場所は次のフォルダです。\n{server.Folder}",
            StartFailure.NewerFile => "遊んだ記録は、もっと新しい版のゲームのものです。\nゲームを新しくしてから、もう一度お試しください。",
            StartFailure.FileInUse => "同じゲームがほかの窓で開いていないか、ご確認ください。",
            StartFailure.FullDisk => "ディスクの空きが足りません。\n空きを作ってから、もう一度お試しください。",
            StartFailure.ClosedFolder => $"遊んだ記録のフォルダに書き込めません。\n{server.Folder}",
            _ => $"遊んだ記録には手を付けていません。\n理由は次のファイルにあります。\n{CrashReports.ReportFile}",
        };

    public void SetConfigFrom(AccessPointVO accessPoint)
    {
        if (accessPoint.api_host is not null)
        {
            Utils.Log($"asset server:{accessPoint.asset_host} account service:{accessPoint.vask_host}");
            apiHost = accessPoint.api_host;
            assetBundleHost = accessPoint.asset_host;
            TitleBackGround.Instance.SaveHost(assetBundleHost);
            vaskHost = accessPoint.vask_host;
        }
        Utils.Log("game server:" + apiHost);
    }

    public void SetConfig(LoginResultVO login)
    {
        fayeHost = login.faye_url;
        assetsVersion = login.assets_version;
        authenticityToken = login.authenticity_token;
        // Without an id of its own the device has no player yet; the one before it must not stand in for him.
        App.loader.client_id = string.IsNullOrEmpty(login.client_id) ? null : login.client_id;
        App.loader.SetFayeName(login.faye_name);
        App.loader.RestartNextDayCheck();
    }

    /// <summary>Takes the servers from an address that a developer has typed.</summary>
    public void SetConfigFromDebugInput(string host)
    {
        apiHost = host;
        assetBundleHost = host.Replace("api", "asset");
        TitleBackGround.Instance.SaveHost(assetBundleHost);
        vaskHost = host;
        Utils.Log($"[Debug servers] apiHost: {apiHost}, assetBundleHost: {assetBundleHost}");
    }
}
