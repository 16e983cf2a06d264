/*
 * Plays stories from the content folder through the game's own StoryManager, starting at a chosen
 * scene. Play reads the story, drops the texts and effects before that scene and hands over the
 * rest. All states but log and skip are such calls with another code and number. Those two act on
 * the StoryPlayer already running, so a story must be playing when they are entered.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>A story of the game, played as after a tap on it.</summary>
public sealed class StorySample : ISample
{
    public IReadOnlyList<string> States =>
        ["answer", "narration", "log", "skip", "harbour", "centre", "poem", "chapter", "stage", "person", "front"];

    /// <summary>Reads a story as the server would send it.</summary>
    public static StoryVO Read(string code) =>
        App.proxy.storyProxy.UpdateStoryScenes(
            JToken.Parse(File.ReadAllText(Path.Combine(ContentFolders.Content, "stories", code + ".json"))),
            0
        );

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Play("code_story_main_0101_10", 0);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "answer":
                Play("code_story_main_0101_10", 10);
                break;
            case "narration":
                Play("code_story_main_0102_20", 14);
                break;
            case "harbour":
                Play("code_story_main_0103_20", 8);
                break;
            case "centre":
                Play(storyWithSomebodyAlone, 0);
                break;
            case "poem":
                Play("code_story_main_0103_51", 28);
                break;
            case "chapter":
                Play("code_story_main_0101_51", 24);
                break;
            case "stage":
                Play(storyWithAllEffects, 26);
                break;
            case "person":
                Play(storyWithAllEffects, 33);
                break;
            case "front":
                Play(storyWithAllEffects, 38);
                break;
            case "log":
                // Runs as a routine because the taps need time between them.
                StoryManager.Instance.StartRoutine(ReadAndOpenLog(stage));
                break;
            case "skip":
                // Works on the story that Show or an earlier state has started.
                stage.Root.GetBelow<StoryPlayer>()!.OnClickSkipButton();
                break;
        }
    }

    /// <summary>
    /// Taps seven times, 0.23 seconds apart, and so spends about 1.6 seconds reading before it
    /// opens the log; without the taps the log would have little to show. The last tap is followed
    /// by a wait as well, so the story can answer it before the button is clicked.
    /// </summary>
    private static IEnumerator<Wait> ReadAndOpenLog(Stage stage)
    {
        for (int taps = 0; taps < 7; taps++)
        {
            stage.Pointer.Down(Vector2.Zero);
            stage.Pointer.Up(Vector2.Zero);
            yield return Wait.Seconds(0.23);
        }
        stage.Root.GetBelow<StoryPlayer>()!.OnClickOpenLogButton();
    }

    private const string storyWithSomebodyAlone = "code_story_main_0102_41";
    private const string storyWithAllEffects = "code_story_play_0003";

    /// <summary>Begins with that scene; who has come by then is there already.</summary>
    private static void Play(string code, int first)
    {
        var story = Read(code);
        // The index counts the scenes of the whole story, before any are dropped. With first at
        // 10, texts and effects at 0 to 9 go, while other kinds of scene there stay and still set
        // up the picture. With first at 0 nothing is dropped.
        story.sceneVOs = [.. story.sceneVOs.Where((scene, index) => index >= first || !TakesTime(scene))];
        StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null);
    }

    /// <summary>
    /// Decides what is dropped before the first scene. A kind added here would no longer be carried
    /// out there, so one that sets up people or places must stay off this list.
    /// </summary>
    private static bool TakesTime(SceneVO scene) =>
        (SceneVO.eSceneType)scene.scene_type is SceneVO.eSceneType.TEXT or SceneVO.eSceneType.EFFECT;
}
