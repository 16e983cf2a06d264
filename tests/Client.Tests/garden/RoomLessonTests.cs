/*
 * Plays the room's lesson to its end while the player keeps leaving it, then checks which
 * furniture is left. MoveIn grants him the other lessons on the server, and Enter restarts the
 * game, logs in and loads his garden. From there the loop calls GoOn each turn and, on every
 * eighth, either starts the game anew or does what is asked with Act.
 */
using Client.Tests.ways;
using LocalServer.Players;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Client.Tests.garden;

/// <summary>The first visit of one's own room, done as one is shown.</summary>
public class RoomLessonTests : GuidedWayTest
{
    private const TutorialDatas.KIND lesson = TutorialDatas.KIND.ROOM;

    [Fact]
    public void Whoever_leaves_in_a_lesson_at_a_word_and_at_a_hand_still_comes_to_a_tidy_floor_and_a_first_shelf()
    {
        MoveIn();
        // Holds the first eight characters of each guidance at which he has left. Add is true only
        // once for each, so he leaves there once and acts the next time. It is tested last, so a
        // step met outside the garden isn't used up.
        var left = new HashSet<string>();
        for (int i = 0; i < 100_000 && !TutorialDatas.HasHad(lesson); i++)
        {
            GoOn();
            if (i % 8 != 0 || !MayAct)
                continue;
            if (Guidance() is { } step && SceneLoader.Instance.currentSceneName == SceneName.Garden && left.Add(step[..8]))
                Enter();
            else
                Act();
        }
        if (!TutorialDatas.HasHad(lesson))
            FailStuck($"at {Guidance()}");
        var room = App.core.gardenVOs[0].objects;
        Assert.Contains(room, static piece => piece.garden_object_code == "code_furniture_0107_09");
        Assert.Equal(2, room.Count(static piece => piece.garden_object_code == "code_furniture_0201_03"));
    }

    protected override void GoOnFrom(string scene) { }

    /// <summary>He has had all lessons but this one.</summary>
    private void MoveIn()
    {
        LogIn();
        PlayUntil(static () => App.core.playerVO is { isFirst: true } && App.core.unitVOs.Count > 0);
        // The client has already loaded his old lessons, so the Enter that follows is needed to
        // bring in the new ones.
        OnServer(static records =>
            records
                .All<Player>()
                .ForEach(static player =>
                    player.UnlockedTutorials = [.. Enumerable.Range(1, 250).Where(static kind => kind != (int)lesson)]
                )
        );
        Enter();
    }

    private void Enter()
    {
        StartAgain();
        LogInAndWait();
        GardenSceneController.LoadMyGarden();
        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.Garden);
    }
}
