using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core.Tutorial;

/// <summary>Gives the navigator's lessons, and keeps what the screens share about the lesson that runs.</summary>
public sealed partial class TutorialPlayer : Component
{
    public static TutorialPlayer instance => Stage.Only(ref field);

    /// <summary>The steps by which a screen leads the player itself.</summary>
    public TutorialDatas.KIND playingKind;
    public int playingStep;

    /// <summary>Lesson dialogs that are still to come.</summary>
    public int waitingFlg;

    public bool playingTutorialDialog;
    public bool playingTutorialBattle;
    public bool playingTutorialGacha { get; set; }

    /// <summary>The player's own parties while he fights with a lent one.</summary>
    public List<PartyVO> parties = [];

    /// <summary>Holds taps while it is shown.</summary>
    public Node tapLock => _tapLock;

    /// <summary>Points at something in a scene.</summary>
    public TutorialModalManager modal => _modalManager;

    /// <summary>Points at something in a dialog.</summary>
    public TutorialModalManager dialogmodal => _dialogModalManager;

    /// <summary>A lesson is being told.</summary>
    public bool playing => _window.Active;

    /// <summary>Tells what the lesson is about, in a window that lies over all others.</summary>
    public Label Title => _title;

    public bool isPlaying => isBusy || modal.AllModalActiveCheck;

    public bool isModalActive => modal.AllModalActiveCheck || dialogmodal.AllModalActiveCheck;

    /// <summary>The player is shown a way that the back key would lead him off.</summary>
    public bool isLeading =>
        playing
        || isPlaying
        || isModalActive
        || tapLock.Active
        || playingTutorialDialog
        || playingTutorialGacha
        || SceneLoader.Instance.currentSceneName is SceneName.PlayerSetName
        || (playingTutorialBattle && SceneLoader.Instance.currentSceneName is SceneName.SoloBattle);

    /// <param name="firstTrigger">The game began it, not the list of lessons: one that is done runs only its end.</param>
    /// <param name="endStep">The last step to tell; none for all of them.</param>
    /// <param name="kindUpdate">The server hears of it; otherwise the caller tells it himself.</param>
    /// <param name="isFreeQuestTutorial">Somebody else speaks in the quests that teach.</param>
    /// <param name="doReleaseMemory">Its pictures are forgotten. Where lesson follows lesson they are kept.</param>
    public void Play(
        TutorialDatas.KIND kind,
        bool firstTrigger,
        Action? onStart = null,
        Action? onEnd = null,
        int startStep = 0,
        int endStep = 0,
        bool kindUpdate = true,
        bool isFreeQuestTutorial = false,
        bool doReleaseMemory = true
    )
    {
        var all = TutorialDatas.kindToStepList[kind];
        if (all.Count == 0 || firstTrigger && TutorialDatas.HasHad(kind))
        {
            onEnd?.Invoke();
            return;
        }
        StopRoutines();
        Clear();
        (this.kind, this.onEnd, isFirst, this.doReleaseMemory) = (kind, onEnd, firstTrigger, doReleaseMemory);
        onStart?.Invoke();
        _window.Active = true;
        _title.Text = TutorialDatas.kindToTitle.GetValueOrDefault(kind, "");
        _navigator.Show(isFreeQuestTutorial);
        // Who has no name yet can't leave before he has chosen one.
        _closeButton.Active = kind != TutorialDatas.KIND.NAME;
        StartRoutine(Teach(all[startStep..(endStep < 1 ? all.Count : endStep + 1)], firstTrigger && kindUpdate));
    }

    /// <summary>A tap shows the whole message; the next one leads on.</summary>
    public void OnClick()
    {
        if (isBusy)
            return;
        // Where the game's time stands still, no short message would go by itself.
        ShortMessage.Hide();
        _messager.OnClick();
    }

    /// <summary>Whoever leaves a lesson early has had it.</summary>
    public void OnClickCloseButton()
    {
        if (isBusy)
            return;
        if (isFirst)
            App.proxy.tutorialProxy.Show((int)kind);
        Close();
    }

    public void Close()
    {
        StopRoutines();
        Clear();
        SceneLoader.Instance.globalMenu.UpdateTutorialButtonActive(SceneLoader.Instance.currentSceneName);
        var ended = onEnd;
        onEnd = null;
        ended?.Invoke();
    }

    /// <summary>Keeps the player's own parties, each in its place.</summary>
    public void SetParties(List<PartyVO> own)
    {
        foreach (var party in own)
        {
            parties.RemoveAll(kept => kept.kind == party.kind && kept.index == party.index);
            parties.Insert(Math.Min(party.index, parties.Count), party);
        }
    }

    public void UnSetParties() => parties = [];

    /// <summary>The way back to the title: nobody hears of it.</summary>
    public void ForceStop()
    {
        StopRoutines();
        onEnd = null;
        Clear();
        (playingKind, playingStep, waitingFlg) = (TutorialDatas.KIND.NONE, 0, 0);
        playingTutorialDialog = playingTutorialBattle = playingTutorialGacha = false;
        tapLock.Active = false;
        UnSetParties();
        modal.ForceStop();
        dialogmodal.ForceStop();
    }

    [Bound]
    private TutorialModalManager _modalManager = null!;

    [Bound]
    private TutorialModalManager _dialogModalManager = null!;

    [Bound]
    private Node _tapLock = null!;

    [Bound]
    private Node _window = null!;

    [Bound]
    private Label _title = null!;

    [Bound]
    private NavigatorPortrait _navigator = null!;

    [Bound]
    private Node _closeButton = null!;

    private TutorialDatas.KIND kind;
    private Action? onEnd;
    private bool isFirst;
    private bool doReleaseMemory;
}
