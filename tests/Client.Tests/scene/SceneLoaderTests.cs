/*
 * Checks the change from one scene to the next: the order of its steps, the darkness between, and
 * what becomes of dialogs, stories and further wishes meanwhile. TestScene.Story records which
 * scene enters and quits, and the tests compare it or look at the stage after Arrive.
 * LoadSceneAsync takes two optional callbacks: the first runs while the scene is prepared and can
 * still add packages, the second once they are loaded but before the scene enters.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.scene;

public class SceneLoaderTests : SceneTest
{
    [Fact]
    public void The_next_scene_enters_when_the_last_has_gone_and_all_is_loaded()
    {
        Loader.LoadSceneAsync(
            "Second",
            _ => Loader.loadAssetBundleNameList.Add("texture2d/tips/tips_0001"),
            _ =>
                TestScene.Story.Add(
                    Loader.FindAsset<Picture>("texture2d/tips/tips_0001") is null ? "without its picture" : "with its picture"
                )
        );
        Arrive();
        // The picture was asked for in the first callback and is there in the second, which runs
        // after First has quit and before Second enters.
        Assert.Equal(["First enters", "First quits", "with its picture", "Second enters"], TestScene.Story);
        Assert.Equal(("Second", "First"), (Loader.currentSceneName, Loader.preSceneName));
        Assert.False(IsShown("First"));
        Assert.Equal((1f, false, false), (Find("Second").Opacity, IsShown("BlackOutInLayer"), Loader.httpConnectionModalIsActive));
    }

    [Fact]
    public void The_picture_for_the_next_wait_comes_with_the_scene()
    {
        var before = App.Chance;
        // Fixes the draw of the tip. Chance is shared by the whole app, so the old one is put back
        // at the end.
        App.Chance = new FirstOfAll();
        SampleGame.ForgetRows();
        MasterVO.Instance.tips_masters.RemoveAll(static tip => !tip.HasImage);
        Go("Second");
        Loader.LoadSceneAsync("Third");
        // The picture shows only during the change, so the loop stops at the first frame that has
        // it; after Arrive it would be too late.
        for (int frame = 0; frame < 600 && !IsShown("ImageTips"); frame++)
            Frame();
        Assert.True(App.core.tips.currentTips.HasImage);
        Assert.True(IsShown("ImageTips"));
        Arrive();
        App.Chance = before;
    }

    private sealed class FirstOfAll : Random
    {
        /// <summary>
        /// Zero is a valid answer for any maximum and picks the first entry of a list. Other kinds
        /// of draw stay random.
        /// </summary>
        public override int Next(int maxValue) => 0;
    }

    [Fact]
    public void After_a_battle_it_is_dark_until_the_next_scene_enters_though_a_story_was_seen()
    {
        Go("Fight");
        // Stands for the story, which touches the black layer just before the battle scene quits.
        Loader.GetCurrentController()!.onBeforeQuit += static () => Loader.blackOutInLayer.BlackIn();
        float darkness = 0;
        // Darkness is measured in the middle of the change, in the first callback; a hidden layer
        // counts as 0.
        Loader.LoadSceneAsync("Second", _ => darkness = IsShown("BlackOutInLayer") ? Find("BlackOutInLayer").Opacity : 0);
        Arrive();
        Assert.Equal((1f, false), (darkness, IsShown("BlackOutInLayer")));
    }

    [Fact]
    public void Who_left_the_window_in_one_scene_and_comes_back_in_another_finds_the_time_running()
    {
        Loader.LoadSceneAsync("Second");
        Frame();
        Stage.WindowChanged(WindowChange.Minimised);
        Arrive();
        Stage.WindowChanged(WindowChange.Restored);
        Play(1);
        // Minimised in one scene and restored in another, the clock must still be back at full
        // speed.
        Assert.Equal(("Second", 1f), (Loader.currentSceneName, Stage.Clock.Scale));
    }

    [Fact]
    public void A_story_that_was_still_loading_ends_with_its_scene()
    {
        var story = new StoryVO
        {
            code = "late",
            sceneVOs =
            [
                new()
                {
                    speaker_kind = "code_unit_3101_01",
                    position_kind = 1,
                    emotion_kind = 1,
                },
            ],
        };
        Loader.LoadSceneAsync("Second");
        for (int frame = 0; frame < 600 && IsShown("First"); frame++)
        {
            // Waits a few frames into the change, then starts the story while the old scene is
            // still shown, and not again while one is under way.
            if (StoryManager.Instance.CurrentState == StoryManager.State.None && frame > 10)
                StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.NONE, null);
            Frame(1.0 / 120);
            // Relies on the order of the states: anything beyond this one means that the story has
            // got past loading.
            if (StoryManager.Instance.CurrentState > StoryManager.State.LoadAddressableAssets)
                break;
        }
        Arrive();
        Assert.Equal((StoryManager.State.None, false), (StoryManager.Instance.CurrentState, IsShown("BlackPanel")));
    }

    [Fact]
    public void Whatever_fails_while_a_scene_is_prepared_leaves_nobody_in_the_dark()
    {
        Loader.LoadSceneAsync("Second", static _ => throw new InvalidOperationException("broken"));
        Arrive();
        // The exception is logged and not thrown on, and the change still has to lift the black
        // layer.
        Assert.False(IsShown("BlackOutInLayer"));
        Expect("broken");
    }

    /// <param name="later">In the same instant it would have waited until the other closes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    public void Dialogs_of_the_last_scene_are_gone_but_what_tells_of_an_error_stays(double later)
    {
        DialogManager.Open(Question("usual"));
        // With 0 both dialogs are opened in one instant, with 0.1 the first is already up. The
        // error has to survive either way.
        Play(later);
        DialogManager.Open(Question("error"), modalName: "ErrorModal");
        Go("Second");
        Assert.Equal("error", Assert.Single(DialogManager.dialogBaseCollection).Node.Name);
        Assert.True(IsShown("error"));
        Assert.Equal("ErrorModal", Assert.Single(DialogManager.instance.modalParent.Children.ToArray()).Name);
    }

    [Fact]
    public void The_scene_that_is_there_already_only_closes_its_screens()
    {
        ScreenManager.Open(new Node("Screen").Add<ScreenBase>());
        Loader.LoadSceneAsync("First");
        // Checked without playing a frame: the screens close within the call, and First neither
        // quits nor enters again.
        Assert.False(Loader.isLoading || ScreenManager.isOpenAnyScreen);
        Assert.Equal(["First enters"], TestScene.Story);
    }

    [Fact]
    public void Of_several_wishes_in_one_moment_the_last_is_granted_after_the_first()
    {
        Loader.LoadSceneAsync("Second");
        Loader.LoadSceneAsync("Third");
        Loader.LoadSceneAsync("World");
        Arrive();
        // A second arrival is needed, as the change to World starts only after Second has entered.
        // Third was replaced by the later wish and never appears.
        Arrive();
        Assert.Equal(["First enters", "First quits", "Second enters", "Second quits", "World enters"], TestScene.Story);
    }

    [Fact]
    public void A_scene_that_does_not_exist_leaves_the_player_where_he_is()
    {
        Go("Atlantis");
        Assert.Equal("First", Loader.currentSceneName);
        Expect("'Atlantis'");
    }

    private static YesNoDialog Question(string name)
    {
        var dialog = YesNoDialog.Build("", "", null, null, "はい", "いいえ");
        // The name lets the tests tell the two dialogs apart.
        dialog.Node.Name = name;
        return dialog;
    }
}
