using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Battle;

/// <summary>After a lost battle: a hint, another try, and the way on.</summary>
public sealed class DefeatResult : Component
{
    /// <param name="tipsTexture">The hint's picture; not every hint has one.</param>
    public void Initialize(BattleVO battleVO, Action<bool> returnMapCallBack, Picture? tipsTexture, bool isRaid, Action? onClickRetryButton)
    {
        (battle, this.returnMapCallBack, retry, this.isRaid) = (battleVO, returnMapCallBack, onClickRetryButton, isRaid);
        _tipsImage.Node.Active = tipsTexture is not null;
        if (tipsTexture is not null)
            _tipsImage.Picture = tipsTexture;
        _reportButtonGO.Interactable = battleVO.battleResultVO?.battleReportVO is not null;
        bool mayRetry = retry is not null && MayRetry(battleVO);
        _retryButtonGO.Node.Active = _next.Active = mayRetry;
        _onlyNext.Active = !mayRetry;
        bool isRaidQuest =
            battleVO.GetQuestMasterVO is { kind: (int)QuestMasterVO.KIND.INFLUENCE_RAID or (int)QuestMasterVO.KIND.EVENT_STORY };
        if (isRaidQuest)
            _tipsImage.ShowWhenLoaded(AssetBundlePaths.tips_path + "tips_raid_0010");
        _helpButtons.Active = isRaid && isRaidQuest;
        ableToNext = false;
    }

    /// <summary>What might help the next time.</summary>
    public string Hint
    {
        set => _hintText.Text = value;
    }

    /// <summary>Shows a fighter beside the window, with the words that were heard at the end. Few have some for giving up.</summary>
    public void ShowSpeaker(UnitVO unit, bool hasGivenUp)
    {
        _speaker.Show(unit, isGlad: false);
        var words = (hasGivenUp ? Pick(VoiceMasterVO.KIND_ENUM.RETIRE) : null) ?? Pick(VoiceMasterVO.KIND_ENUM.LOSE);
        if (words is not null)
            _words.Write(words);

        VoiceMasterVO? Pick(VoiceMasterVO.KIND_ENUM kind) => VoiceManager.PickVoice((int)kind, unit.unit_code);
    }

    protected override void OnStarted() => StartRoutine(Open());

    public void OnClickNext()
    {
        DisposeCoroutine();
        GlobalMenu.SetOpenRaidEarlierQuestListAction(null);
        if (!ableToNext)
            return;
        var leave = returnMapCallBack;
        returnMapCallBack = null;
        leave?.Invoke(false);
    }

    public void OnClickReportButton()
    {
        DisposeCoroutine();
        if (battle.battleResultVO?.battleReportVO is not { } report)
            return;
        _battleReport.Initialize(battle.battle_partyVOs, report, isRaid);
        _battleReport.Show();
    }

    public void OnClickRetryButton()
    {
        // Limits and events may be others on the next day, which begins at the title.
        if (App.loader.HasNextDayBegun)
        {
            OnClickNext();
            return;
        }
        DisposeCoroutine();
        retry?.Invoke();
    }

    public void OnClickGachaButton() => GrowStronger(Place.EventGacha);

    public void OnClickUnitButton() => GrowStronger(Place.Units);

    public void OnClickWeponButton() => GrowStronger(Place.Shop);

    /// <summary>Nobody is there: the series of battles was to end with the game.</summary>
    public IEnumerator<Wait> AutoNext()
    {
        yield return Wait.Seconds(leaveSeconds);
        OnClickNext();
    }

    /// <summary>Somebody is there after all.</summary>
    public void DisposeCoroutine()
    {
        isAttended = true;
        StopRoutine(leaving);
    }

    [Bound]
    private Animator _anim = null!;

    [Bound]
    private BattleReport _battleReport = null!;

    [Bound]
    private Image _tipsImage = null!;

    [Bound]
    private Label _hintText = null!;

    [Bound]
    private Button _reportButtonGO = null!;

    [Bound]
    private Button _retryButtonGO = null!;

    /// <summary>The way on, beside another try or in its place.</summary>
    [Bound]
    private Node _next = null!,
        _onlyNext = null!;

    [Bound]
    private WinnerPortrait _speaker = null!;

    [Bound]
    private SpokenLine _words = null!;

    /// <summary>Where the party can be made stronger; only after a lost raid.</summary>
    [Bound]
    private Node _helpButtons = null!;

    private const double leaveSeconds = 3;

    private BattleVO battle = null!;
    private Action<bool>? returnMapCallBack;
    private Action? retry;
    private bool isRaid;
    private bool ableToNext;
    private bool isAttended;
    private Routine? leaving;

    /// <summary>Quests for one player, except races for damage, and the towers of events.</summary>
    private static bool MayRetry(BattleVO battle) =>
        battle.GetQuestMasterVO is { } quest
            ? quest.target_kind == (int)QuestMasterVO.TARGET_KIND.SOLO && quest.kind != (int)QuestMasterVO.KIND.DAMAGERACE
            : !string.IsNullOrEmpty(battle.quest_code) && battle.IsEventTower;

    private IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(_anim.Length);
        ableToNext = true;
        if (battle.isApplicationQuit && !isAttended)
            leaving = StartRoutine(AutoNext());
    }

    /// <summary>The others meet for the next raid already: without a word they would wait for him.</summary>
    private void GrowStronger(Place place)
    {
        DisposeCoroutine();
        App.proxy.battleProxy.UpdateAfterBattleResult(battle.battleResultVO);
        App.core.LeaveBattle();
        App.proxy.matchingProxy.StayAway();
        Ways.Open(place);
    }
}
