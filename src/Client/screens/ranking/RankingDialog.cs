using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Ranking;

/// <summary>The places of one ranking, term by term, with the player's own above them.</summary>
public sealed class RankingDialog : DialogBase
{
    public static void Create(TowerMasterVO tower) => Create(RankingVO.KIND.TOWER, tower.code);

    /// <summary>Fetches the latest term and shows it.</summary>
    public static void Create(RankingVO.KIND kind, string kindCode)
    {
        if (RankingMasterVO.DefaultCategoryFor((int)kind, kindCode) is not { } category)
        {
            ShortMessage.Show("存在しないランキングです");
            return;
        }
        App.proxy.rankingProxy.LoadRanking(category, kindCode, 0, result =>
        {
            var dialog = Dialogs.New<RankingDialog>();
            dialog.Initialize(category, kindCode, result);
            DialogManager.Open(dialog);
        });
    }

    public void Initialize(RankingMasterVO category, string kindCode, RankingResultVO latest)
    {
        _category = category;
        _code = kindCode;
        _maxCount = latest.count;
        Show(latest);
        _categoryButton.Active = Categories.Count > 1;
    }

    public void OnClickLeftButton() => Load(_category, _count > 1 ? _count - 1 : _maxCount);

    public void OnClickRightButton() => Load(_category, _count < _maxCount ? _count + 1 : 1);

    /// <summary>On to the next ranking that is held at the same time.</summary>
    public void OnClickCategoryButton()
    {
        var categories = Categories;
        Load(categories[(categories.IndexOf(_category) + 1) % categories.Count], _count);
    }

    [Bound]
    private TermRankingScrollView _scrollView = null!;

    [Bound]
    private RankingItem _ownRankingItem = null!;

    [Bound]
    private Label _termText = null!;

    [Bound]
    private Node _prevTermButton = null!,
        _nextTermButton = null!,
        _categoryButton = null!;

    private RankingMasterVO _category = null!;
    private string _code = "";
    private int _count;
    private int _maxCount;

    private List<RankingMasterVO> Categories => MasterVO.Instance.ranking_masters.FindAll(_category.IsOtherCategory);

    /// <summary>What is shown changes with the answer: a refused request leaves all of it.</summary>
    private void Load(RankingMasterVO category, int count) => App.proxy.rankingProxy.LoadRanking(category, _code, count, result =>
        {
            if (this == null)
                return;
            _category = category;
            Show(result);
        });

    /// <summary>Only the latest term and the one before are offered.</summary>
    private void Show(RankingResultVO result)
    {
        _count = result.count;
        _termText.Text = result.termLabel;
        _prevTermButton.Active = _count >= _maxCount;
        _nextTermButton.Active = _count < _maxCount;
        _ownRankingItem.UpdateContent(new(result.self_ranking));
        _scrollView.Initialize(result.rankings.ConvertAll(static place => new RankingItemData(place)), fixedPosition: true);
    }
}
