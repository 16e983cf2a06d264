/*
 * Plays the alliances' war from the player's side: the drawing of an alliance, the result at home,
 * the lists of rewards and the doors to the raids. The longer tests move the clock to a named
 * moment of the war or prepare a fought one, then enter the game, and only then tap through the
 * scenes. What the screens show is compared with the server's records or the master rows. The last
 * test needs no scene and checks the arithmetic that stops the quill.
 */
using System.Numerics;
using Client.Tests.clan;
using LocalServer.Clans;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Common;
using Scenes.InfluenceBattle;
using Scenes.MageWars;
using Scenes.World;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Client.Tests.versus;

public class InfluenceWayTests : WarTest
{
    [Fact]
    public void Whoever_comes_late_draws_his_alliance_and_sees_how_it_ends_once()
    {
        // The clock is set before the login, so the player already enters the game at the moment
        // the choosing ends.
        GoTo("select_end_at");
        LogInAndWait();
        bool hasLeft = false;
        InfluenceSelectedTeamSceneController.Load(null, () => hasLeft = true);
        AwaitScene(SceneName.InfluenceSelectedTeam);
        // The server's record is keyed by player and war with a space between. Requiring a code
        // that is not empty keeps two blank codes from passing as agreement.
        string clan = OnServer(records => records.Find<Enlistment>($"{App.core.playerVO.id} {war}")!.ClanCode);
        Assert.Equal((true, clan), (clan.Length > 0, App.core.playerVO.clan_code));

        // The first tap starts the quill. The second comes five seconds later, while it turns, and
        // six more seconds must still be enough for InfluenceView to go; the third tap then brings
        // the chosen name.
        Tap("TapArea");
        Play(5);
        // The quill turns: a second tap changes nothing.
        Tap("TapArea");
        Play(6);
        Assert.False(IsShown("InfluenceView"));
        Tap("TapArea");
        Play(1);
        Assert.Equal(MasterVO.Instance.ClanMasterDic[clan].name, Find("ChosenName").Get<Engine.Label>()!.Text);
        Tap("EndButton");
        PlayUntil(() => hasLeft);
        PlayUntil(() => App.core.currentMatchingList.Count > 0);

        HomeSceneController.SettingEventDialogViewFlg();
        Ways.Open(Place.War);
        AwaitScene(SceneName.InfluenceBattle);
        PlayUntil(() => IsShown("BelongsLabel"));
        Tap("PvPEventSceneButton");
        AwaitScene(SceneName.PvPEvent);
        Assert.Equal(war, PvPEventSceneController.Season!.code);
        PlayUntil(() => IsFree);
        Tap("AllienceRewardListButton");
        PlayUntil(() => IsShown("CommonRewardDialog(Clone)") && IsFree, "what the alliances get");
        DialogManager.CloseAll();
        // The missions lead from there to the usual arena.
        Ways.Open(Place.Arena);
        PlayUntil(() => IsShown("BpTable") && IsFree);
        Ways.Open(Place.MageWars);
        PlayUntil(() => Stage.Root.GetBelow<MageWarsForceSelectScreen>() != null);
    }

    [Fact]
    public void Home_tells_once_how_a_war_has_ended()
    {
        HaveFought(knowsResult: true);
        BeginAtTitle();
        PlayUntil(() => IsShown("InfluenceResult(Clone)"), "the result", meanwhile: () => PassBy());
        // The label ends with 位 once a place has been filled in, so this waits for the figure and
        // not merely for the dialog.
        PlayUntil(() => IsFree && Find("ClanRanking").Get<Engine.Label>()!.Text.EndsWith('位'), "the place");
        Play(1);
        Tap("InfluenceResultButton");
        AwaitScene(SceneName.EventPage);
        // False means that there is nothing left to tell: the result seen above must not come a
        // second time.
        Assert.False(InfluenceDialog.CheckInfluence(static () => { }));
    }

    [Fact]
    public void What_players_and_what_alliances_win_for_their_places_are_told_apart()
    {
        GoTo("beginning_at");
        LogInAndWait();
        CommonRewardDialog.CreateForClan(MasterVO.Instance.EventMasterDic.Find(war)!, RankingVO.KIND.CLAN);
        PlayUntil(() => IsShown("CommonRewardDialog(Clone)") && IsFree);
        Find("AllianceToggle").Get<Engine.Toggle>()!.IsOn = true;
        // The alliances' rows are awaited after the toggle, because reading the first row of an
        // empty table would fail.
        PlayUntil(() => Stage.Root.GetBelow<CommonAllianceRewardScrollView>()!.tableData.Count > 0);

        // The players' list is hidden once the alliances' toggle is on, hence hiddenToo for that
        // one alone.
        Assert.Equal(
            (RankingVO.KIND.ALL_PLAYERS, RankingVO.KIND.CLAN),
            (
                KindOf(Stage.Root.GetBelow<CommonRankingRewardScrollView>(hiddenToo: true)!.tableData[0]),
                KindOf(Stage.Root.GetBelow<CommonAllianceRewardScrollView>()!.tableData[0])
            )
        );

        // A row carries only a ranking's code; its kind comes from the ranking's master row, which
        // must exist.
        static RankingVO.KIND KindOf(CommonRankingRewardListItemData row) =>
            (RankingVO.KIND)MasterVO.Instance.ranking_masters.Find(ranking => ranking.code == row.rankingReward.ranking_code)!.kind;
    }

    /// <summary>As at every other door to them.</summary>
    [Fact]
    public void Nobody_comes_to_the_raids_rooms_before_they_are_open()
    {
        new InfluenceSceneManagerSample().Show(Stage);
        App.core.playerVO.quests.Clear();
        Stage.Root.GetBelow<InfluenceSceneManager>()!.OnClickOpenRaidMatchingListScreen();
        Play(0.5);
        Assert.Equal("レイドは1部2章5節をクリアすると解放されます", Find("UsualText").Get<Engine.Label>()!.Text);
        Assert.False(ScreenManager.isOpenAnyScreen);
    }

    [Fact]
    public void Whoever_has_not_had_the_lesson_on_raids_is_led_to_the_first_one()
    {
        Enter(Place.Home);
        // Both lessons go, so that neither can count as the raid lesson already had.
        App.core.playerVO.unlocked_tutorials.RemoveAll(static lesson => lesson is (int)KIND.RAID or (int)KIND.RAID4);
        Dialogs.New<InfluenceSceneManager>(SceneLoader.Instance.mainContentGO).OnClickOpenRaidMatchingListScreen();
        PlayUntil(() => IsShown("Spot"), "the hand", meanwhile: () => Tap(Vector2.Zero));

        // Single also proves that the list offers no other quest beside the one of the lesson.
        Assert.Equal(TutorialDatas.TUTORIAL_RAID_CODE, Assert.Single(Stage.Root.GetAllBelow<WorldQuestListItem>()).questMaster.code);
        Play(0.5);
        Tap("Spot");
        PlayUntil(() => IsShown("RaidQuestInfoScreen(Clone)"), "its file");
    }

    /// <summary>
    /// Four alliances share the circle, 90 degrees each, and the goal starts ten full turns back at
    /// -3600. For clan 2 the least is -3600 - 2 * 90 = -3780 and the most lies 90 higher, at -3690.
    /// The last argument, from 0 to 1, moves the goal across that part.
    /// </summary>
    [Theory]
    [InlineData(0, -3600, -3510)]
    [InlineData(2, -3780, -3690)]
    [InlineData(3, -3870, -3780)]
    public void The_quill_stops_within_the_part_of_the_one_that_was_drawn(int clan, float least, float most)
    {
        Assert.Equal(least, InfluenceSelectedNeedleSpin.GoalOf(clan, 4, 0), 0.01);
        Assert.Equal(most, InfluenceSelectedNeedleSpin.GoalOf(clan, 4, 1), 0.01);
    }
}
