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
        var won = new TimeAttackRankingVO
        {
            quest_code = raid.code,
            order = 1,
            total_time = 83_456,
            ranking_members = [],
        };
        Show(won);
        Assert.Equal((title, "01:23.456", true), (Text("TopTitleText"), Text("TotalTimeText"), CanAsk));

        Show();
        Assert.Equal((false, "--:--.---", false), (IsShown("TopTitleText"), Text("TotalTimeText"), CanAsk));

        void Show(params TimeAttackRankingVO[] times)
        {
            var answer = new TimeAttackRankingResultVO { ranking_view_type = (int)view, rankings = [.. times] };
            row.UpdateContent(new(raid, static () => { }, answer));
            Frame();
        }
    }

    private bool CanAsk => Find("DetailButton").Get<Button>()!.Interactable;

    private string Text(string label) => Find(label).Get<Label>()!.Text;

    private (WorldQuestListItem Row, QuestMasterVO Raid) Create(string template)
    {
        SampleGame.LogIn();
        return (
            Stage.Assets.Template("templates/world/" + template).Create<WorldQuestListItem>(SceneLoader.Instance.mainContentGO),
            MasterVO.Instance.quest_masters.Find(static quest => quest is { isRaid: true, isCleardRequredQuest: true })!
        );
    }
}
