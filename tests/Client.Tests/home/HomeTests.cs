using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Home;

namespace Client.Tests.home;

public class HomeTests : GameTest
{
    [Fact]
    public void Who_waits_at_home_answers_when_he_is_tapped()
    {
        SampleGame.LogIn();
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
        Play(6);
        Assert.False(IsShown("Message"));

        Tap("TapAreaFace");

        PlayUntil(() => IsShown("Message"), "an answer");
    }

    [Fact]
    public void Home_glitters_and_has_the_music_ready_for_the_result_of_an_alliances_fights()
    {
        SampleGame.LogIn();
        App.core.playerVO.clan_result_flg = true;
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");

        Assert.True(IsShown("Snow"));
        Assert.NotNull(SceneLoader.Instance.FindAsset<object>(ClanResultScreen.BGM_PATH));
    }

    [Fact]
    public void Beginners_see_what_to_do_next_until_all_of_it_is_done()
    {
        SampleGame.LogIn();
        var goals = AchievementMasterVO
            .notBookAchievements.Where(static goal => goal.category == (int)AchievementMasterVO.CATEGORY.BEGINNER)
            .OrderBy(static goal => goal.position)
            .ToList();
        Complete(goals[0]);
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == "Home" && !SceneLoader.Instance.isLoading, "home");
        Play(1);
        Assert.False(IsShown("Slip"));

        Tap("Sign");
        PlayUntil(() => IsShown("Slip"), "the slip");
        var guide = Stage.Root.GetBelow<BeginnerMissionGuideModule>()!;
        Assert.Equal(goals[1].name, guide.Node.Find("TitleText")!.Get<Label>()!.Text);

        App.Instance!.ClickAndroidEscapeButton();
        Play(0.5);
        Assert.False(IsShown("Slip"));
        Assert.False(DialogManager.isOpenAnyDialog);
        App.Instance!.ClickAndroidEscapeButton();
        PlayUntil(() => DialogManager.isOpenAnyDialog, "the question whether to leave");

        goals.ForEach(Complete);
        guide.Initialize();
        Assert.False(guide.Node.Active);

        static void Complete(AchievementMasterVO goal) =>
            App.proxy.achievementProxy.AddOrUpdateAchievement(
                new() { achievement_code = goal.code, status = (int)AchievementVO.STATUS.COMPLETED }
            );
    }
}
