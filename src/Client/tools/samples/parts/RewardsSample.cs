/*
 * Samples that open views of rewards, rankings and new units, fed from master rows, from the
 * player's units and from made-up places. Where a sample has a further state, its Enter works on
 * the view that Show has opened, so Show must run first.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;
using Scenes.Shared;
using Scenes.Shared.RewardItemList;

namespace Orvane.Tools;

/// <summary>What an event pays out.</summary>
public sealed class CommonRewardDialogSample : ISample
{
    public IReadOnlyList<string> States => ["points"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var rows = MasterVO.Instance;
        // An event with total point rewards is preferred, so that the "points" state has something
        // to list; if none has any, the first event serves.
        var gift = rows.event_masters.Find(row => row.totalPointRewardMasters.Count > 0) ?? rows.event_masters[0];
        // Replaces the whole list of event items: afterwards the player holds 1200 of this event's
        // and nothing of another.
        App.core.eventItemVOs = [new() { event_code = gift.code, num = 1200 }];
        dialog = Dialogs.New<CommonRewardDialog>();
        dialog.Initialize(RankingVO.KIND.ALL_PLAYERS, gift, rows.ranking_reward_masters.GetRange(0, 6));
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state) => dialog.Node.Find("PointToggle")!.Get<Toggle>()!.IsOn = true;

    private CommonRewardDialog dialog = null!;
}

public sealed class RankingScreenSample : ISample
{
    public IReadOnlyList<string> States => ["rewards"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // The index given as own is also the one read for self_ranking below, so change both
        // together; the list needs at least seven places.
        var places = SampleRanking.Places(RankingVO.KIND.PVP_EVENT, SampleRanking.Falling(4_800, 40), own: 6);
        var result = new RankingResultVO
        {
            count = 5,
            rankings = places,
            self_ranking = places[6],
            beginning_at = new(2026, 12, 21),
            end_at = new(2027, 1, 3),
        };
        var screen = Dialogs.New<RankingScreen>();
        screen.Initialize(result, "", MasterVO.Instance.ranking_masters[0]);
        ScreenManager.Open(screen, backModal: true);
    }

    /// <summary>
    /// Swaps the ranking for the rewards by hand. The reward list is searched among hidden nodes
    /// too, and its parent is switched on before it is filled.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        stage.Root.Find("RankingGroup")!.Active = false;
        var rewards = stage.Root.GetBelow<RankingRewardScrollView>(hiddenToo: true)!;
        rewards.Node.Parent!.Active = true;
        stage.Root.Find("RewardNothingText")!.Active = false;
        rewards.Initialize([Band(1, 1, things: 9), Band(2, 10, things: 3)]);
    }

    /// <summary>
    /// Amounts grow by five from place * 5 + 1: three things give 1, 6 and 11, and the ninth gives
    /// 41.
    /// </summary>
    private static RankingRewardMasterVO Band(int top, int worst, int things) =>
        new()
        {
            top_rank = top,
            worst_rank = worst,
            items =
            [
                .. MasterVO
                    .Instance.item_masters.Take(things)
                    .Select(static (item, place) => new RankingRewardItemMasterVO { item_code = item.code, amount = place * 5 + 1 }),
            ],
        };
}

public sealed class UnitGetScreenSample : ISample
{
    public IReadOnlyList<string> States => ["message"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var screen = Dialogs.New<UnitGetScreen>();
        // The second unit is both among the new ones and in keptUnits, so the player needs at
        // least two units.
        screen.Initialize(App.core.unitVOs.GetRange(0, 2), null, keptUnits: [App.core.unitVOs[1]]);
        ScreenManager.Open(screen);
    }

    public void Enter(Stage stage, string state) => stage.Root.Find("NextObject")!.Get<Button>()!.Press();
}

public sealed class ReviewAlertDialogSample : ISample
{
    public void Show(Stage stage)
    {
        RateData.Instance.viewRateWindow = true;
        RateBoxManager.Instance.TryShowRateBox(force: true, null);
    }
}

public sealed class RewardItemGroupSample : ISample
{
    public void Show(Stage stage)
    {
        var sheet = PartSheet.Open(stage);
        var rewards = MasterVO.Instance.training_camp_reward_item_masters;
        sheet.Add<RewardItemGroup>("合宿で手に入るもの").Initialize(rewards, sheet.Node[0], 72);
        // The same group with an empty list, to show it without rewards.
        sheet.Add<RewardItemGroup>("なし").Initialize([], sheet.Node[0], 72);
    }
}
