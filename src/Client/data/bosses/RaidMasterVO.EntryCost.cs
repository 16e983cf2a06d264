/*
 * Works out what opening a raid costs now: the first discount row for the raid's item is looked
 * up, and its rate counts while that row is available.
 */
using Rules.Formulas;

namespace Orvane.VO;

public partial class RaidMasterVO
{
    public static bool IsCampaignNowUnderway => MasterVO.Instance.required_item_discount_masters.Any(row => row.IsAvailable());

    /// <summary>Kept once found; a missing one is searched again.</summary>
    public RequiredItemDiscountMasterVO? ownerRequiredItemDiscountMaster =>
        field ??= MasterVO.Instance.required_item_discount_masters.Find(row => row.required_item_code == required_item_code);

    public bool enableDiscounted => ownerRequiredItemDiscountMaster?.IsAvailable() ?? false;

    /// <summary>
    /// Needs a discount row and throws without one, so enableDiscounted is asked first.
    /// </summary>
    public int ownerRequiredItemDiscountRate => ownerRequiredItemDiscountMaster!.discount_rate;

    public int discountedRequiredItemNum =>
        enableDiscounted ? EntryCost.Discounted(required_item_num, ownerRequiredItemDiscountRate) : required_item_num;
}
