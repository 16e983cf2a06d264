/*
 * Adds subject and power text to the common ranking row, both empty when there is no place to
 * show.
 */
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Ranking;

public sealed class RankingItemData(RankingVO? place) : RankingPlaceData(place)
{
    public override string Subject => rankingVO?.subject ?? "";

    public override string Note => rankingVO?.ranker_power_text ?? "";
}

public sealed class RankingItem : RankingPlaceItem<RankingItemData>;

public sealed class TermRankingScrollView : RankingPlaceScrollView<RankingItemData>;
