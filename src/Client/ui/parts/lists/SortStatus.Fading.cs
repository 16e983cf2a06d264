using Scenes.Shared;

namespace Orvane.Core;

public partial class SortStatus
{
    /// <summary>Fighters are sorted by something that their icons don't write: nothing has to take turns with it.</summary>
    public bool isUnitStatusNonFead => UnitSortBalloon.nonFeadSortType.Contains((UnitSortBalloon.TYPE)unit_sort_type);
}
