using System.Numerics;
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.Ways;

public class FailingWayTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>On the way from the title into the game one request after the other fails.</summary>
    [Theory]
    [InlineData(Fault.Refuse)]
    [InlineData(Fault.NoStatus)]
    [InlineData(Fault.HttpError)]
    [InlineData(Fault.DieAfter)]
    public void Whatever_fails_the_player_reads_why_and_the_title_lets_him_in(Fault fault)
    {
        string? failed = "";
        for (int before = 0; failed is not null; before++)
        {
            int left = before;
            failed = null;
            Server.Faults.Whim = path =>
            {
                if (failed is not null || left-- > 0)
                    return null;
                failed = path;
                return new PlannedFault(path, fault, fault == Fault.HttpError ? 500 : 1, "満員です");
            };
            App.ReturnToTitle();
            int read = 0;
            Await(
                "home",
                () =>
                {
                    if (IsShown("ConfirmButton"))
                    {
                        read++;
                        Tap("ConfirmButton");
                    }
                    return SceneLoader.Instance.currentSceneName == SceneName.Home && IsFree && !DialogManager.isOpenAnyDialog;
                },
                meanwhile: TapOn
            );
            Assert.Equal(failed is not null, read > 0);
        }
        Logged.Clear();
    }

    private void TapOn()
    {
        if (IsShown("AgreeButton"))
            Tap("AgreeButton");
        else if (IsShown("StartButton"))
            Tap("StartButton");
        else if (SceneLoader.Instance.currentSceneName == SceneName.LoginBonus)
            Tap(Vector2.Zero);
    }
}
