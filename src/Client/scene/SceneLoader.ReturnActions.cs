using Orvane.SceneController;

namespace Orvane.Core;

// Where the header's return button leads: each scene that is left tells how to come back to it.
public sealed partial class SceneLoader
{
    /// <summary>How to come back to a scene.</summary>
    /// <param name="index">The higher, the later the scene was left.</param>
    public sealed record ReturnAction(int index, Action action);

    /// <summary>By the name of the scene, in the order in which they were left.</summary>
    public OrderedDictionary<string, ReturnAction> returnActionDic { get; } = [];

    /// <summary>
    /// A screen or scene has set its own return action since the switch began. One that goes with the old scene takes it back: the next scene would be
    /// without any.
    /// </summary>
    public bool isSettingReturnAction { get; private set; }

    /// <summary>The return button began the switch that is under way; the scene that it leaves is not to be returned to.</summary>
    public bool isClickReturn { get; private set; }

    /// <summary>What a screen or scene has set last.</summary>
    public Action? CurrentAction { get; private set; }

    /// <summary>The header is there and shows its return button.</summary>
    public static bool CanClickReturn() => Instance.globalMenu.headerGO.ActiveInTree && Instance.globalMenu.isRetrunVisible;

    /// <summary>Sets what the header's return button does. With none, it leads to the scene that was left last.</summary>
    public void SetOnClickReturnButtonAction(Action? screenBackAction)
    {
        CurrentAction = screenBackAction;
        isSettingReturnAction = screenBackAction is not null;
        if (screenBackAction is not null)
        {
            globalMenu.SetOnClickReturnButton(screenBackAction);
            return;
        }
        var controller = GetCurrentController();
        bool leadsSomewhere =
            !ScreenManager.isOpenAnyScreen && (returnActionDic.Count > 0 || (controller != null && controller.ableToReturnButton));
        globalMenu.SetOnClickReturnButton(leadsSomewhere ? ReturnTo(LastReturnAction()) : null);
    }

    /// <summary>Returns to the scene that was left last, as the quest list's close button does.</summary>
    public void ReturnActionPlay() => (LastReturnAction() ?? LoadDefaultScene)();

    /// <summary>Presses the header's return button.</summary>
    public void InvokeOnClickReturnButton() => globalMenu.InvokeOnClickReturnButton();

    private static readonly HashSet<string> neverReturnedTo = [SceneName.InfluenceSelectedTeam, SceneName.World];

    private Action ReturnTo(Action? last) =>
        () =>
        {
            // For a new player the story is all there is: nothing lies behind it.
            if (last is null && !GlobalMenu.MayLeaveStory())
                return;
            isClickReturn = true;
            (last ?? LoadDefaultScene)();
        };

    // Of two with the same index the later one counts.
    private Action? LastReturnAction() => returnActionDic.Values.Reverse().MaxBy(entry => entry.index)?.action;

    private void RecordReturnAction(SceneControllerBase? leaving, string newSceneName)
    {
        var action = isClickReturn || leaving == null ? null : leaving.returnThisScene;
        isClickReturn = false;
        returnActionDic.Remove(newSceneName);
        if (leaving == null)
            return;
        string name = leaving.Node.Name;
        returnActionDic.Remove(name);
        if (action is not null && !neverReturnedTo.Contains(name))
            returnActionDic[name] = new(returnActionDic.Count + 1, action);
    }

    private static void LoadDefaultScene() => App.LoadDefaultScene(false, false);
}
