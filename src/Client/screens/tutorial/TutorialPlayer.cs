using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core.Tutorial;

/// <summary>Gives the navigator's lessons, and keeps what the screens share about the lesson that runs.</summary>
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

    /// <summary>A lesson is being told.</summary>
    public bool playing => lesson != null;

    public bool isPlaying => modal.AllModalActiveCheck;

    public bool isModalActive => modal.AllModalActiveCheck;

    /// <param name="firstTrigger">The game began it, not the list of lessons: one that is done runs only its end.</param>
    /// <param name="endStep">The last step to tell; none for all of them.</param>
    /// <param name="kindUpdate">The server hears of it; otherwise the caller tells it himself.</param>
    /// <param name="isFreeQuestTutorial">Somebody else speaks in the quests that teach.</param>
    public void Play(
        TutorialDatas.KIND kind,
        bool firstTrigger,
        Action? onStart = null,
        Action? onEnd = null,
        int startStep = 0,
        int endStep = 0,
        bool kindUpdate = true,
        bool isFreeQuestTutorial = false
    )
    {
        if (firstTrigger && App.core.playerVO.IsUnlockTutorial((int)kind))
        {
            onEnd?.Invoke();
            return;
        }
        var all = TutorialDatas.kindToStepList[kind];
        var steps = all[startStep..(endStep < 1 ? all.Count : endStep + 1)];
        onStart?.Invoke();
        Tell([.. steps.Select(static step => step.message).Where(static message => message != "")], isFreeQuestTutorial, End);

        void End()
        {
            lesson = null;
            // The answer is not waited for: a battle that stands still must not hang on it.
            if (firstTrigger && kindUpdate && steps.Exists(static step => step.send_finished))
                App.proxy.tutorialProxy.Show((int)kind);
            onEnd?.Invoke();
        }
    }

    public void SetParties(List<PartyVO> own) => parties = own;

    public void UnSetParties() => parties = [];

    /// <summary>The way back to the title closes the lesson with all other dialogs: here ends what was pointed at.</summary>
    public void ForceStop()
    {
        lesson = null;
        modal.ForceStop();
    }

    /// <summary>Points at something in a scene.</summary>
    public TutorialModalManager modal => _modalManager;

    private static TutorialPlayer? _instance;

    [Bound]
    private TutorialModalManager _modalManager = null!;

    [Bound]
    private Node _tapLock = null!;

    private NavigationMessageDialog? lesson;

    private void Tell(List<string> messages, bool isFreeQuestTutorial, Action then)
    {
        if (messages.Count == 0)
        {
            then();
            return;
        }
        lesson = Dialogs.New<NavigationMessageDialog>();
        lesson.Initialize(messages, then, null, isFreeQuestTutorial);
        DialogManager.Open(lesson);
    }
}
