using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>What the player has reached in the season.</summary>
public class PvPOpponentGroup : Component
{
    public virtual void Initialize(PvpMasterVO season)
    {
        _getItemCount.Initialize(PvPDisplayPointManager.PointItemOf(season), PvPDisplayPointManager.GetDisplayPoint(season));
        _displayReward.Initialize(season);
    }

    [Bound]
    private PvPItemDisplay _getItemCount = null!;

    [Bound]
    private DisplayToNextRewardCount _displayReward = null!;
}

/// <summary>What a season is counted in, and how much of it the player has.</summary>
public sealed class PvPItemDisplay : Component
{
    public void Initialize(ItemMasterVO? item, int count)
    {
        _itemIcon.Node.Active = item is not null;
        _displayItemCount.Text = item is null ? "0" : $"{count}";
        if (item is null)
            Log.Warning("itemMasterがnull");
        else
            _itemIcon.Initialize(item.code, ItemIconWrapper.BASE_SIZE, 0);
    }

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _displayItemCount = null!;
}

/// <summary>The opponents in the season of an event, with its banner and the player's place in it.</summary>
public sealed class PvPEventInformationGroup : PvPOpponentGroup
{
    public override void Initialize(PvpMasterVO season)
    {
        base.Initialize(season);
        // A team's points come from quests, too: they have another sum than what duels have brought.
        if (PvPDisplayPointManager.PointItemOf(season) is { isTeamBattlePoint: false } counted)
            _pointsWord.Text = counted.name;
        _itemText.Text = season.event_master is { isIncludeClanEvent: true } ? "同盟貢献度報酬" : "PvPポイント報酬";
        _itemText.Node.Active = true;
    }

    /// <summary>Asks how the player stands in the event.</summary>
    public void LoadPlace(EventMasterVO its)
    {
        if (its.rankingMaster is { } ranking)
            App.proxy.rankingProxy.LoadEventRankingResult(ranking.kind, its.code, PreviousOf(its), ShowPlace);
    }

    /// <summary>Buys a duel without a question. Nothing calls it; players see the + beside their rice balls, which asks first.</summary>
    public void OnClickBpRecoveryButton() => App.proxy.pvpProxy.BpRecovery();

    [Bound]
    private Label _rankingText = null!;

    /// <summary>What is counted, and the rewards that it brings.</summary>
    [Bound]
    private Label _pointsWord = null!,
        _itemText = null!;

    private void ShowPlace(List<RankingResultVO> results)
    {
        if (this != null)
            _rankingText.Text = results.FirstOrDefault()?.self_ranking is { } own ? $"{own.rank}位" : "ランキング外です";
    }

    /// <summary>The last contest before this one; "-1" when there was none.</summary>
    private static string PreviousOf(EventMasterVO its) =>
        MasterVO
            .Instance.event_masters.FindLast(row => (row.isIncludePvpEvent || row.isIncludeClanPvpEvent) && row.closeAt < its.closeAt)
            ?.code
        ?? "-1";
}
