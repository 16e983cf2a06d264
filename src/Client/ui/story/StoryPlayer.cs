using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>
/// Plays one story, scene by scene: each frame acts by <see cref="Mode"/>, and taps, automatic mode and animations lead from one mode to the
/// next. Lines stand in <c>.Lines</c>, who comes and goes in <c>.Characters</c>, place, sound and effects in <c>.Effects</c>.
/// </summary>
public sealed partial class StoryPlayer : Component
{
    public enum Mode
    {
        None = 0,
        StartStory = 1,
        SetCharacter = 2,
        SetSerif = 3,

        /// <summary>A narration, description or poem comes on.</summary>
        Animation = 4,

        /// <summary>Somebody comes on or leaves.</summary>
        Charcter = 5,
        Speaking = 6,
        SpeakingNewLine = 7,
        FinishSerif = 8,
        StartEffect = 9,
        InEffect = 10,
        FinishEffect = 11,
        StartSleep = 12,
        InSleep = 13,
        FinishSleep = 14,

        /// <summary>For the reader; a scene without words goes on by itself.</summary>
        WaitInput = 15,
        CompleteStory = 16,

        /// <summary>The next scene is to begin.</summary>
        CurrentSceneMode = 17,
    }

    public static readonly string ANIMATION_OUT_STATE = "_out";

    /// <summary>A story to listen to is playing: buttons and pages make no sound.</summary>
    public static bool IsASMR { get; set; }

    /// <summary>The next story of its group follows.</summary>
    public static bool IsContinuePlay { get; set; }

    /// <summary>The first scene has begun.</summary>
    public bool isStart { get; private set; }

    public Mode mode
    {
        get;
        private set
        {
            // What can be read now has all of its time, whatever went before it.
            if (value == Mode.WaitInput && field != value)
                autoWaitTime = AUTO_WAIT_TIME;
            field = value;
        }
    }

    public SkipDialog skipDialog => _skipDialog;

    /// <summary>Null past the last one.</summary>
    public SceneVO? currentSceneVO =>
        storyVO is { } story && currentSceneIndex < story.sceneVOs.Count ? story.sceneVOs[currentSceneIndex] : null;

    /// <param name="loadObject">What the story needs, by package name.</param>
    /// <param name="onComplete">Runs once, when it has been read to its end.</param>
    public void Initialize(
        StoryVO storyVO,
        Dictionary<string, object> loadObject,
        Action onComplete,
        bool isGoBattle,
        bool isDispButtonGroup
    )
    {
        Dispose();
        IsContinuePlay = storyVO.canContinuePlayStory;
        IsASMR = storyVO.isASMR;
        _backGroundBack.Picture = null;
        _backGroundBack.Grey = false;
        ShowMenu(false, atOnce: true);
        _buttonGroup.Active = isDispButtonGroup;
        _skipButton.Interactable = true;
        _titleText.Text = storyVO.title ?? "";
        _titlePlate.Active = _titleText.Text.Length > 0;
        Cover(1, () =>
        {
            SoundManager.Instance.Stop();
            SoundManager.Instance.StopVoice();
            this.isGoBattle = isGoBattle;
            this.storyVO = storyVO;
            this.onComplete = onComplete;
            loadedAssets = loadObject;
            mode = Mode.CurrentSceneMode;
        });
    }

    /// <summary>The story is over: nothing goes on while it fades. The automatic mode stays for the next one of its group.</summary>
    public void Freeze()
    {
        _skipButton.Interactable = false;
        StopRoutines();
        onComplete = null;
        storyVO = null;
        mode = Mode.None;
    }

    public void Dispose()
    {
        Freeze();
        currentSceneIndex = 0;
        isTapLimit = isEffectWait = isSpeakEnd = isFirstWord = false;
        tapLimit = null;
        isStart = false;
        AllReset();
        ResetEffects();
        covering?.Stop();
        _battleFadeImage.Range = 0;
        _skipDialog.Hide();
        ClearLog();
        ClearLoadedAssetCache();
    }

    /// <summary>Takes everybody and all words off the stage.</summary>
    public void AllReset()
    {
        foreach (var module in speechModules)
            module.Reset();
        _scenarioText.Reset();
        _stageDescription.Reset();
        _characterDescription.Reset();
        ResetPoem();
        currentSpeechModule = null;
    }

    public void ClearLoadedAssetCache() => loadedAssets = [];

    protected override void OnUpdate()
    {
        if (storyVO is null)
            return;
        if (isAuto && !_log.Active)
            CountDownAuto();
        switch (mode)
        {
            case Mode.CurrentSceneMode:
                isStart = true;
                BeginScene();
                break;
            case Mode.SetCharacter:
                SetCharacter(currentSceneVO!);
                break;
            case Mode.SetSerif:
                SetSerif();
                break;
            case Mode.FinishSerif:
                mode = Mode.WaitInput;
                break;
            case Mode.StartEffect:
                mode = Mode.InEffect;
                ResetPoem();
                Effect(currentSceneVO!);
                SetBackGround(isForce: currentSceneIndex == 0);
                break;
            case Mode.FinishEffect:
                mode = Mode.WaitInput;
                // A last tap was meant for the effect. Without words nothing waits for one.
                if (HasWords)
                    TapLimitStart();
                else
                    isTapLimit = false;
                break;
            case Mode.WaitInput:
                GoOnWithoutWords();
                break;
            case Mode.CompleteStory:
                Complete();
                break;
        }
    }

    /// <summary>Covers the stage before a story and before the battle after it.</summary>
    [Bound]
    private FadeImage _battleFadeImage = null!;

    [Bound]
    private SkipDialog _skipDialog = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Node _titlePlate = null!;

    private const float coverSeconds = 0.5f;

    private Tween? covering;
    private int currentSceneIndex;
    private StoryVO? storyVO;
    private Dictionary<string, object> loadedAssets = [];
    private Action? onComplete;
    private bool isGoBattle;

    private bool IsLastScene => currentSceneIndex >= storyVO!.sceneVOs.Count - 1;

    private bool HasWords => !string.IsNullOrEmpty(currentSceneVO?.message);

    private T? LoadedAsset<T>(string? path)
        where T : class => path is null ? null : loadedAssets.GetValueOrDefault(path) as T;

    private void Cover(float range, Action ended)
    {
        covering?.Stop();
        covering = _battleFadeImage.FadeTo(range, coverSeconds).Ease(Easing.QuadInOut).Then(ended).Start();
    }

    private void BeginScene()
    {
        switch ((SceneVO.eSceneType?)currentSceneVO?.scene_type)
        {
            case null or SceneVO.eSceneType.TEXT:
                mode = Mode.SetSerif;
                break;
            case SceneVO.eSceneType.CHARA:
                mode = Mode.SetCharacter;
                break;
            case SceneVO.eSceneType.EFFECT:
                mode = Mode.StartEffect;
                break;
            case SceneVO.eSceneType.BACKGROUND:
                SetBackGround(isForce: currentSceneIndex == 0);
                NextScene();
                break;
            case SceneVO.eSceneType.BGM:
                PlayBGMIfChanged(currentSceneVO!.bgm_name);
                PlaySE();
                NextScene();
                break;
            case SceneVO.eSceneType.START:
                mode = Mode.None;
                Cover(0, NextScene);
                break;
            default:
                // Choices and titles have nothing to show.
                NextScene();
                break;
        }
        TapLimitStart();
    }

    /// <summary>A scene that ends by itself hands over to the next one.</summary>
    private void NextScene()
    {
        if (storyVO is null)
            return;
        currentSceneIndex++;
        mode = Mode.CurrentSceneMode;
    }

    /// <summary>The reader goes on: whatever the old scene still does ends here.</summary>
    private void ProceedScene()
    {
        StopLine();
        SoundManager.Instance.StopVoice();
        currentSceneIndex++;
        PlayBGMIfChanged(currentSceneVO?.bgm_name);
    }

    private void GoOnWithoutWords()
    {
        if (isTapLimit || HasWords)
            return;
        if (IsLastScene)
        {
            mode = Mode.CompleteStory;
            return;
        }
        ProceedScene();
        BeginScene();
    }

    /// <summary>The story ends in a battle, which begins behind it.</summary>
    private void EffectBattleFade(Action faded)
    {
        SoundManager.Instance.PlaySE(battleStartSE);
        Cover(1, faded);
    }

    private void Complete()
    {
        mode = Mode.None;
        if (!isGoBattle)
        {
            Report();
            return;
        }
        EffectBattleFade(Report);

        void Report()
        {
            var report = onComplete;
            onComplete = null;
            report?.Invoke();
        }
    }
}
