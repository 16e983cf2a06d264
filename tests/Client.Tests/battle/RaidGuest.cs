using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>Somebody who goes into a room, and fights along. He plays in a <see cref="SecondGame"/>.</summary>
public sealed class RaidGuest
{
    /// <returns>
    /// Plays one of his frames, given the room that he is to find or 0, and tells what he sees: the scene, the players on the field, and the
    /// end of the battle, whether he waits for the server, and what went wrong.
    /// </returns>
    public static Func<int, (string Scene, int Players, bool? Won, bool IsWaiting, string Complaints)> Begin(
        string server,
        TimeProvider time
    ) => new RaidGuest(server, time).Frame;

    private readonly Stage stage;
    private readonly List<string> complaints = [];
    private bool isIn;
    private bool hasJoined;

    private RaidGuest(string server, TimeProvider time)
    {
        Log.Output = (level, text) =>
        {
            if (level != LogLevel.Info)
                complaints.Add(text);
        };
        SettingsStore.Open(null);
        ServerConfig.ACCESS_POINT_URL = server;
        BattleAuto.Instance.is_auto = true;
        stage = GameStart.CreateStage(time);
        GameStart.Begin(stage, "Dummy");
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ => App.Instance!.UuidLoginStart(() => isIn = true));
    }

    private (string, int, bool?, bool, string) Frame(int room)
    {
        stage.Frame();
        PictureTaker.AwaitAssets(stage);
        if (isIn && room != 0 && !hasJoined)
        {
            hasJoined = true;
            Join(room);
        }
        var battle = App.core.currentBattleVO;
        bool hasEnded = stage.Root.Find("Results", hiddenToo: false) != null;
        return (
            SceneLoader.Instance.currentSceneName,
            battle?.activePartiesNum ?? 0,
            hasEnded ? battle!.battleResultVO.won : null,
            !hasJoined || SceneLoader.Instance.isLoading || SceneLoader.Instance.httpConnectionModalIsActive,
            string.Join("; ", complaints)
        );
    }

    private static void Join(int id)
    {
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.core.selectedPartyVOs = [party];
        var rooms = App.proxy.matchingProxy;
        rooms.Join(id, party.unitIdsFillZero, [], static room =>
        {
            room.isJoinRoomSceneLoaded.Value = true;
            App.proxy.matchingProxy.SetReady(true, int.Parse(room.raid_code), [], null);
        });
    }
}
