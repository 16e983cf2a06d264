namespace Orvane.SceneController;

public sealed partial class GlobalMenu
{
    /// <summary>Runs before the window for raids opens.</summary>
    public static void SetOpenRaidEarlierAction(Action? action) => OpenRaidEarlierAction = action;

    /// <summary>Runs after it: the map's quest list makes room.</summary>
    public static void SetOpenRaidEarlierQuestListAction(Action? action) => OpenRaidEarlierQuestListAction = action;

    /// <summary>Closes what would lie over it.</summary>
    internal static void MakeRoomForRaids()
    {
        OpenRaidEarlierAction?.Invoke();
        CloseQuestList();
    }

    /// <summary>It hangs beside the header and would lie over a page that opens on the map. Under a screen it waits.</summary>
    internal static void CloseQuestList()
    {
        if (!ScreenManager.isOpenAnyScreen)
            OpenRaidEarlierQuestListAction?.Invoke();
    }

    private static Action? OpenRaidEarlierAction;
    private static Action? OpenRaidEarlierQuestListAction;
}
