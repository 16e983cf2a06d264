using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Battle.UI;

/// <summary>While a battle loads: a page about each of its enemies. The battle begins when it is ready, or when the player has read enough.</summary>
public sealed class BattleLoadTipsControl : Component
{
    /// <summary>Shows a page for each; none shows nothing at all.</summary>
    public void Initialize(IReadOnlyList<EnemyUnitMasterVO>? enemys)
    {
        Dispose();
        if (enemys is null or { Count: 0 })
        {
            Node.Active = false;
            return;
        }
        Stage.Clock.Scale = BattleSpeed.normal;
        this.enemys = enemys;
        buttonPushed = false;
        foreach (var enemy in enemys)
        {
            var page = _descriptionBase.Create(_scrollView.Content);
            page.Find("Name")!.Get<Label>()!.Text = enemy.name;
            page.Find("Text")!.Get<Label>()!.Text = enemy.description;
            descriptionList.Add(page);
            dotList.Add(_dotBase.Create(_dotBaseParent).Get<Toggle>()!);
        }
        Node.Active = true;
        _loadingIcon.Active = _scrollView.Node.Active = true;
        _scrollView.Initialize(PageUpdate);
        _scrollView.Enabled = enemys.Count > 1;
        PageUpdate(1);
        _fadeImage.Opacity = 1;
        Tween.Opacity(_fadeImage, 0, fadeSeconds).Start();
    }

    /// <summary>Runs when the pages have gone.</summary>
    public void SetCallBack(Action callback) => this.callback = callback;

    /// <summary>The battle is ready.</summary>
    public void SendLoadComplete()
    {
        if (callback is null)
            return;
        _loadingIcon.Active = false;
        Leave();
    }

    /// <summary>The player has read enough. What still loads goes on behind.</summary>
    public void PushLoadButton() => Leave();

    public void Dispose()
    {
        foreach (var page in descriptionList)
            page.Destroy();
        foreach (var dot in dotList)
            dot.Node.Destroy();
        descriptionList.Clear();
        dotList.Clear();
        createdChipIndex.Clear();
        enemys = [];
    }

    /// <summary>The figures come with what the battle loads.</summary>
    protected override void OnUpdate()
    {
        var loaded = SceneLoader.Instance.assetBundleNameToAssetMap;
        for (int i = 0; i < enemys.Count; i++)
        {
            if (createdChipIndex.Contains(i) || !loaded.TryGetValue(enemys[i].chip_path, out var asset) || asset is not FigureSheet sheet)
                continue;
            ChipController.Create(sheet, descriptionList[i].Find("EnemyChip")!, Math.Min(largest, chipHeight / sheet.Height));
            createdChipIndex.Add(i);
        }
    }

    [Bound]
    private Template _dotBase = null!;

    [Bound]
    private Template _descriptionBase = null!;

    [Bound]
    private CarouselScrollView _scrollView = null!;

    [Bound]
    private Node _loadingIcon = null!;

    /// <summary>The button that begins the battle; it leaps when that begins by itself, too.</summary>
    [Bound]
    private Node _loadingfinishIcon = null!;

    [Bound]
    private Button _leftArrow = null!;

    [Bound]
    private Button _rightArrow = null!;

    [Bound]
    private Node _dotBaseParent = null!;

    [Bound]
    private Node _fadeImage = null!;

    private const float fadeSeconds = 1;
    private const double closingSeconds = 1;

    /// <summary>Small or large, each fills its picture.</summary>
    private const float chipHeight = 190;

    /// <summary>The smallest are wide: larger, they would reach beyond its sides.</summary>
    private const float largest = 2.5f;

    private readonly List<Toggle> dotList = [];
    private readonly List<Node> descriptionList = [];
    private readonly List<int> createdChipIndex = [];
    private IReadOnlyList<EnemyUnitMasterVO> enemys = [];
    private Action? callback;
    private bool buttonPushed;

    private void PageUpdate(int page)
    {
        for (int i = 0; i < dotList.Count; i++)
            dotList[i].IsOn = i == page - 1;
        _leftArrow.Node.Active = !buttonPushed && page > 1;
        _rightArrow.Node.Active = !buttonPushed && page < dotList.Count;
    }

    private void OnClickArrow(bool isLeft) => _scrollView.TweenOutScrollContent(tweenToRight: isLeft);

    private void Leave()
    {
        if (buttonPushed)
            return;
        buttonPushed = true;
        StartRoutine(Close());
    }

    private IEnumerator<Wait> Close()
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.DECIDE);
        _loadingfinishIcon.Get<Animator>()!.Play("load_finish_push");
        _scrollView.Node.Active = false;
        PageUpdate(_scrollView.page);
        yield return Wait.Seconds(closingSeconds);
        var callback = this.callback;
        this.callback = null;
        callback?.Invoke();
        Dispose();
        Node.Active = false;
    }
}
