/*
 * Applies one broadcast message, all within the constructor: after checking for a data object with
 * a command, it replaces a list in App.core or updates a world boss's HP. For the two lists it
 * then calls the matching callback, if given, with the entries that are to be shown. Other
 * commands pass without a log entry.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

/// <summary>What the server tells everybody: other banners and notices on the home screen, and how the world boss fares.</summary>
public sealed class SystemEventHandler
{
    public SystemEventHandler(
        JObject message,
        Action<List<HomeBannerVO>>? onHomeBannerChange,
        Action<List<HomeInformationVO>, bool>? onHomeInformationChange
    )
    {
        if (message["data"] is not JObject data)
        {
            Utils.Log("not contain data.");
            return;
        }
        if (!data.ContainsKey("command"))
        {
            Utils.Log("not contain command.");
            return;
        }
        switch ((string?)data["command"])
        {
            case "update_home_banner":
                App.core.homeBannerVOs = [.. data["banners"]!.Select(BaseProxy.BuildVO<HomeBannerVO>)];
                onHomeBannerChange?.Invoke(App.core.homeBannerVOs.FindAll(banner => banner.isShow));
                break;
            case "update_home_information":
                // Notices already read are dropped before the list is stored, while isShow narrows
                // only what the callback gets.
                App.core.homeInformationVOs = [.. data["images"]!.Select(BaseProxy.BuildVO<HomeInformationVO>).Where(IsUnread)];
                onHomeInformationChange?.Invoke(App.core.homeInformationVOs.FindAll(notice => notice.isShow), true);
                break;
            case "update_world_boss":
                // A boss that the master data lacks is skipped; news without struck_at counts as
                // time 0.
                if (MasterVO.Instance.WorldBossEnemyMasterDic.TryGetValue((string?)data["code"] ?? "", out var enemy))
                    enemy.UpdateHp((int)data["hp"]!, (long?)data["struck_at"] ?? 0);
                break;
        }
    }

    private static bool IsUnread(HomeInformationVO notice) => !HomeInformation.Instance.IsCheckId(notice.id, notice.is_display_daily);
}
