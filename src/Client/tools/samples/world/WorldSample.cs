/*
 * Opens the world map and brings it to a state. Show logs in, prepares the global menu and loads
 * the map without a quest. Enter loads it again with a quest code, except for "away", which drags
 * the map that is there. Steps that take several frames run as routines on SceneLoader.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>The map of the first world, the quests of one of its areas, and one of them.</summary>
public sealed class WorldSample : ISample
{
    public IReadOnlyList<string> States => ["area", "event", "quest", "missions", "away"];

    public void Show(Stage stage)
    {
        SceneLoader.Instance.globalMenu.Initialize(SampleGame.LogIn());
        Open("");
    }

    public void Enter(Stage stage, string state)
    {
        if (state == "away")
        {
            SceneLoader.Instance.StartRoutine(DragAway(stage.Pointer));
            return;
        }
        if (state == "event")
        {
            // Added before the map is loaded, so that the load already finds the stories of all
            // events seen.
            App.core.playerVO.seen_story_codes.AddRange(MasterVO.Instance.event_masters.SelectMany(static row => row.eventStoryCodes));
            Open("code_quest_event_0001_01");
            return;
        }
        Open("code_quest_free_0102_01");
        if (state == "missions")
            stage.Root.GetBelow<QuestInfoScreenContainer>()!.Open("code_quest_challenge_0103_01", viewjoin: true, null, null);
        if (state == "quest")
            SceneLoader.Instance.StartRoutine(ChooseFirst(stage));
    }

    /// <summary>To the other end: pointers lead back to what asks for the player.</summary>
    private static IEnumerator<Wait> DragAway(Pointer pointer)
    {
        pointer.Wheel(5);
        yield return Wait.Frame;
        // The drag runs from 400 over 0 to -400. Each step has a frame of its own, so that code
        // which looks at the pointer once a frame meets the press, the moves and the release in
        // turn.
        pointer.Down(new(dragWay, 0));
        yield return Wait.Frame;
        pointer.Move(new(0, 0));
        yield return Wait.Frame;
        pointer.Move(new(-dragWay, 0));
        yield return Wait.Frame;
        pointer.Up(new(-dragWay, 0));
    }

    private const float dragWay = 400;

    /// <summary>The list comes when its place is loaded.</summary>
    private static IEnumerator<Wait> ChooseFirst(Stage stage)
    {
        WorldQuestListItem? first = null;
        // The condition itself sets the row, so it is not null once the wait is over. Without any
        // row the routine goes on waiting.
        yield return Wait.Until(() =>
        {
            var list = stage.Root.GetBelow<WorldQuestScrollView>();
            first = list == null ? null : list.Node.GetBelow<WorldQuestListItem>();
            return first != null;
        });
        first!.OnClick();
    }

    /// <summary>
    /// Only a real quest code passes true as the fourth argument; the empty one from Show passes
    /// false.
    /// </summary>
    private static void Open(string quest) => WorldSceneController.LoadWithOpenQuest(null, quest, false, quest.Length > 0, false, false, 1);
}
