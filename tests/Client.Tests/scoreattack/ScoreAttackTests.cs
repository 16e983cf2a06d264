using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.ScoreAttacks;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.ScoreAttack;

namespace Client.Tests.scoreattack;

public class ScoreAttackTests() : WayTest(ReadyPlayer.Advanced)
{
    private const string coin = "code_item_0010_0006";

    [Fact]
    public void What_is_won_already_brings_its_finds_once_a_day()
    {
        LogInAndWait();
        Change(static member => (member.MaxDifficulty, member.Score) = (2, 4_321));
        LogInAndWait();
        ScoreAttackTutorialState.Instance.tutorial_view_flg = true;
        ScoreAttackSceneController.Load();
        PlayUntil(() => IsShown("ScoreAttackTop") && IsFree);
        Assert.Equal(("4,321 pt", "43 個"), (Text("ScoreText"), Text("CoinText")));

        Play(1);
        Tap("SkipButton");
        PlayUntil(() => IsShown("ScoreAttackSkipDialog(Clone)") && Find("CloseButton").Get<Button>()!.Answers);
        Assert.Contains("35", Text("MainText"));
        Assert.Equal((false, false), (Find("SkipButton").Get<Button>()!.Interactable, IsShown("SkipButtonPresentIcon")));
        string after = Known();
        LogInAndWait();
        Assert.Equal(Known(), after);
    }

    [Fact]
    public void The_end_of_a_term_is_told_before_the_cards_of_the_day()
    {
        LogInAndWait();
        Change(static member => member.Score = 9_999);
        StartAgain();
        Time.Advance(TimeSpan.FromDays(15).TotalSeconds);
        BeginAtTitle();
        Await("what the term has brought", () => IsShown("RankUpAnime") && IsFree);
        int coins = MasterVO.Instance.ItemMasterDic[coin].have_num;
        Assert.Equal("二段上がりました", Text("GradeChangeText"));

        Play(0.5);
        Tap("RankUpAnime");
        PlayUntil(() => !IsShown("RankUpAnime"));
        Assert.Equal("CLASS 3になりました", Text("ResultText"));
        Stage.Root.GetBelow<RankUpRewardScreen>()!.OnClick();
        PlayUntil(() => !IsShown("RankUpAnimeManager(Clone)"));
        Assert.Equal(coins, MasterVO.Instance.ItemMasterDic[coin].have_num);
    }

    /// <summary>The header's menu offers the contest everywhere.</summary>
    [Fact]
    public void Whoever_asks_for_the_contest_while_he_is_there_stays()
    {
        LogInAndWait();
        ScoreAttackTutorialState.Instance.tutorial_view_flg = true;
        ScoreAttackSceneController.Load();
        PlayUntil(() => IsShown("ScoreAttackTop") && IsFree);

        ScoreAttackSceneController.Load();

        PlayUntil(() => IsFree);
        Assert.True(IsShown("ScoreAttackTop"));
    }

    /// <summary>The server gives what all have earned together once: the page has to tell it.</summary>
    [Fact]
    public void The_contest_of_few_words_opens_anew_for_whoever_asks_for_it_there()
    {
        LogInAndWait();
        var gift = MasterVO.Instance.event_masters.Find(static row => row.code == "code_event_0004")!;
        if (!gift.isOpen)
        {
            Time.Advance((gift.beginningAt - App.Now).TotalSeconds + 3600);
            LogInAndWait();
        }
        SpecialScoreAttackSceneController.Load(gift.code);
        PlayUntil(() => Page != null && !SceneLoader.Instance.isLoading);
        var first = Page;

        SpecialScoreAttackSceneController.Load(gift.code);

        PlayUntil(() => Page != null && !ReferenceEquals(Page, first));
    }

    private SpecialScoreAttackSceneManager Page => Stage.Root.GetBelow<SpecialScoreAttackSceneManager>()!;

    private string Text(string name) => Find(name).Get<Label>()!.Text;

    /// <summary>What the player has reached in the term that runs now.</summary>
    private void Change(Action<ScoreMember> change)
    {
        int player = App.core.playerVO.id;
        OnServer(records => change(records.Of<ScoreMember>(player)[^1]));
    }
}
