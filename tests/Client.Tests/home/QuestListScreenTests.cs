/*
 * Drives the quest list screen inside the running game and checks its cards: which are locked and
 * what they answer, how a lock breaks, and where a tap leads. Most of the state lies in singletons
 * such as App.core, ShownData and TutorialPlayer, so a test sets what it needs there before the
 * screen is shown. Open then brings the screen up and waits until NoTouchObject is gone, since the
 * cards are to be tapped only after that. AwaitMap does the same service for the world scene.
 */
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.Home;
using Scenes.Shared;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.home;

public class QuestListScreenTests : GameTest
{
    [Theory]
    [InlineData("Kizuna", "絆ストーリーは1部3章5節をクリアすると解放されます")]
    [InlineData("Free", "マップは1部1章5節をクリアすると解放されます")]
    [InlineData("Raid", "レイドは1部2章5節をクリアすると解放されます")]
    [InlineData("Events", "イベントは1部1章5節をクリアすると解放されます")]
    [InlineData("ScoreAttack", "スコアアタックは『灯台の借り主』をクリアすると解放されます")]
    public void What_is_closed_tells_which_quest_opens_it(string card, string words)
    {
        SampleGame.LogIn();
        // Has to happen before Open, because a player without quests has cleared none, and so all
        // five cards are still closed when tapped.
        App.core.playerVO.quests.Clear();
        Open();

        Assert.True(IsLocked(card));
        Tap(card);
        Play(0.3);

        Assert.Contains(Stage.Root.GetAllBelow<Label>(), label => label.Text == words);
    }

    [Fact]
    public void Over_home_the_keys_lead_nowhere_where_home_itself_leads()
    {
        SampleGame.OpenHeader();
        HomeSceneController.Load(login: false);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Home && !SceneLoader.Instance.IsSwitching, "home");
        QuestListScreen.Show();
        Play(0.5);
        var keys = Dialogs.New<ShortcutDialog>();
        keys.Initialize();
        DialogManager.Open(keys);
        Play(0.5);

        Assert.Equal((false, false), (IsShown("HomeButton"), keys.Node.GetBelow<MainMenu>() != null));
    }

    [Fact]
    public void Each_lock_breaks_once_before_the_players_eyes()
    {
        SampleGame.LogIn();
        // Kizuna and Free count as seen already, Raid doesn't. So after 0.2 seconds only Raid of
        // these three still wears its lock, and NoTouchObject holds off taps until it has broken.
        ShownData.Instance.questlist_kizuna = ShownData.Instance.questlist_free = 1;
        QuestListScreen.Show();
        Play(0.2);
        Assert.Equal((false, true, false), (IsLocked("Kizuna"), IsLocked("Raid"), IsLocked("Free")));
        Assert.True(IsShown("NoTouchObject"));
        PlayUntil(() => !IsShown("NoTouchObject"), "the last lock");

        QuestListScreen.Show();
        Play(0.2);

        Assert.DoesNotContain(Stage.Root.GetAllBelow<QuestCategory>(), static card => card.Node.Find("LockIcon", hiddenToo: false) != null);
        // Hidden ones count too, so a second Show that left the first screen behind would be
        // noticed here.
        Assert.Single(Stage.Root.GetAllBelow<QuestListScreen>(hiddenToo: true));
    }

    [Theory]
    [InlineData("Free", false)]
    [InlineData("Kizuna", true)]
    public void On_the_map_the_cards_bring_the_map_anew(string card, bool isSubStory)
    {
        SampleGame.LogIn();
        // The map begins in the other mode than the card asks for: Free (isSubStory false) starts
        // with true here and has to end with false.
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, !isSubStory, 1);
        AwaitMap(null);
        // The scene is called World before and after the tap, so only another controller object
        // tells that the map was loaded anew.
        var before = Stage.Root.GetBelow<WorldSceneController>();
        Open();

        Tap(card);

        AwaitMap(before);
        Assert.Equal(isSubStory, WorldSceneController.isSubStory);
        Assert.Equal(isSubStory, IsShown("SubStoryScreen(Clone)"));
    }

    [Theory]
    [InlineData(KIND.QUEST_LIST, "Main")]
    [InlineData(KIND.SUB_STORY, "Kizuna")]
    [InlineData(KIND.FREE_QUEST, "Free")]
    [InlineData(KIND.TUTORIAL_FREE_QUEST_OPEN, "Free")]
    [InlineData(KIND.RAID4, "Raid")]
    public void A_lesson_on_its_way_points_at_its_card(KIND lesson, string? card)
    {
        SampleGame.LogIn();
        // The lesson must be missing from the unlocked ones and be the one playing before Open, as
        // the screen then sets Spot upon the card it belongs to.
        App.core.playerVO.unlocked_tutorials.Remove((int)lesson);
        TutorialPlayer.instance.playingKind = lesson;

        Open();
        Play(0.2);

        Assert.Equal(card is not null, IsShown("Spot"));
        if (card is not null)
            Assert.Equal(Find(card).StagePosition, Find("Spot").StagePosition);
    }

    private void Open()
    {
        QuestListScreen.Show();
        Play(0.2);
        PlayUntil(() => !IsShown("NoTouchObject"), "the last lock");
    }

    private bool IsLocked(string card) => Find(card).Find("LockIcon", hiddenToo: false) != null;

    private void AwaitMap(WorldSceneController? before)
    {
        // With null for before, it is enough that a controller exists; with an old one, a
        // different object must have taken its place.
        PlayUntil(
            () =>
                SceneLoader.Instance.currentSceneName == "World"
                && !SceneLoader.Instance.IsSwitching
                && !ReferenceEquals(Stage.Root.GetBelow<WorldSceneController>(), before),
            "the map"
        );
        Play(1);
    }
}
