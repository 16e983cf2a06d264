using Orvane.Battle;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>
/// The scene of every battle, also of those that the battle server runs. Its static entries ask the server for a battle; then it steps the battle
/// once a frame, and when that has ended it shows the result and leads on.
/// </summary>
public sealed partial class SoloBattleScene : BattleSceneController
{
    public override string sceneName => SceneName.SoloBattle;

    /// <summary>The battle was entered from a raid room.</summary>
    public static bool GetStandbyRaid { get; private set; }

    /// <summary>The pause menu may be opened now.</summary>
    public static bool AbleToOpenSuspendMenu { get; private set; }

    /// <summary>The player has given up.</summary>
    public bool GetSurrender => Battle is { isBattleSurrender: true };

    public bool isLoseBattle { get; private set; }

    /// <summary>The player has stopped the battle.</summary>
    public bool GetSuspendedState => Battle is { IsSuspended: true };

    /// <summary>Makes the scene ready for the current battle.</summary>
    public void Initialize()
    {
        isLoseBattle = false;
        // It has taken over what the battle before it left: nobody else gets that.
        SceneLoader.Instance.notDisposeAssetBundleNameList = [];
        record = App.core.currentBattleVO!;
        if (record.GetQuestMasterVO is { } quest)
            record.isClearQuest = quest.isCleared;
    }

    public override void Dispose()
    {
        base.Dispose();
        App.core.currentBattle?.Dispose();
        BattleAssets.Instance.Clear();
    }

    /// <summary>
    /// The server has answered the report of the battle, but nobody knows what. Or it has refused what the next scene needs: the results are spent,
    /// and only home takes the player in without asking it.
    /// </summary>
    public override void GoOnAfterFailure()
    {
        if (comeHome is null)
            App.proxy.battleProxy.OfferReportAgain();
        else if (!SceneLoader.Instance.IsSwitching)
            comeHome();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        inBattle = true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        GoOnWithoutMenus();
        if (inBattle && Battle is { IsSuspended: false } battle)
            OnEnterFrameFor(battle);
    }

    private bool inBattle;

    /// <summary>Null until the player leaves the results.</summary>
    private Action? comeHome;

    /// <summary>What is fought, by whom, and how it ends.</summary>
    private BattleVO record = null!;

    private static BaseBattle? Battle => App.core.currentSoloBattle is { } solo ? solo : App.core.currentRaidBattle;
}
