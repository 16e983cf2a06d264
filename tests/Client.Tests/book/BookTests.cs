/*
 * Follows a player through the book of achievements with a server behind it: from home to the
 * enemies, to rewards, to quest lists and back from a battle. Meet writes the needed kills or
 * sightings straight into the server's records, so no battle has to be fought. Take and Pages
 * collect rewards through the callbacks of the list rows. Most waits need both the new scene or
 * dialog and IsFree, as taps in between would go astray.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Goals;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Book;

namespace Client.Tests.book;

/// <summary>The book of everyone, opened from home.</summary>
public class BookTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>
    /// The group under which beaten enemies are counted. It is also the kind_code of their goals,
    /// by which Take finds them.
    /// </summary>
    private const string Dog = "50001";

    [Fact]
    public void Whoever_was_met_is_found_rewards_are_taken_and_a_battle_leads_back_to_its_enemy()
    {
        Enter(Place.Home);
        Meet(Dog, 200);
        // Forgetting that the lesson was given makes the book give it again, and HearLesson waits
        // for it to be marked as had.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.BOOK);

        TapWhenItAnswers("BookButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.AchieveBook, "the book");
        HearLesson();
        TapWhenItAnswers("EnemyTabButton");
        PlayUntil(() => IsShown("EnemyRewards") && IsFree, "the enemies");
        Assert.Equal("耳折れ犬", Text("SelectedEnemyNameText"));
        Assert.Equal("150体", Text("KillNumText"));
        int money = App.core.playerVO.money;

        TapWhenItAnswers("EnemyRewards");
        PlayUntil(() => Stage.Root.GetBelow<GetItemDialog>() != null, "the reward");
        // Only the lower bound matters: the reward brings at least 1000.
        Assert.InRange(App.core.playerVO.money, money + 1000, int.MaxValue);
        Assert.False(IsShown("EnemyRewards"));
        // The last argument is repeated during the wait, so the reward dialog is tapped away
        // however many taps that needs.
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "the page again", DialogManager.TapBeside);

        TapWhenItAnswers("QuestListButtonGO");
        PlayUntil(() => Stage.Root.GetBelow<QuestListDialog>() is var list && list != null && list.EndOpen, "the quests");
        Assert.True(IsShown("BountyQuestListItem(Clone)"));
        // Has to be read while the quest list is open, because closing the list empties it, as
        // asserted below.
        string enemy = App.core.returnEnemyCodeFromBattle;
        DialogManager.TapBeside();
        Play(1);
        Assert.Equal("", App.core.returnEnemyCodeFromBattle);

        // The first row of this kind is one that the book does not show.
        Stage.Root.GetBelow<BookEnemyListScrollRect>()!.OnClickEnemyIcon("code_enemy_0015");
        Stage.Root.GetBelow<BookManager>()!.OnClickQuestListButton();
        Assert.Equal("code_enemy_0015", App.core.returnEnemyCodeFromBattle);
        Play(1);
        DialogManager.TapBeside();
        Play(1);

        // As from a battle that began here.
        App.LoadDefaultScene(false, false);
        AwaitScene(SceneName.Home);
        // Closing the list has emptied the code, so the value kept from it is put back.
        // BookWayBack opens the book at this enemy, whose name is checked at the end.
        App.core.returnEnemyCodeFromBattle = enemy;
        bool hasArrived = false;
        new BookWayBack().Return(null!, isWin: true, () => hasArrived = true);
        PlayUntil(() => hasArrived && IsFree, "the book again");
        Assert.Equal("耳折れ犬", Text("SelectedEnemyNameText"));
    }

    [Fact]
    public void All_that_waits_with_one_enemy_or_one_skill_is_taken_at_once()
    {
        Enter(Place.Home);
        // Takes whichever skill the first such goal names, so the test is not tied to one code.
        string skill = AchievementMasterVO.bookAchievements.Find(static goal => goal.kind == (int)GoalKind.SkillSeen)!.kind_code;
        Meet(Dog, 200);
        Meet(skill, 100_000, GoalKind.SkillSeen);
        BookSceneController.Load("", null);
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.AchieveBook && IsFree, "the book");
        Play(1);

        Take(GoalKind.Beaten, Dog, Pages<EnemyUnitMasterVO, BookEnemyPageScrollView>());
        Take(GoalKind.SkillSeen, skill, Pages<ActiveAbilityMasterVO, BookSkillPageScrollView>());

        void Take<T>(GoalKind kind, string code, List<BookPageListItemDataWithReward<T>> pages)
        {
            // Gathered before anything is taken, since afterwards no goal would have the status
            // sought here. The same objects are looked at again below, where each must have become
            // COMPLETED.
            var waiting = AchievementMasterVO.bookAchievements.FindAll(goal =>
                goal.kind == (int)kind && goal.kind_code == code && goal.status == (int)AchievementVO.STATUS.ACHIEVED
            );
            Assert.NotEmpty(waiting);
            // One call for one code, made on the first row of the first page, has to settle every
            // goal in the list above.
            pages[0].MakeListItemData(0).onClickReward(code);
            PlayUntil(() => Stage.Root.GetBelow<GetItemDialog>() != null, "the reward");
            Assert.All(waiting, static goal => Assert.Equal((int)AchievementVO.STATUS.COMPLETED, goal.status));
            PlayUntil(() => !DialogManager.isOpenAnyDialog, "the page again", DialogManager.TapBeside);
        }

        // The tab of these pages may not be open, so hidden nodes are searched too.
        List<BookPageListItemDataWithReward<T>> Pages<T, TView>()
            where TView : TableViewController<BookPageListItemDataWithReward<T>> => Stage.Root.GetBelow<TView>(hiddenToo: true)!.tableData;
    }

    /// <summary>Contests have parties of their own, and doors of their own.</summary>
    [Fact]
    public void Whoever_looks_for_an_enemy_is_sent_to_no_contest()
    {
        Enter(Place.Home);
        var found = MasterVO
            .Instance.enemy_unit_masters.Select(static enemy => enemy.name_group)
            .Distinct()
            .SelectMany(QuestMasterVO.WhereMet)
            .ToList();
        // Needed because the next assertion would also pass on an empty list.
        Assert.NotEmpty(found);
        Assert.DoesNotContain(found, static quest =>
            (QuestMasterVO.KIND)quest.kind is QuestMasterVO.KIND.DAMAGERACE or QuestMasterVO.KIND.SCORE_ATTACK
        );
    }

    /// <summary>Beats so many of a kind, as battles do.</summary>
    private void Meet(string group, int count, GoalKind kind = GoalKind.Beaten) =>
        Call.Act(Server.World, call =>
            {
                // Progress is counted for the player whom the call has become, so this comes
                // first. The result is waited for below, so the counts are there when Meet
                // returns.
                call.Become(call.Records.Find<LocalServer.Players.Player>(App.core.playerVO.id)!);
                Progress.Count(call, kind, count, group);
            })
            .GetAwaiter()
            .GetResult();

    /// <summary>Taps on until she has said all, and where the hand points.</summary>
    private void HearLesson()
    {
        PlayUntil(
            () => TutorialDatas.HasHad(TutorialDatas.KIND.BOOK) && IsFree,
            "the end of the lesson",
            () =>
            {
                // The hand goes before the dialog: while it points somewhere, that place is
                // tapped. With neither hand nor dialog the wait simply goes on.
                if (PointedAt is { } place)
                    Tap(place);
                else if (DialogManager.isOpenAnyDialog)
                    DialogManager.TapBeside();
            }
        );
        Assert.True(IsShown("RoomTalkParent"));
        Play(1);
    }

    private void TapWhenItAnswers(string name)
    {
        // IsShown is asked before Find, so that a control which has not appeared yet only prolongs
        // the wait. One that is shown but does not answer yet would ignore the tap.
        PlayUntil(() => IsFree && IsShown(name) && Find(name).Get<Control>()!.Answers, name);
        Tap(name);
    }
}
