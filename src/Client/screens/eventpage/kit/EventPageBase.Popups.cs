using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home.Achievement;

namespace Scenes.EventPage;

// One thing at a time lies over the page. When it closes, it asks for the page's first view, which may have the next one ready.
public abstract partial class EventPageBase
{
    /// <param name="isShowHeader">The header stays over the screen.</param>
    public void ChangePopupScreenState(ScreenBase screen, bool isShowHeader)
    {
        (this.screen, this.isShowHeader) = (screen, isShowHeader);
        EnterPopupScreen();
    }

    public void ChangePopupWindowState(DialogBase window)
    {
        if (this == null)
        {
            window.Node.Destroy();
            return;
        }
        if (this.window != null && this.window.Node.Parent == Node)
            this.window.Node.Destroy();
        this.window = window;
        // Until its turn comes it belongs to the page: whoever leaves first leaves it too.
        window.Node.MoveTo(Node);
        EnterPopupWindow();
        // A mission that leads elsewhere takes its window along without a word: the page is in that state already, and nothing else is open.
        if (window.Node.Parent == Node && !DialogManager.isOpenAnyDialog)
            OpenWindow();
    }

    /// <summary>Says why something can't be done now.</summary>
    public void Refuse(string reason) => ChangePopupWindowState(ConfirmDialog.Build("確認", reason, ChangeTopState, "決定"));

    /// <summary>Explains the event. It comes by itself once.</summary>
    public void ShowTutorialPopup()
    {
        var dialog = Dialogs.New<EventPageTutorialDialog>();
        dialog.ComesByItself = eventStatusData.tutorial_view_flg_num == (int)EventStatus.eViewFlgNum.NONE;
        eventStatusData.tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        EventStatus.Instance.Save();
        dialog.Initialize(masterVO, ChangeTopState, isVote: false);
        ChangePopupWindowState(dialog);
    }

    /// <param name="closed">Follows the film.</param>
    /// <param name="teamCode">Plays the variant for that team.</param>
    public void PlayMovie(Action? closed = null, string teamCode = "")
    {
        var film = Dialogs.New<EventPageMovieScreen>();
        film.Initialize(masterVO, closeButtonFlg: true, closed ?? OpenHeaderAndTop, teamCode);
        SceneLoader.Instance.globalMenu.CloseHeader();
        ChangePopupScreenState(film, isShowHeader: false);
    }

    public void ShowAchievements() =>
        App.proxy.achievementProxy.LoadAchievements(() =>
        {
            if (this == null)
                return;
            App.core.badgeVO?.UpdateAchievement();
            var window = Dialogs.New<MainAchievementWindow>();
            window.Initialize(ChangeTopState, MainAchievementWindow.MENU.EVENT);
            ChangePopupWindowState(window);
        });

    protected void OpenHeaderAndTop()
    {
        SceneLoader.Instance.globalMenu.OpenHeader();
        ChangeTopState();
    }

    /// <summary>Goes to the state whose steps are <see cref="OpenScreen"/> and <see cref="ForgetScreen"/>.</summary>
    protected abstract void EnterPopupScreen();

    /// <summary>Goes to the state whose steps are <see cref="OpenWindow"/> and <see cref="ForgetWindow"/>.</summary>
    protected abstract void EnterPopupWindow();

    protected void OpenScreen()
    {
        if (screen == null)
        {
            ChangeTopState();
            return;
        }
        Ground.StopBGAnimation();
        screen.Node.Active = true;
        ScreenManager.Open(screen, behindHeader: isShowHeader, backModal: true);
    }

    protected void ForgetScreen()
    {
        screen = null;
        SceneLoader.Instance.globalMenu.ChangeHedarCanvas(true);
    }

    protected void OpenWindow()
    {
        if (window == null)
            ChangeTopState();
        else
            DialogManager.Open(window);
    }

    protected void ForgetWindow() => window = null;

    private ScreenBase? screen;
    private bool isShowHeader;
    private DialogBase? window;
}
