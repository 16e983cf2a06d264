using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Common;

/// <param name="eventMaster">Tells the alliances that have a crest in its ranking.</param>
public sealed class CommonRankingItemData(RankingVO? place, EventMasterVO? eventMaster) : RankingPlaceData(place)
{
    public override string CrestPath => eventMaster?.clanMasters.Find(clan => clan.code == rankingVO?.ranker_clan_code)?.icon_path ?? "";
}

public sealed class CommonRankingItem : RankingPlaceItem<CommonRankingItemData>;

public sealed class CommonRankingScrollView : RankingPlaceScrollView<CommonRankingItemData>;
