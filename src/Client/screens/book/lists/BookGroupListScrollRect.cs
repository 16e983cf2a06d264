using Orvane.Core;
using Orvane.VO;

namespace Scenes.Book;

/// <summary>What enemies and skills have in common: their goals go by groups, and they stay unknown until they were met.</summary>
/// <typeparam name="T">The row of an enemy or a skill.</typeparam>
public abstract class BookGroupListScrollRect<T> : BookListScrollRect
{
    /// <param name="list">All of them; those whose goals have not begun count for the dots, but stand on no page.</param>
    /// <param name="onClickIcon">Another one was chosen.</param>
    /// <param name="onClickRewardIcon">Takes all that waits with a group.</param>
    /// <param name="rewardFillRate">How far the next goal of a group is.</param>
    /// <param name="rewardNum">How many rewards wait with a group.</param>
    /// <param name="isGrayOut">Whether the player has not met the one of that code.</param>
    public void Initialize(
        List<T> list,
        Action onClickIcon,
        Action<string> onClickRewardIcon,
        Func<string, string> rewardFillRate,
        Func<string, int> rewardNum,
        Func<string, bool> isGrayOut
    )
    {
        this.list = list;
        Initialize();
        (this.onClickIcon, this.isGrayOut) = (onClickIcon, isGrayOut);
        selected = CodeOf(list[0]);
        page = rows => new BookPageListItemDataWithReward<T>
        {
            masters = rows,
            onClickIcon = Choose,
            getRewardNum = rewardNum,
            isSelected = IsSelected,
            getRewardFillRate = rewardFillRate,
            onClickReward = onClickRewardIcon,
            isGrayOut = isGrayOut,
        };
        Show(MakePages());
    }

    public abstract void UpdateCells();

    protected string selected { get; private set; } = "";

    protected override int contentNum => list.Count;

    /// <summary>The kind of the goals that go with this list.</summary>
    protected abstract int GoalKind { get; }

    protected abstract string CodeOf(T row);

    protected abstract string GroupOf(T row);

    protected abstract void Show(List<BookPageListItemDataWithReward<T>> pages);

    protected bool IsSelected(string code) => code == selected;

    /// <summary>Those whose goals have begun.</summary>
    protected List<BookPageListItemDataWithReward<T>> MakePages()
    {
        var begun = BegunGroups();
        return BookPageListItemData<T>.Pages(list.Where(row => begun.Contains(GroupOf(row))), page);
    }

    protected void Choose(string code)
    {
        if (code == selected)
            return;
        selected = code;
        UpdateCells();
        onClickIcon();
    }

    /// <summary>Goes so many places on, and past those whom the player has not met; behind the last comes the first.</summary>
    protected void Step(int step)
    {
        int place = PlaceOf(selected);
        if (place < 0)
            return;
        int count = list.Count;
        place = (place + step % count + count) % count;
        // After a whole round he is back where he was.
        for (int tried = 0; tried < count; tried++)
        {
            string code = CodeOf(list[place]);
            if (!isGrayOut(code))
            {
                Choose(code);
                OpenPageOf(place);
                return;
            }
            place = (place + Math.Sign(step) + count) % count;
        }
    }

    protected List<string> BegunGroups()
    {
        var now = App.Now;
        return
        [
            .. AchievementMasterVO
                .bookAchievements.Where(goal => goal.kind == GoalKind && goal.BeginingAT <= now)
                .Select(static goal => goal.group_code)
                .Distinct(),
        ];
    }

    protected int PlaceOf(string code) => list.FindIndex(row => CodeOf(row) == code);

    private List<T> list = [];
    private Action onClickIcon = null!;
    private Func<string, bool> isGrayOut = null!;
    private Func<List<T>, BookPageListItemDataWithReward<T>> page = null!;
}
