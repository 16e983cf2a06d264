/*
 * Carries the data of one shop banner and judges by its end time whether it is still open.
 */
using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A banner in the shop that takes money.</summary>
public class PaymentCampaignVO
{
    public string view_limit_from;
    public string view_limit_to;
    public int required_price;
    public string banner_path;
    public string information_url;

    /// <summary>
    /// The end moment itself still counts as open; an end that falls back to DateTime.MinValue
    /// makes the banner closed.
    /// </summary>
    public bool IsOpen => App.Now <= view_limit_to.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);
}
