/*
 * Shows the choice of an alliance in two ways: inside its screen, and as a bare module created
 * from its template. The screen is opened with a range that spans all dates or with blank dates,
 * and the states then look up nodes on the stage and make them visible through their opacity. Both
 * samples use the same war code, so they concern the same event.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Clan;

namespace Orvane.Tools;

/// <summary>The alliances that may be chosen, and the cards that decide where nobody may.</summary>
public sealed class ClanSelectScreenSample : ISample
{
    public IReadOnlyList<string> States => ["choice", "cards"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open("0001/01/01 00:00:00", "9999/12/31 00:00:00");
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "choice")
        {
            var screen = stage.Root.GetBelow<ClanSelectScreen>()!;
            screen.Node.Find("Choice")!.Opacity = 1;
            screen.Node.Find("OptionallySelectPlayer")!.Find("FrontModalGO")!.Active = false;
            return;
        }
        // The screen from Show goes first; the same war is then opened anew with other dates.
        ScreenManager.CloseAllScreen();
        Open("", "");
        // The card module is looked up one frame after the opening and must be on the stage by
        // then.
        stage.Timers.NextFrame(() => stage.Root.GetBelow<ClanRandomSelectModule>()!.Node.Find("CardScrollRect")!.Opacity = 1);
    }

    internal const string war = "code_event_0002";

    private static void Open(string from, string to) =>
        ClanSelectScreen.Open(
            new ClanBattleMasterVO
            {
                code = war,
                select_beginning_at = from,
                select_end_at = to,
            },
            null
        );
}

/// <summary>The choice by itself, with its other question.</summary>
public sealed class ClanSelectModuleSample : ISample
{
    public IReadOnlyList<string> States => ["question"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var module = stage.Assets.Template("templates/clan/ClanSelectModule").Create<ClanSelectModule>(SceneLoader.Instance.mainContentGO);
        // Whatever is chosen goes to an empty callback.
        module.SetData(new ClanBattleMasterVO { code = ClanSelectScreenSample.war }, static _ => { });
        module.ShowFirst();
        module.Node.Find("Choice")!.Opacity = 1;
    }

    public void Enter(Stage stage, string state) => stage.Root.GetBelow<ClanSelectModule>()!.OnClickDecideButton();
}
