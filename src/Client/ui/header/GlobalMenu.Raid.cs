using Orvane.Core;

namespace Orvane.SceneController;

public sealed partial class GlobalMenu
{
    /// <summary>Runs before the window for raids opens.</summary>
    public static void SetOpenRaidEarlierAction(Action? action) => SceneLoader.Instance.globalMenu.openRaidEarlierAction = action;

    /// <summary>Runs after it: the map's quest list makes room, and an event's tower shows its first view.</summary>
    public static void SetOpenRaidEarlierQuestListAction(Action? action) =>
        SceneLoader.Instance.globalMenu.openRaidEarlierQuestListAction = action;

    /// <summary>Closes what would lie over it.</summary>
    internal static void MakeRoomForRaids()
    {
        var menu = SceneLoader.Instance.globalMenu;
        menu.openRaidEarlierAction?.Invoke();
        menu.openRaidEarlierQuestListAction?.Invoke();
    }

    /// <summary>The map's hangs beside the header and would lie over a page that opens there. Under a screen it waits.</summary>
    internal static void CloseQuestList()
    {
        if (!ScreenManager.isOpenAnyScreen)
            ScreenManager.quesstList?.Invoke();
    }

    private Action? openRaidEarlierAction;
    private Action? openRaidEarlierQuestListAction;
}
