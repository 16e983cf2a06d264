using Orvane.Core;
using Orvane.Extensions;
using Rules.Formulas;

namespace Orvane.VO;

public partial class GachaMasterVO
{
    private const int noEnd = -1;

    public bool isLimitedGacha => limited_available_hours > 0;

    /// <summary>When a new player's time with the gacha is over.</summary>
    public DateTime limitedEndAt =>
        App.core.playerVO.created_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue).AddHours(limited_available_hours);

    public bool IsInTimeLimit => IsAvailable(App.Now);

    /// <summary>A player may spend what he has left of an item gacha's currency after its end.</summary>
    public bool isOpen =>
        isLimitedGacha ? App.Now <= limitedEndAt && IsInTimeLimit
        : IsItemGacha ? IsInTimeLimit || (App.Now > beginningAt && CanAffordDraw)
        : IsInTimeLimit;

    /// <summary>Begun days count whole, less than one counts as 0; −1 without an end.</summary>
    public int remaining_days => !isLimitedGacha && endAt == DateTime.MaxValue ? noEnd : TimeLeft.Days(Remaining);

    public int remaining_hours => TimeLeft.Hours(Remaining);

    public int remaining_mins => TimeLeft.Minutes(Remaining);

    private TimeSpan Remaining => (isLimitedGacha ? limitedEndAt : endAt) - App.Now;

    private bool CanAffordDraw =>
        MasterVO.Instance.ItemMasterDic.Find(currency_item_code)?.have_num >= (price >= 1 ? price : ten_shot_price);
}
