/*
 * Puts enemies on the pages of the book. The page item tells how many entries a page has and fills
 * each from the data made for its place; the entry then draws the icon and name, dimmed while the
 * enemy is unknown.
 */
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Book;

public sealed class BookEnemyPageScrollView : BookPageScrollView<BookPageListItemDataWithReward<EnemyUnitMasterVO>>;

public sealed class BookEnemyPageListItem : BookPageListItem<BookPageListItemDataWithReward<EnemyUnitMasterVO>, BookEnemyListItem>
{
    protected override int CountOf(BookPageListItemDataWithReward<EnemyUnitMasterVO> page) => page.masters.Count;

    /// <summary>
    /// The page's static type picks the MakeListItemData that hides the base one, so the entry also
    /// gets isGrayOut and the fill rate.
    /// </summary>
    protected override void Fill(BookEnemyListItem entry, BookPageListItemDataWithReward<EnemyUnitMasterVO> page, int place) =>
        entry.SetData(page.MakeListItemData(place));
}

/// <summary>An enemy in the book; without a name until one of its kind was beaten.</summary>
public sealed class BookEnemyListItem : BookListItemWithReward<EnemyUnitMasterVO>
{
    /// <summary>What the book calls somebody whom the player has not met.</summary>
    public const string Nobody = "？？？？";

    public override string currentCode => Master.code;

    public override string currentGroupCode => Master.name_group;

    public override void SetData(BookListItemDataWithReward<EnemyUnitMasterVO> data)
    {
        // Has to come first: currentCode reads Master, which is taken from the data stored by this
        // call.
        base.SetData(data);
        var shown = EnemyUnitMasterVO.WhereDisplayableData(data.master)!;
        // Asked with the code of the entry's own row, not with that of the row whose name and icon
        // are shown.
        bool isKnown = !data.isGrayOut(currentCode);
        _enemyIcon.Set(shown);
        SetColor(_enemyIcon.Node, isKnown);
        SetName(_enemyNameText, isKnown ? shown.name.ToMinistry(longestName) : Nobody, isKnown);
    }

    [Bound]
    private EnemyIcon _enemyIcon = null!;

    [Bound]
    private Label _enemyNameText = null!;
}
