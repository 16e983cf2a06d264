using Orvane.VO;

namespace Orvane.Core;

/// <summary>The rank up to which the player's rises were celebrated. Whoever leaves the game before that finds the celebration after his next login.</summary>
public partial class CelebratedRank : SavableSingleton<CelebratedRank>, IPlayersOwn
{
    public int rank;
    public int player_id;

    /// <summary>Takes a logged-in player back to where he was celebrated last. <see cref="App.CheckRankUp"/> raises him again.</summary>
    public void Recall(PlayerVO player)
    {
        if (player_id == player.id && rank < player.rank)
            player.rank = rank;
        else if (player.IsPersisted)
            Keep(player);
    }

    public void Keep(PlayerVO player)
    {
        if ((rank, player_id) == (player.rank, player.id))
            return;
        (rank, player_id) = (player.rank, player.id);
        Save();
    }
}
