namespace BattleServer;

/// <summary>The special points of a side, which every message tells. As long as they stay the same the messages share one list.</summary>
public sealed class SpecialPoints<T>(List<T> players)
    where T : PlayerBase
{
    DocumentList told = new(0);

    public DocumentList info()
    {
        if (!is_told())
        {
            told = new DocumentList(players.Count);
            foreach (var player in players)
                told.Add(new PlayerPoints(player.id, player.special_point));
        }
        return told;
    }

    bool is_told()
    {
        for (var i = 0; i < players.Count; i++)
        {
            if (i >= told.Count || ((PlayerPoints)told[i].Object).special_point != players[i].special_point)
                return false;
        }
        return true;
    }
}

/// <summary>A player's special points, of which clients are told a tenth.</summary>
sealed class PlayerPoints(int player_id, int special_point) : Document
{
    public readonly int special_point = special_point;

    protected override Entries listed() => new(2) { { "player_id", player_id }, { "special_point", special_point / 10f } };
}
