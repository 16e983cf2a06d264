/*
 * Prints a title and a message through AppLoader without any login; the state's text has three
 * lines where the first has two.
 */
using Orvane.Core;

namespace Orvane.Tools;

public sealed class ConfirmDialogSample : ISample
{
    public IReadOnlyList<string> States => ["long"];

    public void Show(Stage stage) => AppLoader.Print("エラー", "通信エラーが発生しました。\n通信状況の良い所でお試し下さい。");

    public void Enter(Stage stage, string state) =>
        AppLoader.Print(
            "確認",
            "ほかの端末でログインしたか、時間がたちすぎました。\n続きは、もう一度ログインすると始められます。\nタイトル画面に戻ります。"
        );
}
