namespace BattleServer;

/// <remarks>What the kinds of units do each in their own way. A unit that has nothing to do here keeps these.</remarks>
public abstract partial class Unit
{
    /// <summary>Strikes back at one whose ability has hit this unit, if luck has it.</summary>
    public virtual void try_counter_to(Unit attacker) { }

    /// <summary>Drops what the unit was to do.</summary>
    public virtual void reset_command() => use_active_ability = null;

    /// <summary>Casts the chosen ability; gives the units it reached.</summary>
    public virtual List<Unit> active_ability_attack(bool use_mp) => [];

    /// <summary>Raises the hate towards a unit; gives the new one.</summary>
    public virtual float hate_modify(Unit unit, float value) => 0;

    public virtual void hate_fix(Unit unit, int value) { }

    public virtual void clear_hate(Unit unit) { }

    /// <summary>Whom this unit hates most, and how much. Those in the air count only when they are asked for.</summary>
    public virtual (Unit? unit, int hate) find_highest_hate_unit(bool include_invisibled = false) => (null, 0);
}
