/*
 * Lets one callback throw at a named moment and checks that the player can still go home and back
 * to the title. FailAs sets the trap as the second scene loads, the test answers whatever dialog
 * or screen that has opened, and the later changes of scene set off the callbacks for leaving. No
 * dialog, screen or tap guard may stay behind. The moment's name doubles as the exception's
 * message, which ties the error expected at the end to the trap.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Shared;

namespace Client.Tests.scene;

/// <summary>Whatever is called for a scene, a screen or a dialog fails once: that costs the player what it was for, and nothing else.</summary>
public class FailingHookTests : SceneTest
{
    [Theory]
    [InlineData("the scene comes")]
    [InlineData("the scene is there")]
    [InlineData("the scene goes")]
    [InlineData("the scene has gone")]
    [InlineData("another scene is asked for")]
    [InlineData("a dialog is there")]
    [InlineData("a dialog is answered")]
    [InlineData("a message is confirmed")]
    [InlineData("a dialog closes")]
    [InlineData("a screen is left")]
    [InlineData("taps are kept off")]
    [InlineData("the header is kept off")]
    public void The_player_still_gets_home_and_to_the_title_when_it_fails_as(string moment)
    {
        Loader.LoadSceneAsync("Second", scene => FailAs(moment, scene));
        Arrive();
        // Only some moments open something, so the test looks for what is there; for the rest none
        // of these branches is taken.
        if (IsShown("YesButton"))
            Tap("YesButton");
        else if (IsShown("ConfirmButton"))
            Tap("ConfirmButton");
        else if (ScreenManager.isOpenAnyScreen)
            ScreenManager.Return();
        Play(0.5);
        Assert.Equal(
            (false, false, false),
            (DialogManager.isOpenAnyDialog, ScreenManager.isOpenAnyScreen, CanvasModal.Instance.IsTapGuard())
        );
        // Leaving the second scene is what brings on the failures of its going, so this step must
        // come before the error is expected.
        Go(SceneName.Home);
        Assert.Equal((SceneName.Home, false), (Loader.currentSceneName, Loader.httpConnectionModalIsActive));
        App.ReturnToTitle();
        Arrive();
        Assert.Equal(SceneName.TapStart, Loader.currentSceneName);
        Expect(moment);
    }

    private static void FailAs(string moment, SceneControllerBase scene)
    {
        switch (moment)
        {
            case "the scene comes":
                scene.onBeforeEnter += Fail;
                break;
            case "the scene is there":
                scene.onEnterComplete += Fail;
                break;
            case "the scene goes":
                scene.onBeforeQuit += Fail;
                break;
            case "the scene has gone":
                scene.onQuitComplete += Fail;
                break;
            case "another scene is asked for":
                Loader._exitSceneAction = Fail;
                break;
            case "a dialog is there":
                // Ask has already passed the dialog to the manager here, so the action has to be
                // set before the opening is finished.
                Ask(null)._opendAfterAction = Fail;
                break;
            case "a dialog is answered":
                Ask(Fail);
                break;
            case "a message is confirmed":
                DialogManager.Open(ConfirmDialog.Build("確認", "もう一度？", Fail, "決定"));
                break;
            case "a dialog closes":
                Ask(null).onBeforeClose += Fail;
                break;
            case "a screen is left":
                var screen = new Node("Screen").Add<ScreenBase>();
                screen.onBeforeReturn = Fail;
                ScreenManager.Open(screen);
                break;
            case "taps are kept off":
                // The guard goes up before the routine that fails, and nothing here takes it down,
                // so the check for a tap guard shows whether it outlives the failure.
                CanvasModal.Instance.Show(scene);
                scene.StartRoutine(FailLater());
                break;
            case "the header is kept off":
                CanvasModal.Instance.ShowHeaderGuard();
                scene.StartRoutine(FailLater());
                break;
        }

        void Fail() => throw new InvalidOperationException(moment);

        IEnumerator<Wait> FailLater()
        {
            // One frame passes first, so the exception comes out of the running routine and not
            // out of the call that starts it.
            yield return Wait.Frame;
            Fail();
        }
    }

    /// <summary>
    /// Without an action for yes the dialog can still be answered, which leaves the trap set by the
    /// caller as the only failure.
    /// </summary>
    private static YesNoDialog Ask(Action? yes)
    {
        var dialog = YesNoDialog.Build("確認", "続けますか？", yes, null, "はい", "いいえ");
        DialogManager.Open(dialog);
        return dialog;
    }
}
