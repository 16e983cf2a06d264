using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Book;

/// <summary>The book of everyone: fighters, enemies and skills, and what knowing them brings.</summary>
public sealed class BookSceneController : SceneControllerBase
{
    /// <param name="enemyCode">Whom to open it at; empty for nobody.</param>
    /// <param name="callback">Runs when the book is about to open.</param>
    public static void Load(string enemyCode = "", Action? callback = null) =>
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.AchieveBook,
            static _ =>
                SceneLoader.Instance.loadAssetBundleNameList.AddRange(
                    MasterVO.Instance.unit_masters.Select(static unit => unit.face_icon_path)
                ),
            scene =>
            {
                ((BookSceneController)scene).Open(enemyCode);
                callback?.Invoke();
            }
        );

    public override Action returnThisScene { get; } = static () => Load();

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.AchieveBook;

    public override string headerTitle => "図鑑";

    public override string headerSubTitle => "Directory";

    protected override void OnUncovered() => _bookManager.Refresh();

    private const TutorialDatas.KIND lesson = TutorialDatas.KIND.BOOK;

    [Bound]
    private BookManager _bookManager = null!;

    private void Open(string enemyCode)
    {
        _bookManager.Initialize(enemyCode);
        // It opens with what is known, also when the server has no answer.
        App.proxy.achievementProxy.LoadBookAchievements(_bookManager.ShowNews);
        if (!TutorialDatas.HasHad(lesson))
            StartRoutine(StartBookTutorial());
    }

    /// <summary>What the book is for. Whoever leaves in the middle hears it again on his next visit.</summary>
    private IEnumerator<Wait> StartBookTutorial()
    {
        var hand = TutorialPlayer.instance.modal;
        hand.TouchInvalid(true);
        yield return Wait.Until(static () => !SceneLoader.Instance.isLoading && !SceneLoader.Instance.IsSwitching);
        hand.TouchInvalid(false);
        var lines = TutorialDatas.naviTextList[lesson];
        yield return StartRoutine(Tell(lines[..2]));
        var talks = Node.Find(TutorialDatas.targetName[lesson][0])!.Get<Toggle>()!;
        bool isTapped = false;
        hand.Set(talks.Node, () => isTapped = true);
        yield return Wait.Until(() => isTapped);
        talks.IsOn = true;
        yield return StartRoutine(SelectButtonTutorial(lines[2..]));
    }

    /// <summary>The talks are open: what they are good for ends the lesson.</summary>
    private static IEnumerator<Wait> SelectButtonTutorial(List<string> lines)
    {
        var told = Tell(lines);
        while (told.MoveNext())
            yield return told.Current;
        App.proxy.tutorialProxy.Show((int)lesson);
    }

    private static IEnumerator<Wait> Tell(List<string> lines)
    {
        bool isOver = false;
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(lines, () => isOver = true, image: null, isFreeQuestTutorial: false);
        DialogManager.Open(dialog);
        yield return Wait.Until(() => isOver);
    }
}
