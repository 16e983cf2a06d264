using Orvane.Core;
using Orvane.Core.Tutorial;
using Scenes.Home;

namespace Orvane.SceneController;

/// <summary>Where a new player chooses his name: the navigator asks for it, and thanks him.</summary>
public sealed class PlayerSetNameSceneController : SceneControllerBase
{
    /// <param name="onEnd">Runs when he has one.</param>
    public static void Load(Action onEnd) =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.PlayerSetName, scene => ((PlayerSetNameSceneController)scene).Initialize(onEnd));

    public override string sceneName => SceneName.PlayerSetName;

    public override string bgmName => bgmNone;

    public void Initialize(Action onEnd) => onEnterComplete += () => StartRoutine(AskForName(onEnd));

    protected override void OnCreated()
    {
        base.OnCreated();
        onQuitComplete += static () => SceneLoader.Instance.globalMenuGO.Active = true;
    }

    protected override void OnEnabled() => SceneLoader.Instance.globalMenu.OriginalNotActive();

    private static readonly List<string> question =
    [
        "大丈夫ですか？",
        "閲覧席でお休みでしたので、毛布と、夜更かし用の灯りをお持ちしました。",
        "貸出台帳に、お名前をいただけますか。\n空いている行でしたら、どこでも結構です。",
    ];

    private static readonly List<string> thanks =
    [
        "まあ、いちばん上の行に。そこは『頭首』の欄ですわ。\n……今夜から、よろしくお願いいたします。",
    ];

    private static IEnumerator<Wait> AskForName(Action onEnd)
    {
        Say(question);
        yield return Wait.Until(IsAnswered);
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.InitializeAtTutorial(static () => { });
        DialogManager.Open(dialog);
        yield return Wait.Until(IsAnswered);
        // From here on he has a name, whatever happens to the rest.
        App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.NAME);
        Say(thanks);
        yield return Wait.Until(IsAnswered);
        onEnd();
    }

    private static bool IsAnswered() => !DialogManager.isOpenAnyDialog;

    private static void Say(List<string> lines)
    {
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(lines, null, null, isFreeQuestTutorial: false);
        DialogManager.Open(dialog);
    }
}
