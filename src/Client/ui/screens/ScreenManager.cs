using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Stacks full screens over a scene, each in its layer, and leads the header's return button from one to the one below.</summary>
public sealed partial class ScreenManager : Component
{
    public static ScreenManager instance => Stage.Only(ref field);

    public static bool isOpenAnyScreen => instance.screenStack.Count > 0;

    public static bool IsOpen<T>()
        where T : ScreenBase => instance.screenStack.Exists(static screen => screen is T);

    /// <summary>Closes the list of quests or towers that lies open beside the map.</summary>
    public static Action? quesstList => instance.questList;

    public Node behindHeaderParent => _behindHeaderParent;

    public Node infrontHeaderParent => _infrontHeaderParent;

    public Node mainCanvasParent => _mainCanvasParent;

    /// <summary>Where screens lie that a newer backdrop covers.</summary>
    public Node frontScreen => _frontScreen;

    /// <summary>Where dialogs lie that a newer backdrop covers.</summary>
    public Node frontDialog => _frontDialog;

    /// <param name="behindHeader">The header stays over the screen.</param>
    /// <param name="modalTapToClose">Not used: the screen itself tells.</param>
    /// <param name="needReturnStack">The header's return button closes the screen.</param>
    /// <param name="nonClear">The screen below stays visible.</param>
    /// <param name="backModal">Put a backdrop behind the screen.</param>
    public static void Open(
        ScreenBase screen,
        bool behindHeader = true,
        bool modalTapToClose = false,
        bool needReturnStack = true,
        bool nonClear = false,
        bool backModal = false
    )
    {
        var menu = SceneLoader.Instance.globalMenu;
        GlobalMenu.SetOpenRaidEarlierAction(CloseAllScreen);
        if (screen.StandsAlone)
            CloseAllScreen();
        bool isNight = DialogManager.instance.modalParent.HasActiveChild;
        if (!isOpenAnyScreen)
            instance.callBackReturnAction ??= SceneLoader.Instance.CurrentAction;
        instance.Push(screen, nonClear);
        if (backModal)
            CreateModal(screen);
        else
            HoldTaps(screen);
        if (!isNight && screen.Backdrop != null)
            screen.Backdrop.FadeIn();
        bool onMainCanvas = screen.LiesOnMainCanvas;
        if (onMainCanvas)
            HideBackdrops();
        screen.Node.MoveTo(onMainCanvas ? instance._mainCanvasParent : instance.Layer(behindHeader));
        // Below the front layers, so that the header stays over it.
        if (onMainCanvas)
            screen.Node.Index = instance._frontScreen.Index;
        menu.ChangeHedarCanvas(onMainCanvas || !behindHeader);
        screen.Open();
        if (needReturnStack)
            SceneLoader.Instance.SetOnClickReturnButtonAction(screen.onReturnClick);
    }

    /// <summary>Loads what the screen needs under the veil, then opens it.</summary>
    public static void LoadAssetAndOpen(IReadOnlyCollection<string> pathList, ScreenBase screen, bool behindHeader, bool animation = false)
    {
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        screen.Node.Active = false;
        loader.LoadAssetBundlesAsync(pathList, _ =>
        {
            loader.HideHTTPConnectionModal();
            Open(screen, behindHeader, backModal: true);
        });
    }

    /// <summary>Closes the top screen and shows the one below.</summary>
    public static void Return() => instance.CloseNewest();

    /// <summary>Closes a screen wherever it lies: what was opened over it stays.</summary>
    public static void Close(ScreenBase screen)
    {
        if (ReferenceEquals(instance.currentScreen, screen))
        {
            Return();
            return;
        }
        screen.RemoveBackdrop();
        screen.Close();
        instance.screenStack.RemoveAll(open => ReferenceEquals(open, screen));
    }

    /// <summary>The screen that lies so many places below the top one.</summary>
    public static ScreenBase? GetPreScreen(int returnNum)
    {
        var open = instance.screenStack;
        return returnNum < open.Count ? open[^(returnNum + 1)] : null;
    }

    /// <summary>Closes all screens but the newest, with what they bring back as they close: it would lie over that one.</summary>
    public static void ClearAllPreScreenStacks()
    {
        var open = instance.screenStack;
        if (open.Count < 2)
            return;
        DialogManager.RemoveHidden();
        while (open.Count > 1)
        {
            open[0].RemoveBackdrop();
            open[0].Close();
            open.RemoveAt(0);
        }
        instance.questList?.Invoke();
        SceneLoader.Instance.SetOnClickReturnButtonAction(open[0].onReturnClick);
    }

    public static void SetQuestList(Action? questList) => instance.questList = instance.callBackReturnAction = questList;

    /// <summary>
    /// Names what the return button does when the last screen has closed, also before the first one opens: otherwise what it did then. Unless forced,
    /// only where nothing is named yet.
    /// </summary>
    public void SetCallBackReturnAction(Action? returnAction, bool forceChange = false)
    {
        if (forceChange || callBackReturnAction is null)
            callBackReturnAction = returnAction;
    }

    /// <summary>Runs once, when a screen that closes all others is left.</summary>
    public void SetCloseScreenAction(Action? returnAction) => callBackCloseAction = returnAction;

    private readonly List<ScreenBase> screenStack = [];
    private ScreenBase? currentScreen;
    private Action? callBackReturnAction;
    private Action? callBackCloseAction;
    private Action? questList;

    [Bound]
    private Node _behindHeaderParent = null!;

    [Bound]
    private Node _infrontHeaderParent = null!;

    [Bound]
    private Node _mainCanvasParent = null!;

    [Bound]
    private Node _frontScreen = null!;

    [Bound]
    private Node _frontDialog = null!;

    private Node Layer(bool behindHeader) => behindHeader ? _behindHeaderParent : _infrontHeaderParent;

    private void Push(ScreenBase screen, bool nonClear)
    {
        int place = screenStack.FindIndex(open => open.GetType() == screen.GetType() && open.Node.Name == screen.Node.Name);
        if (place >= 0)
        {
            var replaced = screenStack[place];
            if (!ReferenceEquals(currentScreen, replaced))
                HideCurrent(nonClear);
            screenStack[place] = screen;
            screen.visible = true;
            // Nobody could close it any more, and its backdrop would catch all taps for good.
            if (!ReferenceEquals(replaced, screen) && replaced != null)
            {
                replaced.RemoveBackdrop();
                replaced.Dispose();
            }
        }
        else
        {
            HideCurrent(nonClear);
            screenStack.Add(screen);
        }
        currentScreen = screen;
    }

    private void HideCurrent(bool nonClear)
    {
        if (currentScreen != null && !nonClear)
            currentScreen.visible = false;
    }

    private void CloseNewest()
    {
        var loader = SceneLoader.Instance;
        // A story that is being fetched is none of the screen's: without it the veil would stay.
        if (currentScreen != null && StoryManager.Instance.CurrentState == StoryManager.State.None)
            loader.CancelSince(currentScreen.WishesBefore);
        if (currentScreen != null && currentScreen.StandsAlone)
        {
            CloseAllScreen();
            var closed = callBackCloseAction;
            callBackCloseAction = null;
            closed?.Invoke();
            return;
        }
        if (currentScreen != null)
        {
            var closing = currentScreen;
            Stage.CallEach(closing.onBeforeReturn);
            closing.RemoveBackdrop();
            closing.Close();
            screenStack.RemoveAll(screen => ReferenceEquals(screen, closing));
        }
        if (screenStack.Count == 0)
        {
            currentScreen = null;
            // Once: whoever goes back again is led by the list that lies open, if one does.
            loader.SetOnClickReturnButtonAction(callBackReturnAction ?? questList);
            callBackReturnAction = null;
            loader.globalMenu.OpenHeader();
        }
        else
        {
            currentScreen = screenStack[^1];
            currentScreen.visible = true;
            loader.globalMenu.OpenHeader();
            loader.SetOnClickReturnButtonAction(currentScreen.onReturnClick);
        }
        loader.globalMenu.PlaceHeader();
    }
}
