namespace BattleServer;

/// <summary>The special points that a side has at one moment; clients are told a tenth of them.</summary>
sealed class SpecialPoints(int player_id, int special_point) : Document(0)
{
    protected override Document listed() => new(2) { { "player_id", player_id }, { "special_point", special_point / 10f } };
}
