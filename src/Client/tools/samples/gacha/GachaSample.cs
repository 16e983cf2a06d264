/*
 * Drives the real gacha scene the way a player would, by choosing tabs and pressing buttons. Show
 * logs in and loads the scene with one gacha. Enter first looks the state up in gachas and chooses
 * that tab; other states open a window from whatever the scene is showing. Windows that need
 * several steps wait on the stage's timers between them.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Gacha;

namespace Orvane.Tools;

/// <summary>The scene with all that a server offers its player: a state for each kind of gacha, and one for each of its windows.</summary>
public sealed class GachaSample : ISample
{
    public bool IsOnline => true;

    /// <summary>
    /// A new entry in gachas becomes a state by itself, while a new window needs its name here and
    /// a case in Enter.
    /// </summary>
    public IReadOnlyList<string> States =>
        [.. gachas.Keys, "confirm", "odds", "last-odds", "history", "stamps", "choose-unit", "choose-weapon", "certain"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        GachaSceneController.Load("code_gacha_0010_0001");
    }

    /// <summary>
    /// Gachas go first, so a key there that equals a window's name would hide that window.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        if (gachas.TryGetValue(state, out var code))
            Choose(stage, code);
        else
            switch (state)
            {
                case "confirm":
                    Press(stage, "10Gacha_Button");
                    break;
                case "odds":
                    Press(stage, "ProbabilityButtonObj");
                    break;
                case "last-odds":
                    Press(stage, "ProbabilityButtonObj");
                    // The toggle is looked up when the timer fires, not now, because it belongs to
                    // the window that the press has just asked for.
                    stage.Timers.Delay(1, () => stage.Root.Find("TenthUnitToggle")!.Get<Toggle>()!.IsOn = true);
                    break;
                case "history":
                    Press(stage, "HistoryButtonObj");
                    break;
                case "stamps":
                    Press(stage, "GachaStampCardObject");
                    break;
                case "certain":
                    stage.Root.GetAllBelow<GachaButton>().ForEach(static button => button.ShowSpConfirmPop(GachaMasterVO.KIND.UNIT_NOMAL));
                    break;
                case "choose-unit":
                    LetChoose(stage, "code_gacha_0012_0001");
                    break;
                case "choose-weapon":
                    LetChoose(stage, "code_gacha_0022_0001");
                    break;
            }
    }

    private static readonly Dictionary<string, string> gachas = new()
    {
        ["tickets"] = "code_gacha_0001_0001",
        ["five"] = "code_gacha_0002_0001",
        ["steps"] = "code_gacha_0011_0001",
        ["again"] = "code_gacha_0014_0001",
        ["weapons"] = "code_gacha_0020_0001",
        ["books"] = "code_gacha_0030_0001",
        ["things"] = "code_gacha_0040_0001",
        ["stamped-things"] = "code_gacha_0040_0002",
    };

    /// <summary>
    /// The code must belong to a tab now in the scene; if none has it, Find returns null and Select
    /// fails.
    /// </summary>
    private static void Choose(Stage stage, string code) =>
        stage.Root.GetAllBelow<Scenes.Gacha.GachaToggle>().Find(tab => tab.GachaMaster.code == code)!.Select();

    /// <summary>
    /// The name is that of a holder, and the button is searched for below it.
    /// </summary>
    private static void Press(Stage stage, string name) => stage.Root.Find(name)!.GetBelow<Button>()!.Press();

    /// <summary>
    /// Chooses the tab, waits 0.5 before GachaButton and another 0.4 before DecideButton, so the
    /// last press comes about 0.9 after the choice. Each button is looked up only when its turn
    /// comes.
    /// </summary>
    private static void LetChoose(Stage stage, string code)
    {
        Choose(stage, code);
        stage.Timers.Delay(0.5, () =>
        {
            Press(stage, "GachaButton");
            stage.Timers.Delay(0.4, () => Press(stage, "DecideButton"));
        });
    }
}
