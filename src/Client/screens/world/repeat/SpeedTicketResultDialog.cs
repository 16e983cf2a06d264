using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>What each skipped battle has brought, and all of them together; the rows slide in one after another.</summary>
public sealed class SpeedTicketResultDialog : DialogBase
{
    public enum STATE
    {
        /// <summary>The player has no patience: all rows are there.</summary>
        NONE = 0,
        STANDBY = 1,
        GO = 2,
    }

    /// <param name="onCloseCallback">Runs when the dialog begins to close.</param>
    public void Iniailize(List<BattleRewardVO> rewards, Action onCloseCallback)
    {
        onBeforeClose = onCloseCallback;
        eventRewards.AddRange(rewards.SelectMany(static reward => reward.eventrewardItemVOs ?? []));
        var rows = CreateResultListItemDataList(rewards);
        listNum = rows.Count;
        _scrollView.Initialize(rows);
    }

    /// <summary>The last row has come.</summary>
    public bool AnimationCompleted { get; private set; }

    public STATE CheckState(int index) =>
        isSkip ? STATE.NONE
        : index < currentIndex ? STATE.GO
        : STATE.STANDBY;

    public override Action onClickModal =>
        () =>
        {
            if (!AnimationCompleted)
                return;
            SceneLoader.Instance.globalMenu.OpenHeader();
            Close();
        };

    /// <summary>A tap while the rows slide in shows all of them.</summary>
    public void OnClickFrontModal() => isSkip = true;

    public void OnClickCloseButton() => onClickModal();

    protected override void OnShown() => StartRoutine(PlayMove());

    private const float firstMoveSeconds = 0.1f;
    private const float secondsBetween = 0.2f;

    [Bound]
    private SpeedTicketResultScrollView _scrollView = null!;

    [Bound]
    private Node _frontModalGO = null!;

    private readonly List<List<RewardItemVO>> eventRewards = [];
    private int currentIndex;
    private int listNum;
    private bool isSkip;

    /// <summary>A row for each battle, and one for all.</summary>
    private List<SpeedTicketResultListItemData> CreateResultListItemDataList(List<BattleRewardVO> rewards)
    {
        List<SpeedTicketResultListItemData> rows =
        [
            .. rewards.Select(
                (reward, index) =>
                    new SpeedTicketResultListItemData(reward.money, reward.exp, ItemsOf(reward), index, $"{index + 1}回目", CheckState)
            ),
        ];
        rows.Add(Total(rows));
        return rows;
    }

    private static List<(string Item, int Amount)> ItemsOf(BattleRewardVO reward)
    {
        List<(string, int)> items =
        [
            .. reward
                .battleRewardItemVOs.Select(static found => found.reward_item)
                .OfType<RewardItemVO>()
                .Select(static item => (item.item_code, item.num)),
        ];
        if (reward.money > 0)
            items.Insert(0, (ItemMasterVO.MONEY_ITEM_CODE, reward.money));
        return items;
    }

    /// <summary>Everything once, in the order in which it was first found.</summary>
    private SpeedTicketResultListItemData Total(List<SpeedTicketResultListItemData> rows) =>
        new(
            rows.Sum(static row => row.money),
            rows.Sum(static row => row.exp),
            [
                .. rows.SelectMany(static row => row.items)
                    .GroupBy(static item => item.Item)
                    .Select(static same => (same.Key, same.Sum(static item => item.Amount))),
            ],
            rows.Count,
            "合計",
            CheckState
        )
        {
            last = true,
        };

    /// <summary>Each row comes a little faster than the one before.</summary>
    private IEnumerator<Wait> PlayMove()
    {
        while (!isSkip && currentIndex < listNum)
        {
            float seconds = firstMoveSeconds / SpeedTicketResultListItem.SpeedScaleFor(currentIndex);
            currentIndex++;
            _scrollView.FixContentToEnd(currentIndex);
            yield return Wait.Seconds(seconds + secondsBetween);
        }
        currentIndex = listNum;
        _scrollView.FixContentToEnd(currentIndex);
        _frontModalGO.Active = false;
        AnimationCompleted = true;
        EventRewardItemDialog(0);
    }

    private void EventRewardItemDialog(int index)
    {
        if (index >= eventRewards.Count)
            return;
        List<ItemVO> items = [.. eventRewards[index].Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>()];
        // Fighters introduce themselves when all is read.
        if (items.Count == 0)
            EventRewardItemDialog(index + 1);
        else
            DialogManager.Open(
                GetItemDialog.Build(items, "累積報酬を獲得しました", () => EventRewardItemDialog(index + 1), isAfterBattle: true)
            );
    }
}
