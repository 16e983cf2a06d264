/*
 * Marks a main quest as done and the UNIT tutorial as not had, then waits for the navigator on the
 * sample story map. One tap passes his message, and a second one on the marked spot must open the
 * shortcut dialog.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.worldstory;

/// <summary>The story's map, where a hand leads to what is new.</summary>
public class MenuLessonTests : GameTest
{
    [Fact]
    public void When_the_story_has_opened_something_a_hand_leads_to_the_menu()
    {
        new WorldStorySample().Show(Stage);
        App.core.playerVO.quests.Add(new() { quest_code = "code_quest_main_0101_50", reward_received_at = "2026/01/10 12:00:00" });
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.UNIT);
        PlayUntil(() => Stage.Root.GetBelow<NavigationMessageDialog>() != null, "the navigator");
        Play(1);
        Assert.Contains("強化", Find("MessageText").Get<Engine.Label>()!.Text);

        Tap(Vector2.Zero);
        Play(0.5);
        // The tap goes to wherever the spot lies, so the test holds no position of its own.
        Tap(Find("Spot").StagePosition);
        Play(0.5);

        Assert.True(IsShown("ShortcutDialog(Clone)"));
    }
}
