using Orvane.VO;

namespace Scenes.Shared;

/// <param name="isOwn">It is the player's own place.</param>
public sealed class RankingListItemVO(RankingVO? place, bool isOwn) : RankingPlaceData(place)
{
    public override bool IsOwn => isOwn;

    public override string Note => rankingVO?.ranker_power_text ?? "";
}

/// <summary>A place of a ranking.</summary>
public sealed class RankingListItem : RankingPlaceItem<RankingListItemVO>;

public sealed class RankingScrollView : RankingPlaceScrollView<RankingListItemVO>;
