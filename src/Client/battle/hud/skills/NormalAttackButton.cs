using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>Knows whether a fighter could strike a plain blow now, and why not. Nothing opens it; fighters strike by themselves.</summary>
public sealed class NormalAttackButton : Component
{
    public enum NoUseReason
    {
        Enable = 0,

        /// <summary>The fighter has an order already and has not acted yet.</summary>
        AlreadySelected = 1,
        TargetStatus = 2,
        HasStun = 3,
        HasBerserker = 4,
        Dead = 5,
        Disable = 6,
    }

    public void Initialize(UnitVO unit) => this.unit = unit;

    public void Dispose() => unit = null;

    public NoUseReason ConfirmInteractable() =>
        unit is null ? NoUseReason.Disable
        : unit.real_hp < 1 ? NoUseReason.Dead
        : unit.action_inquiry ? NoUseReason.AlreadySelected
        : unit.hasStun ? NoUseReason.HasStun
        : unit.hasBerserker ? NoUseReason.HasBerserker
        : NoUseReason.Enable;

    private UnitVO? unit;
}
