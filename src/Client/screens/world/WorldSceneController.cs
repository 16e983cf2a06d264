using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.World;
using Scenes.WorldStory;

namespace Orvane.SceneController;

/// <summary>The map of a world. The same scene shows the fighters' own stories.</summary>
public sealed partial class WorldSceneController : SceneControllerBase
{
    /// <summary>The map is open for the fighters' own stories.</summary>
    public static bool isSubStory;

    /// <param name="callback">Runs when the map is about to be shown.</param>
    /// <param name="questCode">Its area's list opens at once; empty for the map alone.</param>
    /// <param name="isWin">The quest's battle was won: lists open where the player left them.</param>
    /// <param name="isWorldScene">The caller stands on the map already: it stays as it is.</param>
    /// <param name="isPvPScene">Show the world with an open arena.</param>
    /// <param name="iSubStoryList">Show the fighters' own stories.</param>
    /// <param name="initWorldCode">From 1 to 3.</param>
    public static void LoadWithOpenQuest(
        Action? callback,
        string questCode,
        bool isWin,
        bool isWorldScene,
        bool isPvPScene,
        bool iSubStoryList,
        int initWorldCode
    )
    {
        if (isWin && questCode.Length > 0)
            questCode = WorldManager.LeadOn(questCode);
        bool tellsStories = isSubStory = iSubStoryList || questCode.Contains("sub", StringComparison.Ordinal);
        if (!isWin)
            foreach (var area in MasterVO.Instance.AreaMasterDic.Values)
                area.scrollPos = 0;
        int world = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode)?.areaMaster.shownWorld ?? initWorldCode;
        Load(
            () =>
            {
                SceneLoader.Instance.loadAssetBundleNameList.AddRange(WorldManager.SheetsOf(world));
                if (isSubStory)
                    ListSubStories();
            },
            scene =>
            {
                scene.Init(isPlayCloudAnim: questCode.Length == 0);
                scene._worldManager.InitializeWithOpenQuest(
                    questCode,
                    isWin,
                    isWorldScene,
                    isPvPScene,
                    tellsStories,
                    initWorldCode,
                    scene.ShowMap
                );
                // Others may have lain open there.
                isSubStory = tellsStories;
                if (!tellsStories)
                    return;
                SceneLoader.Instance.SetOnClickReturnButtonAction(null);
                scene.bgmName = Music(BgmMasterVO.BGM_LOCATION_ENUM.STORY_KIZUNA);
                if (isWorldScene)
                    scene.PlayBGM();
            },
            callback
        );
    }

    public static void LoadWithOpenTower(Action? callback, string towerCode) =>
        Load(null, scene => scene._worldManager.InitializeWithOpenTower(towerCode), callback);

    /// <param name="callback">Runs when the beast's page lies open, or once it is clear that there is none to be seen.</param>
    /// <param name="areaCode">Where the beast is.</param>
    public static void LoadWithOpenWorldBoss(Action? callback, string areaCode) =>
        Load(null, scene => scene._worldManager.InitializeWithWorldBoss(areaCode, callback), null);

    /// <summary>The map opens under clouds that part.</summary>
    public void Init(bool isPlayCloudAnim) => this.isPlayCloudAnim = isPlayCloudAnim;

    public override string sceneName => SceneName.World;

    public override string bgmName
    {
        get => field ?? Music(BgmMasterVO.BGM_LOCATION_ENUM.STORY_FREE);
        set;
    }

    public override string headerTitle => isSubStory ? "絆ストーリー" : "マップ";

    public override string headerSubTitle => "Map";

    public override bool ableToReturnButton => true;

    public override Action? returnThisScene { get; } =
        () =>
        {
            string scene = SceneLoader.Instance.currentSceneName;
            if (scene == SceneName.Tower)
                LoadWithOpenTower(null, "");
            else
                LoadWithOpenQuest(null, "", false, false, scene == SceneName.PvPEvent, false, 1);
        };

    protected override void OnUncovered() => _worldManager.ShowEventItems();

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += () =>
        {
            _cloudInAnim.Node.Active = isPlayCloudAnim;
            // The clouds stay closed until the scene has come.
            _cloudInAnim.Enabled = false;
            _worldManager.SetZoom(!isPlayCloudAnim);
            if (isPlayCloudAnim)
                _scalingObject.Scale = new(scaleBelowClouds);
        };
        onEnterComplete += () =>
        {
            if (isPlayCloudAnim)
                CloudAnim();
            CheckAndPlayTutorial();
        };
        onBeforeQuit += DisposeCloudAnimOp;
    }

    /// <summary>A story may have hidden the map while its clouds parted: they are gone when it is seen again.</summary>
    protected override void OnEnabled()
    {
        _worldManager.SetZoom(true);
        _cloudInAnim.Node.Active = false;
    }

    public void CloudAnim() => cloudAnimEnumerator = StartRoutine(PartClouds());

    /// <summary>The fighters' own stories were closed: this is the map again.</summary>
    private void ShowMap()
    {
        isSubStory = false;
        if (SceneLoader.Instance.IsSwitching)
            return;
        bgmName = Music(BgmMasterVO.BGM_LOCATION_ENUM.STORY_FREE);
        // A page that lies over it has a title of its own.
        if (SceneLoader.Instance.globalMenu.Titles.Count == 0)
            SceneLoader.Instance.globalMenu.SetTitleText(headerTitle, headerSubTitle);
        PlayBGM();
    }

    public void DisposeCloudAnimOp()
    {
        cloudAnimEnumerator?.Stop();
        cloudAnimEnumerator = null;
    }

    /// <summary>The map rises to meet the player.</summary>
    private const float scaleBelowClouds = 0.8f;

    [Bound]
    private WorldManager _worldManager = null!;

    [Bound]
    private Animator _cloudInAnim = null!;

    [Bound]
    private Node _scalingObject = null!;

    private bool isPlayCloudAnim;
    private Routine? cloudAnimEnumerator;

    private static string Music(BgmMasterVO.BGM_LOCATION_ENUM place) => BgmMasterVO.PickBgmName("bgm_world", (int)place, 0, "", "", "");

    private IEnumerator<Wait> PartClouds()
    {
        _cloudInAnim.Enabled = true;
        float seconds = _cloudInAnim.Length;
        Tween.Scale(_scalingObject, 1, seconds).Ease(Easing.CubicOut).Start();
        yield return Wait.Seconds(seconds);
        _worldManager.SetZoom(true);
        _cloudInAnim.Node.Active = false;
    }

    /// <summary>The choice of fighters opens with the pictures of their chapters.</summary>
    private static void ListSubStories()
    {
        TutorialPlayer.instance.tapLock.Active = true;
        SceneLoader.Instance.loadAssetBundleNameList.AddRange(
            SubStoryScreen
                .OpenStories()
                .Select(static quest => ChapterMasterVO.CurrentOf(quest.unit_code))
                .OfType<ChapterMasterVO>()
                .SelectMany(static chapter => new[] { chapter.banner_image_path, chapter.bg_image_path })
                .Where(static path => path.Length > 0)
        );
    }

    private static void Load(Action? listAssets, Action<WorldSceneController> open, Action? callback) =>
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.World,
            _ => listAssets?.Invoke(),
            controller =>
            {
                open((WorldSceneController)controller);
                callback?.Invoke();
            }
        );
}
