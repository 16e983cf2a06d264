using Orvane.SceneController;
using Orvane.VO;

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
        ScreenManager.CloseAllScreen();
        Open("", "");
        stage.Timers.NextFrame(() => stage.Root.Find("CardListParent")!.Opacity = 1);
    }

    private static void Open(string from, string to) =>
        ClanSelectScreen.Open(
            new ClanBattleMasterVO
            {
                code = "code_event_0002",
                select_beginning_at = from,
                select_end_at = to,
            },
            null
        );
}
