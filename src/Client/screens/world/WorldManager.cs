using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>The map of one world: its sheets, its areas, and what opens when one of them is tapped.</summary>
public sealed partial class WorldManager : Component
{
    /// <summary>The delivery whose file was opened last. Who has won where its thing is found sees it again.</summary>
    public static string DeliveryQuestCode
    {
        get => App.core.openedDelivery;
        set => App.core.openedDelivery = value;
    }

    /// <returns>What the map is opened for after a victory: the quest itself, or the request that sent the player there.</returns>
    public static string LeadOn(string wonQuest)
    {
        string next = HasLookedForDelivery(wonQuest) ? DeliveryQuestCode : wonQuest;
        DeliveryQuestCode = "";
        return next;
    }

    /// <summary>The sheets of a world's map. They come with the scene, so that no island appears late.</summary>
    public static string[] SheetsOf(int world) => [SheetOf(world, 1), SheetOf(world, 2)];

    /// <summary>The map is built for a quest, or for none.</summary>
    /// <param name="onLeaveSubStories">The fighters' own stories were closed: what lies there is the map.</param>
    public void InitializeWithOpenQuest(
        string questCode,
        bool isWin,
        bool isWorldScene,
        bool isPvPScene,
        bool isSubStory,
        int initWorldCode,
        Action onLeaveSubStories
    )
    {
        App.core.currentWorldCode = initWorldCode;
        if (isWorldScene)
            ClearMap(keepList: questCode.Length > 0);
        var quest = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode);
        // Who stands on the map already stays where he is, unless the quest lies in another world.
        int world =
            isPvPScene ? WorldOfArena(initWorldCode)
            : quest is not null ? quest.areaMaster.shownWorld
            : isWorldScene ? worldCode
            : initWorldCode;
        if (!isWorldScene || world != worldCode)
        {
            worldCode = world;
            Initialize();
        }
        bool isDelivery = quest is { target_kind: (int)QuestMasterVO.TARGET_KIND.DELIVERY };
        if (isSubStory || quest is { kind: (int)QuestMasterVO.KIND.SUB })
        {
            var stories = SubStoryScreen.Show(
                _questInfoScreenContainer,
                quest?.unit_code ?? "",
                isDefeatAndMove: isWin,
                onLeave: onLeaveSubStories
            );
            if (isDelivery)
                stories.OpenQuestInfo(quest!.code);
        }
        else if (quest is not null)
        {
            if (EventOf(quest.areaMaster) is null)
                OpenQuestList(quest.areaMaster, quickFadeIn: true);
            else
                OpenEventList(quest.areaMaster, quickFadeIn: true);
            if (isDelivery)
                OpenQuestInfo(quest.code);
        }
    }

    public void InitializeWithOpenTower(string towerCode)
    {
        worldCode = TowerArea?.world ?? worldCode;
        Initialize();
        if (TowerArea is { } area)
            OpenTowerList(area, quickFadeIn: true);
        if (MasterVO.Instance.TowerMasterDic.Find(towerCode) is { } tower)
            OpenTowerInfo(tower.code);
    }

    /// <param name="areaCode">Where the beast is.</param>
    /// <param name="then">Runs over the beast's page, which would take the backdrop from a dialog that is open before it; or over the map alone.</param>
    public void InitializeWithWorldBoss(string areaCode, Action? then)
    {
        var area = MasterVO.Instance.AreaMasterDic.GetValueOrDefault(areaCode);
        worldCode = App.core.currentWorldCode = area?.world ?? worldCode;
        Initialize();
        if (area is { isOpen: true } && BossOf(area)?.IsAvailable() == true)
            OpenWorldBossInfo(area, then);
        else
            then?.Invoke();
    }

    /// <summary>For controls without a sound of their own; those of today have theirs from their style.</summary>
    public void PlayDecideSE() => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.DECIDE);

    public void OnClickChangeWorldAButton() => OnClickChangeWorldButton(1);

    public void OnClickChangeWorldBButton() => OnClickChangeWorldButton(2);

    public void OnClickChangeWorldCButton() => OnClickChangeWorldButton(3);

    public void OnClickAchievementButton() => MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_BEGINNER);

    /// <summary>Shows the areas of the world as it is now, at once.</summary>
    public void JumpWorld()
    {
        MakeWorldMap();
        CheckWorldMap();
    }

    /// <summary>A wave covers the map.</summary>
    public Routine WaveFadeOut() => StartRoutine(_waveFade.OutExec());

    public Routine WaveFadeIn() => StartRoutine(_waveFade.InExec());

    /// <summary>The area of that name, if it stands on the map now.</summary>
    public WorldAreaSymbol? FindArea(string partOfName) =>
        worldAreaSymbols.Find(symbol => symbol.areaMasterVO.name.Contains(partOfName, StringComparison.Ordinal));

    /// <summary>Whether the map can be moved and enlarged while nothing lies open beside it.</summary>
    public void SetZoom(bool isOn)
    {
        isZoomOn = isOn;
        HoldMap();
    }

    protected override void OnDestroyed()
    {
        GlobalMenu.SetOpenRaidEarlierQuestListAction(null);
        // They lie beside the header, which outlives the scene.
        if (worldQuestListManager != null)
            worldQuestListManager.Node.Destroy();
        if (worldTowerListManager != null)
            worldTowerListManager.Node.Destroy();
    }

    private const float coveredSeconds = 0.5f;

    private static readonly string[] worldNames = ["関東", "関西", "海外"];

    [Bound]
    private QuestInfoScreenContainer _questInfoScreenContainer = null!;

    [Bound]
    private PinchEventHandler _mapView = null!;

    [Bound]
    private WorldOutDisplayCursor _worldOutDisplayCursor = null!;

    [Bound]
    private Node _achieveButton = null!;

    [Bound]
    private Node _raidDiscountCampaign = null!;

    [Bound]
    private Label _raidDiscountCampaignRateText = null!;

    [Bound]
    private Node _map = null!;

    [Bound]
    private Image _firstSheet = null!;

    [Bound]
    private Image _secondSheet = null!;

    [Bound]
    private Node _symbols = null!;

    /// <summary>What lies under the areas: their light, and those that are still to be found.</summary>
    [Bound]
    private Node _ground = null!;

    [Bound]
    private Template _lamplight = null!,
        _unreachedArea = null!;

    [Bound]
    private StoryRoute _route = null!;

    [Bound]
    private Node _footer = null!;

    /// <summary>Brings the name of the world in.</summary>
    [Bound]
    private Animator _areaAnim = null!;

    [Bound]
    private Label _areaText = null!;

    [Bound]
    private Node _worldButtons = null!;

    [Bound]
    private TransitionFade _waveFade = null!;

    private WorldQuestListManager? worldQuestListManager;
    private WorldTowerListManager? worldTowerListManager;
    private MapFocus? mapFocus;
    private int worldCode = 1;
    private bool isZoomOn;

    /// <summary>A list or a page lies open beside the map, which keeps the place that it was brought to.</summary>
    private bool isBackground;

    /// <summary>Any other victory has nothing to do with whom the player has seen before.</summary>
    private static bool HasLookedForDelivery(string questCode)
    {
        var quests = MasterVO.Instance.QuestMasterDic;
        return quests.TryGetValue(DeliveryQuestCode, out var delivery)
            && delivery.ableToEnter
            && MasterVO.Instance.DeliveryMasterDic.TryGetValue(delivery.target_codes[0], out var wanted)
            && (
                wanted.collecting_quest_code == questCode
                || quests.GetValueOrDefault(questCode)?.IsDropThisItem(wanted.required_code) == true
            );
    }

    private static int WorldOfArena(int otherwise)
    {
        var arena = MasterVO.Instance.area_masters.Find(static area =>
            area.kind is (int)AreaMasterVO.Kinds.PvpEvent or (int)AreaMasterVO.Kinds.Arena && area.isOpen
        );
        if (arena is null)
            Log.Error("PvPのAreaが取得できませんでした");
        return arena?.world ?? otherwise;
    }

    private void Initialize()
    {
        if (worldQuestListManager == null)
        {
            worldQuestListManager = Dialogs.New<WorldQuestListManager>(SceneLoader.Instance.globalMenu.DialogHolder);
            worldQuestListManager.Initialize(code => OpenQuestInfo(code), ReturnToWorld, OnAreaRewardReceived, OpenSubStories, _map);
            worldTowerListManager = Dialogs.New<WorldTowerListManager>(SceneLoader.Instance.globalMenu.DialogHolder);
            worldTowerListManager.Initialize(OpenTowerInfo, ReturnToWorld, _map);
        }
        mapFocus ??= new(_map);
        LoadMapBG();
        JumpWorld();
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        ShowCampaign();
    }

    /// <summary>What lies open over the map goes; a list goes on to the next quest.</summary>
    private void ClearMap(bool keepList)
    {
        ScreenManager.CloseAllScreen();
        if (!keepList && worldQuestListManager != null && worldQuestListManager.Node.Active)
            worldQuestListManager.OnClickCloseButton();
        if (worldTowerListManager != null && worldTowerListManager.Node.Active)
            worldTowerListManager.OnClickCloseButton();
    }

    /// <summary>Whose parties lie below the list.</summary>
    private void OpenSubStories(string unitCode)
    {
        var list = worldQuestListManager!.Node;
        list.Active = false;
        SubStoryScreen.Show(_questInfoScreenContainer, unitCode, isAlone: true, onLeave: ShowList);

        void ShowList()
        {
            if (list != null && !SceneLoader.Instance.IsSwitching)
                list.Active = true;
        }
    }

    private void HoldMap() => _mapView.Enabled = isZoomOn && !isBackground;

    private void LoadMapBG()
    {
        _firstSheet.DrawWhenLoaded(SheetOf(worldCode, 1));
        _secondSheet.DrawWhenLoaded(SheetOf(worldCode, 2));
    }

    private static string SheetOf(int world, int number) => $"{AssetBundlePaths.UI_bg_path}{world}/world_map{number}";

    /// <summary>A way to each world in which something is open; the name of this one lies over its own.</summary>
    private void CheckWorldMap()
    {
        _areaText.Text = worldNames[worldCode - 1];
        _areaAnim.Restart();
        for (int i = 0; i < _worldButtons.ChildCount; i++)
        {
            var open = MasterVO.Instance.area_masters.FindAll(area => area.world == i + 1 && area.isOpen && area.isDispOnWorld);
            _worldButtons[i].Active = i + 1 == worldCode || open.Count > 0;
            _worldButtons[i].Find("Event", hiddenToo: true)!.Active =
                i + 1 != worldCode && open.Exists(static area => EventOf(area) is { isView: true });
        }
        _areaAnim.Node.StagePosition = _worldButtons[worldCode - 1].StagePosition;
    }

    /// <summary>Keys for raids cost less for a while.</summary>
    private void ShowCampaign()
    {
        _raidDiscountCampaign.Active = RaidMasterVO.IsCampaignNowUnderway;
        if (_raidDiscountCampaign.Active)
            _raidDiscountCampaignRateText.Text = $"弁当箱 割引 1/{MasterVO.Instance.required_item_discount_masters[0].discount_rate}";
    }

    private void OnClickChangeWorldButton(int next)
    {
        worldCode = next;
        StartRoutine(NextWorld());
    }

    private IEnumerator<Wait> NextWorld()
    {
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        loader.SetTapEffectEnable(false);
        _worldOutDisplayCursor.Hide();
        _symbols.Active = _ground.Active = _route.Node.Active = _achieveButton.Active = false;
        yield return WaveFadeOut();
        _mapView.ShowBeginning();
        // The new sheets come while nobody sees the old ones.
        LoadMapBG();
        yield return Wait.Seconds(coveredSeconds);
        JumpWorld();
        _symbols.Active = _ground.Active = _route.Node.Active = true;
        yield return WaveFadeIn();
        _worldOutDisplayCursor.Show();
        _achieveButton.Active = true;
        App.core.currentWorldCode = worldCode;
        loader.SetTapEffectEnable(true);
        loader.HideHTTPConnectionModal();
    }
}
