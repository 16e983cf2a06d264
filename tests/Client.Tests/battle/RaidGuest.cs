using Engine;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>Somebody who goes into a room, and fights along with all that he has. He plays in a <see cref="SecondGame"/>.</summary>
public sealed class RaidGuest
{
    /// <param name="account">Empty for somebody new. Whoever has an account comes back to a raid that he has left.</param>
    /// <returns>
    /// Plays one of his frames, given the room that he is to find or 0, and tells what he sees: the scene, the players on the field, and once the
    /// battle has ended, who has done how much in it, whether he waits for the server, what went wrong, and the account that he plays with.
    /// </returns>
    public static Func<int, (string Scene, int Players, string? Report, bool IsWaiting, string Complaints, string Account)> Begin(
        string server,
        TimeProvider time,
        string account
    ) => new RaidGuest(server, time, account).Frame;

    /// <summary>How the battle has ended, as a player reads it.</summary>
    public static string? Report =>
        App.core.currentBattleVO is { } battle && Stage.Current.Root.Find("Results", hiddenToo: false) != null
            ? $"won: {battle.battleResultVO.won}, {string.Join(", ", battle.battleResultVO.battleReportVO.damagePlayers)}"
            : null;

    private readonly Stage stage;
    private readonly List<string> complaints = [];
    private readonly bool comesBack;
    private bool isIn;
    private bool hasJoined;

    private RaidGuest(string server, TimeProvider time, string account)
    {
        Log.Output = (kind, text) =>
        {
            if (kind != LogKind.Log)
                complaints.Add(text);
        };
        GameStart.BeginAnew(settings: null);
        ServerConfig.ACCESS_POINT_URL = server;
        BattleAuto.Instance.is_auto = true;
        stage = GameStart.CreateStage(time);
        GameStart.Begin(stage, "Dummy");
        comesBack = account.Length > 0;
        if (comesBack)
            (LoginID.Instance.uuid, LoginID.Instance.isNew) = (account, false);
        App.serverConfig.GetAccessPoint("1.0.0", "1", _ =>
            App.Instance!.UuidLoginStart(comesBack ? App.Instance.OnInitializeComplete : () => isIn = true)
        );
    }

    private (string, int, string?, bool, string, string) Frame(int room)
    {
        stage.Frame();
        PictureTaker.AwaitAssets(stage);
        if (isIn && room != 0 && !hasJoined)
        {
            hasJoined = true;
            Join(room);
        }
        // Whether he wants to go back.
        if (comesBack && stage.Root.GetBelow<YesNoDialog>() is var question && question != null)
            question.Node.Find("YesButton")!.Get<Button>()!.Click.Invoke();
        if (App.core.currentRaidBattle?.uiManager is var display && display != null)
            UseSpecialSkill(display);
        return (
            SceneLoader.Instance.currentSceneName,
            App.core.currentBattleVO?.activePartiesNum ?? 0,
            Report,
            !(hasJoined || comesBack) || SceneLoader.Instance.isLoading || SceneLoader.Instance.httpConnectionModalIsActive,
            string.Join("; ", complaints),
            LoginID.Instance.uuid
        );
    }

    /// <summary>Whichever is ready; the others do nothing.</summary>
    private static void UseSpecialSkill(BattleUIManager display)
    {
        foreach (var face in display.faceManager.faces.Where(static face => face.unitInfo is { alive: true }))
        foreach (var skill in face.specialSkillPanel.SpecialSkillIcons)
            skill.SpecialSkillExec();
    }

    private static void Join(int id)
    {
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.core.selectedPartyVOs = [party];
        var rooms = App.proxy.matchingProxy;
        rooms.Join(id, party.unitIdsFillZero, [], static room =>
        {
            room.isJoinRoomSceneLoaded.Value = true;
            App.proxy.matchingProxy.SetReady(true, int.Parse(room.raid_code), [], null, null);
        });
    }
}
