using System.Numerics;
using Orvane.Core;

namespace Orvane.SceneController;

// What the reader does: taps, the automatic mode, the buttons and the log.
public sealed partial class StoryPlayer : IClickable
{
    /// <summary>Seconds that each step of the automatic mode waits.</summary>
    public const float AUTO_WAIT_TIME = 3;

    /// <summary>Seconds without taps after each new scene and each complete line.</summary>
    public const float TAP_LIMIT_TIME = 0.2f;

    public const string cMENU_OPEN_ANIMATION = "TopMenuOn";
    public const string cMENU_CLOSE_ANIMATION = "TopMenuOff";

    public bool isAuto { get; private set; }

    /// <summary>A tap anywhere on the stage.</summary>
    public void OnClick(PointerEvent pointer)
    {
        if (storyVO is null || _log.Active || _skipDialog.Node.Active)
            return;
        // On a slow machine the frame that hears a tap may come long after it.
        double now = Stage.Pointer.PressedAt;
        tapsInRow = now - tappedAt < Pointer.DoubleClick ? tapsInRow + 1 : 1;
        tappedAt = now;
        // The rest of a double or triple click turns no line away that nobody has read, and no button that the first has brought. Whoever taps on after
        // that is in a hurry.
        bool isRest = tapsInRow is 2 or 3;
        if (isAuto)
            DisableAutoMode();
        else if (!IsTapLimited && !(isRest && mode is Mode.WaitInput or Mode.Animation))
            Step();
    }

    /// <summary>Brings the other buttons, and clears the view of them again.</summary>
    public void OnMenuButton() => ShowMenu(!menuOnOffFlg);

    public void OnClickAutoButton()
    {
        if (storyVO is null)
            return;
        SetAuto(!isAuto);
        if (IsLineShown)
            Step();
    }

    public void DisableAutoMode()
    {
        if (isAuto)
            SetAuto(false);
    }

    public void OnClickSkipButton()
    {
        DisableAutoMode();
        if (storyVO is not null)
            _skipDialog.Open();
    }

    public void OnClickOpenLogButton()
    {
        if (mode == Mode.Speaking && !IsTapLimited)
            FinishLine();
        _log.Active = true;
        _logScroll.NormalizedPosition = Vector2.Zero;
        DisableAutoMode();
    }

    public void OnClickCloseLogButton() => _log.Active = false;

    /// <returns>False when neither the log nor the question lies over the story.</returns>
    public bool FoldUp()
    {
        bool isCovered = _log.Active || _skipDialog.Node.Active;
        _skipDialog.OnClickNo();
        _log.Active = false;
        return isCovered;
    }

    [Bound]
    private Button _skipButton = null!;

    /// <summary>The buttons that a caller may do without.</summary>
    [Bound]
    private Node _buttonGroup = null!;

    [Bound]
    private Animator _menu = null!;

    /// <summary>Lit while the story goes on by itself.</summary>
    [Bound]
    private Node _autoLight = null!;

    [Bound]
    private Node _log = null!;

    [Bound]
    private ScrollView _logScroll = null!;

    [Bound]
    private Node _logList = null!;

    [Bound]
    private Template _logItemPrefab = null!;

    private bool menuOnOffFlg;
    private float autoWaitTime = AUTO_WAIT_TIME;

    /// <summary>Set without its routine while an effect runs: then taps count, but the story waits.</summary>
    private bool isTapLimit;
    private Routine? tapLimit;

    /// <summary>Those that followed each other quickly; the last came at this real time.</summary>
    private int tapsInRow;
    private double tappedAt = double.NegativeInfinity;

    /// <summary>The scene of the log's last line: each has one at most.</summary>
    private int? lastLogNumber;

    private bool IsTapLimited => isTapLimit && tapLimit is { IsDone: false };

    private bool IsLineShown => !HasWords || currentSpeechModule == null || isSpeakEnd;

    private void ShowMenu(bool isOpen, bool atOnce = false)
    {
        _menu.Play(isOpen ? cMENU_OPEN_ANIMATION : cMENU_CLOSE_ANIMATION, atOnce ? 1 : 0);
        menuOnOffFlg = isOpen;
    }

    private void SetAuto(bool isAuto)
    {
        this.isAuto = isAuto;
        _autoLight.Active = isAuto;
        autoWaitTime = AUTO_WAIT_TIME;
    }

    /// <summary>A line that is still typed or spoken is not cut short.</summary>
    private void CountDownAuto()
    {
        if (IsLineShown && !SoundManager.Instance.voicePlayer.isVoicePlaying)
            autoWaitTime -= Stage.Clock.Step;
        if (autoWaitTime > 0)
            return;
        autoWaitTime = AUTO_WAIT_TIME;
        Step();
    }

    /// <summary>What a tap does, and the automatic mode for the reader.</summary>
    private void Step()
    {
        switch (mode)
        {
            case Mode.Animation:
                TurnPoemButton();
                break;
            case Mode.Speaking:
                FinishLine();
                FinishBackGround();
                break;
            case Mode.InEffect when !isEffectWait:
                FinishEffect();
                FinishBackGround();
                break;
            case Mode.WaitInput when IsLastScene:
                mode = Mode.CompleteStory;
                break;
            case Mode.WaitInput:
                ProceedScene();
                if (!IsASMR)
                    SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.PAGE);
                BeginScene();
                break;
        }
    }

    private void TapLimitStart()
    {
        tapLimit?.Stop();
        tapLimit = StartRoutine(Limit());

        IEnumerator<Wait> Limit()
        {
            isTapLimit = true;
            yield return Wait.Seconds(TAP_LIMIT_TIME);
            isTapLimit = false;
        }
    }

    private void AddLogText(string? name, string? text)
    {
        if (currentSceneIndex == lastLogNumber || (string.IsNullOrEmpty(name) && string.IsNullOrEmpty(text)))
            return;
        _logItemPrefab.Create<LogItem>(_logList).Initialize(name, text);
        lastLogNumber = currentSceneIndex;
    }

    private void ClearLog()
    {
        _log.Active = false;
        _logList.ClearChildren();
        lastLogNumber = null;
    }
}
