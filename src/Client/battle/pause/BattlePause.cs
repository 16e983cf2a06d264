/*
 * Fills the pause dialog with the fighters of both sides and wires its buttons. Initialize comes
 * first, as it stores the battle record and the callback that later handlers read. The lists are
 * built once, with a party heading wherever the party changes between neighbours; the lines then
 * refresh themselves. Going on runs onNoClick and closes, while retiring asks first, then runs
 * onYesClick and closes without onNoClick.
 */
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The battle stands still: who fights, under which statuses, and the way out.</summary>
public sealed class BattlePause : DialogBase
{
    public override Action onClickModal => CloseByModal;

    /// <param name="onYesClick">The player gives up; null where he can't.</param>
    public void Initialize(BattleUnitManager unitManager, Action? onYesClick, Action? onNoClick)
    {
        this.onNoClick = onNoClick;
        record = unitManager.record;
        // Comrades fight on meanwhile.
        if (record.IsRaidBattle)
            _titleText.Text = "戦況";
        ShowPlayers(unitManager.playerBattleUnitList);
        ShowEnemies(unitManager);
        // A duel hides the button even when a callback is given.
        _yesButton.Node.Active = onYesClick is not null && !record.IsDuel;
        if (onYesClick is not null)
            _yesButton.Click.Add(() => AskToRetire(onYesClick));
        _noButton.Click.Add(CloseAndGoOn);
        // Set before the listener is added. OnClickEcoButton flips the stored setting, so a change
        // raised by this first assignment would otherwise reverse the player's choice.
        SetEcoButton();
        _ecoToggle.Change.Add(_ => OnClickEcoButton());
    }

    /// <summary>Of both tabs.</summary>
    public void OnClickToggle()
    {
        _playerRootObject.Active = _playerToggle.IsOn;
        _enemyRootObject.Active = _enemyToggle.IsOn;
    }

    /// <summary>Fewer pictures a second spare the battery.</summary>
    public void OnClickEcoButton()
    {
        var settings = Settings.Instance;
        // Flips the stored value without reading the toggle, so it must run once per change; a
        // second run would undo the first.
        settings.highFpsRate = !settings.highFpsRate;
        // Otherwise the next battles of the series would choose by themselves.
        settings.changeFpsInBattleFlg |= record.currentRepeatNum > 0;
        settings.Save();
        var hud = App.core.currentBattle!.uiManager;
        if (hud != null)
            hud.ecoModeGO.Active = false;
    }

    public void SetEcoButton() => _ecoToggle.IsOn = !Settings.Instance.highFpsRate;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Toggle _playerToggle = null!;

    [Bound]
    private Toggle _enemyToggle = null!;

    [Bound]
    private Node _playerRootObject = null!;

    [Bound]
    private Node _enemyRootObject = null!;

    [Bound]
    private Node _playerBaseParent = null!;

    [Bound]
    private Node _enemyBaseParent = null!;

    [Bound]
    private Template _partyBase = null!;

    [Bound]
    private Template _enemyBase = null!;

    [Bound]
    private Button _yesButton = null!;

    [Bound]
    private Button _noButton = null!;

    [Bound]
    private Toggle _ecoToggle = null!;

    private BattleVO record = null!;
    private Action? onNoClick;

    /// <summary>
    /// Starts a heading whenever party or player differs from the view before. Views at (0, 7), (0,
    /// 7), (1, 7) give two headings. The list must keep a party's fighters together, or the party
    /// gets a second heading. The player's id matters in a raid, where two players may both have a
    /// party 0.
    /// </summary>
    private void ShowPlayers(List<PlayerBattleUnit> views)
    {
        (int Party, int Player) shown = (-1, -1);
        BattlePausePartyBase party = null!;
        foreach (var view in views)
        {
            if (shown != (view.party_index, view.battlePartyVO.player_id))
            {
                shown = (view.party_index, view.battlePartyVO.player_id);
                party = _partyBase.Create<BattlePausePartyBase>(_playerBaseParent);
                party.Initialize(view, record.IsRaidBattle);
            }
            party.SetUnitData(view);
        }
    }

    private void ShowEnemies(BattleUnitManager units)
    {
        // Enemies that are inactive in the scene get no line.
        foreach (var view in units.enemyBattleUnitList)
            if (view.Node.ActiveInTree)
                _enemyBase.Create<BattlePauseEnemyBase>(_enemyBaseParent).InitializeEnemy(view);
        // No party has index -1, so the first rival creates a heading before party is used. One
        // index is enough here, as no player id is compared.
        int shown = -1;
        BattlePausePartyBase party = null!;
        foreach (var view in units.pvpEnemyBattleUnitList)
        {
            if (shown != view.party_index)
            {
                shown = view.party_index;
                party = _partyBase.Create<BattlePausePartyBase>(_enemyBaseParent);
                party.PvPEnemyInitialize(view);
            }
            party.SetPvPEnemyUnitData(view);
        }
    }

    private void AskToRetire(Action onYesClick) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                "リタイアしますか？",
                () =>
                {
                    onYesClick();
                    Close();
                },
                null,
                "リタイア",
                "戻る"
            )
        );

    private void CloseAndGoOn()
    {
        // Cleared after the call, so a second press during closing can't run the callback again.
        Stage.CallEach(onNoClick);
        onNoClick = null;
        Close();
    }

    private void CloseByModal()
    {
        // While the dialog is in any other mode, a tap outside is ignored.
        if (mode == Mode.Opened)
            CloseAndGoOn();
    }
}
