using System.Numerics;
using Client.Tests.net;
using Engine;
using LocalServer;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.Ways;

/// <summary>With the mouse through the whole game, against a real server.</summary>
public abstract class WayTest(ReadyPlayer player) : OnlineTest(player)
{
    /// <summary>Begins at the title, as the program does, and taps until the player is let in.</summary>
    protected void BeginAtTitle()
    {
        SceneLoader.Instance.LoadSceneAsync("TapStart");
        Await("the title", () => IsShown("StartButton"));
        // The first tap ends the opening.
        Tap("StartButton");
        Play(3);
        Tap("StartButton");
        if (LoginID.Instance.uuid.Length > 0)
            return;
        Play(0.5);
        Tap("AgreeButton");
    }

    /// <summary>The first visit of a day leads home past the stamps of the day: he taps through them.</summary>
    protected void AwaitScene(string name)
    {
        Await(name, () => SceneLoader.Instance.currentSceneName == name && IsFree, meanwhile: TakeStamps);
        Play(1);
    }

    private void TakeStamps()
    {
        if (SceneLoader.Instance.currentSceneName == SceneName.LoginBonus)
            Tap(Vector2.Zero);
    }

    /// <summary>Plays until it is so, however long disk, server and battle engine take.</summary>
    protected void Await(string what, Func<bool> isSo, Action? meanwhile = null)
    {
        for (int i = 0; i < mostFrames; i++)
        {
            if (isSo())
                return;
            PictureTaker.AwaitAssets(Stage);
            if (Stage.Root.GetBelow<LocalBattle>() is var host && host != null)
                host.WaitForEngine();
            // The server works in real time, of which the game's clock shall see little.
            bool waits = !IsFree;
            if (waits)
                Thread.Sleep(1);
            Frame(waits ? 0.004 : 1.0 / 60);
            if (i % 60 == 0 && IsFree)
                meanwhile?.Invoke();
        }
        Assert.Fail($"There came no sign of {what}; {TakePicture()} shows what came instead. Log: {string.Join("; ", Logged)}");
    }

    private string TakePicture()
    {
        string file = Path.Combine(Path.GetTempPath(), GetType().Name + ".png");
        using var display = new PictureDisplay();
        display.Show(Stage);
        display.Save(file);
        return file;
    }

    /// <summary>Ten minutes of play.</summary>
    private const int mostFrames = 36_000;
}
