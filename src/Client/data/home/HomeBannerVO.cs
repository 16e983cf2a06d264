/*
 * Describes a home screen banner: its place, its order and, as a FUNCTION number, what it opens.
 * The picture and the time of display come from HomeDisplayVO.
 */
namespace Orvane.VO;

public class HomeBannerVO : HomeDisplayVO
{
    public string name;
    public string site_url;
    public string site_url_params;

    /// <summary>The area, gacha, tower, event or shop that the banner leads to.</summary>
    public string address;

    public int sort_order;
    public int position;
    public int function;

    public enum POSITION
    {
        RIGHT_UP = 1,
        LEFT_DOWN = 2,
    }

    public enum FUNCTION
    {
        OPEN_WEBVIEW = 0,
        OPEN_BROWSER = 1,
        GO_PAYMENT_SHOP = 2,
        GO_AREA = 3,
        GO_GACHA = 4,
        GO_TOWER = 5,
        GO_EVENT = 6,
        GO_RAID_LIST = 7,
        GO_SHOP = 8,
        PLAY_STORY = 9,
        GO_SP_SCORE_ATTACK = 10,
        GO_MAP = 11,
        GO_VOTE = 12,
        OPEN_BROWSER_WITH_JWT = 111,
        OPEN_BROWSER_WITH_ROOOT = 112,
    }

    public bool isEvent => function == (int)FUNCTION.GO_EVENT;

    public bool isTower => function == (int)FUNCTION.GO_TOWER;

    public string bannerURL => ImageUrl;

    /// <summary>
    /// The "?" is added here, so the parameters are stored without it: "a=1" gives site_url
    /// followed by "?a=1". Null or empty parameters leave site_url as it is.
    /// </summary>
    public string siteURL => string.IsNullOrEmpty(site_url_params) ? site_url : $"{site_url}?{site_url_params}";
}
