using Orvane.Core;

namespace Orvane.SceneController;

public sealed partial class GlobalMenu
{
    /// <summary>Make room before the window for raids opens; the second follows the first.</summary>
    public Action? OpenRaidEarlierAction { get; private set; }

    public Action? OpenRaidEarlierQuestListAction { get; private set; }

    /// <summary>Runs before the window for raids opens.</summary>
    public static void SetOpenRaidEarlierAction(Action? action) => SceneLoader.Instance.globalMenu.OpenRaidEarlierAction = action;

    /// <summary>Runs after it: the map's quest list makes room, and an event's tower shows its first view.</summary>
    public static void SetOpenRaidEarlierQuestListAction(Action? action) =>
        SceneLoader.Instance.globalMenu.OpenRaidEarlierQuestListAction = action;

    /// <summary>Closes what would lie over it.</summary>
    internal static void MakeRoomForRaids()
    {
        var menu = SceneLoader.Instance.globalMenu;
        menu.OpenRaidEarlierAction?.Invoke();
        menu.OpenRaidEarlierQuestListAction?.Invoke();
    }

    /// <summary>The map's hangs beside the header and would lie over a page that opens there. Under a screen it waits.</summary>
    internal static void CloseQuestList()
    {
        if (!ScreenManager.isOpenAnyScreen)
            ScreenManager.quesstList?.Invoke();
    }
}
