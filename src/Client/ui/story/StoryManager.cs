using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Core;

/// <summary>
/// The one entry for stories, over all scenes: <see cref="StoryPlay"/> loads what a story needs, hides the scene, lets the player run it and
/// brings the scene back. What a caller wants at the end happens once, whether the story was read or skipped.
/// </summary>
public sealed partial class StoryManager : Component
{
    /// <summary>The music when the story has ended.</summary>
    public enum AfterBgmType
    {
        /// <summary>The caller decides.</summary>
        NONE = 0,

        /// <summary>The scene's own again.</summary>
        SCENE = 1,
    }

    public enum State
    {
        None = 0,
        LoadAddressableAssets = 1,
        Initialize = 2,
        StoryPlaying = 3,
        StoryFinish = 4,
        Dispose = 5,
    }

    /// <summary>Opacity that the fade gains or loses in each frame, however long the frame lasts.</summary>
    public const float FADE_DIFF_PER_FRAME = 0.1f;

    public static StoryManager Instance => Stage.Only(ref instance);

    public State CurrentState { get; private set; }

    /// <summary>A story is on screen, neither loading nor fading.</summary>
    public bool IsStoryPlaying => CurrentState == State.StoryPlaying;

    /// <summary>Whoever has begun the story sees to the music after it.</summary>
    public bool isAfterBgmNone => performance is { afterBgmType: AfterBgmType.NONE };

    /// <summary>The scene's own music comes back after the story.</summary>
    public bool isAfterBgmScene => performance is { afterBgmType: AfterBgmType.SCENE };

    /// <summary>The story's pictures, portraits and sounds by package name.</summary>
    public Dictionary<string, object>? loadObject { get; private set; }

    /// <param name="onSkipButtonClickAction">Runs once when the story has ended or was skipped, while it fades.</param>
    /// <param name="isGoBattle">It leads into a battle: the curtain falls at its end, and the header stays away.</param>
    /// <param name="isSummon">It belongs to a gacha, which shows behind it and needs what is loaded.</param>
    /// <param name="isDispButtonGroup">Show its buttons.</param>
    /// <param name="isNotClearSceneAssets">Keep what the scene has loaded.</param>
    /// <param name="callback">Runs when the story has been taken down, but not when it was broken off.</param>
    public void StoryPlay(
        StoryVO storyVO,
        AfterBgmType afterBgmType,
        Action? onSkipButtonClickAction,
        bool isGoBattle = false,
        bool isSummon = false,
        bool isDispButtonGroup = true,
        bool isNotClearSceneAssets = false,
        Action? callback = null
    )
    {
        bool isCovering = !isSummon && (fade is { IsDone: false } || CurrentState == State.StoryFinish);
        performance = new(storyVO, afterBgmType, onSkipButtonClickAction, callback)
        {
            isGoBattle = isGoBattle,
            isSummon = isSummon,
            isDispButtonGroup = isDispButtonGroup && !isSummon,
            isNotClearSceneAssets = isNotClearSceneAssets,
        };
        _blackPanel.Active = true;
        _blackPanel.Opacity = isCovering ? 1 : 0;
        _backgroundPanelGO.Active = !isSummon;
        _fadePanel.Active = true;
        _fadePanel.Opacity = 0;
        LoadAddressableAssets(performance);
    }

    /// <summary>The back key closes what lies over the story, and never the story.</summary>
    /// <returns>False when nothing does.</returns>
    public bool FoldUp() => IsStoryPlaying && storyPlayer.FoldUp();

    /// <summary>What the story's scenes need. Each scene learns here which portrait it shows.</summary>
    public static List<string> GetStoryAssetBundleList(StoryVO storyVO) =>
        storyVO
            .sceneVOs.SelectMany(static scene =>
                new[]
                {
                    scene.bg_asset_bundle_path,
                    scene.poem_asset_bundle_path,
                    scene.se_asset_bundle_path,
                    scene.voice_asset_bundle_path,
                }
            )
            .Concat(StoryFacePathBuilder.Run(storyVO.sceneVOs))
            .Where(static path => path.Length > 0)
            .Distinct()
            .ToList();

    /// <summary>Breaks the story off, without a fade and without its callers' actions: it has not been read to its end.</summary>
    public void ForceStopStory()
    {
        if (this.performance is not { } performance)
            return;
        // It would go on to begin the story, or to run the callers' actions.
        fade?.Stop();
        TakeDown();
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.StopVoice();
        var loader = SceneLoader.Instance;
        loader.ChangeMainContent(true);
        loader.SetMainCanvasActive(true);
        loader.HideHTTPConnectionModal();
        loader.globalMenu.OpenHeader();
        if (!performance.isNotClearSceneAssets)
            loader.ReleaseMemory();
        CurrentState = State.None;
    }

    /// <summary>A scene that makes way cancels what it loads, and a story still waits for it: unseen over the next one, it would catch all taps.</summary>
    public void StopLoading()
    {
        if (CurrentState != State.LoadAddressableAssets)
            return;
        fade?.Stop();
        TakeDown();
        CurrentState = State.None;
    }

    public void HideBlackPanel() => _blackPanel.Active = false;

    private static StoryManager? instance;

    /// <summary>Covers the change from one story to the next.</summary>
    [Bound]
    private Node _blackPanel = null!;

    /// <summary>Holds all of the story, which comes and goes with its opacity.</summary>
    [Bound]
    private Node _fadePanel = null!;

    [Bound]
    private Node _backgroundPanelGO = null!;

    [Bound]
    private Template _storyPlayerPrefab = null!;

    /// <summary>Made for the first story: the game starts faster without it.</summary>
    private StoryPlayer storyPlayer => madePlayer != null ? madePlayer : madePlayer = _storyPlayerPrefab.Create<StoryPlayer>(_fadePanel);

    private StoryPlayer? madePlayer;

    private Performance? performance;
    private Routine? fade;

    /// <summary>One story from its call to its last action. The next one may begin while it still fades.</summary>
    private sealed class Performance(StoryVO storyVO, AfterBgmType afterBgmType, Action? onSkipButtonClick, Action? callback)
    {
        public readonly StoryVO storyVO = storyVO;
        public readonly AfterBgmType afterBgmType = afterBgmType;
        public readonly Action? onSkipButtonClick = onSkipButtonClick;
        public readonly Action? callback = callback;
        public bool isGoBattle;
        public bool isSummon;
        public bool isDispButtonGroup;
        public bool isNotClearSceneAssets;
        public bool isSkip;

        /// <summary>Whether the story has been read or skipped: a second end does not count.</summary>
        public bool isOver;
    }

    private void LoadAddressableAssets(Performance performance)
    {
        CurrentState = State.LoadAddressableAssets;
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        SceneLoader.Instance.LoadAssetBundlesAsync(GetStoryAssetBundleList(performance.storyVO), loaded =>
        {
            if (performance != this.performance)
                return;
            loadObject = loaded;
            Initialize(performance);
        });
    }

    private void Initialize(Performance performance)
    {
        CurrentState = State.Initialize;
        // Opened by a second tap while the story was being fetched, it would lie over it, and nothing could close it.
        GlobalMenu.RemoveShortcut();
        storyPlayer.Initialize(
            performance.storyVO,
            loadObject!,
            () => StoryFinish(performance),
            performance.isGoBattle,
            performance.isDispButtonGroup
        );
        storyPlayer.skipDialog.Initialize(() => Skip(performance));
        fade?.Stop();
        fade = StartRoutine(FadeOut(performance));
    }

    private IEnumerator<Wait> FadeOut(Performance performance)
    {
        for (_fadePanel.Opacity = 0; _fadePanel.Opacity < 1; _fadePanel.Opacity = NextOpacity(FADE_DIFF_PER_FRAME))
            yield return Wait.Frame;
        storyPlayer.Node.Active = true;
        while (!storyPlayer.isStart)
            yield return Wait.Frame;
        if (!performance.isOver)
            StoryPlaying();
    }

    private float NextOpacity(float change) => Math.Clamp(MathF.Round(_fadePanel.Opacity + change, 2), 0, 1);

    private void StoryPlaying()
    {
        CurrentState = State.StoryPlaying;
        var loader = SceneLoader.Instance;
        loader.HideHTTPConnectionModal();
        loader.SetMainCanvasActive(false);
        loader.globalMenu.CloseHeader();
        GlobalMenu.RemoveShortcut();
        loader.ChangeMainContent(false);
        loader.isLoading = false;
    }

    private void Skip(Performance performance)
    {
        SoundManager.Instance.StopVoice();
        performance.isSkip = true;
        StoryFinish(performance);
    }

    private void StoryFinish(Performance performance)
    {
        if (performance.isOver || performance != this.performance)
            return;
        performance.isOver = true;
        CurrentState = State.StoryFinish;
        storyPlayer.Freeze();
        SceneLoader.Instance.HideHTTPConnectionModal();
        SceneLoader.Instance.ChangeMainContent(true);
        if (performance.isSkip || !StoryPlayer.IsContinuePlay || NextOfGroup(performance.storyVO) is not { } next)
            Close(performance);
        else
            PlayNext(performance, next);
    }

    private static PlayStoryMasterVO? NextOfGroup(StoryVO story)
    {
        var rows = MasterVO.Instance.play_story_masters;
        var row = rows.Find(row => row.story_code == story.code);
        var next = row is null ? null : rows.Find(other => other.group_code == row.group_code && other.sort_order == row.sort_order + 1);
        return next is { IsUnLockALL: true } ? next : null;
    }

    /// <summary>The last story of the chain runs the callers' actions.</summary>
    private void PlayNext(Performance performance, PlayStoryMasterVO next) =>
        App.proxy.storyProxy.StoryScenes(
            next.story_code,
            story =>
            {
                story.canContinuePlayStory = true;
                story.isASMR = next.is_asmr;
                StoryPlay(story, AfterBgmType.SCENE, performance.onSkipButtonClick, callback: performance.callback);
            },
            refused: () => Close(performance)
        );

    private void Close(Performance performance)
    {
        // Broken off while the next one was asked for.
        if (performance != this.performance)
            return;
        var loader = SceneLoader.Instance;
        storyPlayer.DisableAutoMode();
        storyPlayer.AllReset();
        storyPlayer.DisposePrevBackGround();
        // At once: the end action may begin to load a battle.
        if (!performance.isSummon)
        {
            storyPlayer.ClearLoadedAssetCache();
            if (!performance.isNotClearSceneAssets)
                loader.ReleaseMemory();
        }
        loader.SetMainCanvasActive(true);
        if (isAfterBgmScene)
            loader.PlayCurrentSceneBgm();
        _blackPanel.Active = false;
        fade?.Stop();
        fade = StartRoutine(FadeIn(performance));
        StoryPlayer.IsContinuePlay = StoryPlayer.IsASMR = false;
        performance.onSkipButtonClick?.Invoke();
    }

    /// <summary>A story that has begun meanwhile keeps the stage; this one then only ends.</summary>
    private IEnumerator<Wait> FadeIn(Performance performance)
    {
        float left = 1;
        while (left > 0)
        {
            if (performance == this.performance)
                _fadePanel.Opacity = left;
            yield return Wait.Frame;
            left -= FADE_DIFF_PER_FRAME;
        }
        if (performance == this.performance)
        {
            if (SceneLoader.Instance.mainContentGO.Active && !performance.isGoBattle)
                SceneLoader.Instance.globalMenu.OpenHeader();
            Dispose(performance);
        }
        performance.callback?.Invoke();
    }

    private void Dispose(Performance performance)
    {
        CurrentState = State.Dispose;
        TakeDown();
        Utils.NextFrameCall(() =>
        {
            if (CurrentState == State.Dispose)
                CurrentState = State.None;
        });
    }

    private void TakeDown()
    {
        performance = null;
        loadObject = null;
        _fadePanel.Active = false;
        _fadePanel.Opacity = 0;
        _blackPanel.Active = false;
        if (madePlayer == null)
            return;
        storyPlayer.DisableAutoMode();
        storyPlayer.Dispose();
        storyPlayer.Node.Active = false;
        StoryPlayer.IsContinuePlay = StoryPlayer.IsASMR = false;
    }
}
