namespace Scenes.Book;

/// <summary>An entry on a page: framed when it is chosen, sealed when rewards wait for it.</summary>
public abstract class BookListItem<T> : Component
{
    public T Master => _bookListItemdata.master;

    public virtual string currentCode => "";

    /// <summary>What the goals of the entry go by, where that is not its code.</summary>
    public virtual string currentGroupCode => "";

    /// <param name="isUnit">Its goals go by its code.</param>
    public virtual void SetData(BookListItemdata<T> data, bool isUnit)
    {
        _bookListItemdata = data;
        _mentionGO.Active = data.getRewardNum(isUnit ? currentCode : currentGroupCode) != 0;
        SetSelectedCursor();
    }

    public void SetSelectedCursor() => _cursorGO.Active = _bookListItemdata.isSelected(currentCode);

    public void OnClickIcon() => _bookListItemdata.onClickIcon(currentCode);

    /// <summary>Whom the player has not met yet is seen dimly.</summary>
    public static void SetColor(Node target, bool isKnown)
    {
        foreach (var graphic in target.GetAllBelow<Graphic>(hiddenToo: true))
            graphic.Colour = isKnown ? Colour.White : unknown;
    }

    /// <inheritdoc cref="SetColor"/>
    protected static void SetName(Label label, string name, bool isKnown)
    {
        label.Text = name;
        label.Node.Opacity = isKnown ? 1 : unknown.R;
    }

    protected BookListItemdata<T> _bookListItemdata { get; set; } = null!;

    private static readonly Colour unknown = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Node _cursorGO = null!,
        _mentionGO = null!;
}

/// <summary>An entry that tells how far its next goal is.</summary>
public abstract class BookListItemWithReward<T> : BookListItem<T>
{
    public virtual void SetData(BookListItemDataWithReward<T> data)
    {
        SetData(data, isUnit: false);
        _fillRateText.Text = data.getRewardFillRate(currentGroupCode);
    }

    protected const int longestName = 8;

    [Bound]
    private Label _fillRateText = null!;
}
