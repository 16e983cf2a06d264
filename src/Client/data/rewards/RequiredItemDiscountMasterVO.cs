namespace Orvane.VO;

/// <summary>While it runs, raids that take this entry item cost only a part of it.</summary>
public class RequiredItemDiscountMasterVO : TerminableVO
{
    public string code;
    public string required_item_code;

    /// <summary>The divisor of the item count: 2 halves it.</summary>
    public int discount_rate;
}
