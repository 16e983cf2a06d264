using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A small icon on the home screen that leads to an offer while it lasts.</summary>
public class MiniIconVO : HomeDisplayVO
{
    public string id;
    public string name;
    public string shop_code;
    public int position;
    public int function;
    public string payment_shop_code;
    public string item_code;
    public string gacha_code;

    public enum FUNCTION
    {
        GO_LIMITED_PAYMENT_SHOP = (int)HomeIcon.PaidOffer,
        GO_LIMITED_SHOP = (int)HomeIcon.Shop,
        GO_LIMITED_GACHA = (int)HomeIcon.Gacha,
    }

    public string miniIconURL => ImageUrl;

    /// <summary>Whether the icon leads to the offer with this code.</summary>
    public bool isExist(string code) =>
        (FUNCTION)function switch
        {
            FUNCTION.GO_LIMITED_PAYMENT_SHOP => payment_shop_code == code,
            FUNCTION.GO_LIMITED_SHOP => item_code == code,
            FUNCTION.GO_LIMITED_GACHA => gacha_code == code,
            _ => false,
        };
}
