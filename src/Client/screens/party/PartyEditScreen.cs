using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>
/// Where parties are put together before any kind of battle. Who offers the battle initialises the screen with what is to be fought and with
/// what happens once the player has decided, and opens it.
/// </summary>
public partial class PartyEditScreen : PartyScreen
{
    public const int PARTY_KIND_FOR_RAID = -1;

    public override bool LiesOnMainCanvas => true;

    /// <summary>What the places show of their fighters. The next screen begins with experience again, or in towers with strength.</summary>
    public static FILTER_TYPE currentFilterType { get; set; } = FILTER_TYPE.EXP;

    public enum FILTER_TYPE
    {
        COST = 0,
        EXP = 1,
        GROUP = 2,
        HP = 3,
    }

    public enum UNIT_STATE
    {
        NORMAL = 0,
        PRIORITY = 1,
        SELECTED = 2,
    }

    public enum BEGINNERBONUS_KIND
    {
        NON_BUFF = 0,
        HOLD = 1,
        JOIN = 2,
    }

    /// <summary>What stands over a tower's parties.</summary>
    public string? titleName { get; set; }

    /// <summary>Who has had his turn already and can't be placed; none unless whoever offers the battle says so.</summary>
    public Predicate<int> IsResting { get; set; } = static _ => false;

    /// <summary>The attribute that alone gets at the barrier before the enemy; 0 where none stands.</summary>
    public int BarrierKind { get; set; }

    /// <summary>Under which number the parties are stored.</summary>
    public int partyKind => occasion.PartyKind;

    public override QuestMasterVO? questMaster => occasion.Quest;

    public bool IsSpecialQuest => occasion.IsSpecial;

    public PresetKindType presetKind => occasion.PresetKind;

    /// <param name="code">The quest, or whatever else is to be fought.</param>
    /// <param name="kind">One of <see cref="PartyVO.KINDS"/>, <see cref="PARTY_KIND_FOR_RAID"/>, or the number of a special score attack.</param>
    /// <param name="partyNum">How many parties go, from 1 to 3.</param>
    /// <param name="goExpeditionAction">Gets the fighters and supporters, four for each party, 0 for nobody.</param>
    /// <param name="battleSkipAction">The quest may be skipped: gets the number of battles, then the same.</param>
    /// <param name="autoRepeatAction">The quest may be repeated: gets how often, whether to leave the game then, and the same.</param>
    public void Initialize(
        string code,
        int kind,
        int partyNum,
        Action<List<int>, List<int>>? goExpeditionAction,
        Action<int, List<int>, List<int>>? battleSkipAction = null,
        Action<int, bool, List<int>, List<int>>? autoRepeatAction = null,
        Action? onCloseCallback = null,
        List<DropItem>? dropItemList = null,
        string? pvp_code = null,
        string? score_attack_term_code = null,
        bool isSpecialScoreAttack = false,
        BEGINNERBONUS_KIND beginnerKind = BEGINNERBONUS_KIND.NON_BUFF
    )
    {
        this.dropItemList = dropItemList;
        this.pvp_code = pvp_code;
        this.beginnerKind = beginnerKind;
        Initialize(
            Occasion.Of(code, kind, partyNum, pvp_code, score_attack_term_code, isSpecialScoreAttack),
            partyNum,
            goExpeditionAction,
            battleSkipAction,
            autoRepeatAction,
            onCloseCallback
        );
    }

    /// <summary>A step of a tower.</summary>
    public void InitializeAsTower(
        TowerVO towerVO,
        Action<List<int>, List<int>> goExpeditionAction,
        Action<int, bool, List<int>, List<int>>? autoRepeatAction,
        Action? onCloseCallback
    )
    {
        InitializeTower(new TowerOccasion(towerVO), goExpeditionAction, autoRepeatAction, onCloseCallback);
        _autoRepeatButtonGO.Active = true;
    }

    public void InitializeAsEventTower(
        TowerVO towerVO,
        Action<List<int>, List<int>> goExpeditionAction,
        Action<int, bool, List<int>, List<int>>? autoRepeatAction,
        Action? onCloseCallback
    ) => InitializeTower(new EventTowerOccasion(towerVO), goExpeditionAction, autoRepeatAction, onCloseCallback);

    /// <summary>Who joins a raid's room sets out at once; who opens one recruits first.</summary>
    public void SetDecideButtonText() => ShowStartLabel(startLabel = _startButtonIamge);

    /// <summary>Who opens a raid's room tells whom he looks for.</summary>
    public void DisplayCommentButton()
    {
        _raidComment.Initialize(callback: null);
        UseRoom();
    }

    /// <summary>May this fighter be placed?</summary>
    public virtual bool IsAbleClick(int unitId) => !occasion.IsWounded(unitId) && !IsResting(unitId);

    /// <summary>Opens over whatever is there, with a header of its own in place of the game's.</summary>
    public void Present()
    {
        SceneLoader.Instance.globalMenu.CloseHeader();
        ScreenManager.Open(this, behindHeader: false, backModal: true);
    }

    /// <summary>As <see cref="Present"/>, for somebody who wants to skip the quest.</summary>
    public void PresentWithTickets()
    {
        offersTickets = true;
        Present();
    }

    public override void Close()
    {
        Stage.CallEach(onCloseCallback);
        base.Close();
    }

    protected override void OnCreated() => withinCost = _currentCostPointImageNum.Colour;

    protected override void OnStarted() => CheckTutorial(() => StartRoutine(SetUp()));

    /// <summary>The main party and the two behind it.</summary>
    [Bound]
    private PartyEditItem[] _editPartyList = null!;

    private Occasion occasion = null!;
    private int partyNum;
    private Action<List<int>, List<int>>? goExpeditionAction;
    private Action<int, List<int>, List<int>>? battleSkipAction;
    private Action<int, bool, List<int>, List<int>>? autoRepeatAction;
    private Action? onCloseCallback;
    private List<DropItem>? dropItemList;
    private string? pvp_code;
    private BEGINNERBONUS_KIND beginnerKind;

    /// <summary>The parties that are lent for a lesson are on their way.</summary>
    private bool isBorrowing;

    /// <summary>The stored parties stand in their places.</summary>
    private bool hasRows;

    /// <summary>The player is asked at once how many battles to skip.</summary>
    private bool offersTickets;

    /// <summary>Those who defend in the arena, as the server knows them; it may tell before there are places for them.</summary>
    private List<PartyVO>? defence;

    private bool HasTutorialParty => questMaster is { tutorial_party_id: not 0 };

    /// <summary>Until the lesson on parties behind the main one, that one goes alone.</summary>
    private int OpenRows => AreSubPartiesOpen || IsSubPartyLesson ? partyNum : Math.Min(partyNum, 1);

    private IEnumerable<PartyEditItem> Rows => _editPartyList.Take(OpenRows);

    private void InitializeTower(
        TowerOccasion step,
        Action<List<int>, List<int>> goExpeditionAction,
        Action<int, bool, List<int>, List<int>>? autoRepeatAction,
        Action? onCloseCallback
    )
    {
        dropItemList = step.Tower.masterVO!.drop_items;
        Initialize(
            step,
            step.Tower.currentTowerStepMasterVO.party_num,
            goExpeditionAction,
            battleSkipAction: null,
            autoRepeatAction,
            onCloseCallback
        );
    }

    private void Initialize(
        Occasion occasion,
        int partyNum,
        Action<List<int>, List<int>>? goExpeditionAction,
        Action<int, List<int>, List<int>>? battleSkipAction,
        Action<int, bool, List<int>, List<int>>? autoRepeatAction,
        Action? onCloseCallback
    )
    {
        this.occasion = occasion;
        this.partyNum = partyNum;
        this.goExpeditionAction = goExpeditionAction;
        this.battleSkipAction = battleSkipAction;
        this.autoRepeatAction = autoRepeatAction;
        this.onCloseCallback = onCloseCallback;
        currentFilterType = occasion is EventTowerOccasion ? FILTER_TYPE.HP : FILTER_TYPE.EXP;
        UnlockWhatWasTaught();
        SetHeadTitle();
        SetBg();
        ShowButtonsOfKind();
        ShowRules();
        LoadParties();
        ShowScoreOptions();
        UseRoom();
    }

    /// <summary>The stored parties, when all that is still to come has come.</summary>
    private IEnumerator<Wait> SetUp()
    {
        foreach (var missing in _editPartyList.Skip(partyNum))
            missing.SetInActive();
        yield return Wait.Until(() => !isBorrowing);
        _partyEditUnitListWindow.SetEvents(OnCloseEditUnitListWindow, Decorate, RemoveCurrentUnit);
        for (int index = 0; index < Math.Min(partyNum, _editPartyList.Length); index++)
        {
            if (index < OpenRows)
                FillRow(index);
            // Also those that the lesson is to open.
            if (index > 0 && !AreSubPartiesOpen)
                _editPartyList[index].SetInActive();
        }
        SetCostInfo();
        SetUnitStates(isHpRefresh: false, isLeaderUpdate: false);
        hasRows = true;
        if (defence is not null)
            ReBuildPartyUnits(defence);
        CheckAndPlayTutorialPvP();
        if (IsSubPartyLesson)
            StartRoutine(_tutorialSubPartyOpen.TutorialExec(_recommendButtonGO));
        if (offersTickets)
            OnClickBattleSkipButton();
        yield return Wait.Frame;
        _partyEditUnitListWindow.sortBalloonParent.Prepare();
        // Its cells are made while the figures arrive, so that it opens at once.
        yield return Wait.Frame;
        InitializeList();
        _partyEditUnitListWindow.UpdateFilterDatas(keepsPlace: false);
    }

    private void FillRow(int index)
    {
        var party = occasion.PartyFor(index);
        party.kind = partyKind;
        _editPartyList[index]
            .SetData(
                party,
                questMaster,
                place => OnClickPlace(index, place),
                SwapUnitData,
                (row, place) => (int)GetUnitDataState(row, place),
                index,
                IsSpecialQuest,
                SetUnitToInfo,
                IsSpecialScoreAttack
            );
    }

    private void OnClickPlace(int partyIndex, int unitIndex)
    {
        if (!leaderSelectMode)
        {
            OnClickPartyUnit(partyIndex, unitIndex);
            return;
        }
        _editPartyList[partyIndex].SetLeaderAbility(unitIndex);
        UpdatePartyVOs();
    }

    private void LoadParties()
    {
        if (occasion is DefenceOccasion { Kind: (int)PartyVO.KINDS.PVP_DEFENSE })
            App.proxy.partyProxy.GetPvpDefenseParty(parties =>
            {
                defence = parties;
                if (this != null && hasRows)
                    ReBuildPartyUnits(parties);
            });
        BorrowParties();
    }
}
