using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The places of a ranking, this time or an earlier one, and what they give.</summary>
public class RankingScreen : ScreenBase
{
    protected virtual RankingVO.KIND rankingKind => RankingVO.KIND.TOWER;

    /// <summary>Shows a ranking as it stands now.</summary>
    public virtual void Initialize(RankingResultVO result, string code, RankingMasterVO rankingMaster)
    {
        _rankingMaster = rankingMaster;
        _count = _countMax = result.count;
        ShowView(reward: false);
        UpdateData(result, code);
    }

    public void UpdateData(RankingResultVO result, string code)
    {
        _rankingResultVO = result;
        _code = code;
        UpdateRankingGroup();
        UpdateTermGroup();
    }

    /// <summary>Fetches the shown view again.</summary>
    /// <param name="code">What is ranked from now on; null leaves it.</param>
    public void UpdateRewardOrRanking(string? code = null)
    {
        _code = code ?? _code;
        if (_isReward)
            LoadRewards();
        else
            LoadTerm(_count);
    }

    public void OnClickToggleButton()
    {
        ShowView(!_isReward);
        UpdateRewardOrRanking();
    }

    public void OnClickLeftButton() => LoadTerm(_count > 1 ? _count - 1 : _countMax);

    public void OnClickRightButton() => LoadTerm(_count < _countMax ? _count + 1 : 1);

    private void OnClickClose() => onReturnClick();

    [Bound(Below = true)]
    private Label _title = null!,
        _termText = null!,
        _rewardButtonLabel = null!,
        _selfRank = null!,
        _selfName = null!,
        _selfRankerRank = null!,
        _selfPower = null!,
        _selfScore = null!;

    [Bound(Below = true)]
    private Node _left = null!,
        _right = null!,
        _rankingGroup = null!,
        _rewardGroup = null!,
        _selfInfo = null!,
        _nothingText = null!,
        _rewardNothingText = null!;

    [Bound(Below = true)]
    private RankingScrollView _rankingScrollView = null!;

    [Bound(Below = true)]
    private RankingRewardScrollView _rewardScrollView = null!;

    private RankingResultVO _rankingResultVO = null!;
    private RankingMasterVO _rankingMaster = null!;
    private bool _isReward;
    private int _count;
    private int _countMax;
    private string _code = "";

    private void ShowView(bool reward)
    {
        _isReward = reward;
        _rankingGroup.Active = !reward;
        _rewardGroup.Active = reward;
        _title.Text = reward ? "報酬" : "ランキング";
        _rewardButtonLabel.Text = reward ? "ランキング" : "ランキング報酬";
    }

    /// <summary>The number above the list changes with the list: a refused request leaves both.</summary>
    private void LoadTerm(int count) => App.proxy.rankingProxy.LoadRanking(_rankingMaster, _code, count, result =>
        {
            if (this == null)
                return;
            _count = count;
            UpdateData(result, _code);
        });

    private void LoadRewards() => App.proxy.rankingProxy.LoadRankingRewards(_rankingMaster, _code, rewards =>
        {
            if (this != null)
                UpdateRewardGroup(rewards);
        });

    private void UpdateTermGroup()
    {
        var (from, to) = (_rankingResultVO.beginning_at, _rankingResultVO.end_at);
        string year = from.Year == to.Year ? "" : $"{to.Year}年";
        _termText.Text = $"第{_count}回目 ({from.Year}年{from.Month}月{from.Day}日〜{year}{to.Month}月{to.Day}日)";
        _left.Active = _count > 1;
        _right.Active = _count < _countMax;
    }

    private void UpdateRankingGroup()
    {
        var own = _rankingResultVO.self_ranking;
        _selfInfo.Active = own is not null;
        _nothingText.Active = own is null;
        if (own is not null)
        {
            _selfRank.Text = own.rank_text;
            _selfName.Text = own.ranker_name;
            _selfRankerRank.Text = own.ranker_rank_text;
            _selfPower.Text = own.ranker_power_text;
            _selfScore.Text = own.score;
        }
        var rows = _rankingResultVO.rankings.ConvertAll(place => new RankingListItemVO
        {
            rankingVO = place,
            is_own = own is not null && place.ranker_id == own.ranker_id,
        });
        _rankingScrollView.Init(rows, fixPos: true);
    }

    private void UpdateRewardGroup(List<RankingRewardMasterVO> rewards)
    {
        _rewardNothingText.Active = rewards.Count == 0;
        _rewardScrollView.Initialize(rewards, fixedPosition: true);
    }
}
