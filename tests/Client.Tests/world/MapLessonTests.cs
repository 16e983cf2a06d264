/*
 * Plays the lessons a player gets around the map, with a local server answering. OpenMapWithout
 * starts at home, strikes one lesson from the player's list and opens the map, by itself or in the
 * way a test passes in. TapHand then follows the lesson's pointing hand step by step, and the
 * tests check which windows it leads to or that it keeps quiet.
 */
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
        PlayUntil(() => IsShown("List"), "the harbour's quests");
        // Tapping the middle of the stage while waiting moves the lesson on, for it has more to
        // say after the list has opened.
        PlayUntil(() => !TutorialPlayer.instance.playing, "the end of the lesson", meanwhile: () => Tap(Vector2.Zero));

        Assert.True(TutorialDatas.HasHad(KIND.FREE_QUEST));
        Play(1);
        Tap("Btn_Back");
        Play(1);
        Assert.False(IsShown("List"));
    }

    [Fact]
    public void A_list_that_opens_with_the_map_has_the_lesson_to_itself()
    {
        // The map opens straight onto a quest here, so a lesson must be playing, but not the one
        // whose navigator would send the player to the harbour.
        OpenMapWithout(KIND.FREE_QUEST, static () => OpenMap("code_quest_free_0101_01"));
        Assert.True(TutorialPlayer.instance.playing);
        Assert.False(IsShown("NavigationMessageDialog(Clone)"));
    }

    [Fact]
    public void Nobody_is_sent_to_the_harbour_while_the_towers_cover_it()
    {
        OpenMapWithout(KIND.FREE_QUEST, static () => WorldSceneController.LoadWithOpenTower(null, ""));
        Assert.False(TutorialPlayer.instance.isLeading || DialogManager.isOpenAnyDialog);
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
        PlayUntil(() => Stage.Root.GetBelow<EnemyInfoDialog>() != null, "the enemies");
        Play(1);
        TapHand();
        PlayUntil(() => Stage.Root.GetBelow<PartyEditScreen>() != null, "the parties");
        // The lesson must have taken the enemies' window away by the time the parties show, not
        // left it beneath them.
        Assert.True(Stage.Root.GetBelow<EnemyInfoDialog>() == null);
    }

    private static void OpenMap(string quest) => WorldSceneController.LoadWithOpenQuest(null, quest, false, false, false, false, 1);

    /// <param name="open">None for the map alone.</param>
    private void OpenMapWithout(KIND lesson, Action? open = null)
    {
        Enter(Place.Home);
        // The lesson has to go before the map loads, since opening the map is what sets it off.
        // Only the client's own list is changed here.
        App.core.playerVO.unlocked_tutorials.Remove((int)lesson);
        (open ?? (static () => OpenMap("")))();
        AwaitScene("World");
        Play(1);
    }

    /// <summary>Hears the navigator out, and taps what the hand points at.</summary>
    private void TapHand()
    {
        // The hand appears only when the navigator has finished, so the wait itself taps a spot
        // away from the middle to turn her pages. A lesson that shows no hand makes the wait fail
        // under the name given here.
        PlayUntil(() => IsShown("Spot"), "the hand", meanwhile: () => Tap(new Vector2(-500, -200)));
        // The navigator goes first.
        Play(0.5);
        Tap("Spot");
    }
}
