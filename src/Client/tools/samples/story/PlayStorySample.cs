/*
 * Logs in and puts the story launcher into the content node, with a story's code already written
 * in its text field.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The launcher for whoever writes stories.</summary>
public sealed class PlayStorySample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Dialogs.New<DebugPlayStory>(SceneLoader.Instance.mainContentGO).Node.Find("TextField")!.Get<TextField>()!.Text =
            "code_story_main_0101_10";
    }
}
