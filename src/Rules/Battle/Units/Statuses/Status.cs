using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>A running status of a family that a unit holds once at most.</summary>
public sealed class Status(BUFF_KINDS kind = 0, ActiveAbilityEffect? effect = null, bool buff = true)
{
    public readonly BUFF_KINDS kind = kind;

    /// <summary>What brought it.</summary>
    public readonly ActiveAbilityEffect? effect = effect;

    /// <summary>How clients show it.</summary>
    public readonly bool buff = buff;

    /// <summary>The status's strength, in a unit that depends on its kind.</summary>
    public int value = effect?.main_bonus ?? 0;

    /// <summary>What happens again and again as long as it runs.</summary>
    public BattleTimer.Schedule? ticks;

    /// <summary>Ends it in time. One that has none stays until something else ends it.</summary>
    public BattleTimer.Schedule? finish;
}
