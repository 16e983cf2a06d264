using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

// From getting ready to the battle.
public sealed partial class RaidLobbyScreen
{
    public void OnClickReadyButton()
    {
        if (OwnRow.unitList.TrueForAll(static place => place.isNull))
        {
            ShortMessage.Show("メインパーティを編成してください");
            return;
        }
        SelectParties();
        SetReady(true);
    }

    public void OnClickCancelButton() => SetReady(false);

    /// <summary>The host begins.</summary>
    public void OnClickDecideButton() => App.proxy.matchingProxy.AllReady(App.core.currentMatchingVO, BeginBattle);

    /// <summary>As if the server had heard it already.</summary>
    internal void ShowSample(bool isReady)
    {
        this.isReady = isReady;
        ShowReadiness();
    }

    [Bound]
    private Button _startButton = null!;

    [Bound]
    private Label _startText = null!;

    [Bound]
    private Node _readyButton = null!,
        _cancelButton = null!,
        _exitButton = null!,
        _waitDialog = null!,
        _ownReadyPlate = null!;

    private bool isReady;

    /// <summary>What was tapped shows at once; a refusal takes it back.</summary>
    private void SetReady(bool ready)
    {
        isReady = ready;
        ShowReadiness();
        App.proxy.matchingProxy.SetReady(ready, partyKind, null, App.core.currentMatchingVO, null, answer =>
        {
            Tell(answer);
            if (this == null)
                return;
            isReady = !ready;
            ShowReadiness();
        });
    }

    private void ShowReadiness()
    {
        _readyButton.Active = _exitButton.Active = !isReady;
        _cancelButton.Active = _ownReadyPlate.Active = isReady;
        _startButton.Node.Active = isReady && isOwner;
        _waitDialog.Active = isReady && !isOwner;
        _partyDeploymenGroup.SetButtonSetting(isReady);
        if (isReady && _partyEditUnitListWindow.isShowWindow)
            _partyEditUnitListWindow.Close();
    }

    private void BeginBattle()
    {
        SelectAllParties();
        SoloBattleScene.LoadAsRaid(
            raidMaster.code,
            [],
            [],
            () => isSettingOut = true,
            () =>
            {
                if (this != null)
                    QuitLobby("戦闘開始に失敗しました。", kicked: false);
            },
            quest.code
        );
    }

    /// <summary>The host has begun: a guest who was not ready goes with what he has put together.</summary>
    private void ReceiveBattleStart()
    {
        isSettingOut = true;
        SelectAllParties();
    }

    /// <summary>The battle asks what the others' fighters have learnt, too.</summary>
    private void SelectAllParties()
    {
        SelectParties();
        App.core.selectedPartyVOs.AddRange(GetGuestPartyVOs);
    }
}
