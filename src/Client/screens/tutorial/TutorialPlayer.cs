using Orvane.VO;

namespace Orvane.Core.Tutorial;

/// <summary>The one window for lessons, and what the screens share about the lesson that runs. No lesson is played yet: it ends at once.</summary>
public sealed class TutorialPlayer : Component
{
    public static TutorialPlayer instance => Stage.Only(ref _instance);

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

    /// <summary>The window is open.</summary>
    public bool playing => false;

    public bool isPlaying => modal.AllModalActiveCheck;

    public bool isModalActive => modal.AllModalActiveCheck;

    /// <param name="firstTrigger">The game began it, not the list of lessons: one that is done runs only its end.</param>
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
        NotYet.Tell("手引き");
        onStart?.Invoke();
        onEnd?.Invoke();
    }

    public void SetParties(List<PartyVO> own) => parties = own;

    public void UnSetParties() => parties = [];

    public void ForceStop() { }

    /// <summary>Points at something in a scene.</summary>
    public TutorialModalManager modal => _modalManager;

    private static TutorialPlayer? _instance;

    [Bound]
    private TutorialModalManager _modalManager = null!;

    [Bound]
    private Node _tapLock = null!;
}
