/*
 * Stacks screens and dialogs over a room to show how header and backdrops follow. Show lays out
 * the room, the header and a first screen; each state then opens one thing more or presses return.
 * The states build on what is already open, so their order matters.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Screens and dialogs one over the other: what the header and the backdrops do.</summary>
public sealed class ScreensSample : ISample
{
    public IReadOnlyList<string> States =>
        ["settings over it", "question over it", "full screen", "question over all", "back to the file", "back to the scene"];

    public void Show(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var menu = SampleGame.OpenHeader();
        menu.SetTitleText("地図", "Map");
        Open(stage, "FileScreen", backModal: true);
    }

    /// <summary>
    /// Goes by the first word of the state: both questions open the same dialog, and both "back"
    /// states press return once.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        if (state.StartsWith("settings"))
            OpenSettings(stage);
        else if (state.StartsWith("question"))
            DialogManager.Open(YesNoDialog.Build("確認", "この問いは、いちばん上にあります。", null, null, "はい", "いいえ"));
        else if (state.StartsWith("full"))
            Open(stage, "FullScreen", backModal: false);
        else
            SceneLoader.Instance.InvokeOnClickReturnButton();
    }

    /// <summary>The menu gives way to what it has opened.</summary>
    private static void OpenSettings(Stage stage)
    {
        SceneLoader.Instance.globalMenu.OnClickMenuButton();
        // The button is looked up inside the callback, half a second after the menu was pressed,
        // because it must be on the stage by then.
        stage.Timers.Delay(0.5, () => stage.Root.Find("SettingButton")!.Get<Button>()!.Press());
    }

    private static void Open(Stage stage, string template, bool backModal) =>
        ScreenManager.Open(stage.Assets.Template("templates/samples/screens/" + template).Create<ScreenBase>(), backModal: backModal);
}
