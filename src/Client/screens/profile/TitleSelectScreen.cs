/*
 * Lets the player browse his titles, reverse their order and submit one or none. A tap only
 * changes currentTitleMasterVO and tells the owner; the server hears of it on submit, and its
 * answer leads to Decide, which leaves the screen. Each change of choice or order rebuilds the
 * rows through UpdateScrollView, which also refreshes the name and description.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The titles that the player has, of which he may wear one: it frames his face.</summary>
public sealed class TitleSelectScreen : ScreenBase
{
    public override bool IsPartOfAnother => true;

    /// <param name="onReturn">The screen was left without a decision.</param>
    /// <param name="onSelect">One was tapped; none stands for going without.</param>
    /// <param name="onDecide">The server knows the choice, and the screen has gone.</param>
    public void Initialize(Action onReturn, Action<TitleMasterVO?> onSelect, Action onDecide)
    {
        (this.onReturn, this.onSelect, this.onDecide) = (onReturn, onSelect, onDecide);
        // The choice starts from what the player wears now. It must be set before
        // UpdateScrollView, which marks the row and fills the texts from it.
        currentTitleMasterVO = MasterVO.Instance.TitleMasterDic.Find(App.core.playerVO.title_code);
        ShowOrder();
        UpdateScrollView(keepsPlace: false);
    }

    public override Action onReturnClick =>
        () =>
        {
            // The rows have only noted in memory which titles were shown. Without this, leaving by
            // return would lose that.
            ShownData.Instance.Save();
            ScreenManager.Return();
            onReturn();
        };

    public void OnClickTitleItem(TitleMasterVO? title)
    {
        currentTitleMasterVO = title;
        onSelect(title);
        // Rebuilds the rows because the mark is part of each row's data; the list keeps its place
        // under the player's finger.
        UpdateScrollView(keepsPlace: true);
    }

    public void OnClickSortingButton()
    {
        // The order is stored at once, so it outlasts the screen even if no title is submitted.
        SortStatus.Instance.title_sort_is_ascending = !SortStatus.Instance.title_sort_is_ascending;
        SortStatus.Instance.Save();
        ShowOrder();
        UpdateScrollView(keepsPlace: true);
    }

    public void OnClickSubmitButton()
    {
        ShownData.Instance.Save();
        // No choice is a valid answer: it takes the worn title off instead of setting one.
        if (currentTitleMasterVO is { code: var code })
            App.proxy.titleProxy.Set(code, Decide);
        else
            App.proxy.titleProxy.Remove(Decide);
    }

    public void OnClickReturnButton() => onReturnClick();

    [Bound]
    private TitleListScrollView _titleScrollView = null!;

    [Bound]
    private Label _nameText = null!,
        _description = null!;

    [Bound]
    private Node _ascArrow = null!,
        _descArrow = null!;

    private Action onReturn = null!;
    private Action<TitleMasterVO?> onSelect = null!;
    private Action onDecide = null!;
    private TitleMasterVO? currentTitleMasterVO;

    private void ShowOrder()
    {
        _ascArrow.Active = SortStatus.Instance.title_sort_is_ascending;
        // Reads back the arrow set just above, so exactly one of the two is active.
        _descArrow.Active = !_ascArrow.Active;
    }

    private void UpdateScrollView(bool keepsPlace)
    {
        var titles = App.core.Titles;
        if (!SortStatus.Instance.title_sort_is_ascending)
            titles = titles.Reverse();
        // Going without stands first, in whatever order.
        List<TitleItemData> rows = [new(null, false, OnClickTitleItem)];
        // With titles A, B, C the rows are none, A, B, C when ascending and none, C, B, A
        // otherwise. The reversal happens before this, so the empty entry stays on top.
        rows.AddRange(titles.Select(title => new TitleItemData(title, title == currentTitleMasterVO, OnClickTitleItem)));
        _titleScrollView.Init(rows, keepsPlace);
        _nameText.Text = currentTitleMasterVO?.name ?? "";
        _description.Text = currentTitleMasterVO?.description ?? "";
    }

    private void Decide()
    {
        // The server's answer can arrive after the player has left. Returning then would close
        // whatever screen he is on now.
        if (this == null || !IsOpen())
            return;
        ScreenManager.Return();
        onDecide();
    }
}

/// <param name="titleMasterVO">None stands for going without.</param>
public sealed record TitleItemData(TitleMasterVO? titleMasterVO, bool selected, Action<TitleMasterVO?> onClick);

public sealed class TitleListScrollView : TableViewController<TitleItemData>
{
    /// <summary>
    /// Turns the flag round: a list that keeps its place is one without a fixed position.
    /// </summary>
    public void Init(List<TitleItemData> rows, bool keepsPlace) => Initialize(rows, fixedPosition: !keepsPlace);
}
