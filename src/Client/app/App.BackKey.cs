using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Shared;

namespace Orvane.Core;

// The back key closes what lies on top, or asks whether to leave the game.
public sealed partial class App
{
    /// <summary>Lets the open screen or dialog answer the back key itself, before those that lie below; null takes it from all.</summary>
    public static void SetAndroidBackAction(Action? action)
    {
        if (action is null)
        {
            backActions.Clear();
            return;
        }
        DropAndroidBackAction(action);
        backActions.Add(new(action, [.. DialogManager.dialogBaseCollection]));
    }

    /// <summary>Gives the back key back to whoever answered it before.</summary>
    public static void DropAndroidBackAction(Action action) => backActions.RemoveAll(answer => answer.Act == action);

    /// <summary>The veil takes the back key's power away while it is shown.</summary>
    public static void SetPossibleAndroidBackAction(bool possible) => possibleAndroidBackAction = possible;

    /// <summary>How long ago the last press was that counted. A device clock that is set back would lock the key.</summary>
    public TimeSpan pastTime => ForwardNow - prevPushEscapeTime;

    public void ClickAndroidEscapeButton()
    {
        if (pastTime < escapeButtonLockTime)
            return;
        prevPushEscapeTime = ForwardNow;
        if (StoryManager.Instance.FoldUp())
            return;
        bool isGuarded =
            !possibleAndroidBackAction
            || SceneLoader.Instance.isLoading
            || CanvasModal.Instance.IsTapGuard()
            || StoryManager.Instance.IsStoryPlaying;
        if (isGuarded || Button.Held != null || MyButton.OtherPressed)
            return;
        // A lesson goes on to its end.
        if (TutorialPlayer.instance.isLeading)
            return;
        if (Front is var front && front != null && front.GetAllBelow<IUnfolds>().Exists(static small => small.FoldUp()))
            return;
        if (DialogManager.IsAnyInSight)
            (AnswerOverDialogs ?? DialogManager.TapBeside)();
        else if (SceneLoader.Instance.globalMenu.IsChatOpen)
            SceneLoader.Instance.globalMenu.CloseChatWindow();
        else if (androidBackAction is not null)
            androidBackAction();
        else if (SceneLoader.Instance.GetCurrentController() is var scene && scene != null && scene.TakeBackKey())
            return;
        else if (FoldUpScene())
            return;
        else if (SceneLoader.CanClickReturn())
            SceneLoader.Instance.InvokeOnClickReturnButton();
        else if (SceneLoader.Instance.currentSceneName is SceneName.Home or SceneName.TapStart)
            AskToLeave();
    }

    /// <summary>What lies on top: a dialog, the chat, a screen or the scene.</summary>
    public static Node? Front =>
        DialogManager.IsAnyInSight ? DialogManager.instance.GetTopDialog()
        : SceneLoader.Instance.globalMenu.OpenChat is var chat && chat != null ? chat
        : ScreenManager.isOpenAnyScreen ? ScreenManager.GetPreScreen(0)!.Node
        : SceneLoader.Instance.GetCurrentController() is var scene && scene != null ? scene.Node
        : null;

    /// <summary>What the player has unfolded in the scene itself closes before he leaves it; a screen that lies over it comes first.</summary>
    private static bool FoldUpScene()
    {
        var scene = SceneLoader.Instance.GetCurrentController();
        return !ScreenManager.isOpenAnyScreen && scene != null && scene.FoldUp();
    }

    private static readonly TimeSpan escapeButtonLockTime = TimeSpan.FromMilliseconds(200);

    private static bool possibleAndroidBackAction;

    /// <summary>Those who want to answer the back key; the last one does.</summary>
    private static readonly List<BackAnswer> backActions = [];

    /// <param name="Below">The dialogs that were open when he asked for the key: he lies over them.</param>
    private sealed record BackAnswer(Action Act, DialogBase[] Below);

    /// <summary>Whoever has gone without a word answers no more.</summary>
    private static BackAnswer? LastAnswer
    {
        get
        {
            backActions.RemoveAll(static answer => answer.Act.Target is Component gone && gone == null);
            return backActions.LastOrDefault();
        }
    }

    private static Action? androidBackAction => LastAnswer?.Act;

    /// <summary>Null when the newest dialog has come over whoever would answer otherwise.</summary>
    private static Action? AnswerOverDialogs
    {
        get
        {
            if (LastAnswer is not { } last)
                return null;
            var newest = DialogManager.Newest;
            var host = last.Act.Target is Component owner ? DialogManager.HostOf(owner) : null;
            // A page may lie where the dialogs do without being one.
            bool isOnTop = newest == null || (host != null ? ReferenceEquals(host, newest) : last.Below.Contains(newest));
            return isOnTop ? last.Act : null;
        }
    }

    private DateTimeOffset prevPushEscapeTime;

    private static void AskToLeave() =>
        DialogManager.Open(
            YesNoDialog.Build("確認", "ゲームを終了します。よろしいですか？", Stage.Current.Leave, null, "終了する", "戻る")
        );
}
