/*
 * Shows an event's login rewards as a stamp card with seven days to a page. Initialize works out
 * the day just earned, opens its page and starts the stamp on it; when the stamp is done,
 * TellResult opens the result window. Until then animationEnd holds back both turning pages and
 * closing. Days count from 1 while the lists count from 0, which explains the shifts by one.
 */
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The card of an event, as long as the event: seven days on a page. Nothing opens it; players see <see cref="Scenels.LoginBonus.LoginBonus"/>.</summary>
public sealed class LimitedLoginBonusScreen : ScreenBase
{
    /// <param name="bonus">With the day that comes next.</param>
    /// <param name="onClickClose">Runs before the screen goes.</param>
    /// <param name="background">The event's picture.</param>
    public void Initialize(LoginBonusVO bonus, Action? onClickClose, Picture? background)
    {
        loginBonusVO = bonus;
        bonus.canReceive = false;
        this.onClickClose = onClickClose;
        _bgImage.Picture = background;
        // The given day is the next one, so the earned one lies before it: 9 gives 8, and 1 gives
        // 0, meaning none yet.
        getBonusDay = bonus.day - 1;
        // Day 7 gives 6 / 7 + 1 = page 1, day 8 gives 7 / 7 + 1 = page 2. Max keeps day 0 on page
        // 1.
        currentPage = Math.Max(0, getBonusDay - 1) / weekDays + 1;
        // Rounds up, so a started week gets its own page: 10 items give 16 / 7 = 2.
        maxPageNum = (Items.Count + weekDays - 1) / weekDays;
        SetData();
        SetPageInfo();
        // Without an earned day there is no stamp to wait for, and the screen is free at once.
        // Otherwise the stamp goes to the day's cell on its page: day 8 to cell 0.
        if (getBonusDay < 1)
            animationEnd = true;
        else
            _stampAnimationArea.Initialize(_bonusListGO[(getBonusDay - 1) % weekDays].Stamp, TellResult);
    }

    public void OnClickNextButton() => Turn(1);

    public void OnClickPreButton() => Turn(-1);

    /// <summary>There is nothing before the first page and after the last.</summary>
    public void ChangePage(int page)
    {
        if (page < 1 || page > maxPageNum)
            return;
        // Set first, since both the days and the page marks are drawn from it.
        currentPage = page;
        SetData();
        LightPageIcons();
    }

    /// <summary>Waits for the stamp.</summary>
    public void OnClickCloseButton()
    {
        if (!animationEnd)
            return;
        onClickClose?.Invoke();
        ScreenManager.Return();
    }

    /// <summary>
    /// The return action takes the same path as the button, so it waits for the stamp as well.
    /// </summary>
    public override Action onReturnClick => OnClickCloseButton;

    /// <summary>With the marks of its pages.</summary>
    public override void Dispose()
    {
        createdIcons.ForEach(static icon => icon.Node.Destroy());
        createdIcons.Clear();
        base.Dispose();
    }

    private const int weekDays = 7;

    [Bound]
    private List<StampCardDay> _bonusListGO = [];

    [Bound]
    private StampAnimationArea _stampAnimationArea = null!;

    [Bound]
    private Image _bgImage = null!;

    /// <summary>All that a card with a single page does not need.</summary>
    [Bound]
    private Node _pageInfoGO = null!;

    [Bound]
    private Node _pageIconsGO = null!;

    [Bound]
    private Node _pageIconPrefab = null!;

    [Bound]
    private Picture _buttonUpTexture = null!,
        _buttonDownTexture = null!;

    /// <summary>
    /// The mark at index 0 belongs to page 1. Empty for a card with a single page.
    /// </summary>
    private readonly List<Image> createdIcons = [];
    private LoginBonusVO loginBonusVO = null!;
    private Action? onClickClose;
    private int getBonusDay;
    private int currentPage;
    private int maxPageNum;
    private bool animationEnd;

    private List<LoginBonusItemMasterVO> Items => loginBonusVO.master!.items;

    private void Turn(int pages)
    {
        // The stamp lies on a cell of the current page, so the page must not change under it.
        if (animationEnd)
            ChangePage(currentPage + pages);
    }

    private void SetData()
    {
        // On page 2 of a card with 10 items, first is 7: cells 0 to 2 show items 7 to 9, and the
        // others are hidden.
        int first = (currentPage - 1) * weekDays;
        for (int i = 0; i < _bonusListGO.Count; i++)
        {
            bool isDay = first + i < Items.Count;
            _bonusListGO[i].Node.Active = isDay;
            // The index counts from 0 and the day from 1, so "less than" includes the earned day
            // itself: with 8, index 7 is stamped.
            if (isDay)
                _bonusListGO[i].Show(Items[first + i], isStamped: first + i < getBonusDay);
        }
    }

    private void SetPageInfo()
    {
        _pageInfoGO.Active = maxPageNum > 1;
        for (int page = 1; page <= maxPageNum && maxPageNum > 1; page++)
        {
            var icon = _pageIconPrefab.Copy(_pageIconsGO);
            icon.Active = true;
            createdIcons.Add(icon.Get<Image>()!);
        }
        LightPageIcons();
    }

    private void LightPageIcons()
    {
        for (int i = 0; i < createdIcons.Count; i++)
            createdIcons[i].Picture = i + 1 == currentPage ? _buttonUpTexture : _buttonDownTexture;
    }

    private void TellResult()
    {
        // From here on the player can turn pages and close.
        animationEnd = true;
        LoginBonusResultWindow.Open(loginBonusVO.master!, getBonusDay, null);
    }
}
