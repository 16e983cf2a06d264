/*
 * Describes one exchange offer and checks whether the player holds enough to pay for it.
 * Availables filters the master rows at each reading, and the other properties look up the linked
 * item and unit by code, so MasterVO must be filled first.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>A fighter who comes in exchange for items.</summary>
public class UnitTradeMasterVO : TerminableVO
{
    public string code;
    public string unit_code;
    public string first_trade_item_code;
    /// <summary>
    /// Used by CanPay when isFirst is true; holding exactly this number is enough, so a price of 5
    /// passes with 5 and fails with 4.
    /// </summary>
    public int first_trade_item_num;
    public string default_trade_item_code;
    public int default_trade_item_num;
    public int max_trade_num;
    public string icon_name;
    public string banner_name;
    public string profile_name;

    /// <summary>What is offered now.</summary>
    public static List<UnitTradeMasterVO> Availables => MasterVO.Instance.unit_trade_masters.FindAll(row => row.IsAvailable());

    public string ItemCode => first_trade_item_code;

    public string BannerPath => AssetBundlePaths.trade_banner_path + banner_name;

    public string ProfilePath => AssetBundlePaths.trade_profile_path + profile_name;

    public ItemMasterVO TradeItemMaster => MasterVO.Instance.ItemMasterDic[first_trade_item_code];

    /// <param name="isFirst">He would come, and not only teach.</param>
    public bool CanPay(bool isFirst) => TradeItemMaster.have_num >= (isFirst ? first_trade_item_num : default_trade_item_num);

    public UnitMasterVO unitMaster => MasterVO.Instance.UnitMasterDic[unit_code];
}
