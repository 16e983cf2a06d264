/*
 * Shows an area's progress as a gauge with a mark at each rewarded number of quests, and fetches
 * the reward that waits. SetData reads the player's record of the area, fills number and gauge,
 * and then has CreateGaugeScale build the marks from the stored values. Each mark knows its state
 * and passes a tap on only when its reward can be collected. Fetch does not redraw anything
 * itself: its caller does what is needed in done.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>How many quests of an area are cleared, and at which numbers a reward waits.</summary>
public sealed class AreaReward : Component
{
    /// <param name="onClick">A reward that waits was tapped.</param>
    public void Initialize(Action onClick) => this.onClick = onClick;

    /// <summary>Fetches the reward that waits in an area, and shows it.</summary>
    public static void Fetch(string areaCode, Action done) => App.proxy.areaProxy.RewardReceive(areaCode, reward =>
        {
            DialogManager.Open(GetItemDialog.Build([reward], "クエスト進行報酬として以下のアイテムを入手しました"));
            done();
        });

    public void SetData(AreaMasterVO area)
    {
        // Null when the player has no record of this area: it then counts as 0 cleared and gets no
        // marks.
        areaVO = App.core.playerVO.areas.Find(own => own.area_code == area.code);
        totalQuestNum = area.containSoloQuestNum;
        // A place that has nothing but a market is never finished.
        Node.Active = totalQuestNum > 0;
        clearQuestNum = areaVO?.clearedSoloQuestNum ?? 0;
        _clearNumText.Text = $"{clearQuestNum}/{totalQuestNum}";
        // An area without quests is hidden above, but the division still has to be kept from zero.
        _gauge.FillTo(totalQuestNum == 0 ? 0 : (float)clearQuestNum / totalQuestNum);
        CreateGaugeScale();
    }

    public void CreateGaugeScale()
    {
        // Marks of the previous area or state are removed first, so this can be called again at
        // any time.
        foreach (var mark in marks)
            mark.Node.Destroy();
        marks.Clear();
        // A step of 0 or less means no marks; the loop below would not come to an end with it.
        int step = App.core.gameInfoVO.receive_area_reward_per_quests;
        // The areas of the story pay with their quests alone.
        if (areaVO is null || areaVO.master.kind == (int)AreaMasterVO.Kinds.Quest || step <= 0)
            return;
        bool isNext = true;
        // With a step of 5 and 17 quests, marks stand at 5, 10 and 15. One reward received and 12
        // cleared make them received, collectable and not yet collectable.
        for (int number = step; number <= totalQuestNum; number += step)
        {
            var state =
                areaVO.reward_received_count >= number / step ? AreaRewardScale.REWARD_STATE.RECEIVED
                : isNext && clearQuestNum >= number ? AreaRewardScale.REWARD_STATE.ABLE_TO_RECEIVE
                : AreaRewardScale.REWARD_STATE.NOT_ABLE_TO_RECEIVE;
            // Only the mark right after the received ones can be collected. Even with 15 cleared,
            // the mark at 15 stays closed until the one at 10 has been received.
            isNext = state == AreaRewardScale.REWARD_STATE.RECEIVED;
            Add(number, state);
        }
    }

    [Bound]
    private Label _clearNumText = null!;

    [Bound]
    private Node _gauge = null!;

    [Bound]
    private AreaRewardScale _scale = null!;

    private readonly List<AreaRewardScale> marks = [];
    private AreaVO? areaVO;
    private Action? onClick;
    private int totalQuestNum;
    private int clearQuestNum;

    private void Add(int number, AreaRewardScale.REWARD_STATE state)
    {
        var mark = _scale.Node.Copy(_gauge).Get<AreaRewardScale>()!;
        // The mark's place along the gauge, from 0 to 1: 10 of 20 quests stands in the middle.
        // Since the loop stops at the total, it cannot pass the end.
        float share = (float)number / totalQuestNum;
        mark.Node.Anchors = (new(share, 0.5f), new(share, 0.5f));
        mark.Node.Active = true;
        // The field is read at the tap, not now, so Initialize may also come after SetData;
        // without a handler the tap does nothing.
        mark.Initialize(number, state, () => onClick?.Invoke());
        marks.Add(mark);
    }
}

/// <summary>A number of quests that is rewarded.</summary>
public sealed class AreaRewardScale : Component
{
    public enum REWARD_STATE
    {
        RECEIVED = 1,
        ABLE_TO_RECEIVE = 2,
        NOT_ABLE_TO_RECEIVE = 3,
    }

    public void Initialize(int scaleNum, REWARD_STATE state, Action onClick)
    {
        this.state = state;
        this.onClick = onClick;
        _numText.Text = $"{scaleNum}";
        _rewardAvailable.Active = state == REWARD_STATE.ABLE_TO_RECEIVE;
        // The gem stays visible, whether collectable or not, until the reward has been received.
        _gemIcon.Active = state != REWARD_STATE.RECEIVED;
        _received.Active = state == REWARD_STATE.RECEIVED;
    }

    public void OnClickReward()
    {
        // Marks in the other two states take the tap and ignore it.
        if (state == REWARD_STATE.ABLE_TO_RECEIVE)
            onClick();
    }

    [Bound]
    private Label _numText = null!;

    [Bound]
    private Node _rewardAvailable = null!,
        _gemIcon = null!,
        _received = null!;

    private REWARD_STATE state;
    private Action onClick = null!;
}
