/*
 * Lets the player's party leave a raid and return, with one button for each direction. A press
 * starts a wait of inoutLimit seconds and sends the request through the current raid battle;
 * success starts the wait afresh and swaps the buttons, refusal ends it and shows why.
 * UpdateInOutButtons has to run each frame, because it alone counts the wait down and brings the
 * buttons in line with the party's real state.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using static BattleServer.Battle;

namespace Orvane.Battle.UI;

/// <summary>Among others the player's party may leave the field for a while and come back. After each change it must wait.</summary>
public sealed class BattleInOut : Component
{
    /// <summary>
    /// Starts as if the party were on the field; UpdateInOutButtons corrects that if it is not. The
    /// wait is 0, so the first press counts.
    /// </summary>
    public void Init()
    {
        SetEnableBattleOut();
        _destruction.Active = _targeting.Active = false;
        inOutElapseTime = 0;
    }

    public void BattleInCmd() => BattleInCmd(null);

    public void BattleOutCmd() => BattleOutCmd(null);

    public void BattleInCmd(Action? onSuccess)
    {
        if (!MayAsk("BattleIn") || App.core.currentRaidBattle is not { } raid)
            return;
        // Set before the request goes out, so that a second press is dropped while the answer is
        // on its way.
        inOutElapseTime = inoutLimit;
        raid.SortieCmd(
            () => BattleInSuccess(onSuccess),
            () =>
            {
                Refuse("出陣できませんでした。");
                SetEnableBattleIn();
            }
        );
    }

    public void BattleOutCmd(Action? onSuccess)
    {
        if (!MayAsk("BattleOut") || App.core.currentRaidBattle is not { } raid)
            return;
        inOutElapseTime = inoutLimit;
        raid.WaitCmd(
            () => BattleOutSuccess(onSuccess),
            body =>
            {
                // The party is already out, which is what was asked for, so this refusal counts as
                // success and onSuccess still runs.
                if (ReasonOf(body) == waitRejectReasonAlreadyWaiting)
                {
                    BattleOutSuccess(onSuccess);
                    return;
                }
                Refuse(RejectReason(body));
                SetEnableBattleOut();
            }
        );
    }

    public void BattleInSuccess(Action? onSuccess)
    {
        // The wait begins again at the answer: if that took 2 seconds, the buttons rest for 7 in
        // all.
        inOutElapseTime = inoutLimit;
        SetEnableBattleOut();
        onSuccess?.Invoke();
    }

    public void BattleOutSuccess(Action? onSuccess)
    {
        inOutElapseTime = inoutLimit;
        SetEnableBattleIn();
        onSuccess?.Invoke();
    }

    /// <summary>
    /// Codes without a line of their own get the general text. BattleOutCmd never shows the one for
    /// already waiting, since it takes that code as success.
    /// </summary>
    public static string RejectReason(JToken? body) =>
        ReasonOf(body) switch
        {
            waitRejectReasonPtSize => "残り１パーティーは退避できません。",
            waitRejectReasonHighHate => "敵視トップのユニットがいる場合は退避できません。",
            waitRejectReasonBind => "呪縛されている場合は退避できません。",
            waitRejectReasonNamed => "強敵は退避できません。",
            waitRejectReasonAlreadyWaiting => "既に退避済です。",
            _ => "退避できません。",
        };

    /// <summary>Each frame of a battle with others. Alone, nobody may leave.</summary>
    public void UpdateInOutButtons()
    {
        if (record.battle_partyVOs.Count < 2)
        {
            _battleIn.Node.Active = _battleOut.Node.Active = false;
            return;
        }
        // Comes before the party is looked up, so the wait runs down even while none is found.
        CoolDown();
        if (BattlePartyVO.FindMyParty() is not { } party)
            return;
        // Checking which button shows keeps ShowButton, and its log line, to the frames in which
        // the state has changed.
        if (party.inBattle && _battleIn.Node.Active)
            SetEnableBattleOut();
        if (!party.inBattle && _battleOut.Node.Active)
            SetEnableBattleIn();
        // One mark needs the party off the field, the other on it, so the two never show together.
        _destruction.Active = !party.inBattle && party.isDestruction;
        _targeting.Active = party.inBattle && (party.isTargeted || party.isBinded);
        Node.Opacity = _destruction.Active ? 0 : 1;
    }

    public void SetEnableBattleIn() => ShowButton(canComeBack: true, "BattleIn");

    public void SetEnableBattleOut() => ShowButton(canComeBack: false, "BattleOut");

    [Bound]
    private Button _battleIn = null!;

    [Bound]
    private Button _battleOut = null!;

    /// <summary>The whole party is down.</summary>
    [Bound]
    private Node _destruction = null!;

    /// <summary>An enemy holds or aims at the party.</summary>
    [Bound]
    private Node _targeting = null!;

    /// <summary>Shrinks until the buttons answer again.</summary>
    [Bound]
    private Image _fillMask = null!;

    private const float inoutLimit = 5;
    private const int waitRejectReasonPtSize = (int)WAIT_REJECT_REASON.pt_size;
    private const int waitRejectReasonHighHate = (int)WAIT_REJECT_REASON.high_hate;
    private const int waitRejectReasonBind = 3;
    private const int waitRejectReasonNamed = (int)WAIT_REJECT_REASON.named;
    private const int waitRejectReasonAlreadyWaiting = (int)WAIT_REJECT_REASON.already_waiting;

    private float inOutElapseTime;

    /// <summary>
    /// A body that is no object, or has no reason, gives 0; {"reason": 3} gives 3, the code for a
    /// bound party.
    /// </summary>
    private static int ReasonOf(JToken? body) => (int?)(body as JObject)?["reason"] ?? 0;

    private bool MayAsk(string what)
    {
        bool may = inOutElapseTime <= 0;
        Utils.Log(may ? $"pressed {what} Button" : "cancel " + what);
        return may;
    }

    private void Refuse(string reason)
    {
        // Ends the wait at once, so the player may try again without sitting out the 5 seconds.
        inOutElapseTime = 0;
        ShortMessage.Show(reason);
    }

    private void CoolDown()
    {
        // Stops at 0, so the mask's share stays between 0 and 1: with 2.5 of 5 seconds left it is
        // half full.
        inOutElapseTime = Math.Max(0, inOutElapseTime - (float)Stage.Clock.Step);
        bool answers = inOutElapseTime <= 0;
        _battleIn.Interactable = _battleOut.Interactable = answers;
        _fillMask.Node.Active = !answers;
        _fillMask.Fill = inOutElapseTime / inoutLimit;
    }

    private void ShowButton(bool canComeBack, string name)
    {
        Utils.Log($"SetEnable {name} Button");
        _battleIn.Node.Active = canComeBack;
        _battleOut.Node.Active = !canComeBack;
    }

    /// <summary>
    /// Looked up at first use and then kept, so this node must already hang below a BattleUIManager
    /// by then.
    /// </summary>
    private BattleVO record => field ??= Node.GetAbove<BattleUIManager>()!.record;
}
