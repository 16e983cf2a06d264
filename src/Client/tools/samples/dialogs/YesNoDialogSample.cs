/*
 * Asks a question with two buttons, both without a callback, and gives them their own words in
 * place of defaults.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class YesNoDialogSample : ISample
{
    public void Show(Stage stage) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                "前の冒険が途中で終わっています。\n続きから始めますか？",
                null,
                null,
                "はい",
                "いいえ",
                YesNoDialog.Word_Type.yes
            )
        );
}
