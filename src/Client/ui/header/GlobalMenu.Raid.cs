namespace Orvane.SceneController;

public sealed partial class GlobalMenu
{
    /// <summary>Runs before the window for raids opens.</summary>
    public static void SetOpenRaidEarlierAction(Action? action) => OpenRaidEarlierAction = action;

    /// <summary>Runs after it: the map's quest list makes room, and an event's tower shows its first view.</summary>
    public static void SetOpenRaidEarlierQuestListAction(Action? action) => OpenRaidEarlierQuestListAction = action;

    /// <summary>Closes what would lie over it.</summary>
    internal static void MakeRoomForRaids()
    {
        OpenRaidEarlierAction?.Invoke();
        OpenRaidEarlierQuestListAction?.Invoke();
    }

    /// <summary>The map's hangs beside the header and would lie over a page that opens there. Under a screen it waits.</summary>
    internal static void CloseQuestList()
    {
        if (!ScreenManager.isOpenAnyScreen)
            ScreenManager.quesstList?.Invoke();
    }

    private static Action? OpenRaidEarlierAction;
    private static Action? OpenRaidEarlierQuestListAction;
}
