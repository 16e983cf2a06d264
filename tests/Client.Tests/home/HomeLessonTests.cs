/*
 * Checks the lessons at home: what the navigator says first, and which button the hand points to
 * afterwards. Lessons are made new by taking them out of the player's unlocked list before home
 * loads.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.home;

/// <summary>Home, where a hand leads to what is new.</summary>
public class HomeLessonTests : GameTest
{
    /// <summary>
    /// Where two lessons are unknown, the first is the one to be told: without GACHA and RAID4 the
    /// hand goes to SummonButton, not to the quests.
    /// </summary>
    [Theory]
    [InlineData("SummonButton", "ガチャで", KIND.GACHA, KIND.RAID4)]
    [InlineData("QuestListButton", "レイドバトル", KIND.RAID4, KIND.UNIT_WEAPON)]
    [InlineData("UnitButton", "手に入れた装備品", KIND.UNIT_WEAPON, KIND.TUTORIAL_FREE_QUEST_OPEN)]
    [InlineData("QuestListButton", "「ruz」", KIND.TUTORIAL_FREE_QUEST_OPEN)]
    public void The_first_thing_that_is_new_is_told_and_a_hand_shows_the_way(string button, string words, params KIND[] unknown)
    {
        SampleGame.LogIn();
        App.core.playerVO.unlocked_tutorials.RemoveAll(kind => unknown.Contains((KIND)kind));
        // Stands in the player's list before home loads, with a time at which its reward was
        // received.
        App.core.playerVO.quests.Add(
            new QuestVO { quest_code = TutorialDatas.TUTORIAL_RAID_CODE, reward_received_at = "2026/01/10 11:00:00" }
        );
        HomeSceneController.Load(login: false);
        PlayUntil(() => IsShown("NavigationMessageDialog(Clone)"), "the navigator");
        Play(1);
        var navigator = Assert.Single(Stage.Root.GetAllBelow<NavigationMessageDialog>());
        Assert.Contains(words, navigator.Node.Find("MessageText")!.Get<Engine.Label>()!.Text);

        // The hand comes after the message has been tapped away.
        Tap(Vector2.Zero);
        PlayUntil(() => IsShown("Spot"), "the hand");

        Assert.Equal(Find(button).StagePosition, Find("Spot").StagePosition);
        var hand = Find("HandPicture");
        // The stage has its origin in the middle, so its lower edge is at minus half the design
        // height.
        Assert.True(hand.ToStage(hand.Rect.Centre).Y > -Engine.Stage.DesignSize.Y / 2, "The hand lies below the screen.");
    }
}
