using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>A skill to press: what it costs, how long it recovers, and its name.</summary>
public sealed class ActionButton : ActionIcon
{
    /// <param name="onClick">Gets the button and, when another than the chosen fighter is to use the skill, him.</param>
    public void Init(Action<ActionButton, PlayerBattleUnitInfo?> onClick) => this.onClick = onClick;

    /// <summary>The player pressed it.</summary>
    public void SkillExec()
    {
        if (!ableToUse || App.core.currentBattle!.unitManager!.isWaveEvent)
            return;
        Choose(null);
    }

    /// <summary>Presses it for somebody, whatever stands between him and the skill. Nothing calls it.</summary>
    /// <returns>False for an empty place.</returns>
    public bool PvPSkillExec(PlayerBattleUnitInfo user)
    {
        if (isEmpty)
            return false;
        Choose(user);
        return true;
    }

    /// <summary>The cost itself turns red when it is too dear.</summary>
    public void UpdateMpStatus(NoUseReason reason) { }

    /// <summary>Buttons sink when they are pressed, and keep their size.</summary>
    public void ShurinkBtnSize() { }

    /// <inheritdoc cref="ShurinkBtnSize"/>
    public void ExpandBtnSize() { }

    protected override void InitEmptyButton()
    {
        base.InitEmptyButton();
        _skillInfo.Active = _button.Interactable = false;
        _emptyIcon.Active = true;
    }

    protected override void NoViewEmpty()
    {
        base.NoViewEmpty();
        _skillInfo.Active = true;
        _emptyIcon.Active = false;
    }

    protected override void UpdateActionButton(ActiveAbilityVO skill)
    {
        base.UpdateActionButton(skill);
        var form = Form!;
        _nameText.Text = form.name;
        shownCost = unit!.CostOf(skill);
        _costText.Text = $"SP {shownCost}";
        _recastText.Text = lacksStatus ? LacksStatus : $"CT {skill.CurrentMaxRecast}";
        int gain = unit.GainOf(form);
        // The reason needs its room.
        _gainText.Text = gain > 0 && !lacksStatus ? $"+{gain}" : "";
        int attribute = form.effects.FirstOrDefault()?.main_bonus_attrs?.FirstOrDefault() ?? 0;
        _attribute.Node.Active = attribute > 0;
        if (attribute > 0)
            _attribute.Set(attribute);
    }

    protected override void UpdateFrame(NoUseReason reason)
    {
        base.UpdateFrame(reason);
        bool lacks = reason == NoUseReason.NotEnoughStatus;
        if (lacks != lacksStatus || shownCost != unit!.CostOf(activeAbilityVO!))
        {
            lacksStatus = lacks;
            Refresh();
        }
        _button.Interactable = ableToUse;
        _costText.Colour = unit!.unit_vo.real_mp < shownCost ? _tooDear : Colour.White;
        float left = activeAbilityVO!.left_msec;
        if (wasRecovering && left <= 0)
            SoundManager.Instance.PlaySE(BattleSEAsset.Instance.skillCharge);
        wasRecovering = left > 0;
    }

    protected override SkillCoin Coin => _coin;

    [Bound]
    private SkillCoin _coin = null!;

    [Bound]
    private Button _button = null!;

    [Bound]
    private Node _skillInfo = null!;

    /// <summary>The unit could learn one more.</summary>
    [Bound]
    private Node _emptyIcon = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _costText = null!;

    [Bound]
    private Label _recastText = null!;

    /// <summary>Towards the next special skill.</summary>
    [Bound]
    private Label _gainText = null!;

    [Bound]
    private AttrIcon _attribute = null!;

    [Bound]
    private Colour _tooDear = Colour.White;

    private Action<ActionButton, PlayerBattleUnitInfo?>? onClick;
    private bool wasRecovering;
    private bool lacksStatus;
    private int shownCost;

    private void Choose(PlayerBattleUnitInfo? user)
    {
        onClick?.Invoke(this, user);
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.skillSelect);
    }
}
