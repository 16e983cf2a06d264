using Orvane.Core;

namespace Scenes.ChargeShop;

/// <summary>What the law wants to be told wherever something is paid for.</summary>
public static class LegalPages
{
    public static void OpenTrade() => App.OpenBrowser(App.serverConfig.GetPlatformURL("/trade"), "特定商取引法に基づく表示");

    public static void OpenSettlement() => App.OpenBrowser(App.serverConfig.siteHost + "/settlement", "資金決済法に基づく表示");
}
