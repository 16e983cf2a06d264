using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;
using Scenes.WorldBoss;
using Scenes.WorldStory;

namespace Scenes.World;

// The areas on the map, and the way from one of them into a quest.
public sealed partial class WorldManager
{
    private const float cTARGET_DIFFERENCE_Y = -25;
    private const float cTARGET_DIFFERENCE_SCALE_XY = -0.3f;

    private readonly List<WorldAreaSymbol> worldAreaSymbols = [];
    private WorldAreaSymbol? eventTargetObject;

    /// <param name="isDirectOpenPartyEdit">Goes on to the parties at once. Nobody asks for it yet; players see the quest's file first.</param>
    public void OpenQuestInfo(string questCode, bool isDirectOpenPartyEdit = false)
    {
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        bool isDelivery = quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY;
        DeliveryQuestCode = isDelivery ? questCode : "";
        // First: what can't be opened yet closes at once, and brings them back.
        worldQuestListManager!.Node.Active = false;
        InActiveOtherAreaSymbol("");
        if (isDelivery)
            _questInfoScreenContainer.OpenDelivery(questCode, Return, () => worldQuestListManager!.OnClearDeliveryQuest(questCode));
        else if (isDirectOpenPartyEdit)
            StoryQuests.OpenParties(quest, Return);
        else
            _questInfoScreenContainer.Open(questCode, viewjoin: true, Return, worldQuestListManager!.CreateQuestList);

        void Return()
        {
            // A file that is closed because the map is being left leads nowhere.
            if (this != null && !SceneLoader.Instance.IsSwitching)
                CloseQuestInfo(quest);
        }
    }

    /// <summary>Clears the map for an event. Nothing calls it; players see the event's quests beside its place.</summary>
    public void OpenEventInfo(string eventCode)
    {
        worldTowerListManager!.Node.Active = false;
        InActiveOtherAreaSymbol("");
    }

    /// <summary>What an event asks for may have come from elsewhere.</summary>
    public void ShowEventItems()
    {
        if (worldQuestListManager != null)
            worldQuestListManager.CheckEventItemUpdate();
    }

    private void MakeWorldMap()
    {
        foreach (var symbol in worldAreaSymbols)
            symbol.Node.Destroy();
        worldAreaSymbols.Clear();
        foreach (var area in App.core.playerVO.areas.Where(static area => area.master.kind == (int)AreaMasterVO.Kinds.Quest))
            CreateWorldareaSymbolFor(area, () => OpenQuestList(area.master, quickFadeIn: false));
        AddRaids();
        AddAll(AreaMasterVO.Kinds.Event, static area => EventOf(area) is { isView: true }, area => OpenEventList(area, quickFadeIn: false));
        AddAll(AreaMasterVO.Kinds.Tower, static _ => true, area => OpenTowerList(area, quickFadeIn: false));
        AddAll(AreaMasterVO.Kinds.Arena, static _ => true, static area => Ways.Open(Place.Arena, area.event_code ?? ""));
        AddAll(AreaMasterVO.Kinds.WorldBoss, static area => BossOf(area)?.IsAvailable() == true, area => OpenWorldBossInfo(area));
        AddAll(
            AreaMasterVO.Kinds.PvpEvent,
            static area => EventOf(area) is { isView: true },
            static area => Ways.Open(Place.PvpEvent, area.event_code)
        );
        LightLamps();
        _worldOutDisplayCursor.Initialize(worldAreaSymbols);
        ShowRoute();
    }

    /// <summary>
    /// Lamps light the ground round every place on the map. None burns where the player has yet to come, and nobody has told him its name.
    /// </summary>
    private void LightLamps()
    {
        _ground.ClearChildren();
        foreach (var symbol in worldAreaSymbols)
            _lamplight.Create(_ground).Position += symbol.areaMasterVO.pos;
        foreach (var area in MasterVO.Instance.area_masters)
        {
            if (area.kind != (int)AreaMasterVO.Kinds.Quest || !Lies(area) || area.isDispOnWorld)
                continue;
            var place = _unreachedArea.Create<Image>(_ground);
            place.Node.Position += area.pos;
            place.ShowWhenLoaded(area.image_path);
        }
    }

    /// <summary>Through the places of the story, as far as the player has come.</summary>
    private void ShowRoute() =>
        _route.Show([
            .. MasterVO
                .Instance.area_masters.Where(area =>
                    worldAreaSymbols.Exists(symbol => symbol.areaMasterVO == area)
                    && area.questMasterVOs.Exists(static quest => quest.kind == (int)QuestMasterVO.KIND.MAIN)
                )
                .Select(static area => area.pos),
        ]);

    /// <summary>Raids come with their lesson, and only while one of them can be entered.</summary>
    private void AddRaids()
    {
        if (!Ways.IsKnown(Place.RaidRooms))
            return;
        foreach (var area in App.core.playerVO.areas.Where(static area => area.master.kind == (int)AreaMasterVO.Kinds.Raid))
            if (
                area.master.questMasterVOs is [{ ableToEnterWeekly: true } first, ..] quests
                && first.IsAvailable()
                && quests.Exists(static quest => quest.code != LessonBattle.FirstRaid && quest.ableToEnterWeekly)
            )
                CreateWorldareaSymbolFor(area, () =>
                    Ways.Open(Place.RaidRooms, (quests.Find(static quest => quest.isCleardRequredQuest) ?? first).code)
                );
    }

    /// <summary>Those that stand there for every player alike.</summary>
    private void AddAll(AreaMasterVO.Kinds kind, Func<AreaMasterVO, bool> isShown, Action<AreaMasterVO> open)
    {
        foreach (var master in MasterVO.Instance.area_masters)
            if (master.kind == (int)kind && isShown(master))
                CreateWorldareaSymbolFor(
                    App.core.playerVO.areas.Find(own => own.area_code == master.code) ?? new AreaVO { area_code = master.code },
                    () => open(master)
                );
    }

    private bool Lies(AreaMasterVO area) => area.isOpen && area.world == worldCode;

    private static EventMasterVO? EventOf(AreaMasterVO area) => MasterVO.Instance.EventMasterDic.Find(area.event_code);

    private static WorldBossMasterVO? BossOf(AreaMasterVO area) =>
        MasterVO.Instance.world_boss_masters.Find(row => row.area_code == area.code);

    private void OpenTowerList(AreaMasterVO area, bool quickFadeIn)
    {
        InActiveOtherAreaSymbol(area.code);
        ShowControls(false);
        worldTowerListManager!.Open(area.code, quickFadeIn);
        LetOthersCloseTheList(worldTowerListManager.OnClickCloseButton);
        SceneLoader.Instance.globalMenu.ChangeHedarCanvas(false);
    }

    private void OpenTowerInfo(string towerCode)
    {
        if (Ways.WhyNot(Place.Tower, towerCode) is { } refusal)
        {
            ShortMessage.Show(refusal);
            return;
        }
        TowerEntrance.OpenFromList(MasterVO.Instance.TowerMasterDic[towerCode], CloseTowerInfo);
        worldTowerListManager!.Node.Active = false;
        InActiveOtherAreaSymbol("");
    }

    private void CloseTowerInfo()
    {
        // Whoever goes in leaves the map.
        if (this == null || SceneLoader.Instance.IsSwitching)
            return;
        worldTowerListManager!.Node.Active = true;
        if (TowerArea is { } area)
            ActiveSelectAreaSymbol(area.code);
    }

    private static AreaMasterVO? TowerArea =>
        MasterVO.Instance.area_masters.Find(static area => area.kind == (int)AreaMasterVO.Kinds.Tower && area.isOpen);

    /// <param name="area">Where the beast is.</param>
    /// <param name="then">Also runs when the server tells nothing of it.</param>
    private void OpenWorldBossInfo(AreaMasterVO area, Action? then = null) =>
        App.proxy.worldBossProxy.UpdateEnemyAndLoadSelfRanking(
            BossOf(area)!,
            (total, highest) =>
            {
                if (this == null || SceneLoader.Instance.IsSwitching)
                    return;
                ShowWorldBoss(area, total, highest);
                then?.Invoke();
            },
            refused: then is null
                ? null
                : () =>
                {
                    if (this != null && !SceneLoader.Instance.IsSwitching)
                        then();
                }
        );

    /// <param name="total">The player's place by all his damage; below 1 for none.</param>
    /// <param name="highest">The same by his best battle.</param>
    public void ShowWorldBoss(AreaMasterVO area, int total, int highest)
    {
        // The beast stands on its own page.
        _symbols.Active = _ground.Active = _route.Node.Active = false;
        ShowControls(false);
        var screen = Dialogs.New<WorldBossInfoScreen>();
        screen.Initialize(code => _questInfoScreenContainer.OpenWorldBoss(code, null), LeaveWorldBoss, area, total, highest, mapFocus);
        ScreenManager.Open(screen);
    }

    private void LeaveWorldBoss()
    {
        if (this == null)
            return;
        _symbols.Active = true;
        ReturnToWorld();
    }

    private void CreateWorldareaSymbolFor(AreaVO area, Action open)
    {
        if (!Lies(area.master))
            return;
        var symbol =
            area.master.kind == (int)AreaMasterVO.Kinds.WorldBoss
                ? Dialogs.New<WorldBossAreaSymbol>(_symbols)
                : Dialogs.New<WorldAreaSymbol>(_symbols);
        symbol.Initialize(area, open, OnAreaRewardReceived);
        worldAreaSymbols.Add(symbol);
    }

    private void OnAreaRewardReceived(string areaCode) => AreaReward.Fetch(areaCode, () =>
        {
            foreach (var symbol in worldAreaSymbols.FindAll(symbol => symbol != null && symbol.areaMasterVO.code == areaCode))
                symbol.UpdateRewardIcon();
            if (worldQuestListManager != null && worldQuestListManager.Node.Active)
                worldQuestListManager.UpdateAreaReward();
        });

    private void OpenEventList(AreaMasterVO area, bool quickFadeIn)
    {
        OpenQuestList(area, quickFadeIn, EventOf(area));
        StepBack(worldAreaSymbols.Find(symbol => symbol.areaMasterVO == area));
    }

    private void OpenQuestList(AreaMasterVO area, bool quickFadeIn, EventMasterVO? shownEvent = null)
    {
        InActiveOtherAreaSymbol(area.code);
        ShowControls(false);
        worldQuestListManager!.Open(area.code, quickFadeIn, shownEvent);
        LetOthersCloseTheList(worldQuestListManager!.OnClickCloseButton);
        SceneLoader.Instance.globalMenu.ChangeHedarCanvas(false);
    }

    /// <summary>An event's sign makes room for the list while that is open.</summary>
    private void StepBack(WorldAreaSymbol? symbol)
    {
        if (eventTargetObject != null)
        {
            eventTargetObject.Node.Position -= new Vector2(0, cTARGET_DIFFERENCE_Y);
            eventTargetObject.Grow(-cTARGET_DIFFERENCE_SCALE_XY);
        }
        eventTargetObject = symbol;
        if (symbol == null)
            return;
        symbol.Node.Position += new Vector2(0, cTARGET_DIFFERENCE_Y);
        symbol.Grow(cTARGET_DIFFERENCE_SCALE_XY);
    }

    /// <summary>While a list is open, the map is only its background.</summary>
    private void ShowControls(bool shown)
    {
        isBackground = !shown;
        HoldMap();
        _footer.Active = _achieveButton.Active = shown;
        _raidDiscountCampaign.Active = shown && RaidMasterVO.IsCampaignNowUnderway;
        if (shown)
            _worldOutDisplayCursor.Show();
        else
            _worldOutDisplayCursor.Hide();
    }

    /// <summary>The return button does, and whatever opens in its place.</summary>
    private static void LetOthersCloseTheList(Action? close)
    {
        SceneLoader.Instance.SetOnClickReturnButtonAction(close);
        ScreenManager.SetQuestList(close);
        GlobalMenu.SetOpenRaidEarlierQuestListAction(close);
    }

    /// <summary>Only that area's symbol is left, and tells no more than its name.</summary>
    private void InActiveOtherAreaSymbol(string areaCode)
    {
        _ground.Active = _route.Node.Active = false;
        foreach (var symbol in worldAreaSymbols)
        {
            symbol.Node.Active = symbol.areaMasterVO.code == areaCode;
            symbol.SetDispIcons(false);
        }
    }

    /// <summary>That area's symbol comes back, or the whole map when there is none.</summary>
    private void ActiveSelectAreaSymbol(string areaCode)
    {
        bool isMap = areaCode.Length == 0;
        _ground.Active = _route.Node.Active = isMap;
        foreach (var symbol in worldAreaSymbols.Where(symbol => isMap || symbol.areaMasterVO.code == areaCode))
        {
            symbol.Node.Active = true;
            symbol.SetDispIcons(isMap);
        }
    }

    private void CloseQuestInfo(QuestMasterVO quest)
    {
        var area = quest.areaMaster;
        // A story before the battle closes everything too: whoever has set out finds the list as he left it.
        if (QuestPlayer.Instance.questCode != quest.code)
            area.scrollPos = 0;
        worldQuestListManager!.Node.Active = true;
        worldQuestListManager!.CheckEventItemUpdate();
        ActiveSelectAreaSymbol(area.code);
        LetOthersCloseTheList(worldQuestListManager!.OnClickCloseButton);
    }

    private void ReturnToWorld()
    {
        // The list slides out while another scene comes.
        if (this == null)
            return;
        StepBack(null);
        ActiveSelectAreaSymbol("");
        isZoomOn = true;
        ShowControls(true);
        CheckWorldMap();
        LetOthersCloseTheList(null);
    }
}
