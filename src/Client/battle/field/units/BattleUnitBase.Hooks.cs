namespace Orvane.Battle.Unit;

// Moments that a battle may tell the unit of, at any time. What is to be seen of them shows elsewhere, so nothing happens here.
public abstract partial class BattleUnitBase
{
    public void AutoRecoveryHPEffect() { }

    public void AutoRecoveryMPEffect() { }

    public void PlayMissEffect() { }

    public void PlusHPEffect() { }

    public void PlusMPEffect() { }

    public void MinusMPEffect() { }

    public void SetTargetButtonDisable(bool disabled) { }

    public void SetTargetButtonSelect(bool selected) { }
}
