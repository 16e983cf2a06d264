using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

public sealed partial class App
{
    /// <summary>Gives the player the rank that his experience has reached and tells him, then goes on.</summary>
    /// <param name="isAfterBattle">The units have the battle's experience still to come.</param>
    /// <param name="autoClose">Nobody is there to confirm it: the game plays by itself.</param>
    public static void CheckRankUp(Action? callback, bool isAfterBattle = false, bool autoClose = false)
    {
        var player = core.playerVO;
        int rank = player.GetWillRank();
        if (rank > player.rank)
        {
            SoundManager.Instance.LoadAndPlaySE(RANK_UP_SE);
            player.rank = rank;
            player.Normalize();
            core.unitVOs.ForEach(unit => unit.UpdateLevel(isAfterBattle));
            ShortMessage.Show($"ランク{rank}になりました");
        }
        callback?.Invoke();
    }
}
