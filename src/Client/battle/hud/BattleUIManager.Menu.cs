/*
 * Decides which toggles and buttons a battle shows, and carries their changes to the stored
 * settings and the running battle. InitMainMenuButtons sets the starting state before it adds the
 * listeners; from then on a click runs ChangeSpeed or ChangeAutomaticPlay, while code that moves a
 * toggle goes through Turn, which keeps those listeners quiet. Pausing, retiring and stopping a
 * series are handed to the scene above this node. Reconnect and WaitForReconnect share a countdown
 * that locks the reconnect button after each request.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Raid;

namespace Orvane.Battle.UI;

// The toggles and buttons of the upper right corner, and what they send.
public sealed partial class BattleUIManager
{
    /// <summary>Shown while a series of battles saves power.</summary>
    public Node ecoModeGO
    {
        get => _ecoModeGO;
        set => _ecoModeGO = value;
    }

    /// <summary>Switches double speed for a while, where the battle has it. What the player has chosen stays stored.</summary>
    public void SetBattleSpeedToggle(bool on)
    {
        // A hidden toggle means that the speed cannot be changed here, as in a raid, so nothing is
        // set or sent.
        if (!_battleSpeedToggle.Node.Active)
            return;
        // Changed in memory without Save, unlike in StoreSpeed.
        BattleSpeed.Instance.is_speedx2 = on;
        App.core.currentBattle!.BattleSpeedCmd(on);
        Turn(_battleSpeedToggle, on, ChangeSpeed);
    }

    /// <summary>This battle is the last of the series.</summary>
    public void StopRepeat()
    {
        // ShowRepeats takes a repeatNum of 0 for no series, so the zero set below also keeps the
        // round sign hidden from then on.
        _repeatButtonGO.Active = false;
        Settings.Instance.UpdateFPS();
        var battle = record;
        // Somebody is there after all: a defeat's window waits for him.
        (battle.repeatNum, battle.isApplicationQuit) = (0, false);
        ShortMessage.Show(battle.towerVO is null ? "自動周回を停止しました。" : "連戦を終了しました");
    }

    public void NotifyStamp(Stamp stamp)
    {
        // Party orders count from 1 and balloons from 0: order 3 uses balloon 2. A sender without
        // a party here shows nothing.
        if (IsOnServer && record.GetBattlePartyVO(stamp.player_id) is { } party)
            stampModule.ShowStampBalloon(stamp.player_id, stamp.stamp_name, party.all_party_order - 1);
    }

    [Bound]
    public StampModule stampModule = null!;

    [Bound]
    private Toggle _battleSpeedToggle = null!;

    [Bound]
    private Toggle _autoToggle = null!;

    [Bound]
    private Node _pauseButtonGO = null!;

    [Bound]
    private Node _repeatButtonGO = null!;

    [Bound]
    private Node _ecoModeGO = null!;

    [Bound]
    private Label _repeatButtonText = null!;

    [Bound]
    private Node _retireButton = null!;

    [Bound]
    private Node _stampButton = null!;

    [Bound]
    private Button _reconnectButton = null!;

    private const float reconnectLimit = 10;
    private const int stampsOfBattles = 3;

    /// <summary>
    /// Seconds left, not elapsed: Reconnect sets it to 10 and WaitForReconnect counts it down, on
    /// past zero. It begins at 0, so the button can be used from the first update.
    /// </summary>
    private float reconnectElapseTime;

    /// <summary>
    /// Guards sending and showing stamps and the reconnect countdown. Which buttons are visible
    /// goes by IsRaidBattle instead.
    /// </summary>
    private bool IsOnServer => record.battleType == BattleVO.BattleType.RAID;

    /// <summary>
    /// The order matters: a lesson stores its speed before the toggle reads it, and automatic play
    /// is stored before its toggle shows it. Each listener is added after IsOn is set, so that
    /// setting up makes no sound and stores nothing twice.
    /// </summary>
    private void InitMainMenuButtons()
    {
        var battle = record;
        bool isRaid = battle.IsRaidBattle;
        _battleSpeedToggle.Node.Active = !isRaid;
        _autoToggle.Node.Active = true;
        _pauseButtonGO.Active = !isRaid && battle.Lesson is not { CanPause: false };
        _retireButton.Active = isRaid && battle.IsOwner;
        _stampButton.Active = isRaid;
        _reconnectButton.Node.Active = isRaid;
        ShowRepeats(battle);
        if (battle.Lesson is { AutomaticPlay: not null } lesson)
            LockForLesson(lesson.ShowsSwitches);

        _battleSpeedToggle.IsOn = BattleSpeed.Instance.is_speedx2;
        _battleSpeedToggle.Change.Add(ChangeSpeed);
        // A duel plays by itself, and a lesson as it needs it. The battles that follow begin the same way.
        StoreAutomaticPlay(battle.IsDuel || (battle.Lesson?.AutomaticPlay ?? BattleAuto.Instance.is_auto));
        _autoToggle.IsOn = BattleAuto.Instance.is_auto;
        // Can only hide: a toggle that LockForLesson has hidden stays hidden.
        _autoToggle.Node.Active &= !battle.IsDuel;
        _autoToggle.Change.Add(ChangeAutomaticPlay);
    }

    /// <summary>
    /// currentRepeatNum counts from 0: with 2 of 5 the text shows 3/5. The power-saving display is
    /// left out in the first round, where it is 0.
    /// </summary>
    private void ShowRepeats(BattleVO battle)
    {
        bool isSeries = !battle.IsRaidBattle && battle.repeatNum != 0;
        int round = battle.currentRepeatNum + 1;
        _repeatButtonGO.Active = isSeries;
        _repeatButtonText.Text = battle.towerVO is null ? $"自動周回中：{round}/{battle.repeatNum}" : $"連戦中:{round}戦目";
        var settings = Settings.Instance;
        _ecoModeGO.Active = isSeries && battle.currentRepeatNum > 0 && settings is { highFpsRate: true, changeFpsInBattleFlg: false };
        if (_ecoModeGO.Active)
            settings.UpdateAutoBattleFPS();
    }

    /// <summary>
    /// Locks both toggles even when they are shown. The normal speed is also saved, so it replaces
    /// the player's stored choice.
    /// </summary>
    private void LockForLesson(bool showsSwitches)
    {
        _battleSpeedToggle.Node.Active = _autoToggle.Node.Active = showsSwitches;
        _battleSpeedToggle.Interactable = _autoToggle.Interactable = false;
        Stage.Clock.Scale = BattleSpeed.normal;
        StoreSpeed(false);
    }

    private void ChangeSpeed(bool on)
    {
        Stage.Clock.Scale = on ? BattleSpeed.speedx2 : BattleSpeed.normal;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        StoreSpeed(on);
    }

    /// <summary>
    /// The order is stored and sent first, then the waiting units are released.
    /// </summary>
    private void ChangeAutomaticPlay(bool on)
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        StoreAutomaticPlay(on);
        // Whoever waits for an order is among those who play by themselves now.
        if (on)
            panelManager.Release();
    }

    /// <summary>Automatic play begins.</summary>
    internal void LetPartyFight()
    {
        // Turn runs no listener, so storing and releasing are done here by hand, without the click
        // sound.
        Turn(_autoToggle, true, ChangeAutomaticPlay);
        StoreAutomaticPlay(true);
        panelManager.Release();
    }

    /// <summary>Shows what the player has not chosen: nothing clicks.</summary>
    private static void Turn(Toggle toggle, bool on, Action<bool> chosen)
    {
        // Clear drops all listeners and only the given one is put back; any other added to this
        // toggle would be lost.
        toggle.Change.Clear();
        toggle.IsOn = on;
        toggle.Change.Add(chosen);
    }

    private static void StoreSpeed(bool on)
    {
        BattleSpeed.Instance.is_speedx2 = on;
        BattleSpeed.Instance.Save();
        App.core.currentBattle!.BattleSpeedCmd(on);
    }

    /// <summary>
    /// Writes to storage only on a change, but tells the battle each time, since a new battle has
    /// to learn even an unchanged setting.
    /// </summary>
    internal static void StoreAutomaticPlay(bool on)
    {
        var stored = BattleAuto.Instance;
        if (stored.is_auto != on)
        {
            stored.is_auto = on;
            stored.Save();
        }
        App.core.currentBattle!.SetAICmd(on);
    }

    // ---- The buttons

    private void OnClickPauseButton() => Node.GetAbove<SoloBattleScene>()!.OpenSuspendMenu();

    private void OnClickRepeatButton() => Node.GetAbove<SoloBattleScene>()!.OpenStopRepeatMenu();

    private void OnClickRetireButton()
    {
        // Without a solo scene above, the raid's controller must be there to open its own menu.
        var scene = Node.GetAbove<SoloBattleScene>();
        if (scene != null)
            scene.OpenRetireMenu();
        else
            Node.GetAbove<RaidBattleSceneController>()!.OnClickRaidRetireMenu();
    }

    private void OnClickStampButton() => stampModule.OnClickOpenStampButton(stampsOfBattles);

    private void SendStamp(StampMasterVO master)
    {
        // Without a party of one's own there is no sender, so nothing goes out.
        if (!IsOnServer || BattlePartyVO.FindMyParty() is not { } party)
            return;
        App.proxy.realtimeBattleProxy.BattleNotifyStampCmd(master.name, party.player_id, party.inBattle);
    }

    /// <summary>Asks the server for the whole state of the battle.</summary>
    private void Reconnect()
    {
        // Returns before the countdown starts, so the player can try again at once when the
        // network is back.
        if (!System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable())
        {
            ShortMessage.Show("ネットワークに接続できません。\n接続状態を確認してください。");
            return;
        }
        reconnectElapseTime = reconnectLimit;
        App.proxy.realtimeBattleProxy.BattleSyncAllCmd();
    }

    /// <summary>
    /// Called on each update; outside server battles it leaves the button as it is.
    /// </summary>
    private void WaitForReconnect()
    {
        if (!IsOnServer)
            return;
        reconnectElapseTime -= Stage.Clock.Step;
        _reconnectButton.Interactable = reconnectElapseTime <= 0;
    }
}
