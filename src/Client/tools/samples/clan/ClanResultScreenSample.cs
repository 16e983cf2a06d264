using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The end of a war, as somebody sees it whose alliance has come second.</summary>
public sealed class ClanResultScreenSample : ISample
{
    public IReadOnlyList<string> States => ["result"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn().clan_code = "code_clan_0003";
        screen = Dialogs.New<ClanResultScreen>();
        ScreenManager.Open(screen, behindHeader: false);
        screen.Show(InfluencePictureSample.Rankings);
    }

    public void Enter(Stage stage, string state)
    {
        for (int frame = 0; frame < 3; frame++)
            screen.OnClickFrontModal();
    }

    private ClanResultScreen screen = null!;
}
