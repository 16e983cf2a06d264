namespace Orvane.VO;

/// <summary>What each unit did, by its id, in the server's order.</summary>
public class BattleReportVO
{
    /// <summary>Damage dealt.</summary>
    public Dictionary<int, int> takeDamages = [];

    public Dictionary<int, int> takeDamagesCount = [];

    /// <summary>Damage received.</summary>
    public Dictionary<int, int> giveDamages = [];

    public Dictionary<int, int> giveDamagesCount = [];
    public Dictionary<int, int> heal = [];
    public Dictionary<int, int> healCount = [];

    /// <summary>By the players' ids; the order is their rank.</summary>
    public Dictionary<int, int> damagePlayers = [];

    public List<PlayerVOBase> players = [];
}
