/*
 * Opens a ConfirmDialog that reports a communication error, with 決定 as its button word.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class ConfirmDialogSample : ISample
{
    public void Show(Stage stage) =>
        DialogManager.Open(ConfirmDialog.Build("エラー", "通信エラーが発生しました。\n通信状況の良い所でお試し下さい。", null, "決定"));
}
