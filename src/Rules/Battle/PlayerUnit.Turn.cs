/*
 * Overrides the turn and the duel's aim; both throw NotImplementedException.
 */
namespace BattleServer;

public sealed partial class PlayerUnit
{
    public override void attack() => throw new NotImplementedException();

    public override PartyUnit? find_target_to_individual_attack() => throw new NotImplementedException();
}
