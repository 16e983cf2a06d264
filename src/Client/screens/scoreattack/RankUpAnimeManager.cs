using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>What a term has made of the player, told at his next login: first the moment itself, then what it brings.</summary>
public sealed class RankUpAnimeManager : Component
{
    public RankUpRewardScreen GetRankUpRewardScreen => _rankUpRewardScreen;

    /// <param name="onClickChangeScreen">Runs when the player goes on.</param>
    public void Initialize(ScoreAttackLoginRsultVO result, Action? onClickChangeScreen)
    {
        // The term that was won belongs to the contest whose next term runs now.
        string? contest = ScoreAttackTermMasterVO.OpenNormalTerm?.score_attack_code;
        var grades = MasterVO.Instance.score_attack_grade_masters.FindAll(row => row.score_attack_code == contest);
        var firsts = grades
            .Where(row => row.grade > result.before_max_grade && row.grade <= result.to)
            .SelectMany(static row => row.GetSelectTypeReward((int)ScoreAttackGradeRewardItemMasterVO.REWARD_TYPE.FIRST));
        _rankUpAnime.Initialize([.. firsts], result.from, result.to, result.IsFirstAchive);
        _rankUpRewardScreen.Initialize(grades, result, onClickChangeScreen);
    }

    public void Show() => _rankUpRewardScreen.ShowScreen();

    [Bound]
    private RankUpRewardScreen _rankUpRewardScreen = null!;

    [Bound]
    private RankUpAnime _rankUpAnime = null!;
}
