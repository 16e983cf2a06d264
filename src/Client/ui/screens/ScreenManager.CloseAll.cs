using Orvane.Core;

namespace Orvane.SceneController;

public sealed partial class ScreenManager
{
    /// <summary>Closes every screen in every layer, with the backdrops.</summary>
    public static void CloseAllScreen()
    {
        var menu = SceneLoader.Instance.globalMenu;
        // Dialogs that made room for a screen come back when it closes: their backdrops will be gone.
        DialogManager.RemoveHidden();
        bool closed = false;
        foreach (
            var layer in new[]
            {
                instance._behindHeaderParent,
                instance._infrontHeaderParent,
                instance._mainCanvasParent,
                instance._frontDialog,
                instance._frontScreen,
            }
        )
        // A copy of each layer: screens take others along when they close.
        foreach (var screen in ScreensIn(layer))
        {
            closed = true;
            Stage.CallEach(screen.Close);
        }
        if (ParkQuestList(menu))
            closed = true;
        DialogManager.ClearBackdrops();
        menu.ResetModal();
        instance.screenStack.Clear();
        instance.currentScreen = null;
        if (!closed)
            return;
        // Some of them hide it until they have done what they are for.
        SceneLoader.Instance.ShowHeader();
        // The next scene has a way back of its own.
        SceneLoader.Instance.SetOnClickReturnButtonAction(
            SceneLoader.Instance.IsSwitching ? null : instance.callBackReturnAction ?? instance.questList
        );
        instance.callBackReturnAction = null;
    }

    private static List<ScreenBase> ScreensIn(Node layer)
    {
        var screens = new List<ScreenBase>();
        foreach (var child in layer.Children)
            if (child.Has<ScreenBase>(out var screen))
                screens.Add(screen);
        return screens;
    }

    /// <summary>An open list of quests or towers that a backdrop had covered goes back beside the header.</summary>
    private static bool ParkQuestList(GlobalMenu menu)
    {
        Node? list = null;
        foreach (var child in instance._frontScreen.Children)
            if (child.Name is "QuestList(Clone)" or "TowerList(Clone)")
                list = child;
        if (list == null)
            return false;
        list.MoveTo(menu.DialogHolder);
        instance.questList?.Invoke();
        return true;
    }
}
