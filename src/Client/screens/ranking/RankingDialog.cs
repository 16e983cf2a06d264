using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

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
        this.category = category;
        code = kindCode;
        _terms.Begin(latest);
        Show(latest);
        _categoryButton.Active = Categories.Count > 1;
    }

    public void OnClickLeftButton() => LoadRanking(category, _terms.Before);

    public void OnClickRightButton() => LoadRanking(category, _terms.After);

    /// <summary>On to the next ranking that is held at the same time.</summary>
    public void OnClickCategoryButton()
    {
        var categories = Categories;
        LoadRanking(categories[(categories.IndexOf(category) + 1) % categories.Count], _terms.Count);
    }

    /// <summary>What is shown changes with the answer: a refused request leaves all of it.</summary>
    public void LoadRanking(RankingMasterVO category, int count) => App.proxy.rankingProxy.LoadRanking(category, code, count, result =>
        {
            if (this == null)
                return;
            this.category = category;
            Show(result);
        });

    public void SetTerm(RankingResultVO result) => _terms.Show(result.count, result.termLabel);

    /// <summary>The places, with the player's own above them.</summary>
    public void UpdateData(RankingResultVO result) =>
        _list.Fill(result.rankings.Select(static place => new RankingItemData(place)), new(result.self_ranking));

    [Bound]
    private TermRankingScrollView _list = null!;

    [Bound]
    private RankingTerms _terms = null!;

    [Bound]
    private Node _categoryButton = null!;

    private RankingMasterVO category = null!;
    private string code = "";

    private List<RankingMasterVO> Categories => MasterVO.Instance.ranking_masters.FindAll(category.IsOtherCategory);

    private void Show(RankingResultVO result)
    {
        SetTerm(result);
        UpdateData(result);
    }
}
