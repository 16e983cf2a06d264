using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The way back into a raid for a player whose game has ended in the middle of it. The others fight on meanwhile.</summary>
public static class LeftRaid
{
    /// <param name="otherwise">Runs when he does not want to go back, or can't any more.</param>
    public static void Offer(Action otherwise)
    {
        string quest = App.core.leftRaid;
        App.core.leftRaid = "";
        // Whoever comes back much later would not look for his comrades, and leave what they have won for him.
        var (question, yes, no) = App.core.leftRaidHasEnded
            ? ("前回のレイドは、仲間が最後まで戦いました。\n結果を見ますか？", "見る", "あとで")
            : ("レイドの途中でゲームが終了しました。\n仲間のもとに戻りますか？", "戻る", "戻らない");
        DialogManager.Open(
            YesNoDialog.Build("確認", question, () => Return(quest, otherwise), otherwise, yes, no),
            // Whoever taps the title once more would leave them alone.
            cannotCloseByModal: true
        );
    }

    private static void Return(string questCode, Action otherwise) => SoloBattleScene.Rejoin(questCode, answer =>
        {
            // Whatever else went wrong has been told already.
            if (!AppLoader.HasRefused(answer))
                return;
            ShortMessage.Show(AppLoader.MessageOf(answer));
            otherwise();
        });
}
