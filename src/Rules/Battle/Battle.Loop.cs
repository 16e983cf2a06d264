namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>One step: everything that the time since the last one brings. A unit whose turn fails loses that turn alone.</summary>
    public void battle_loop() => throw new NotImplementedException();
}
