using System.ComponentModel.DataAnnotations.Schema;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Rankings;

/// <summary>How far a player has come on a board. Whatever is ranked keeps it here, so that all rankings are read in one way.</summary>
[Table("place")]
public sealed class Standing : RankedRecord
{
    /// <summary>How strong he was when he came so far; none from older games.</summary>
    public int? Power { get; set; }

    public override string Key() => KeyOf(PlayerId, Board);

    public static Standing? Find(Call call, Player player, string board) => call.Records.Find<Standing>(player.Id, board);

    /// <summary>Counts something for the player.</summary>
    public static void Add(Call call, string board, long points)
    {
        if (points == 0)
            return;
        var standing = Of(call, board);
        Set(call, standing, standing.Value + points);
    }

    /// <summary>Notes what he has reached; only his best counts.</summary>
    public static void Raise(Call call, string board, long value)
    {
        var standing = Of(call, board);
        if (value > standing.Value)
            Set(call, standing, value);
    }

    private static void Set(Call call, Standing standing, long value) =>
        (standing.Value, standing.At, standing.Power) = (value, call.Now, Strength.Of(call, call.Player));

    private static Standing Of(Call call, string board) =>
        Find(call, call.Player, board)
        ?? call.Records.Add(
            new Standing
            {
                PlayerId = call.Player.Id,
                Board = board,
                At = call.Now,
            }
        );
}
