using Orvane.SceneController;
using Rules.Protocol;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Core;

/// <summary>
/// Somebody has played here, but the device no longer knows who, or the server does not know him. Nobody begins anew without having been told;
/// where the game runs its own server, he can go on as whoever that one remembers.
/// </summary>
public static class LostPlayer
{
    /// <summary>This device should know an account, and knows none. In the store's edition it needs none: the store says who plays.</summary>
    public static bool IsMissed =>
        !VantorSdkWrapper.IsStoreEdition
        && LoginID.Instance is { uuid.Length: 0, hasLeft: false }
        && (IsDamaged || ServerProcess.Current is { HasRecords: true });

    /// <summary>Looks for him, once the server can be asked.</summary>
    /// <param name="goOn">The device knows its account again.</param>
    /// <param name="beginAnew">There is nobody, or the player wants to be somebody new.</param>
    public static void Seek(Action goOn, Action beginAnew) =>
        Seek(
            "お知らせ",
            IsDamaged ? "この端末に保存していたプレイヤーの情報が壊れていて、\n読み込めませんでした。" : null,
            goOn,
            beginAnew
        );

    /// <inheritdoc cref="Seek(Action, Action)"/>
    /// <param name="title">What stands over the questions.</param>
    /// <param name="what">What has happened, in words for the player. Null when perhaps nothing has: then he only hears of it when there is somebody.</param>
    public static void Seek(string title, string? what, Action goOn, Action beginAnew) =>
        App.Instance!.StartRoutine(Ask(title, what, goOn, beginAnew));

    /// <summary>The game's own server would have known him through his links too.</summary>
    private const string elsewhere = "アカウント連携をしていた場合は、\nメニューの「アカウント復旧」から続きを遊べます。";

    private static bool IsDamaged => SettingsStore.IsLost(LoginID.GetSaveKey());

    private static IEnumerator<Wait> Ask(string title, string? what, Action goOn, Action beginAnew)
    {
        var question = ServerProcess.Current?.WhoPlayedLast();
        if (question is not null)
            yield return Wait.Until(() => question.IsCompleted);
        if (question?.Result is { } player)
            Offer(title, what ?? "この端末に、プレイヤーの情報が見つかりません。", player, goOn, beginAnew);
        else if (what is null)
            beginAnew();
        else
            DialogManager.Open(
                YesNoDialog.Build(
                    title,
                    what + "\n\n" + (question is null ? elsewhere : "新しく始めますか？"),
                    beginAnew,
                    App.GoOnAfterFailure,
                    "新しく始める",
                    "戻る"
                )
            );
    }

    private static void Offer(string title, string what, KeptPlayer player, Action goOn, Action beginAnew)
    {
        string name = player.Name.Length > 0 ? player.Name : "名前のないプレイヤー";
        DialogManager.Open(
            YesNoDialog.Build(
                title,
                $"{what}\n遊んだ記録は残っています。\n\n{name}（ランク{player.Rank}）\n最後に遊んだ日時　{player.PlayedAt:M月d日 H:mm}\n\n続きから遊びますか？",
                () =>
                {
                    LoginID.Instance.ChangeTo(player.Uuid);
                    // The server knows what he has linked, the device no longer does.
                    LoginID.Instance.isReCooperation = true;
                    goOn();
                },
                () => MakeSure(beginAnew, () => Offer(title, what, player, goOn, beginAnew)),
                "続きから遊ぶ",
                "新しく始める"
            ),
            cannotCloseByModal: true
        );
    }

    private static void MakeSure(Action beginAnew, Action back) =>
        DialogManager.Open(
            YesNoDialog.Build("確認", "以前のデータにアクセスできなくなります。\n本当によろしいですか？", beginAnew, back, "はい", "いいえ")
        );
}
