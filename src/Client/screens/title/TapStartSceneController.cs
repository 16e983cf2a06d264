using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The title: the game begins with a tap.</summary>
public sealed class TapStartSceneController : Component
{
    private void OnClickStart() =>
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                "前の冒険が途中で終わっています。\n続きから始めますか？",
                () => NotYet.Tell("冒険"),
                () => ShortMessage.Show("灯りはつけたままにしておきます"),
                "はい",
                "いいえ"
            )
        );
}
