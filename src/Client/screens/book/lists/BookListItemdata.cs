namespace Scenes.Book;

/// <summary>An entry: whom it shows, and what the book knows of it.</summary>
/// <typeparam name="T">The row of a fighter, an enemy or a skill.</typeparam>
public class BookListItemdata<T>
{
    public required T master { get; init; }

    public required Action<string> onClickIcon { get; init; }

    /// <summary>How many rewards wait.</summary>
    public required Func<string, int> getRewardNum { get; init; }

    public required Func<string, bool> isSelected { get; init; }
}

/// <summary>An entry that fills by and by: it stays dark until the player has met it.</summary>
public sealed class BookListItemDataWithReward<T> : BookListItemdata<T>
{
    /// <summary>How far the next goal is.</summary>
    public required Func<string, string> getRewardFillRate { get; init; }

    /// <summary>Takes all that waits with a group.</summary>
    public required Action<string> onClickReward { get; init; }

    public required Func<string, bool> isGrayOut { get; init; }
}

/// <summary>The entries of a page, and what all of them do and ask.</summary>
public class BookPageListItemData<T>
{
    public List<T> masters { get; init; } = [];

    public required Action<string> onClickIcon { get; init; }

    public required Func<string, int> getRewardNum { get; init; }

    public required Func<string, bool> isSelected { get; init; }

    public BookListItemdata<T> MakeListItemData(int index) =>
        new()
        {
            master = masters[index],
            onClickIcon = onClickIcon,
            getRewardNum = getRewardNum,
            isSelected = isSelected,
        };

    /// <summary>Cuts a list into pages. One without entries is a single empty page.</summary>
    public static List<TPage> Pages<TPage>(IEnumerable<T> entries, Func<List<T>, TPage> page)
        where TPage : BookPageListItemData<T>
    {
        var pages = entries.Chunk(BookListScrollRect.ONE_PAGE_NUM).Select(part => page([.. part])).ToList();
        return pages.Count > 0 ? pages : [page([])];
    }
}

public sealed class BookPageListItemDataWithReward<T> : BookPageListItemData<T>
{
    public required Func<string, string> getRewardFillRate { get; init; }

    public required Action<string> onClickReward { get; init; }

    public required Func<string, bool> isGrayOut { get; init; }

    public new BookListItemDataWithReward<T> MakeListItemData(int index) =>
        new()
        {
            master = masters[index],
            onClickIcon = onClickIcon,
            getRewardNum = getRewardNum,
            isSelected = isSelected,
            getRewardFillRate = getRewardFillRate,
            onClickReward = onClickReward,
            isGrayOut = isGrayOut,
        };
}
