/*
 * Shows the list of raid rooms through the shared instance of its screen, which each state
 * initializes again with makeRaid on. Just "times" asks for best times, "filter" opens its balloon
 * after the list is set up, and "hosting" needs nothing more.
 */
using Scenes.Raid;

namespace Orvane.Tools;

/// <summary>The list of rooms that the battle of the alliances leads to.</summary>
public sealed class RaidMatchingListScreenSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["hosting", "times", "filter"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        RaidMatchingListScreen.instace.Initialize("", makeRaid: false, setFirstPositionAtQuestCode: false, isShowBestTime: false);
    }

    public void Enter(Stage stage, string state)
    {
        bool isBestTime = state == "times";
        RaidMatchingListScreen.instace.Initialize("", makeRaid: true, setFirstPositionAtQuestCode: false, isBestTime);
        if (state == "filter")
            stage.Root.GetBelow<RaidFilterBalloon>()!.Show();
    }
}
