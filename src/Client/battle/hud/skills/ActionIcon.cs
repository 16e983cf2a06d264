using Orvane.Battle.Unit;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>A skill of a unit as a coin: it knows whether the skill can be used now, and why not.</summary>
public class ActionIcon : Component
{
    public enum NoUseReason
    {
        Enable = 0,

        /// <summary>The unit has an order already and has not acted yet.</summary>
        AlreadySelected = 1,

        /// <summary>There is nobody whom the skill could reach.</summary>
        TargetStatus = 2,
        HasSilence = 3,
        HasStun = 4,
        HasBerserker = 5,
        NotEnoughMp = 6,
        WaitRecast = 7,
        WaitUnitAtbRecast = 8,
        Dead = 9,
        InvalidSkill = 10,
        Disable = 11,

        /// <summary>It needs a status that its user doesn't have.</summary>
        NotEnoughStatus = 12,
        NotEnoughHp = 13,
    }

    /// <summary>What is said of a skill whose user lacks a status.</summary>
    public const string LacksStatus = "効果不足";

    /// <summary>What is said of a skill that would reach nobody.</summary>
    public const string LacksTarget = "対象\nなし";

    public ActiveAbilityVO? activeAbilityVO { get; private set; }

    /// <summary>What the skill is now: some have another form as long as there is a full gauge.</summary>
    public ActiveAbilityMasterVO? Form => isEmpty ? null : unit!.FormOf(activeAbilityVO!);

    public bool isEmpty => unit is null || activeAbilityVO is null;

    /// <summary>The skill could be used in the last frame; asked for anew in each.</summary>
    public bool ableToUse { get; private set; }

    /// <param name="skill">None for an empty place.</param>
    public void UpdateUnitInfo(PlayerBattleUnitInfo? unitInfo, ActiveAbilityVO? skill)
    {
        unit = unitInfo;
        UpdateActiveAbilityVO(skill);
    }

    /// <summary>Another skill of the same unit takes the place.</summary>
    public void UpdateActiveAbilityVO(ActiveAbilityVO? skill)
    {
        activeAbilityVO = skill;
        ableToUse &= !isEmpty;
        Refresh();
    }

    /// <summary>Draws the skill anew.</summary>
    public void Refresh()
    {
        shown = Form;
        if (isEmpty)
        {
            InitEmptyButton();
            return;
        }
        NoViewEmpty();
        UpdateActionButton(activeAbilityVO!);
    }

    /// <summary>Shows the form that the skill has for as long as there is a full gauge.</summary>
    /// <returns>False when it has none, or has used it.</returns>
    public bool ChangeToSpecialSkill()
    {
        var form = Form;
        if (form == activeAbilityVO?.master)
            return false;
        if (form != shown)
            Refresh();
        return true;
    }

    /// <summary>The gauge is spent: the skill is itself again.</summary>
    public void ReturnToNormalSkill()
    {
        if (Form != shown)
            Refresh();
    }

    /// <summary>The same for a gauge of that unit's own.</summary>
    public bool ChangeToUnitSpecialSkill(int unitId) => unit?.id == unitId && ChangeToSpecialSkill();

    public void ReturnToUnitNormalSkill(int unitId)
    {
        if (unit?.id == unitId)
            ReturnToNormalSkill();
    }

    public void Dispose() => UpdateUnitInfo(null, null);

    /// <summary>Marks the skill, if it is one that silence forbids.</summary>
    public void SetSilenceActive(bool active)
    {
        if (!isEmpty)
            Coin.IsSilenced = active && Form!.silence_flg;
    }

    /// <summary>Marks the skill of somebody who is out cold.</summary>
    public void SetStoneActive(bool active)
    {
        if (!isEmpty)
            Coin.IsStunned = active;
    }

    public NoUseReason ConfirmInteractable()
    {
        if (isEmpty)
            return NoUseReason.Disable;
        var (user, skill) = (unit!.unit_vo, activeAbilityVO!);
        return user.real_hp < 1 ? NoUseReason.Dead
            : !unit.EnableTargetKind(Form!) ? NoUseReason.TargetStatus
            : user.action_inquiry ? NoUseReason.AlreadySelected
            : user.hasSilence && Form!.silence_flg ? NoUseReason.HasSilence
            : user.hasStun ? NoUseReason.HasStun
            : user.hasBerserker ? NoUseReason.HasBerserker
            : user.real_mp < unit.CostOf(skill) ? NoUseReason.NotEnoughMp
            : user.real_hp < (long)user.max_hp * Form!.reduce_hp_ratio / 100 ? NoUseReason.NotEnoughHp
            : !unit.CheckBuffAmount(Form!) ? NoUseReason.NotEnoughStatus
            : skill.left_msec > 0 && !Form!.special ? NoUseReason.WaitRecast
            : unit.isAtbMax || Form!.special ? NoUseReason.Enable
            : NoUseReason.WaitUnitAtbRecast;
    }

    /// <summary>What stands between the unit and its skill is neither time nor the want of a target.</summary>
    public bool IsBeyondItsUser =>
        ConfirmInteractable()
            is NoUseReason.HasSilence
                or NoUseReason.HasStun
                or NoUseReason.HasBerserker
                or NoUseReason.NotEnoughMp
                or NoUseReason.NotEnoughHp
                or NoUseReason.NotEnoughStatus;

    protected PlayerBattleUnitInfo? unit { get; private set; }

    protected virtual SkillCoin Coin => Get<SkillCoin>()!;

    protected virtual void InitEmptyButton() => Coin.Node.Active = false;

    protected virtual void NoViewEmpty() => Coin.Node.Active = true;

    protected override void OnUpdate()
    {
        if (isEmpty)
            return;
        if (!ChangeToSpecialSkill())
            ReturnToNormalSkill();
        UpdateFrame(ConfirmInteractable());
    }

    protected virtual void UpdateActionButton(ActiveAbilityVO skill)
    {
        var form = Form!;
        Stage.Assets.LoadPicture(form.icon_image_path, icon =>
        {
            // The unit may have gone, or the coin shows another skill by now.
            if (this != null && Form == form)
                Coin.Icon = icon;
        });
    }

    /// <summary>The coin is bright while nothing but time stands between the unit and its skill.</summary>
    protected virtual void UpdateFrame(NoUseReason reason)
    {
        ableToUse = reason == NoUseReason.Enable;
        var skill = activeAbilityVO!;
        Coin.IsUsable =
            reason is NoUseReason.Enable or NoUseReason.WaitUnitAtbRecast or NoUseReason.WaitRecast or NoUseReason.AlreadySelected;
        // Whoever is beside himself or out cold has another reason, which is shown for all of his skills.
        SetSilenceActive(unit!.unit_vo is { hasSilence: true, hasStun: false, hasBerserker: false });
        SetStoneActive(unit.unit_vo is { hasStun: true, hasBerserker: false });
        Coin.Recover(skill.left_msec / 1000f, skill.CurrentMaxRecast);
    }

    private ActiveAbilityMasterVO? shown;
}
