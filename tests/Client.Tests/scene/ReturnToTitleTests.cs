/*
 * Checks that nothing from the old scene survives the return to the title or blocks it: dialogs, a
 * late story, guards against taps. Each test leaves Second through App.ReturnToTitle and disturbs
 * the way there, then looks at what is left at the title.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.scene;

public class ReturnToTitleTests : SceneTest
{
    [Fact]
    public void What_lay_over_the_old_scene_takes_no_more_taps_and_is_gone_at_the_title()
    {
        Go("Second");
        OpenDialog();
        OpenDialog();
        Play(1);
        App.ReturnToTitle();
        for (int frame = 0; Loader.currentSceneName != SceneName.TapStart; frame++)
        {
            // Bounds the loop, so that a title that never comes fails the test and doesn't hang
            // it.
            Assert.True(frame < 600, "The title never came.");
            // What was on its way arrives nevertheless.
            if (frame % 10 == 0)
                OpenDialog();
            Frame();
            // Checked after every frame, including those in which another dialog has just been
            // opened.
            Assert.Empty(Stage.KeyboardFocus.WithinReach());
            // The title may come meanwhile: nothing is opened over it.
            PictureTaker.AwaitAssets(Stage);
        }
        Arrive();
        // Turns leftovers into text, so a failure names the dialog, whether it is active and its
        // mode.
        Assert.Empty(
            DialogManager
                .instance.Node.Children.ToArray()
                .Select(static dialog => $"{dialog} {dialog.Active} {dialog.Get<DialogBase>()!.mode}")
        );
        Assert.Empty(DialogManager.dialogBaseCollection);
        Assert.Equal((0, 0), (DialogManager.instance.modalParent.ChildCount, ScreenManager.instance.frontDialog.ChildCount));
    }

    /// <param name="frames">After which the old scene, which still fades, calls for a story.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void A_story_that_comes_too_late_does_not_keep_the_title_away(int frames)
    {
        Go("Second");
        App.ReturnToTitle();
        // One frame is about 0.017 seconds and twenty are 0.33, so the story is called for at two
        // moments of the same change.
        Play(frames / 60.0);
        var line = new SceneVO { scene_type = (int)SceneVO.eSceneType.TEXT, message = "まだ夜です。" };
        StoryManager.Instance.StoryPlay(new StoryVO { code = "a story", sceneVOs = [line] }, StoryManager.AfterBgmType.NONE, null);
        Arrive();
        PlayUntil(() => IsShown("StartButton"), "the title");
        Assert.Equal((false, false), (Loader.globalMenu.headerGO.Active, StoryManager.Instance.IsStoryPlaying));
    }

    [Fact]
    public void Nothing_that_waited_for_an_answer_keeps_taps_off_the_title()
    {
        // His comrades wait for him, and something is drawn.
        Loader._reMatching = true;
        Go("Second");
        CanvasModal.Instance.ShowHeaderGuard();
        App.ReturnToTitle();
        Arrive();
        // Both the veil and the tap guard must be gone, though no answer ever came to lift them.
        Assert.Equal((false, false), (Loader.httpConnectionModalIsActive, CanvasModal.Instance.IsTapGuard()));
    }

    private static void OpenDialog() => DialogManager.Open(ConfirmDialog.Build("確認", "もう一度？", null, "決定"));
}
