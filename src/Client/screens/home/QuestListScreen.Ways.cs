/*
 * Sends taps on the quest cards to their places through Ways.Open. The story, kizuna, free and
 * slope cards run onClick afterwards whatever Ways.Open returns, the raid card passes
 * onReturnClick as its leave action, and the score attack and event cards do neither.
 */
using Orvane.Core;
using Scenes.EventPage;

namespace Scenes.Home;

// Where each card leads.
public sealed partial class QuestListScreen
{
    public void OnClick() => onClick?.Invoke();

    public void OnClickReturn() => onReturnClick();

    public void OnClickMain()
    {
        // Without a chapter no way is opened, yet OnClick still runs below.
        if (chapterMasterVO is { } chapter)
            Ways.Open(Place.Story, $"{chapter.episode}");
        OnClick();
    }

    public void OnClickKizuna()
    {
        Ways.Open(Place.SubStories);
        OnClick();
    }

    public void OnClickFree()
    {
        Ways.Open(Place.FreeQuests);
        OnClick();
    }

    public void OnClickRaid() => Ways.Open(Place.RaidRooms, leave: onReturnClick);

    /// <summary>To the score attack.</summary>
    public void OnClickPvP() => Ways.Open(Place.ScoreAttack);

    public void OnClickEvent() => Ways.Open(Place.Events);

    public void OnClickPrevEvent() => Ways.Open(Place.Events, EventsWay.past);

    public void OnClickSlope()
    {
        Ways.Open(Place.Slope);
        OnClick();
    }
}
