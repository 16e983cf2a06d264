namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>The boost ends with the first damaging ability after the one that gave it.</summary>
    protected void spend_maximizing(bool was_maximized, ActiveAbility ability)
    {
        if (was_maximized && maximized && ability.damage && is_not_maximized_by_itself)
            cancel_maximizing();
    }
}
