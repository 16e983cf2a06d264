using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Asks where the servers are and loads the master data.</summary>
public sealed class GameProxy : BaseProxy
{
    /// <summary>Asks which servers this version belongs to. What the server has to say is read before the client goes on.</summary>
    /// <param name="callback">Gets the API host; never runs when the version is too old or the game is closed.</param>
    public void GetAccessPoint(string host, string version, string buildNumber, Action<string?>? callback)
    {
        var query = new Param
        {
            ["version"] = version,
            ["build_number"] = buildNumber,
            ["os_type_key"] = App.core.playerVO.osTypeKey,
            ["uuid"] = LoginID.Instance.uuid,
        };
        loader.GetJSON("/api/access_points", query, reply => OnAccessPoint(BuildVO<AccessPointVO>(reply), callback), host: host);
    }

    /// <summary>Replaces the master data and builds its look-ups.</summary>
    public void Masters(Action? callback) =>
        LoadMaster(
            () =>
            {
                Install();
                callback?.Invoke();
            },
            isShowModal: true
        );

    /// <summary>Rows with which nobody can play are as good as none: the next login asks for them again.</summary>
    private static void Install()
    {
        try
        {
            if (MasterVO.Instance.quest_masters is not { Count: > 0 })
                throw new FormatException("There are no quests in the master data.");
            MasterVO.Instance.Initialize();
        }
        catch (Exception failure) when (failure is FormatException or MasterKeyException)
        {
            MasterAsset.Instance.masterVO = null;
            throw;
        }
    }

    public void LoadMaster(Action callback, bool isShowModal)
    {
        Utils.Log("LoadMaster ");
        // The login has a veil of its own.
        loader.SendBesideVeils(() =>
            loader.GetJson<MasterVO>(
                "/api/games/masters.json",
                null,
                masters =>
                {
                    MasterAsset.Instance.masterVO = masters;
                    callback();
                },
                modal: isShowModal ? AppLoader.MODAL_TYPE.TIPS : AppLoader.MODAL_TYPE.NONE
            )
        );
    }

    /// <summary>Asks for a client id without a login.</summary>
    /// <param name="callback">Gets whether the player exists.</param>
    public void Init(Action<bool> callback) => loader.PostJSON("/api/games/init.json", callback: reply =>
        {
            if ((int?)reply["status"] == PlayerVO.STATUS_PROLOGUE)
            {
                callback(false);
                return;
            }
            loader.client_id = (string?)reply["client_id"];
            callback((bool?)reply["player_created"] ?? false);
        });

    private static void OnAccessPoint(AccessPointVO accessPoint, Action<string?>? callback)
    {
        Utils.Log("accessPointVO? 通常");
        switch (accessPoint.status)
        {
            case AccessPointVO.EXPIRED:
                Tell(accessPoint.message, () =>
                {
                    Browser.Open(PublisherPages.StorePage);
                    App.GoOnAfterFailure();
                });
                break;
            case AccessPointVO.MAINTENANCE:
                Tell(accessPoint.message, App.GoOnAfterFailure);
                break;
            default:
                Utils.Log("accessPointVO? default");
                if (!string.IsNullOrEmpty(accessPoint.message))
                {
                    Tell(accessPoint.message, GoOn, cannotCloseByModal: true);
                    break;
                }
                Utils.Log("accessPointVOがない");
                GoOn();
                break;
        }

        void GoOn()
        {
            ServerConfig.Instance.SetConfigFrom(accessPoint);
            callback?.Invoke(ServerConfig.Instance.apiHost);
        }
    }

    private static void Tell(string message, Action? confirmed, bool cannotCloseByModal = false) =>
        DialogManager.Open(ConfirmDialog.Build("情報", message, confirmed, "決定"), cannotCloseByModal: cannotCloseByModal);
}
