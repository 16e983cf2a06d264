/*
 * Adds expanded_cost to the unit cost limit for as long as the expansion's end time has not
 * passed, the final moment included.
 */
using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

public partial class PlayerVO
{
    public DateTime cost_expanded_until_as_date_time
    {
        get => cost_expanded_until.ToDateTimeOnce(ref costExpandedUntilAsDateTime);
        set => costExpandedUntilAsDateTime = value;
    }

    public bool isExpandedCost => App.Now <= cost_expanded_until_as_date_time;

    /// <summary>
    /// DateTime.MinValue stands for no expansion so far; an expired one still counts as used, since
    /// its end time remains.
    /// </summary>
    public bool isUsedFirstExpand => cost_expanded_until_as_date_time != DateTime.MinValue;

    public override int max_unit_cost => base.max_unit_cost + (isExpandedCost ? App.core.gameInfoVO.expanded_cost : 0);
}
