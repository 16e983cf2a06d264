/*
 * Uses the inherited room but starts the battle through the proxy and loads the raid scene itself,
 * once the start calls Enter back.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The same raid in the scene that is for raids alone.</summary>
public sealed class RaidSceneSample : RaidBattleSample, ISample
{
    /// <summary>
    /// The class names ISample again, so callers through the interface get these explicit members
    /// instead of the inherited ones.
    /// </summary>
    IReadOnlyList<string> ISample.States => ["menu"];

    void ISample.Enter(Stage stage, string state) =>
        stage.Timers.Delay(secondsBefore, () => stage.Root.GetBelow<RaidBattleSceneController>()!.OnClickRaidRetireMenu());

    protected override void Begin(MatchingVO room, List<int> unitIds) =>
        App.proxy.battleProxy.Start(room.raid_code, int.Parse(room.raid_code), unitIds, [], false, Enter, isRaid: true);

    private const double secondsBefore = 11;

    private static void Enter()
    {
        var battle = App.core.currentBattleVO!;
        battle.quest_code = questCode;
        // The quest code is set before the battle is handed to its channel.
        App.proxy.realtimeBattleProxy.OpenBattleCh(battle);
        SceneLoader.Instance.LoadSceneAsync(SceneName.RaidBattle, App.core.currentRaidBattle!.OnLoadScene);
    }
}
