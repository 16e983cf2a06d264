/*
 * Shows the ranking of a contest, with one tab for each class or, in the special contest, for each
 * limit of cost. CreateCategories sets the contest's kind and builds the tabs; ToggleAction then
 * fetches the ranking of the chosen category, and Show fills the list, heading and winner's figure
 * from the answer. The kind field steers all of this, so it must be set before anything is
 * fetched. Later tab changes take the same path through ToggleAction and Show.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.ScoreAttack;

/// <summary>The places of a contest: by classes, or by limits of cost in the contest of few words.</summary>
public sealed class ScoreAttackRankingDialog : DialogBase
{
    /// <summary>Opens it once its first ranking has come.</summary>
    public static void LoadAndOpen(ScoreAttackTermMasterVO term)
    {
        var dialog = Dialogs.NewForLater<ScoreAttackRankingDialog>();
        dialog.Initialize(term, () => DialogManager.Open(dialog));
    }

    /// <param name="loadEndAction">Runs once, with the first ranking.</param>
    public void Initialize(ScoreAttackTermMasterVO scoreAttackTermMasterVO, Action? loadEndAction)
    {
        // With an unknown kind nothing is fetched and loadEndAction never runs, so a dialog from
        // LoadAndOpen does not open.
        if (!Enum.IsDefined((ScoreAttackMasterVO.KINDS)scoreAttackTermMasterVO.GetScoreAttackMaster!.kind))
            return;
        this.loadEndAction = loadEndAction;
        // The argument is evaluated first: CreateCategories has set the term, the kind and the
        // special ranking by the time ToggleAction reads them.
        ToggleAction(true, CreateCategories(scoreAttackTermMasterVO));
    }

    /// <returns>The one that is shown first.</returns>
    public int CreateCategories(ScoreAttackTermMasterVO scoreAttackTermMasterVO)
    {
        this.scoreAttackTermMasterVO = scoreAttackTermMasterVO;
        _termText.Text = $"{scoreAttackTermMasterVO.EndAt:MM/dd HH:mm} まで";
        kind = scoreAttackTermMasterVO.GetScoreAttackMaster!.kind;
        return IsSpecial ? InitSpecialScoreAttack() : InitScoreAttack();
    }

    /// <summary>Fetches the places of a category.</summary>
    public void ToggleAction(bool isOn, int categoryNum)
    {
        // A tab also reports when it is switched off; only the one switched on may fetch.
        if (!isOn)
            return;
        // The special contest is looked up by the code of its event's ranking, the others by the
        // code of the term. Without such a ranking an empty code is sent.
        string code = IsSpecial ? rankingMasterVO?.code ?? "" : scoreAttackTermMasterVO.code;
        App.proxy.rankingProxy.LoadScoreAttackRanking(code, categoryNum, kind, result =>
        {
            // The answer comes later, so the dialog is tested again before anything in it is
            // touched.
            if (this != null)
                Show(result, categoryNum);
        });
    }

    public void Show(RankingResultVO result, int categoryNum)
    {
        // In the special contest category 0 is the sum of all limits. In a class contest the last
        // argument carries the class number.
        CreateRankingList(result, IsSpecial, IsSpecial && categoryNum == total, categoryNum);
        ShowCategory(categoryNum);
        var loaded = loadEndAction;
        // Cleared before the call, so later tabs refresh the list without opening the dialog
        // again.
        loadEndAction = null;
        loaded?.Invoke();
    }

    /// <param name="isScoreInfo">They are the places of all limits together.</param>
    public void CreateRankingList(RankingResultVO result, bool isSpecialScoreAttack, bool isScoreInfo, int cost)
    {
        _scoreAttackRankingScrollView.Fill(
            result.rankings.Select(place => new ScoreAttackRankingListItemData(
                place,
                isSpecialScoreAttack,
                isScoreInfo,
                cost,
                scoreAttackTermMasterVO
            ))
        );
        // Blank when the answer holds no place for the player.
        _ownPlaceText.Text = result.self_ranking is { } own ? $"あなたは {own.rank_text}" : "";
        ShowFirst(result.rankings.FirstOrDefault());
    }

    /// <summary>All limits of cost together.</summary>
    private const int total = 0;

    [Bound]
    private ScoreAttackRankingScrollView _scoreAttackRankingScrollView = null!;

    [Bound]
    private Label _categorySelectLabel = null!,
        _termText = null!,
        _ownPlaceText = null!;

    [Bound]
    private GradeBadge _gradeShown = null!;

    /// <summary>Limits of cost have no badge, and their heading takes its place.</summary>
    [Bound]
    private Node _ribbon = null!;

    /// <summary>Copied for each category.</summary>
    [Bound]
    private ScoreAttackRankingCategoryToggleData _scoreAttackRankingCategoryToggleObj = null!;

    /// <summary>Where the winner is glad.</summary>
    [Bound]
    private Node _first = null!;

    private ScoreAttackTermMasterVO scoreAttackTermMasterVO = null!;
    /// <summary>
    /// Set only by InitSpecialScoreAttack; null in class contests, or when no event or ranking
    /// belongs to the contest.
    /// </summary>
    private RankingMasterVO? rankingMasterVO;
    private Action? loadEndAction;
    private int kind;

    /// <summary>
    /// Each kind other than special is handled as a contest of classes.
    /// </summary>
    private bool IsSpecial => kind == (int)ScoreAttackMasterVO.KINDS.special;

    private int InitScoreAttack()
    {
        string code = scoreAttackTermMasterVO.score_attack_code;
        // A player with grade 0 starts on the tab of class 1.
        int own = Math.Max(1, App.core.playerVO.score_attack_member.grade);
        CreateCategoryList(
            MasterVO
                .Instance.score_attack_grade_masters.Where(row => row.score_attack_code == code)
                .Select(static row => row.grade)
                .OrderDescending(),
            own
        );
        return own;
    }

    private int InitSpecialScoreAttack()
    {
        rankingMasterVO = MasterVO
            .Instance.event_masters.Find(row => row.score_attack_code == scoreAttackTermMasterVO.score_attack_code)
            ?.rankingMaster;
        // The sum comes first, then the limits from high to low: costs 10, 20 and 30 give the tabs
        // 0, 30, 20, 10.
        CreateCategoryList([total, .. scoreAttackTermMasterVO.MaxCosts.OrderDescending()], total);
        return total;
    }

    /// <summary>
    /// Adds copies beside the pattern and removes none, so it is meant to run once for each dialog.
    /// </summary>
    private void CreateCategoryList(IEnumerable<int> categories, int chosen)
    {
        var parent = _scoreAttackRankingCategoryToggleObj.Node.Parent!;
        foreach (int category in categories)
        {
            var copy = _scoreAttackRankingCategoryToggleObj.Node.Copy(parent);
            copy.Active = true;
            var data = copy.Get<ScoreAttackRankingCategoryToggleData>()!;
            data.Initialize(category, kind);
            // Set before the listener is added, so this first choice does not reach ToggleAction;
            // Initialize fetches the first category itself.
            data.Toggle.IsOn = category == chosen;
            data.Toggle.Change.Add(on => ToggleAction(on, category));
        }
    }

    private void ShowCategory(int category)
    {
        _ribbon.Active = !IsSpecial;
        // In the special contest the category is a cost, which must not be shown as a class.
        if (!IsSpecial)
            _gradeShown.Show(category);
        _categorySelectLabel.Text = ScoreAttackRankingCategoryToggleData.LabelOf(category, kind);
    }

    /// <summary>
    /// Empties the stage at once, so the last winner does not stand there while the next one loads.
    /// An empty ranking, or an appearance code that the master data does not know, leaves it empty.
    /// </summary>
    private void ShowFirst(RankingVO? place)
    {
        _first.ClearChildren();
        if (place is null || !MasterVO.Instance.UnitMasterDic.TryGetValue(place.ranker_appearance_code, out var unit))
            return;
        this.WhenLoaded<FigureSheet>(unit.GetChipPath, sheet =>
        {
            // Clears again because two loads may finish one after the other, which would leave two
            // figures.
            _first.ClearChildren();
            ChipController.Create(sheet, _first, defaultAnimName: ChipController.AnimWin);
        });
    }
}

/// <summary>The tab of a category.</summary>
public sealed class ScoreAttackRankingCategoryToggleData : Component
{
    /// <summary>The class, or the limit of cost; 0 for all limits together.</summary>
    public int GetCategoryNum => categoryNum;

    public int GetKind => kind;

    public Toggle Toggle => Get<Toggle>()!;

    /// <summary>
    /// Shared by the tabs and the dialog's heading, so both read alike. Category 3 gives "CLASS 3"
    /// in a class contest and "コスト 3" in the special one, where 0 is the sum.
    /// </summary>
    public static string LabelOf(int category, int kind) =>
        kind != (int)ScoreAttackMasterVO.KINDS.special ? $"CLASS {category}"
        : category == 0 ? "合計スコア"
        : $"コスト {category}";

    public void Initialize(int categoryNum, int kind)
    {
        (this.categoryNum, this.kind) = (categoryNum, kind);
        _label.Text = LabelOf(categoryNum, kind);
        bool isClass = kind != (int)ScoreAttackMasterVO.KINDS.special;
        _gradeIcon.Node.Active = isClass;
        if (isClass)
            _gradeIcon.Show(categoryNum);
    }

    [Bound]
    private Label _label = null!;

    [Bound]
    private GradeBadge _gradeIcon = null!;

    private int categoryNum;
    private int kind;
}
