using System.Numerics;
using Client.Tests.ways;
using LocalServer;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.Shared.UnitList;
using Scenes.World;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.world;

/// <summary>What a player is taught on his first ways over the map, against a real server.</summary>
public class MapLessonTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void The_first_visit_leads_into_the_harbours_list()
    {
        OpenMapWithout(KIND.FREE_QUEST);
        Assert.True(IsShown("NavigationMessageDialog(Clone)"));
        TapHand();
        Await("the harbour's quests", () => IsShown("List"));
        Await("the end of the lesson", () => !TutorialPlayer.instance.playing, meanwhile: () => Tap(Vector2.Zero));

        Assert.True(TutorialDatas.HasHad(KIND.FREE_QUEST));
        Play(1);
        Tap("Btn_Back");
        Play(1);
        Assert.False(IsShown("List"));
    }

    [Theory]
    [InlineData("code_quest_main_0101_30")]
    [InlineData("code_quest_free_0091_02")]
    public void A_quests_file_teaches_what_enemies_fear(string quest)
    {
        OpenMapWithout(KIND.EDIT_PARTY);
        Stage.Root.GetBelow<QuestInfoScreenContainer>()!.Open(quest, viewjoin: true, null, null);
        Play(1);
        TapHand();
        Await("the enemies", () => Stage.Root.GetBelow<EnemyInfoDialog>() != null);
        Play(1);
        TapHand();
        Await("the parties", () => Stage.Root.GetBelow<PartyEditScreen>() != null);
        Assert.True(Stage.Root.GetBelow<EnemyInfoDialog>() == null);
    }

    private void OpenMapWithout(KIND lesson)
    {
        Enter(Place.Home);
        App.core.playerVO.unlocked_tutorials.Remove((int)lesson);
        WorldSceneController.LoadWithOpenQuest(null, "", false, false, false, false, 1);
        AwaitScene("World");
        Play(1);
    }

    /// <summary>Hears the navigator out, and taps what the hand points at.</summary>
    private void TapHand()
    {
        Await("the hand", () => IsShown("Spot"), meanwhile: () => Tap(new Vector2(-500, -200)));
        // The navigator goes first.
        Play(0.5);
        Tap("Spot");
    }
}
