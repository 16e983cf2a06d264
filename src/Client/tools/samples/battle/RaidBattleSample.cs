using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>A raid on a server of its own: the player opens a room, two residents come, and all three fight for one quest.</summary>
public sealed class RaidBattleSample : ISample
{
    public bool IsOnline => true;

    public void Show(Stage stage)
    {
        var folder = PlayerFolder.Passing();
        stage.Root.Add<LeavesFolder>().Folder = folder;
        ServerProcess.StartBeside(folder, "advanced");
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => App.Instance!.UuidLoginStart(OpenRoom));
    }

    private const string questCode = "code_quest_raid_0003";

    private static void OpenRoom()
    {
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.core.selectedPartyVOs = [party];
        BattleAuto.Instance.is_auto = true;
        var rooms = App.proxy.matchingProxy;
        rooms.Create(questCode, party.unitIdsFillZero, [], null, "", null, room =>
            rooms.CallGhost(room, () => rooms.CallGhost(room, () => Begin(room, party.unitIdsFillZero)))
        );
    }

    private static void Begin(MatchingVO room, List<int> unitIds) =>
        SoloBattleScene.LoadAsRaid(room.raid_code, unitIds, [], null, null, questCode);

    /// <summary>The server ends with the stage, and takes its data along.</summary>
    private sealed class LeavesFolder : Component
    {
        public PlayerFolder? Folder { get; set; }

        protected override void OnQuit() => Folder?.Dispose();
    }
}
