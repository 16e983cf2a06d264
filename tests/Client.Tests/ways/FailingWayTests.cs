/*
 * Fails each request between the title and home in turn, in one way per test case, and demands
 * that the player still gets home. PlayUntil polls IsHome, which also confirms messages, while
 * TapOn presses on through the title.
 */
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;

namespace Client.Tests.ways;

public class FailingWayTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>On the way from the title into the game one request after the other fails.</summary>
    [Theory]
    [InlineData(Fault.Refuse)]
    [InlineData(Fault.NoStatus)]
    [InlineData(Fault.HttpError)]
    [InlineData(Fault.DieAfter)]
    [InlineData(Fault.Rubbish)]
    [InlineData(Fault.Rubbish, "{}")]
    public void Whatever_fails_the_title_lets_the_player_in_with_the_next_tap(Fault fault, string message = "満員です")
    {
        string? failed = "";
        for (int before = 0; failed is not null; before++)
        {
            // The whim lets this many requests pass and fails the next: with `before` at 2 the
            // third one fails, and everything after it, a retry included, goes through. Once a
            // whole way asks for no more than `before` requests, `failed` stays null and the loop
            // ends.
            int left = before;
            failed = null;
            Server.Faults.Whim = path =>
            {
                if (failed is not null || left-- > 0)
                    return null;
                failed = path;
                return new PlannedFault(path, fault, fault == Fault.HttpError ? 500 : 1, message);
            };
            App.ReturnToTitle();
            PlayUntil(IsHome, "home", meanwhile: TapOn);
        }
        Logged.Clear();
    }

    /// <summary>The messages on the way are read even while other taps are held off.</summary>
    private bool IsHome()
    {
        if (SceneLoader.Instance.currentSceneName == SceneName.Home)
            return IsFree;
        if (IsShown("ConfirmButton"))
            Tap("ConfirmButton");
        return false;
    }

    private void TapOn()
    {
        if (IsShown("AgreeButton"))
            Tap("AgreeButton");
        else if (IsShown("StartButton"))
            Tap("StartButton");
        else
            PassBy();
    }
}
