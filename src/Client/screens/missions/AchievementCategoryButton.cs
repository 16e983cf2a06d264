/*
 * Runs one tab: its toggle, badge, lock and slide. InitAction sets the starting state and then
 * listens to the toggle, so that later changes pass through OnToggleValueChanged, which moves the
 * tab and reports its menu when it is turned on. Whether a bounty tab is open, locked or just
 * breaking its lock follows from the player's rank and the categories remembered in ShownData.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Scenes.Shared;
using MENU = Scenes.Home.Achievement.MainAchievementWindow.MENU;

namespace Scenes.Home.Achievement;

/// <summary>A tab of the missions. The chosen one slides onto the page; those for bounties are locked until the player has risen far enough.</summary>
public sealed class AchievementCategoryButton : Component
{
    public enum STATUS
    {
        ENABLE = 1,
        LOCKED = 2,
        NONE = 3,
    }

    public bool isOn
    {
        get => _toggle.IsOn;
        set => _toggle.IsOn = value;
    }

    public MENU menu => _menu;

    /// <summary>The tab that is on to begin with reports nothing.</summary>
    public void InitAction(Action<MENU> toggleOnAction, bool isBeginner)
    {
        this.toggleOnAction = toggleOnAction;
        this.isBeginner = isBeginner;
        // Set before the listener is added; the other way round the starting tab could slide,
        // report its menu and play the sound.
        _toggle.IsOn = _menu == (isBeginner ? MENU.ACHIEVE_BEGINNER : MENU.ACHIEVE_DAILY);
        _toggle.Change.Add(OnToggleValueChanged);
        UpdateInteractiveToggle();
    }

    public void SetBadgeActive(bool isActive) => _badgeObject.Active = isActive;

    public void SetEnableToggle(STATUS status)
    {
        _disableObject.Active = status != STATUS.ENABLE;
        // OnClickDisableGO reads this node to choose its message: LOCKED names the rank needed,
        // NONE says that nothing is running.
        _lockBreakAnim.Node.Active = status == STATUS.LOCKED;
        _toggle.Interactable = status == STATUS.ENABLE;
    }

    /// <summary>Places the tab at once.</summary>
    public void InitAnimationOnValueChange(bool isChosen)
    {
        // A slide still under way would carry the tab off from the place set here.
        currentTween?.Stop();
        _toggle.Node.Position = PlaceOf(isChosen);
    }

    /// <summary>Slides the tab onto the page, or back.</summary>
    public void AnimationOnValueChange(bool isChosen)
    {
        currentTween?.Stop();
        currentTween = Tween.Place(_toggle.Node, PlaceOf(isChosen), slideSeconds).Start();
    }

    /// <summary>Tells why the tab can't be opened.</summary>
    public void OnClickDisableGO() =>
        ShortMessage.Show(_lockBreakAnim.Node.Active ? $"プレイヤーLv{_releaseRank}で解放されます" : "開催中の実績がありません");

    public void OnToggleValueChanged(bool isChosen)
    {
        AnimationOnValueChange(isChosen);
        // The tab that is turned off has to slide back too, but reports nothing.
        if (!isChosen)
            return;
        toggleOnAction?.Invoke(_menu);
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
    }

    private const float chosenX = 313;
    private const float usualX = 303;
    private const float slideSeconds = 0.1f;

    private static readonly SEData lockBreakSE = new("unlock", null);

    [Bound]
    private Node _badgeObject = null!,
        _disableObject = null!;

    [Bound]
    private Toggle _toggle = null!;

    [Bound]
    private MENU _menu;

    [Bound]
    private Animator _lockBreakAnim = null!;

    /// <summary>The player's rank from which on bounties can be taken.</summary>
    [Bound]
    private int _releaseRank = -1;

    private Action<MENU>? toggleOnAction;
    private bool isBeginner;
    private Tween? currentTween;

    /// <summary>
    /// Only X changes, between 303 and 313; Y stays where the layout has it.
    /// </summary>
    private System.Numerics.Vector2 PlaceOf(bool isChosen) => _toggle.Node.Position with { X = isChosen ? chosenX : usualX };

    private void UpdateInteractiveToggle()
    {
        if (_menu == MENU.ACHIEVE_BEGINNER && isBeginner)
            Node.Active = true;
        // Tabs without a bounty category keep the status they have.
        if (!MainAchievementWindow.menuToBountyCategory.TryGetValue(_menu, out int category))
            return;
        // With a release rank of 20, rank 19 locks the tab; from 20 on it opens, breaking the lock
        // first if its category is not yet remembered.
        if (App.core.playerVO.rank < _releaseRank)
            SetEnableToggle(STATUS.LOCKED);
        else if (ShownData.Instance.lock_break_bounty_categories.Contains(category))
            SetEnableToggle(STATUS.ENABLE);
        else
            BreakLock(category);
    }

    /// <summary>Shown once. Nothing can be tapped until it has ended.</summary>
    private void BreakLock(int category)
    {
        SetEnableToggle(STATUS.LOCKED);
        CanvasModal.Instance.Show(this);
        _lockBreakAnim.Play("LockBreak");
        SoundManager.Instance.PlaySE(lockBreakSE);
        Stage.Timers.Delay(1, () =>
        {
            CanvasModal.Instance.Hide();
            ShownData.Instance.lock_break_bounty_categories.Add(category);
            ShownData.Instance.Save();
            // The tab may be gone after that second; the modal is hidden and the category saved
            // all the same.
            if (this != null)
                SetEnableToggle(STATUS.ENABLE);
        });
    }
}
