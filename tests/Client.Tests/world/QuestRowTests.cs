/*
 * Tests a quest's row in the lists of the map: its lock, its ranking times and its answer to a
 * tap. Create logs in, makes a row from a named template and picks a raid for it. A test then
 * fills the row through UpdateContent, often more than once on the same row, because rows are used
 * again for other quests and must drop what they showed before. What the row shows is read from
 * the stage by node name.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.world;

public class QuestRowTests : GameTest
{
    /// <summary>Who waits there is worth knowing also to somebody who can't go yet.</summary>
    [Theory]
    [InlineData("WorldQuestListItem")]
    [InlineData("RaidQuestListItem")]
    [InlineData("WorldQuestBossRow")]
    public void Beside_a_beasts_face_the_lock_is_small(string template)
    {
        var (row, raid) = Create(template);
        // One row takes both contents, locked first, so the second round also proves that the
        // small lock goes out again. The large lock stays hidden in both.
        foreach (bool isLocked in (bool[])[true, false])
        {
            row.UpdateContent(new(raid, static () => { }) { _isTutorialLock = isLocked });
            PlayUntil(() => IsShown("BossIcon"), "its face");
            Assert.Equal((isLocked, false), (IsShown("SmallLock"), IsShown("LockIcon")));
        }
    }

    /// <summary>A row that comes to another raid forgets who has won the one before.</summary>
    [Theory]
    [InlineData(TimeAttackRankingResultVO.RANKING_VIEW_TYPE.ForPlayer, "ClearTime")]
    [InlineData(TimeAttackRankingResultVO.RANKING_VIEW_TYPE.ForTop, "BestTime")]
    public void Times_are_named_only_where_somebody_has_won(TimeAttackRankingResultVO.RANKING_VIEW_TYPE view, string title)
    {
        var (row, raid) = Create("RaidQuestListItem");
        // The time is in milliseconds: 83,456 make 1 minute, 23 seconds and 456 thousandths, read
        // as 01:23.456.
        var won = new TimeAttackRankingVO
        {
            quest_code = raid.code,
            order = 1,
            total_time = 83_456,
            ranking_members = [],
        };
        Show(won);
        Assert.Equal((title, "01:23.456", true), (Text("TopTitleText"), Text("TotalTimeText"), CanAsk));

        // With no times given, the ranking is empty but not null. The title must vanish, the time
        // turn to dashes and the detail button go dead.
        Show();
        Assert.Equal((false, "--:--.---", false), (IsShown("TopTitleText"), Text("TotalTimeText"), CanAsk));

        void Show(params TimeAttackRankingVO[] times)
        {
            var answer = new TimeAttackRankingResultVO { ranking_view_type = (int)view, rankings = [.. times] };
            row.UpdateContent(new(raid, static () => { }, answer));
            Frame();
        }
    }

    /// <summary>The first reason counts. Whoever can't fight any more may still read the story.</summary>
    /// <param name="state">What is so about the quest.</param>
    /// <param name="answer">What the player reads; nothing when he is let in.</param>
    [Theory]
    [InlineData("", "")]
    [InlineData("over locked", "現在開催されていないイベントです。")]
    [InlineData("over told", "現在開催されていないイベントです。\nストーリーを再生しますか？")]
    [InlineData("locked", "以下のクエストをクリア後に解放されます。\n\n・燃える文庫/{0}\n")]
    [InlineData("fought", "本日はもう挑戦できません")]
    [InlineData("won", "このクエストは1回のみクリアできます")]
    [InlineData("won told", "このクエストは1回のみクリアできます。\nストーリーを再生しますか？")]
    public void A_tap_that_leads_nowhere_says_why(string state, string answer)
    {
        // The state is a list of words, and each word found in it sets one condition below. "over
        // locked" sets two at once to show that the ended event is named and the lock is not.
        const string closedYet = "code_quest_main_0105_50";
        var (row, _) = Create("WorldQuestListItem");
        var quest = new QuestMasterVO
        {
            code = "a quest",
            name = "迷子のしおり",
            area_code = "code_area_0010_01",
            kind = (int)QuestMasterVO.KIND.FREE,
            target_kind = (int)QuestMasterVO.TARGET_KIND.SOLO,
            target_codes = [],
            only_once = state.Contains("won"),
            daily_count_limit = state.Contains("fought") ? 3 : 0,
            before_story_code = state.Contains("told") ? "a story" : "",
            required_quest_codes = state.Contains("locked") ? [closedYet] : [],
        };
        // The required quest must be uncleared for the lock to hold, so the player's record of it
        // is removed.
        App.core.playerVO.quests.RemoveAll(static own => own.quest_code == closedYet);
        // This record is there in every case: three fights today and one win. It bars the way only
        // when the quest sets a limit, so the empty state, with limit 0 and only_once false, still
        // lets the player in.
        App.core.playerVO.quests.Add(
            new()
            {
                quest_code = quest.code,
                daily_count = 3,
                reward_received_at = "2026/01/10 12:00:00",
            }
        );
        bool isIn = false;
        // The event ended a day before the game's own clock, which is the clock the row is
        // measured by, not that of the machine.
        var over = new EventMasterVO { end_at = $"{App.Now.AddDays(-1):yyyy/MM/dd HH:mm:ss}" };
        row.UpdateContent(new(quest, () => isIn = true) { _eventMaster = state.Contains("over") ? over : null });

        row.OnClick();
        Play(0.5);

        Assert.Equal(answer.Length == 0, isIn);
        // Some refusals come in a window, for instance where a story is offered, and others as a
        // short message, so the text is read from whichever is there. Format fills in the required
        // quest's name and leaves answers without a placeholder as they are.
        if (!isIn)
            Assert.Equal(
                string.Format(answer, MasterVO.Instance.QuestMasterDic[closedYet].name),
                DialogManager.isOpenAnyDialog ? Text("MainText") : ShortMessage.instance.Node.GetBelow<Label>()!.Text
            );
    }

    private bool CanAsk => Find("DetailButton").Get<Button>()!.Interactable;

    private (WorldQuestListItem Row, QuestMasterVO Raid) Create(string template)
    {
        SampleGame.LogIn();
        // All the templates asked for here carry the same row component and differ in their nodes.
        // The raid is one whose required quests are cleared, so no lock but the one a test sets
        // gets in the way.
        return (
            Stage.Assets.Template("templates/world/" + template).Create<WorldQuestListItem>(SceneLoader.Instance.mainContentGO),
            MasterVO.Instance.quest_masters.Find(static quest => quest is { isRaid: true, isCleardRequredQuest: true })!
        );
    }
}
