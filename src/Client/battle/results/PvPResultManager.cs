using Orvane.Battle;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;

namespace Scenes.PvP;

/// <summary>After a duel, won or lost: how the parties stand, what the victory or the consolation is, and what the season's points bring.</summary>
public sealed class PvPResultManager : ResultWindow
{
    /// <param name="winUnitCode">The fighter who struck the last blow; may be empty.</param>
    public void Initialize(BattleVO battleVO, Action<bool> returnMapCallBack, string winUnitCode)
    {
        Begin(battleVO, returnMapCallBack, _dropItemAndExpResult);
        _ribbon.Show(result.won);
        CountForSeason();
        foreach (var prize in Prizes)
            prize.reward_item?.AddToPlayer();
        _dropItemAndExpResult.Initialize(
            new ResultRewards
            {
                Parties = [.. battleVO.battle_partyVOs.Where(IsOwn).Select(static party => party.unitVOs)],
                IsGlad = result.won,
                Drops = [.. Prizes.Select(static prize => prize.reward_item?.GetItemVO(prize.kind)).OfType<ItemVO>()],
                Events = result.reward?.eventrewardItemVOs ?? [],
                WinUnitCode = winUnitCode,
            }
        );
    }

    public void Show()
    {
        Node.Active = true;
        if (result.won)
            SoundManager.Instance.PlaySE(BattleSEAsset.Instance.battleFinish);
        _dropItemAndExpResult.Begin();
        StartRoutine(LeaveWhenRead());
    }

    public override void OnClickReportButton()
    {
        Utils.Log("レポート画面表示ボタンが押されました");
        base.OnClickReportButton();
    }

    [Bound]
    private ResultRibbon _ribbon = null!;

    protected override bool CountsAsWon => result.won;

    [Bound]
    private DropItemAndExpResult _dropItemAndExpResult = null!;

    [Bound]
    private PvPGotItemDisplay _gotItemDisplay = null!;

    private IEnumerable<BattleRewardItemVO> Prizes =>
        (result.won ? result.reward?.winRewardItemVOs : result.reward?.loseRewardItemVOs) ?? [];

    private static bool IsOwn(BattlePartyVO party) => party.player_id == App.core.playerVO.id;

    /// <summary>The next login brings the same from the server.</summary>
    private void CountForSeason()
    {
        // In a war of alliances the event's own things count, which are told among the prizes.
        _gotItemDisplay.Node.Active = result.pvp_master is { event_master: not { isIncludeClanEvent: true } };
        if (result.pvp_master is not { } season)
            return;
        var player = App.core.playerVO;
        player.winCount = result.won ? player.winCount + 1 : 0;
        var detail = PvPDisplayPointManager.DetailOf(season);
        (detail.win_count, detail.max_win_count) = (player.winCount, Math.Max(detail.max_win_count, player.winCount));
        int points = PvPDisplayPointManager.PointsIn(season, Prizes.Select(static prize => prize.reward_item).OfType<RewardItemVO>());
        _gotItemDisplay.Initialize(result.won, player.winCount, PvPDisplayPointManager.GetDisplayPoint(season) + points, points);
        PvPDisplayPointManager.AddEventRewardPoint(season, points);
    }
}

/// <summary>How many victories in a row, and how many points the season has brought by now.</summary>
public sealed class PvPGotItemDisplay : Component
{
    /// <param name="gained">So many of them are new.</param>
    public void Initialize(bool isWon, int winCount, int points, int gained)
    {
        if (isWon && winCount < 1)
            Utils.LogError("勝ちフラグがTrueに対して連勝記録が0になっています");
        _victoryCount.Active = isWon;
        _victoryCountText.Text = $"{winCount}連勝";
        _itemCountText.Text = $"{points:N0}";
        _gainedText.Node.Active = gained > 0;
        _gainedText.Text = $"+{gained:N0}";
    }

    [Bound]
    private Node _victoryCount = null!;

    [Bound]
    private Label _victoryCountText = null!,
        _itemCountText = null!,
        _gainedText = null!;
}
