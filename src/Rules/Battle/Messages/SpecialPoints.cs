namespace BattleServer;

/// <summary>The special points of a side, which every message tells. They mostly stay as they were: then the messages share one list.</summary>
public sealed class SpecialPoints<T>(List<T> players)
    where T : PlayerBase
{
    DocumentList told = new(0);
    int[] points = [];

    public DocumentList info()
    {
        if (has_changed())
        {
            points = [.. players.Select(static player => player.special_point)];
            told = new DocumentList(players.Count);
            foreach (var player in players)
                told.Add(new Document(2) { { "player_id", player.id }, { "special_point", player.special_point / 10f } });
        }
        return told;
    }

    bool has_changed()
    {
        if (points.Length != players.Count)
            return true;
        for (var i = 0; i < points.Length; i++)
        {
            if (points[i] != players[i].special_point)
                return true;
        }
        return false;
    }
}
