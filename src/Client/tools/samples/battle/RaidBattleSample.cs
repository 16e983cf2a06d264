/*
 * Opens a matching room, fills it with two ghosts and starts a raid from it. Show picks the party
 * and calls OpenRoom, whose callbacks lead to Begin; a derived sample can override Begin to enter
 * the fight another way. Enter starts a routine that waits for the running fight and then brings
 * about the requested state.
 */
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>A raid on a server of its own: the player opens a room, two residents come, and all three fight for one quest.</summary>
public class RaidBattleSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["drawer", "stamps", "away", "chain"];

    /// <summary>All three come in before the fight begins.</summary>
    public double Seconds => 12;

    public void Show(Stage stage)
    {
        // Throws if the player has no main party.
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.core.selectedPartyVOs = [party];
        OpenRoom(party.unitIdsFillZero);
    }

    public void Enter(Stage stage, string state) => SceneLoader.Instance.StartRoutine(EnterInFight(state));

    internal const string questCode = "code_quest_raid_0003";

    internal void OpenRoom(List<int> unitIds)
    {
        BattleAuto.Instance.is_auto = true;
        var rooms = App.proxy.matchingProxy;
        // Each step starts in the callback of the one before, so Begin runs only after both ghosts
        // have been called.
        rooms.Create(questCode, unitIds, [], null, "", null, 0, room =>
            rooms.CallGhost(room, () => rooms.CallGhost(room, () => Begin(room, unitIds)))
        );
    }

    protected virtual void Begin(MatchingVO room, List<int> unitIds) =>
        SoloBattleScene.LoadAsRaid(room.raid_code, unitIds, [], null, null, questCode);

    private static IEnumerator<Wait> EnterInFight(string state)
    {
        // The display must exist, the battle loop must run and the entry of the wave must be over
        // before a button is pressed.
        yield return Wait.Until(static () =>
            App.core.currentRaidBattle is { _mode: BattleMode.BATTLE_LOOP, uiManager: var hud } && hud != null && !hud.isWaveEntry
        );
        var display = App.core.currentRaidBattle!.uiManager!;
        yield return Wait.Seconds(secondsBefore);
        switch (state)
        {
            case "drawer":
                display.Node.Find("StampButton")!.Get<Button>()!.Press();
                break;
            case "stamps":
                // Each party sends the same stamp, the first one known.
                foreach (var party in App.core.currentBattleVO!.battle_partyVOs)
                    display.NotifyStamp(new() { player_id = party.player_id, stamp_name = App.core.stampMasters.Keys.First() });
                break;
            case "away":
                display.Node.Find("Away")!.Get<Button>()!.Press();
                break;
            case "chain":
                Chain(display);
                break;
        }
    }

    private const double secondsBefore = 1;

    /// <summary>One of each party joins the others.</summary>
    private static void Chain(BattleUIManager display)
    {
        // Keeps the first unit of each player and turns the order round, so the party listed first
        // comes last. With three parties the cut-ins start after 0, 2 and 4 seconds.
        var joined = display.unitManager!.playerBattleUnitList.DistinctBy(static view => view.unitVO.player_id).Reverse();
        foreach (var (stage, view) in joined.Index())
        {
            var burst = new CrossBurst { play_cb = stage > 0, stage = stage };
            // Each of these units needs at least one special skill.
            var skill = view.unitVO.specialActiveAbilityMasterVOs[0];
            Stage.Current.Timers.Delay(2 * stage, () => display.PlayLimitBreakCutIn(view, skill, Nothing, Nothing, Nothing, burst));
        }

        static void Nothing() { }
    }
}
