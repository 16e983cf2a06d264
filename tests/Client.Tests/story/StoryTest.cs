/*
 * Builds stories out of scenes, begins them through the StoryManager and plays them to their end.
 * Begin hands over two callbacks, counted in Ended and TakenDown, and waits until the manager says
 * that a story is playing. PlayToEnd has to come after that, since it returns at once while the
 * state is None.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.story;

/// <summary>A stage on which a story can be played, and how often its callers heard of its end.</summary>
public abstract class StoryTest : GameTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each one logs in afresh and its counters start
    /// at zero.
    /// </summary>
    protected StoryTest() => SampleGame.LogIn();

    protected int Ended { get; private set; }

    protected int TakenDown { get; private set; }

    /// <summary>
    /// Looked up at each use and found even while hidden; there is none to find unless a player is
    /// on the stage.
    /// </summary>
    protected StoryPlayer Player => Stage.Root.GetBelow<StoryPlayer>(hiddenToo: true)!;

    protected static StoryManager Manager => StoryManager.Instance;

    protected void Begin(StoryVO story, bool isGoBattle = false)
    {
        Manager.StoryPlay(story, StoryManager.AfterBgmType.NONE, () => Ended++, isGoBattle, callback: () => TakenDown++);
        PlayUntil(() => Manager.IsStoryPlaying, "the story");
    }

    /// <param name="step">Seconds for each frame.</param>
    protected void PlayToEnd(Action? eachFrame = null, double step = 1.0 / 60)
    {
        // Gives up after 18000 frames, five minutes at the usual step, and names the scene where
        // the story stuck.
        for (int frame = 0; Manager.CurrentState != StoryManager.State.None; frame++)
        {
            Assert.True(frame < 60 * 60 * 5, $"The story stands still in scene {Player.currentSceneVO?.id}, mode {Player.mode}.");
            eachFrame?.Invoke();
            PictureTaker.AwaitAssets(Stage);
            Frame(step);
        }
    }

    /// <summary>A story of these scenes.</summary>
    protected static StoryVO Story(params SceneVO[] scenes) => new() { code = "a story", sceneVOs = [.. scenes] };

    protected static SceneVO Line(string message, string speaker = "code_unit_3101_01", int position = SceneVO.POSITION_KIND_L) =>
        new()
        {
            speaker_kind = speaker,
            position_kind = position,
            emotion_kind = 1,
            name = "オリエル",
            message = message,
        };

    /// <summary>
    /// Position 0 means that nobody is there, so the scene gets no speaker.
    /// </summary>
    protected static SceneVO Scene(SceneVO.eSceneType type, int position = 0) =>
        new()
        {
            scene_type = (int)type,
            position_kind = position,
            speaker_kind = position == 0 ? SceneVO.SPEAKER_NONE : "code_unit_3101_01",
            emotion_kind = 1,
        };
}
