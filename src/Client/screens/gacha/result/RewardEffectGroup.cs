using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.GachaResult;

/// <summary>Presents one thing that was drawn, on the panel that fits it. Whoever leads the presentation watches how the player takes it.</summary>
public sealed partial class RewardEffectGroup : Component
{
    public enum STATE
    {
        NONE = 0,
        IN_DISPLAY = 1,

        /// <summary>The player has seen it.</summary>
        TO_NEXT = 2,

        /// <summary>The player skips all who are still to come.</summary>
        SKIP = 3,
    }

    public bool toNext => state == STATE.TO_NEXT;

    public bool skip => state == STATE.SKIP;

    /// <summary>What is presented has shown itself; a tap leads on.</summary>
    public bool isSeen => toNext || (state == STATE.IN_DISPLAY && AbleToNext);

    /// <param name="onShowGachaResult">Hears of each thing that is presented.</param>
    /// <param name="isStopper">All of it lies among the presents.</param>
    public void Initialize(Action<GachaResultRewardVO>? onShowGachaResult, bool isStopper)
    {
        (this.onShowGachaResult, this.isStopper) = (onShowGachaResult, isStopper);
        state = STATE.NONE;
    }

    /// <param name="isSkip">It stands there at once.</param>
    /// <param name="lookBack">It has been presented before: without its story, and in silence.</param>
    /// <param name="isRedoingGacha">Nothing of the draw is the player's yet.</param>
    public void Show(GachaResultRewardVO reward, bool isSkip, bool lookBack, bool isRedoingGacha)
    {
        gachaResultRewardVO = reward;
        isLookedBackAt = lookBack;
        Hide();
        state = STATE.IN_DISPLAY;
        if (lookBack || string.IsNullOrEmpty(reward.story?.code))
            ShowReward(isSkip, lookBack, isRedoingGacha);
        else
            StoryManager.Instance.StoryPlay(
                reward.story,
                StoryManager.AfterBgmType.NONE,
                () => ShowReward(isSkip, lookBack, isRedoingGacha),
                isSummon: true
            );
    }

    public void Hide()
    {
        foreach (var panel in (Component[])[_skillInfo, _weaponInfo, _unitInfo, _itemInfo])
            panel.Node.Active = false;
    }

    /// <summary>The player taps what is shown.</summary>
    public void OnClick()
    {
        if (AbleToNext)
            state = _unitInfo.Node.Active && isSkiped ? STATE.SKIP : STATE.TO_NEXT;
    }

    public void OnClickSkipButton()
    {
        state = STATE.SKIP;
        isSkiped = true;
    }

    /// <summary>Somebody speaks now: what is skipped is decided anew.</summary>
    public void OnShowUnitMessage() => state = STATE.NONE;

    /// <summary>The list comes back: the portrait goes.</summary>
    public void OnClickBackResult()
    {
        var portrait = _unitInfo.GetUnitObject;
        if (portrait != null)
            portrait.Parent!.ClearChildren();
    }

    public void SetResultUnitData(List<UnitVO> redoingUnitResults) => _unitInfo.SetRedoingUnitResults(redoingUnitResults);

    protected override void OnUpdate() => _tapHint.Active = state == STATE.IN_DISPLAY && !isLookedBackAt && AbleToNext;

    [Bound]
    private Node _tapHint = null!;

    [Bound]
    private GachaResultUnitInfo _unitInfo = null!;

    [Bound]
    private GachaResultSkillInfo _skillInfo = null!;

    [Bound]
    private GachaResultItemInfo _itemInfo = null!;

    [Bound]
    private GachaResultWeaponInfo _weaponInfo = null!;

    private STATE state;
    private Action<GachaResultRewardVO>? onShowGachaResult;
    private GachaResultRewardVO gachaResultRewardVO = null!;
    private bool isStopper;
    private bool isSkiped;
    private bool isLookedBackAt;

    private bool AbleToNext =>
        _unitInfo.Node.Active ? _unitInfo.ableToNext
        : _itemInfo.Node.Active ? _itemInfo.ableToNext
        : _weaponInfo.Node.Active ? _weaponInfo.ableToNext
        : _skillInfo.Node.Active && _skillInfo.ableToNext;

    private void ShowReward(bool isSkip, bool lookBack, bool isRedoingGacha)
    {
        // The player has left while its story was told.
        if (this == null)
            return;
        var reward = gachaResultRewardVO;
        if (!lookBack)
            onShowGachaResult?.Invoke(reward);
        ShowPanel(reward, isSkip || lookBack, lookBack, isRedoingGacha);
        if (!lookBack)
            PlayJingle(reward);
    }

    private void ShowPanel(GachaResultRewardVO reward, bool quick, bool lookBack, bool isRedoingGacha)
    {
        bool isSent = isStopper && !lookBack;
        var item = reward.item is null ? null : MasterVO.Instance.ItemMasterDic[reward.item.item_code];
        if (item is { kind: (int)ItemMasterVO.ITEM_KIND.SKILL_BOOK, activeAbilityMaster: { } skill })
        {
            _skillInfo.Node.Active = true;
            _skillInfo.Set(skill, reward.isNewThing, quick);
            if (isSent)
                TellOfSent(item.name, reward.quantity);
        }
        else if (item is not null && item.kind != (int)ItemMasterVO.ITEM_KIND.SOUL)
        {
            _itemInfo.Node.Active = true;
            _itemInfo.Set(reward, quick, isSent);
        }
        else if (item is null && reward.weapon is { } weapon)
        {
            _weaponInfo.Node.Active = true;
            _weaponInfo.Set(weapon, reward.isNewThing, quick, isLimitOver: weapon.id == 0, isSent);
            if (isSent)
                TellOfSent(weapon.master!.name, reward.quantity);
        }
        else if (item is not null || reward.unit is not null)
        {
            _unitInfo.Node.Active = true;
            if (item is null && reward.isNewUnit && !lookBack)
                _unitInfo.SetAsNewUnit(reward.unit, quick, reward.quantity);
            else
                _unitInfo.SetAsSoul(reward, quick, lookBack, reward.quantity, isRedoingGacha);
        }
        else
        {
            // A newer server may give what this game does not know: nobody waits for a tap on nothing.
            state = isSkiped ? STATE.SKIP : STATE.TO_NEXT;
        }
    }

    private static void TellOfSent(string name, int count) => ShortMessage.Show($"{name}が{count}個プレゼントボックスに送られました");
}
