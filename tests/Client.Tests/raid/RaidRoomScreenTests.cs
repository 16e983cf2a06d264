/*
 * Plays the raid room, the search for it and the way in by a phrase, mostly where something goes
 * wrong or comes at a bad moment. OpenRoom logs in and creates a room as host, OpenDoor leads to
 * the phrase dialog, and Another logs in a second player on the same server. Ask speaks to the
 * server for that player, and the test then plays on until the client has heard of it. Trouble is
 * made by changing the server's records or by planning a fault for one request.
 */
using System.Numerics;
using Client.Tests.net;
using Engine;
using LocalServer.Raids;
using LocalServer.Requests;
using LocalServer.Tests;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Client.Tests.raid;

/// <summary>The room and its door when something goes wrong there.</summary>
public class RaidRoomScreenTests : OnlineTest
{
    /// <summary>
    /// Five characters, within the four to eight that the door accepts.
    /// </summary>
    private const string phrase = "夜食の時間";

    [Fact]
    public void Who_is_refused_is_not_ready()
    {
        OpenRoom("");
        int id = App.core.currentMatchingVO!.id;
        // Removed behind the client's back, so the room still looks open until the player says he
        // is ready.
        OnServer(records => records.Remove(records.Find<Room>(id)!));
        Tap("ReadyButton");
        // The button goes at the tap, before the server has answered, and comes back only with the
        // refusal.
        Assert.False(IsShown("ReadyButton"));
        PlayUntil(() => IsShown("ReadyButton"));
        Assert.Equal("この部屋は、もうありません。", Toast);
        Assert.False(IsShown("StartButton"));
    }

    /// <summary>The results had their button where the next raid has its own.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(30, true)]
    public void Whoever_clicks_on_where_he_turned_pages_pays_for_no_other_raid(float moved, bool isHeard)
    {
        OpenRoom("");
        var place = Find("ReadyButton").StagePosition;
        Stage.PressBack();
        PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)") && IsFree);
        // Leaves a touch where the next room will have its button, without finishing a click.
        // Moved by 0 it is the very same place, and the first tap there is ignored; moved by 30
        // that tap counts.
        Stage.Pointer.Down(place - new Vector2(moved, 0));
        Frame();
        Stage.Pointer.Cancel();
        CreateRoom("", "code_quest_raid_0003", static raid => Ways.Open(Place.RaidRoom, raid));
        PlayUntil(() => IsShown("ReadyButton"));
        Play(0.5);
        Tap(place);
        Assert.Equal(isHeard, !IsShown("ReadyButton"));
        // The place is closed only for a while. After this pause the same tap must be heard, or
        // the button would be dead.
        Play(1.5);
        if (!isHeard)
            Tap(place);
        Assert.False(IsShown("ReadyButton"));
    }

    [Fact]
    public void A_room_that_has_had_its_time_closes()
    {
        OpenRoom(phrase);
        // Who knows the phrase needs no call.
        Assert.False(IsShown("RecruitmentAgainButton"));
        // The clock jumps over the whole time that a room stays open, so nothing of it has to be
        // played.
        Time.Advance(Room.MinutesOpen * 60);
        PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)"));
        Assert.Equal("時間切れのため、パーティを解散しました。", Toast);
        Assert.Null(App.core.currentMatchingVO);
    }

    [Fact]
    public void The_back_key_folds_up_what_lies_open_and_then_leaves_the_room()
    {
        OpenRoom("");
        var bonus = Stage.Root.GetBelow<BeginnerBonusBanner>(hiddenToo: true)!;
        // The banner may be hidden for this player, so it is switched on by hand before it is
        // unfolded.
        bonus.Node.Active = true;
        bonus.PopUpDisplay();
        Stage.PressBack();
        Play(1);
        Assert.False(IsShown("PopUp"));
        Assert.True(IsShown("RaidLobbyScreen(Clone)"));
        // The first press folded up the banner only; the second has nothing left to fold and
        // leaves the room.
        Stage.PressBack();
        PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)"));
        Play(1);
        Assert.False(DialogManager.isOpenAnyDialog);
        Assert.Null(App.core.currentMatchingVO);
    }

    [Fact]
    public void Who_was_let_go_from_the_first_raid_can_leave_any_other_room()
    {
        OpenRoom("");
        // As it is after a first raid that was broken off: the lesson still counts as being
        // played, though this room has nothing to do with it.
        TutorialPlayer.instance.playingKind = TutorialDatas.KIND.RAID;
        Stage.PressBack();
        PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)"));
        // The player of lessons is reached through a static instance, so the kind is put back for
        // whoever uses it next.
        TutorialPlayer.instance.playingKind = TutorialDatas.KIND.NONE;
    }

    [Fact]
    public void A_guest_who_is_ready_only_while_the_host_is_asked_fights_with_all_that_he_has_learnt()
    {
        OpenRoom("");
        using var guest = Another("guest");
        Ask(guest, $"matchings/{App.core.currentMatchingVO!.id}/join", new { unit_ids = guest.Party });
        PlayUntil(() => App.core.currentMatchingVO!.member_count == 2);
        Play(1);
        Tap("ReadyButton");
        PlayUntil(() => IsShown("StartButton"));
        Pause();
        Tap("StartButton");
        Play(0.2);
        // StartButton has only just appeared, so a tap this early is not taken as a wish to start.
        // The same tap a second later opens the question.
        Assert.False(DialogManager.isOpenAnyDialog, "He may only have clicked 準備完了 again.");
        Play(1);
        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)") && IsFree);
        Play(0.5);

        // The guest gets ready while the host's question is open, so what the client knew of him
        // when it asked is out of date.
        Ask(guest, "matchings/set_ready", new { unit_ids = guest.Party, ready = true });
        // The news has to reach the client before the host says yes, or the test would not show
        // that the newer party is used.
        PlayUntil(() => App.core.currentMatchingVO!.FindPlayer(guest.PlayerId)!.playerVO.ready);
        Tap("YesButton");

        PlayUntil(static () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle);
        // Place 0 is the host's own party, place 1 the guest's.
        Assert.Equal(guest.Party, App.core.selectedPartyVOs[1].party_units.Select(static place => place.unit_id));
    }

    [Fact]
    public void Who_comes_while_another_screen_lies_over_the_room_has_his_seat_there()
    {
        OpenRoom("");
        using var guest = Another("guest");
        var room = Find("RaidLobbyScreen(Clone)");
        // Switched off as if covered by another screen, so the news of the guest arrives while the
        // room is not shown.
        room.Active = false;
        Ask(guest, $"matchings/{App.core.currentMatchingVO!.id}/join", new { unit_ids = guest.Party });
        PlayUntil(() => App.core.currentMatchingVO!.member_count == 2);
        room.Active = true;
        PlayUntil(() => room.GetAllBelow<Label>().Exists(label => label.Text == (string?)guest.Player["name"]), "his name");
    }

    [Fact]
    public void Who_changes_the_channel_still_hears_his_room()
    {
        OpenRoom("");
        using var guest = Another("guest");
        bool hasChanged = false;
        // The live connection is cut and made anew. The guest's joining is the proof, since the
        // client learns of it only from outside.
        App.proxy.fayeProxy.Disconnect();
        App.Instance!.RestartFaye(App.loader.faye_name ?? "", ServerConfig.Instance.fayeHost!, () => hasChanged = true, null);
        PlayUntil(() => hasChanged && IsFree);
        var units = guest.Party;
        Ask(guest, $"matchings/{App.core.currentMatchingVO!.id}/join", new { unit_ids = units });
        PlayUntil(() => App.core.currentMatchingVO!.member_count == 2);
    }

    /// <summary>Over the weapons of his party he may have come as far as the shop, and somebody whom he has bought there has the word.</summary>
    [Fact]
    public void A_room_that_vanishes_under_another_screen_is_gone_and_the_other_stays()
    {
        OpenRoom("");
        int id = App.core.currentMatchingVO!.id;
        var newcomer = Dialogs.New<UnitGetScreen>();
        newcomer.Initialize([App.core.unitVOs[0]], closed: null);
        ScreenManager.Open(newcomer, behindHeader: false);
        // The room goes while the fighter's screen lies over it, so two things have to hold: the
        // room is cleared away and the screen above is not closed with it.
        OnServer(records => records.Remove(records.Find<Room>(id)!));
        PlayUntil(static () => App.core.currentMatchingVO is null);
        Play(1);
        Assert.True(IsShown("UnitGetScreen(Clone)"));
        // Hidden ones are searched too, because a room that was merely out of sight would come
        // back when the other screen ends.
        Assert.True(Stage.Root.GetBelow<RaidLobbyScreen>(hiddenToo: true) == null);
        newcomer.End();
        Play(1);
        // Opening the screen covered the header; with the room gone, ending it must lead back to
        // plain home.
        Assert.True(SceneLoader.Instance.globalMenu.headerGO.ActiveInTree);
        Assert.False(ScreenManager.isOpenAnyScreen);
    }

    [Fact]
    public void A_stamp_is_sent_with_a_single_tap()
    {
        OpenRoom("");
        Tap("StampButton");
        PlayUntil(() => IsShown("StampIcon(Clone)") && IsFree);
        Play(0.5);
        Tap("StampIcon(Clone)");
        PlayUntil(() => IsShown("StampBalloon(Clone)"));
    }

    /// <summary>It would lie over or under what he has begun, and close it under his hands.</summary>
    [Fact]
    public void Nobody_begins_anything_else_while_a_room_is_looked_for()
    {
        LogInAndWait();
        RaidQuestInfoScreen.Show(MasterVO.Instance.QuestMasterDic["code_quest_raid_0003"], viewjoin: true, null);
        PlayUntil(() => IsShown("JoinButton") && IsFree);
        Play(1);
        Tap("JoinButton");
        Play(1);
        // While the search runs the keyboard reaches nothing but the button that stops it.
        Assert.Equal(["StopButton"], Stage.KeyboardFocus.WithinReach().Select(static control => control.Node.Name));
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)"));
        Play(1);
        Assert.False(DialogManager.isOpenAnyDialog);
        Assert.False(IsShown("RaidQuestInfoScreen(Clone)"));
    }

    [Fact]
    public void A_phrase_that_is_set_over_the_parties_closes_the_room()
    {
        LogInAndWait();
        RaidQuestInfoScreen.Show(MasterVO.Instance.QuestMasterDic["code_quest_raid_0003"], viewjoin: false, null);
        PlayUntil(() => IsShown("RecruitButton") && IsFree);
        Play(1);
        Tap("RecruitButton");
        PlayUntil(() => IsShown("RaidTicketDialog(Clone)"));
        Play(1);
        // Looked up within the dialog, as the screen beneath has a button of the same name.
        Tap(Find("RaidTicketDialog(Clone)").Find("RecruitButton")!.StagePosition);
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree && Find("RecommendButtonGO").Get<Button>()!.Answers);
        Play(1);
        Stage.Root.GetBelow<PartyEditScreen>()!.OnClickRaidKeyChangeButton();
        Play(1);
        var dialog = Stage.Root.GetBelow<RaidPassChangeDialog>()!;
        dialog.Node.Find("Pass")!.Get<TextField>()!.Text = phrase;
        // Set while the parties are still being chosen and no room exists yet, so the phrase has
        // to be kept until the room is created below.
        dialog.OnClickDecide();
        PlayUntil(() => !DialogManager.isOpenAnyDialog);
        Stage.Root.GetBelow<PartyEditScreen>()!.ReBuildPartyUnits([App.core.partyVOs[0]]);
        PlayUntil(() => Find("RecommendButtonGO").Get<Button>()!.Answers);
        Tap(Find("PartyEditScreen(Clone)").Find("StartButton")!.StagePosition);
        PlayUntil(static () => App.core.currentMatchingVO is not null);
        Assert.Equal(phrase, App.core.currentMatchingVO!.secret_key);
    }

    [Fact]
    public void A_phrase_leads_into_the_room_that_it_closes()
    {
        LogInAndWait();
        int id = App.core.currentMatchingList[0].id;
        OnServer(records =>
        {
            // Puts a room with the phrase in place of an open one, with the same raid, members and
            // closing time, so only the phrase makes the difference.
            var open = records.Find<Room>(id)!;
            records.Remove(open);
            records.Add(
                new Room
                {
                    RaidCode = open.RaidCode,
                    SecretKey = phrase,
                    ClosesAt = open.ClosesAt,
                    Members = open.Members,
                }
            );
        });
        OpenDoor();

        // Two characters are too few. The message is expected without any waiting.
        Say("ねこ");
        Assert.Equal("合言葉は4〜8文字で指定してください", Toast);
        Pause();
        // Also five characters, so the length passes, but no room has this phrase.
        Say("朝食の時間");
        PlayUntil(() => Toast == "部屋が見つかりませんでした" && IsFree);
        Say(phrase);
        PlayUntil(() => IsShown("RaidTicketDialog(Clone)"));
        PlayUntil(() => !IsShown("InputSecretWordDialog(Clone)"));
    }

    [Fact]
    public void Whoever_has_guessed_too_often_hears_that_he_has_to_wait()
    {
        LogInAndWait();
        for (int tries = 0; tries < 10; tries++)
        {
            // The tries run from ねこ0匹 to ねこ9匹, four characters each, so their length is accepted
            // and each counts as a wrong guess.
            App.proxy.matchingProxy.SearchSecretRoom($"ねこ{tries}匹", null, static _ => { });
            // Each guess is answered before the next is sent.
            PlayUntil(() => IsFree);
        }
        OpenDoor();
        // The eleventh try is told to wait, whatever the phrase.
        Say(phrase);
        PlayUntil(() => Toast.StartsWith("何度も間違えています", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_leaves_a_friend_s_room_and_comes_back_hears_him_again()
    {
        LogInAndWait();
        using var host = Another("host");
        var units = host.Party;
        var opened = new
        {
            code = "code_quest_raid_0003",
            unit_ids = units,
            secret_key = phrase,
        };
        Ask(host, "matchings", opened);
        // The second visit shows whether the client listens to the room again after it has left it
        // once.
        for (int visit = 0; visit < 2; visit++)
        {
            OpenDoor();
            Say(phrase);
            PlayUntil(() => IsShown("RaidTicketDialog(Clone)") && !IsShown("InputSecretWordDialog(Clone)") && IsFree);
            Play(1);
            Tap(Find("RaidTicketDialog(Clone)").Find("DecideButton")!.StagePosition);
            PlayUntil(() => IsShown("PartyEditScreen(Clone)") && IsFree);
            Play(1);
            PlayUntil(() => Find("RecommendButtonGO").Get<Button>()!.Answers);
            // Fills the party by recommendation, so that there is somebody to go in with.
            Tap("RecommendButtonGO");
            Play(1);
            Tap(Find("AutoDeployDialog(Clone)").Find("StartButton")!.StagePosition);
            PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
            Tap(Find("PartyEditScreen(Clone)").Find("StartButton")!.StagePosition);
            PlayUntil(() => IsShown("RaidLobbyScreen(Clone)") && IsFree);
            Play(1);
            Assert.Equal(2, App.core.currentMatchingVO!.reactiveRaidPlayerVOs.Count);
            // The host gets ready at the first visit and takes it back at the second. Each time
            // the value changes, so the wait below ends only with news heard during this visit.
            Ask(host, "matchings/set_ready", new { unit_ids = units, ready = visit == 0 });
            PlayUntil(() => App.core.currentMatchingVO!.FindPlayer(host.PlayerId)!.playerVO.ready == (visit == 0));
            Stage.Root.GetBelow<RaidLobbyScreen>()!.OnClickCloseButton();
            PlayUntil(() => !IsShown("RaidLobbyScreen(Clone)") && IsFree);
            Play(1);
        }
    }

    /// <summary>After a raid the next room opens over home, where the news waits until he is alone.</summary>
    [Fact]
    public void Whoever_has_been_left_by_his_host_hears_the_news_at_home()
    {
        const string quest = "code_quest_raid_0003";
        LogInAndWait();
        using var host = Another("host");
        var units = host.Party;
        int room = (int)Ask(host, "matchings", new { code = quest, unit_ids = units })["id"]!;
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.proxy.matchingProxy.Join(room, party.unitIdsFillZero, [], null);
        PlayUntil(() => App.core.currentMatchingVO is not null && IsFree);
        // Other greetings at home are put aside, so that the event's movie is the only news that
        // can wait.
        SampleGame.KeepHomeQuiet(App.core.playerVO);
        App.core.loginBonusVOs?.Clear();
        // Marks the movie of each event as not seen, which makes it due at home.
        foreach (var row in MasterVO.Instance.event_masters)
            EventStatus.Instance.GetEventState(row.code).movie_view_flg_num = 0;
        // Set before home loads, so that home knows of the next room and holds its news back.
        SceneLoader.Instance._reMatching = true;
        HomeSceneController.Load(login: false, () => Utils.DelayFrameCall(10, () =>
            {
                SceneLoader.Instance.EndReMatching();
                RaidLobbyScreen.Show(quest);
            }));
        PlayUntil(() => IsShown("RaidLobbyScreen(Clone)") && IsFree);
        Play(1);
        Assert.False(IsShown("EventPageMovieScreen(Clone)"));
        // The answer to the cancelling comes late, when the news may already be open. The movie
        // must survive it, and the room must be gone.
        Server.Faults.Plan(new PlannedFault("matchings/cancel", Fault.Late, 300));
        Ask(host, "matchings/quit");
        PlayUntil(() => IsShown("EventPageMovieScreen(Clone)"));
        Play(1);
        Assert.True(IsShown("EventPageMovieScreen(Clone)"));
        Assert.True(Stage.Root.GetBelow<RaidLobbyScreen>(hiddenToo: true) == null);
    }

    [Fact]
    public void A_line_that_breaks_at_the_door_says_nothing_of_rooms()
    {
        LogInAndWait();
        OpenDoor();
        // The request fails as such, which is not the same as a search without result. The player
        // is led to the title and must not read that there is no such room.
        Server.Faults.Plan(new PlannedFault("matchings/secret", Fault.HttpError, 500));
        Say(phrase);
        PlayUntil(() => IsShown("ConfirmButton"));
        Play(1);
        Tap("ConfirmButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.TapStart && !SceneLoader.Instance.isLoading);
        Assert.NotEqual("部屋が見つかりませんでした", Toast);
        Logged.Clear();
    }

    [Fact]
    public void Nobody_goes_elsewhere_before_the_next_room_has_opened()
    {
        OpenRoom("");
        bool isHeard = false;
        App.proxy.matchingProxy.Inspect(null, () => isHeard = true, null);
        PlayUntil(() => isHeard);
        Play(2);
        // The answer alone does not set the player free; the veil stays until EndReMatching is
        // called.
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
        SceneLoader.Instance.EndReMatching();
        Play(1);
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
    }

    [Fact]
    public void Whoever_hears_nothing_of_the_next_room_goes_on_without_it()
    {
        OpenRoom("");
        SceneLoader.Instance._reMatching = true;
        // An answer without a status never names a next room, so the wait for one must end with
        // the message.
        Server.Faults.Plan(new PlannedFault("matchings/inspect", Fault.NoStatus));
        App.proxy.matchingProxy.Inspect(null, null, null);
        PlayUntilMessage();
        Tap("ConfirmButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog);
        // Both are cleared, or home would go on waiting for a room that does not come.
        Assert.False(SceneLoader.Instance._reMatching);
        Assert.Null(App.core.currentMatchingVO);
        Expect("Unknown STATUS");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_finds_more_in_a_raid_is_recommended(bool inRoom)
    {
        const string quest = "code_quest_raid_event_0001";
        if (inRoom)
            OpenRoom("", quest);
        else
            OpenParties(quest);
        // The button has another name in each screen, but both are a PartyScreen, so one check at
        // the end does for both.
        Tap(inRoom ? "Recommend" : "RecommendButtonGO");
        Play(1);
        Tap(Find("AutoDeployDialog(Clone)").Find("StartButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        Assert.Contains(Stage.Root.GetBelow<PartyScreen>()!.Node.GetAllBelow<PartyEditUnitInfo>(), static place =>
            place.unitCode == "code_unit_3311_01"
        );
    }

    /// <summary>Another player on the same server.</summary>
    private TestClient Another(string device)
    {
        // Each device name logs in a player of its own. The caller disposes of the client.
        var player = new TestClient(Server.Address);
        player.LogIn(device).Wait();
        return player;
    }

    /// <summary>
    /// Blocks until the server has answered and expects success. The client under test hears of it
    /// later, so callers play on until it has.
    /// </summary>
    private static JToken Ask(TestClient player, string path, object? body = null) =>
        player.Ask(path, body).GetAwaiter().GetResult().Expect();

    /// <summary>What the player was told last.</summary>
    private string Toast => Stage.Root.Find("UsualText")!.Get<Label>()!.Text;

    private void OpenRoom(string secretKey, string quest = "code_quest_raid_0003")
    {
        LogInAndWait();
        CreateRoom(secretKey, quest, static raid => RaidLobbyScreen.Show(raid));
        // A button that is shown may not answer yet, and a request may still be running, so all
        // three are awaited.
        PlayUntil(() => IsShown("ReadyButton") && Find("ReadyButton").Get<Button>()!.Answers && IsFree);
        // The screen comes in from below.
        Play(1);
    }

    /// <summary>
    /// Returns before the room exists. Entering it happens in the callback, and the caller has to
    /// wait for the screen.
    /// </summary>
    private static void CreateRoom(string secretKey, string quest, Action<string> enter)
    {
        var party = App.core.partyVOs.First(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        App.proxy.matchingProxy.Create(quest, party.unitIdsFillZero, [], secretKey, "", null, 0, _ => enter(quest));
    }

    private void OpenParties(string quest)
    {
        LogInAndWait();
        var parties = Dialogs.New<PartyEditScreen>();
        parties.Initialize(quest, PartyEditScreen.PARTY_KIND_FOR_RAID, 1, null);
        parties.Present();
        PlayUntil(() => Find("RecommendButtonGO").Get<Button>()!.Answers && IsFree);
        Play(1);
    }

    /// <summary>To where the phrase of a room is asked for.</summary>
    private void OpenDoor()
    {
        RaidRecruitingManager.instance.Initialized("");
        PlayUntil(() => IsShown("SecretWordButton") && IsFree);
        RaidRecruitingManager.instance.OnClickSecretWordButton();
        // Being there is not enough: the dialog must have finished opening before a word is typed
        // and the button tapped.
        PlayUntil(() => Stage.Root.GetBelow<InputSecretWordDialog>() is var door && door != null && door.mode == DialogBase.Mode.Opened);
    }

    private void Say(string word)
    {
        var door = Find("InputSecretWordDialog(Clone)");
        door.Find("Word")!.Get<TextField>()!.Text = word;
        // Only taps and does not wait, so each test can look for the answer it expects. The button
        // is found within the dialog, as others share its name.
        Tap(door.Find("DecideButton")!.StagePosition);
    }
}
