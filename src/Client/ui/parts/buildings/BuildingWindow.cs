using Orvane.Core;
using Orvane.VO;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;
using KIND = Orvane.VO.GardenObjectMasterVO.KIND;

namespace Scenes.Shared.BuildingList;

public enum SORT_TYPE
{
    NONE = 0,
    ID = 1,
    COST = 2,
    PRICE = 3,
}

/// <summary>
/// Slides up with the player's furniture: by category and kind, or by theme. A screen derives its own, fills its own fields of the rows and
/// hands them to its list view.
/// </summary>
public abstract partial class BuildingWindow<T> : Component
    where T : BuildingListData, new()
{
    public const float SHOW_ANCHORED_Y = 17;
    public const float CLOSE_ANCHORED_Y = -500;

    public bool isShowWindow => Node.Active;

    /// <summary>All furniture is shown by its theme.</summary>
    public bool isThemeMode => category == (int)CATEGORY.NONE;

    /// <summary>What the player saw last in this category.</summary>
    public int currentKind => KindOf(category);

    /// <param name="gardenVO">The room that is being furnished.</param>
    /// <param name="gardenItemVOs">The furniture to choose from.</param>
    public void Initialize(GardenVO gardenVO, List<ItemVO> gardenItemVOs)
    {
        _gardenVO = gardenVO;
        this.gardenItemVOs = gardenItemVOs;
        WireCategories();
        WireKinds(CATEGORY.OBJECT, KIND.FIRE_PLACE);
        WireKinds(CATEGORY.CEILING, KIND.LIGHT);
        WireKinds(CATEGORY.WALL, KIND.WINDOW);
    }

    /// <param name="gardenItemVOs">Other furniture than before.</param>
    /// <param name="onShowEnd">Runs when the window stands.</param>
    public void Show(List<ItemVO>? gardenItemVOs = null, Action? onShowEnd = null)
    {
        this.gardenItemVOs = gardenItemVOs ?? this.gardenItemVOs;
        Node.Active = true;
        UpdateSortLabel();
        Apply(category < 0 ? (int)CATEGORY.OBJECT : category);
        Slide(SHOW_ANCHORED_Y, onShowEnd);
    }

    /// <summary>The player may have other furniture than when the window opened. A list that is still true stays as it is.</summary>
    public void Refresh(List<ItemVO> gardenItemVOs)
    {
        if (CountOf(gardenItemVOs) == shownPieces)
            return;
        this.gardenItemVOs = gardenItemVOs;
        Apply(category);
    }

    public virtual void Close() => Slide(CLOSE_ANCHORED_Y, () => Node.Active = false);

    public void OnClickCategoryTab(int category)
    {
        if (category == this.category)
            return;
        Apply(category);
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
    }

    public void OnClickKindTab(int kind)
    {
        kindCache[category] = kind;
        showGardenItemVOs = gardenItemVOs.FindAll(item =>
            item.master.gardenObjectMaster is { } piece && piece.category == category && piece.kind == kind
        );
        UpdateDatas();
        UpdateFooter();
    }

    /// <summary>Opens a theme, or closes the open one.</summary>
    public void OnClickThemeIcon(string themeCode)
    {
        this.themeCode = themeCode == this.themeCode ? "" : themeCode;
        UpdateDatas();
    }

    public void UpdateDatas() => UpdateScrollView(Sort(CreateBuilingDataList()));

    /// <summary>One row for each piece that the player owns; themes stand before their pieces.</summary>
    protected virtual List<T> CreateBuilingDataList()
    {
        if (!isThemeMode)
            return [.. showGardenItemVOs.SelectMany(Pieces)];
        var themes = showGardenItemVOs
            .Select(ThemeOf)
            .Distinct()
            .Where(static theme => MasterVO.Instance.GardenThemeMasterDic.ContainsKey(theme));
        var rows = new List<T>();
        foreach (string theme in themes)
        {
            rows.Add(new T { themeCode = theme, onClickWhenTheme = OnClickThemeIcon });
            if (theme == themeCode)
                rows.AddRange(showGardenItemVOs.Where(item => ThemeOf(item) == theme).SelectMany(Pieces));
        }
        return rows;
    }

    protected abstract void UpdateScrollView(List<T> rows);

    protected GardenVO _gardenVO = null!;

    /// <summary>On its way in or out the window takes no choice.</summary>
    protected bool isSliding => currentTween is { IsDone: false };

    private const float slideSeconds = 0.1f;

    /// <summary>What slides.</summary>
    [Bound]
    private Node _contentRT = null!;

    [Bound]
    private BuildingTabs _buildingTabs = null!;

    /// <summary>How many of the kind stand in the room.</summary>
    [Bound]
    private Label _footerText = null!;

    private readonly Dictionary<int, int> kindCache = [];
    private List<ItemVO> gardenItemVOs = [];
    private List<ItemVO> showGardenItemVOs = [];
    private int shownPieces;
    private Tween? currentTween;
    private int category = -1;
    private string themeCode = "";

    private static int CountOf(List<ItemVO> gardenItemVOs) => gardenItemVOs.Sum(static item => item.num);

    private static string ThemeOf(ItemVO item) => item.master.gardenObjectMaster?.garden_theme_code ?? "";

    private static IEnumerable<T> Pieces(ItemVO item) =>
        Enumerable.Range(0, item.num).Select(_ => new T { itemId = item.id, itemCode = item.item_code });

    private int KindOf(int category) => kindCache.GetValueOrDefault(category, (int)FirstKind((CATEGORY)category));

    private static KIND FirstKind(CATEGORY category) =>
        category switch
        {
            CATEGORY.NONE => KIND.NONE,
            CATEGORY.OBJECT => KIND.TABLE,
            CATEGORY.ITEM => KIND.ITEM,
            CATEGORY.CARPET => KIND.RAG,
            CATEGORY.FLOOR => KIND.FLOOR,
            CATEGORY.WALL_PAPER => KIND.WALL_PAPER,
            CATEGORY.WALL => KIND.WINDOW,
            CATEGORY.CEILING => KIND.LIGHT,
            CATEGORY.PRODUCT => KIND.PRODUCT,
            _ => (KIND)(-1),
        };

    private void WireCategories()
    {
        for (int i = 0; i < _buildingTabs.Categories.ChildCount; i++)
        {
            int category = i;
            var tab = _buildingTabs.Categories[i].Get<Toggle>()!;
            tab.Change.Clear();
            tab.Change.Add(on =>
            {
                if (on)
                    OnClickCategoryTab(category);
            });
        }
    }

    /// <param name="first">The kind of the first tab; the others follow in their order.</param>
    private void WireKinds(CATEGORY category, KIND first)
    {
        var tabs = _buildingTabs.KindsOf(category)!;
        for (int i = 0; i < tabs.ChildCount; i++)
        {
            int kind = (int)first + i;
            var tab = tabs[i].Get<Toggle>()!;
            tab.Change.Clear();
            tab.IsOn = kind == KindOf((int)category);
            tab.Change.Add(on =>
            {
                if (!on)
                    return;
                SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
                OnClickKindTab(kind);
            });
        }
    }

    private void Apply(int category)
    {
        this.category = category;
        shownPieces = CountOf(gardenItemVOs);
        _buildingTabs.ShowKindsOf((CATEGORY)category);
        if (!isThemeMode)
        {
            OnClickKindTab(currentKind);
            return;
        }
        showGardenItemVOs = gardenItemVOs;
        UpdateDatas();
        UpdateFooter();
    }

    private void UpdateFooter()
    {
        int kind = currentKind;
        int placed = _gardenVO.objects.Count(piece => piece.masterVO.kind == kind);
        int limit = MasterVO.Instance.GardenObjectKindMasterDic.GetValueOrDefault(kind)?.limit ?? 0;
        _footerText.Text = isThemeMode ? "" : $"{GardenObjectMasterVO.GetKindLabel(kind)} 設置数：{placed}/{limit}";
    }

    private void Slide(float y, Action? done)
    {
        currentTween?.Stop();
        currentTween = Tween.Place(_contentRT, new(0, y), slideSeconds).Then(() => done?.Invoke()).Start();
    }
}
