/*
 * Sends a party of five to a one-hour camp through the dialogs and follows it until it is home,
 * refused or overdue. The constructor logs in, loads the garden and opens the list of camps;
 * SendFive goes on from that open list and leaves the running dialog open, so each test calls it
 * first. Parties is what the client knows and Kept is what the server stores, and several tests
 * rest on the two agreeing or being made to differ. The dialogs report back through two callbacks,
 * which fill the furniture list and the count of badges.
 */
using Client.Tests.net;
using Engine;
using LocalServer.TrainingCamps;
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Garden.TrainingCamp;
using Scenes.Garden.UnitList;

namespace Client.Tests.garden;

/// <summary>A party goes to a camp and comes back, on a server that decides what it has found.</summary>
public class TrainingCampWayTests : OnlineTest
{
    /// <summary>What the room hears: taps on its furniture go on and off.</summary>
    private readonly List<bool> furniture = [];

    /// <summary>
    /// Goes up each time the list asks for its badge to be renewed; the tests look only at whether
    /// it has grown.
    /// </summary>
    private int badges;

    public TrainingCampWayTests()
    {
        LogInAndWait();
        bool isKnown = false;
        // The answer comes later, so the constructor waits for it before it furnishes the room.
        // SendFive also reads the garden's lodgers from what was loaded.
        App.proxy.gardenProxy.Load(_ => isKnown = true);
        PlayUntil(() => isKnown && IsFree);
        SampleRoom.Furnish(Stage);
        var list = Dialogs.New<TrainingCampDialog>();
        list.Initialize(() => badges++, furniture.Add);
        DialogManager.Open(list);
    }

    [Fact]
    public void A_party_is_sent_out_shortened_and_brought_home()
    {
        SendFive();
        var party = Assert.Single(Parties);
        Assert.Equal(party.id, Kept.Single().Id);

        TapWhenReady("ShortenedButton");
        PlayUntil(() => IsShown("TrainingCampShortenedDialog(Clone)"));
        TapWhenReady("DecideButton");
        // The camp lasts an hour and one map saves an hour, so a single map brings the end to now.
        // The next check makes sure that the server has stored the same end as the client.
        PlayUntil(() => party.EndAt <= App.Now);
        Assert.Equal(party.EndAt, Kept.Single().EndAt);
        PlayUntil(() => Find("CompleteButton").Get<Button>()!.Interactable);
        Assert.False(IsShown("CountWord"));
        TapWhenReady("CompleteButton");
        PlayUntil(() => IsShown("TrainingCampResult(Clone)") && IsFree);

        Assert.Empty(Parties);
        Assert.Empty(Kept);
        // The furniture was turned off once and is still off, although the party is already home:
        // it comes back only when the result is closed.
        Assert.Equal([false], furniture);
        var findings = Stage.Root.GetBelow<TrainingCampFindings>()!;
        // Each tap moves the findings on. The limit of 20 makes the test fail rather than loop for
        // good if they never reach their last state.
        for (int taps = 0; findings.state != BattleResult.ANIMATIONSTATE.END_SHOW_ITEM; taps++)
        {
            Assert.True(taps < 20);
            Tap("TrainingCampResult(Clone)");
            Play(0.3);
        }
        Play(0.2);
        Tap("TrainingCampResult(Clone)");
        Play(0.3);
        Assert.False(IsShown("TrainingCampResult(Clone)"));
        Assert.Equal([false, true], furniture);
        Assert.True(badges >= 3);
    }

    /// <summary>Whoever is told no can go on in his room.</summary>
    [Fact]
    public void A_refused_return_gives_the_room_back()
    {
        SendFive();
        // Only the client's copy is changed. The server still has an end about an hour away, so
        // the button can be pressed and the server says no.
        Parties[0].end_at = "2026/01/01 00:00:00";
        DialogManager.CloseAll();
        PlayUntil(() => !DialogManager.isOpenAnyDialog);
        var dialog = Dialogs.New<TrainingCampRunningDialog>();
        dialog.Initialize(Parties[0], null, null, furniture.Add);
        DialogManager.Open(dialog);

        TapWhenReady("CompleteButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)") && IsFree);

        Assert.Equal("闘士たちは、まだ合宿中です。", Message);
        // Both dialogs report to the same list. One off and one on, in this order, mean that the
        // last word leaves the furniture usable.
        Assert.Equal([false, true], furniture);
        Assert.Single(Parties);
    }

    /// <summary>The countdown tells that they are back; the button is theirs until they are fetched.</summary>
    [Fact]
    public void A_party_whose_time_is_up_is_still_at_its_camp()
    {
        SendFive();
        Parties[0].end_at = "2026/01/01 00:00:00";
        int before = badges;
        var list = Stage.Root.GetBelow<TrainingCampListScrollView>()!;
        list.CreateTrainingCampList();
        Frame();

        // Cells may be inactive, so the first active one is taken; it is the row of the camp with
        // the party.
        var row = list.Cells.First(static cell => cell.Node.Active).Node;
        Assert.Equal(("合宿完了", "合宿中"), (Text("TrainingCampTimeText"), Text("TrainingCampButtonText")));
        Assert.True(badges > before);

        string Text(string name) => row.Find(name)!.Get<Label>()!.Text;
    }

    /// <summary>What has closed has the times of its next round, which are no time that is left.</summary>
    [Fact]
    public void A_camp_that_has_closed_over_its_party_shows_no_time()
    {
        SendFive();
        var camp = MasterVO.Instance.training_camp_masters.Find(static row => row.code == Parties[0].training_camp_code)!;
        (camp.end_at, camp.beginningAt, camp.endAt) = ("2100/01/01 00:00:00", App.Now.AddDays(9), App.Now.AddDays(28));
        var list = Stage.Root.GetBelow<TrainingCampListScrollView>()!;
        list.CreateTrainingCampList();
        Assert.False(TimeOfFirst().Active);

        camp.beginningAt = App.Now.AddDays(-1);
        list.CreateTrainingCampList();
        Assert.True(TimeOfFirst().Active);

        Node TimeOfFirst() => list.Cells.First(static cell => cell.Node.Active).Node.Find("EndTimeBaseImageGameObject")!;
    }

    /// <summary>The game's own time stands still while its window is minimised or the machine sleeps.</summary>
    [Fact]
    public void Whoever_comes_back_to_the_game_sees_that_his_party_is_home()
    {
        SendFive();
        DialogManager.CloseAll();
        GardenSceneController.LoadMyGarden();
        // The button with the badge belongs to the garden, so it is looked up only after that
        // scene has loaded and its objects are shown.
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.Garden && IsFree && IsShown("Objects"), "his room");
        var mark = Stage.Root.GetBelow<TrainingCampButton>()!.Node.Find("BadgeIcon")!;
        Assert.False(mark.Active);

        // One second more than the hour of the camp, passed in one leap. The short play afterwards
        // lets the button notice it, and the badge counts the one party that is home.
        Time.Advance(3601);
        Play(1);
        Assert.True(mark.Active);
        Assert.Equal("1", mark.GetBelow<Label>()!.Text);
    }

    /// <summary>
    /// The client's own list. It can be altered here without the server knowing.
    /// </summary>
    private static List<TrainingCampPartyVO> Parties => App.core.playerVO.progress_training_camp_parties;

    private List<CampParty> Kept => OnServer(static records => records.All<CampParty>());

    /// <summary>To the camp of one hour.</summary>
    private void SendFive()
    {
        PlayUntil(() => IsShown("TrainingCampListItem(Clone)") && IsFree);
        var list = Stage.Root.GetBelow<TrainingCampListScrollView>()!;
        // Picked by the time it shows and not by its place, so the order of the list doesn't
        // matter. The tests count on one hour: one map and 3601 seconds both end it.
        var shortest = list
            .Cells.Select(static cell => (TrainingCampListItem)cell)
            .First(static row => row.Node.Find("TrainingCampTimeText")!.Get<Label>()!.Text == "01:00:00");
        PlayUntil(() => shortest.Node.Find("TrainingCampButton")!.Get<Button>()!.Answers);
        shortest.OnClickDecideButton();
        // Pressed with nobody chosen, so the message has to ask for all five.
        TapWhenReady("StartButton");
        Assert.Equal("出撃する闘士をあと5体編成してください", ShortMessage.instance.Node.GetBelow<Label>()!.Text);
        var fighters = Stage.Root.GetBelow<GardenUnitListWindow>()!;
        // Those who live in the room are left out, and the five are taken from the rest. The
        // player needs at least that many others.
        var atHome = App.core.gardenVOs[0].units.ConvertAll(static lodger => lodger.unit_id);
        foreach (var unit in App.core.unitVOs.Where(unit => !atHome.Contains(unit.id)).Take(5))
            fighters.OnClickUnitListItem(unit);
        Pause();
        TapWhenReady("StartButton");
        PlayUntil(() => IsShown("TrainingCampRunningDialog(Clone)") && IsFree);
    }

    private void TapWhenReady(string name)
    {
        // IsShown comes first, so the button is looked up only once it is there.
        PlayUntil(() => IsShown(name) && IsFree && Find(name).Get<Button>()!.Answers);
        Tap(name);
    }
}
