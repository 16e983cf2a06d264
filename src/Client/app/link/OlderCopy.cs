using Orvane.SceneController;

namespace Orvane.Core;

/// <summary>
/// The server beside the game fails over what it has kept, and has an older copy of that. Only the player can say whether he wants to go on from
/// there: it costs him what he has played since, and an update may help as well.
/// </summary>
public static class OlderCopy
{
    /// <summary>After a login that has failed.</summary>
    /// <param name="otherwise">The copy has nothing to do with it, or there is none.</param>
    public static void OfferIfItHelps(Action otherwise) => App.Instance!.StartRoutine(Ask(otherwise));

    /// <param name="madeAt">The copy is from then.</param>
    /// <param name="refuse">The player leaves everything as it is.</param>
    public static void Offer(ServerProcess server, DateTime madeAt, Action refuse) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "お知らせ",
                $"遊んだ記録を読み込めませんでした。\n{madeAt:M月d日 H:mm}の控えがあります。\n\n控えに戻すと、そのあとに遊んだ分はなくなります。\n今の記録は、消さずに取っておきます。\n控えに戻しますか？",
                () =>
                {
                    server.GoBackToCopy();
                    App.GoOnAfterFailure();
                },
                refuse,
                "控えに戻す",
                "戻る"
            ),
            cannotCloseByModal: true
        );

    private static IEnumerator<Wait> Ask(Action otherwise)
    {
        if (ServerProcess.Current is { } server)
        {
            var question = server.FindCopyForLogin();
            yield return Wait.Until(() => question.IsCompleted);
            if (question.Result is { } madeAt)
            {
                Offer(server, madeAt, App.GoOnAfterFailure);
                yield break;
            }
        }
        otherwise();
    }
}
