/*
 * Sends a tapped banner to what it announces. The other half of the class hands
 * OnClickBannerButton to each banner item, which calls it with its own HomeBannerVO when a tap was
 * not a drag. Web pages and stories are handled case by case; what remains is looked up in PlaceOf
 * and entered through Ways.
 */
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.HomeBannerVO;

namespace Scenes.Home;

// Where a banner leads.
public sealed partial class BannerModule
{
    public void OnClickBannerButton(HomeBannerVO banner)
    {
        switch ((FUNCTION)banner.function)
        {
            case FUNCTION.OPEN_WEBVIEW:
                App.OpenBrowser(banner.site_url, "お知らせ");
                break;
            case FUNCTION.OPEN_BROWSER:
                Browser.Open(banner.siteURL);
                break;
            case FUNCTION.OPEN_BROWSER_WITH_JWT:
                // The browser opens only when the token has come, so the address is built inside
                // the callback.
                App.proxy.playerProxy.GetJWT(token => Browser.Open(WithToken(banner, token)));
                break;
            case FUNCTION.OPEN_BROWSER_WITH_ROOOT:
                Browser.Open($"{banner.site_url}?associate_token={Uri.EscapeDataString(App.core.playerVO.display_id)}");
                App.NoteRead(banner.site_url);
                break;
            case FUNCTION.PLAY_STORY:
                PlayStory(banner.address);
                break;
            default:
                // A function that PlaceOf does not know gives null, and the tap then does nothing.
                // A missing address becomes an empty code.
                if (PlaceOf((FUNCTION)banner.function) is { } place)
                    Ways.Open(place, banner.address ?? "");
                break;
        }
    }

    private static Place? PlaceOf(FUNCTION function) =>
        function switch
        {
            FUNCTION.GO_PAYMENT_SHOP => Place.PaymentShop,
            FUNCTION.GO_AREA => Place.Area,
            FUNCTION.GO_GACHA => Place.Gacha,
            FUNCTION.GO_TOWER => Place.Towers,
            FUNCTION.GO_EVENT => Place.Event,
            FUNCTION.GO_RAID_LIST => Place.RaidRooms,
            FUNCTION.GO_SHOP => Place.Shop,
            FUNCTION.GO_SP_SCORE_ATTACK => Place.SpecialScoreAttack,
            FUNCTION.GO_MAP => Place.FreeQuests,
            FUNCTION.GO_VOTE => Place.Vote,
            _ => null,
        };

    /// <summary>
    /// Escapes the token but adds the extra parameters as they are, so these must already be in
    /// query form. Token "a+b" with parameters "x=1" gives "?token=a%2Bb&amp;x=1" after the site's
    /// address.
    /// </summary>
    private static string WithToken(HomeBannerVO banner, string token)
    {
        string address = $"{banner.site_url}?token={Uri.EscapeDataString(token)}";
        return string.IsNullOrEmpty(banner.site_url_params) ? address : $"{address}&{banner.site_url_params}";
    }

    /// <summary>
    /// The scenes are fetched by code first and played when they arrive. The callback starts the
    /// current scene's music again.
    /// </summary>
    private static void PlayStory(string code) =>
        App.proxy.storyProxy.StoryScenes(code, story =>
            StoryManager.Instance.StoryPlay(
                story,
                StoryManager.AfterBgmType.NONE,
                null,
                isNotClearSceneAssets: true,
                callback: SceneLoader.Instance.PlayCurrentSceneBgm
            )
        );
}
