using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.worldstory;

/// <summary>The story's map where the fighters' rooms can be entered.</summary>
public class MenuLessonTests() : GameTest(Rooms)
{
    private static readonly string Rooms = Directory.CreateTempSubdirectory("rooms").FullName;

    static MenuLessonTests()
    {
        Directory.CreateDirectory(Path.Combine(Rooms, "scenes"));
        File.WriteAllText(Path.Combine(Rooms, "scenes", "Unit.txt"), "Node Unit");
    }

    [Fact]
    public void When_the_story_has_opened_something_a_hand_leads_to_the_menu()
    {
        new WorldStorySample().Show(Stage);
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.UNIT);
        PlayUntil(() => Stage.Root.GetBelow<NavigationMessageDialog>() != null, "the navigator");
        Play(0.5);
        Assert.Contains("強化", Find("MessageText").Get<Engine.Label>()!.Text);

        Tap(Vector2.Zero);
        Play(0.5);
        Tap(Find("Spot").StagePosition);
        Play(0.5);

        Assert.True(IsShown("ShortcutDialog(Clone)"));
    }
}
