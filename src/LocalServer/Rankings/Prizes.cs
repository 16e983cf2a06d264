using LocalServer.Presents;
using LocalServer.Requests;

namespace LocalServer.Rankings;

/// <summary>What the places of a ranking bring when it is over.</summary>
public static class Prizes
{
    /// <summary>Lays what the place brings into the player's present box.</summary>
    /// <param name="ranking">The code of its row.</param>
    public static void Send(Call call, string ranking, int rank, string subject)
    {
        foreach (var band in call.Masters.All("ranking_reward_masters").Where(row => row.Text("ranking_code") == ranking))
            if (band.Number("top_rank") <= rank && rank <= band.Number("worst_rank"))
                PresentBox.Put(call.Records, call.Player.Id, subject, band.Parts("items"), call.Now);
    }
}
