/*
 * Plays the navigator's lessons over a bare room. Show starts SECOND_BATTLE at step 4, while Enter
 * turns the state back into a lesson and starts it at its last step that has words.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.Tools;

/// <summary>All lessons of the navigator, each at its last picture: <c>./play --shot Lesson/SHOP FILE.png</c>.</summary>
public sealed class LessonSample : ISample
{
    /// <summary>
    /// The enum names serve as states, so Enum.Parse in Enter can read them back. Lessons without
    /// steps are left out.
    /// </summary>
    public IReadOnlyList<string> States =>
        [.. TutorialDatas.kindToStepList.Where(static lesson => lesson.Value.Count > 0).Select(static lesson => $"{lesson.Key}")];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        Teach(TutorialDatas.KIND.SECOND_BATTLE, 4);
    }

    public void Enter(Stage stage, string state)
    {
        var kind = Enum.Parse<TutorialDatas.KIND>(state);
        Teach(kind, TutorialDatas.kindToStepList[kind].FindLastIndex(static step => step.message.Length > 0));
    }

    private static void Teach(TutorialDatas.KIND kind, int step) =>
        TutorialPlayer.instance.Play(kind, firstTrigger: false, startStep: step);
}
