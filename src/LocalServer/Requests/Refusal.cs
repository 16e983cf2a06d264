namespace LocalServer.Requests;

/// <summary>Ends a request without changing anything, and tells the player why.</summary>
public sealed class Refusal(string message, AnswerStatus status = AnswerStatus.Refused) : Exception(message)
{
    public AnswerStatus Status { get; } = status;

    public static Refusal StaleLogin() =>
        new("ほかの端末でログインしたか、時間がたちすぎました。\nタイトル画面に戻ります。", AnswerStatus.StaleLogin);

    public static Refusal EventIsOver() => new("イベント期間が終了しました");

    /// <summary>What no honest client sends.</summary>
    public static Refusal Unreadable(string what) => new($"送られた内容が正しくありません。（{what}）");
}
