using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Home;

namespace Orvane.SceneController;

/// <summary>Where a new player chooses his name.</summary>
public sealed class PlayerSetNameSceneController : SceneControllerBase
{
    /// <param name="onEnd">Runs when he has one.</param>
    public static void Load(Action onEnd) =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.PlayerSetName, controller =>
            ((PlayerSetNameSceneController)controller).Initialize(onEnd)
        );

    public override string sceneName => SceneName.PlayerSetName;

    public override string bgmName => bgmNone;

    public void Initialize(Action onEnd)
    {
        this.onEnd = onEnd;
        _nameText.Text = MasterVO.Instance.NpcMasterDic.GetValueOrDefault(navigator)?.name ?? "";
        _said.Text = welcome[0];
    }

    /// <summary>Each tap brings the next line; before the last one stands the question for the name.</summary>
    public void OnClick()
    {
        if (DialogManager.isOpenAnyDialog)
            return;
        if (isNamed)
            Leave();
        else if (line + 1 < welcome.Length)
            _said.Text = welcome[++line];
        else
            AskForName();
    }

    protected override void OnEnabled() => SceneLoader.Instance.globalMenu.OriginalNotActive();

    protected override void OnDestroyed() => SceneLoader.Instance.globalMenu.ShowAgain();

    private const string navigator = "code_npc_0200_0003";

    private static readonly string[] welcome =
    [
        "大丈夫ですか？",
        "閲覧席でお休みでしたので、毛布と、夜更かし用の灯りをお持ちしました。",
        "貸出台帳に、お名前をいただけますか。\n空いている行でしたら、どこでも結構です。",
    ];

    private const string thanks = "まあ、いちばん上の行に。そこは『頭首』の欄ですわ。\n……今夜から、よろしくお願いいたします。";

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _said = null!;

    private Action? onEnd;
    private int line;
    private bool isNamed;

    private void AskForName()
    {
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.InitializeAtTutorial(() =>
        {
            isNamed = true;
            _said.Text = thanks;
        });
        DialogManager.Open(dialog, cannotCloseByModal: true);
    }

    /// <summary>The lesson counts as done, so that nobody is asked twice.</summary>
    private void Leave()
    {
        var end = onEnd;
        onEnd = null;
        if (end is not null)
            App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.NAME, end);
    }
}
