/*
 * Lets the player choose the sort type, the direction and whether favourites lead, and tells the
 * owning list through onChangeSort. Each handler writes its choice to the shared settings, runs
 * the callback, refreshes its own display and then saves. Initialize must come first: it sets the
 * callback and wires the switches to the stored choices.
 */
using Orvane.Core;

namespace Scenes.Shared.WeaponList;

/// <summary>How lists of weapons are ordered. All of them share the player's last choice.</summary>
public sealed partial class WeaponSortBalloon : Balloon
{
    public void Initialize(Action onChangeSort, Action? beforeShow = null)
    {
        this.onChangeSort = onChangeSort;
        _beforeShow = beforeShow;
        // Runs before the switches are wired: it replaces an undefined type by ID, and without
        // that no switch would match the stored one.
        UpdateSortTypeLabel();
        UpdateAscendingImages();
        Wire(_bookMarkToggle, FilterStatus.Instance.weapon_favorite, OnClickBookMarkButton);
        Wire(
            _sortTypeButtonsParent,
            Enum.GetValues<TYPE>(),
            type => (int)type == Order.weapon_sort_type,
            (type, on) =>
            {
                // The switch that goes off reports too; only the one that goes on names the new
                // type.
                if (on)
                    OnClickSortButton((int)type);
            }
        );
    }

    public void OnClickSortButton(int sortType)
    {
        // Changes that reach the switches while the window is hidden must not alter the stored
        // type.
        if (!isShowWindow)
            return;
        // Stored before the callback, since GetSortedList reads the type from the settings.
        Order.weapon_sort_type = sortType;
        onChangeSort?.Invoke();
        UpdateSortTypeLabel();
        Order.Save();
    }

    public void OnClickSwitchAscendingButton()
    {
        Order.weapon_sort_is_ascending = !Order.weapon_sort_is_ascending;
        onChangeSort?.Invoke();
        UpdateAscendingImages();
        Order.Save();
    }

    /// <summary>Favourites come first, whatever the order.</summary>
    public void OnClickBookMarkButton(bool isFavorite)
    {
        FilterStatus.Instance.weapon_favorite = isFavorite;
        onChangeSort?.Invoke();
        UpdateFavoriteImage();
        FilterStatus.Instance.Save();
    }

    /// <summary>Has the list made anew.</summary>
    public void Magic() => onChangeSort?.Invoke();

    public void UpdateSortTypeLabel()
    {
        // None was chosen yet, or one that another version of the game has.
        if (!Enum.IsDefined((TYPE)Order.weapon_sort_type))
            Order.weapon_sort_type = (int)TYPE.ID;
        // Types count from 1 and children from 0: ID takes child 0, SILENCE_REGIST child 19. A
        // missing or reordered switch would give a wrong label or fail.
        _currentSortLabel.Text = _sortTypeButtonsParent[Order.weapon_sort_type - 1].Get<Toggle>()!.Word!.Text;
    }

    public void UpdateAscendingImages()
    {
        _ascendingGO.Active = Order.weapon_sort_is_ascending;
        _decendingGO.Active = !Order.weapon_sort_is_ascending;
    }

    public void UpdateFavoriteImage() => _bookMarkToggle.IsOn = FilterStatus.Instance.weapon_favorite;

    /// <summary>One switch for each <see cref="TYPE"/>, in their order.</summary>
    [Bound]
    private Node _sortTypeButtonsParent = null!;

    [Bound]
    private Label _currentSortLabel = null!;

    [Bound]
    private Node _ascendingGO = null!,
        _decendingGO = null!;

    [Bound]
    private Toggle _bookMarkToggle = null!;

    private Action? onChangeSort;

    private static SortStatus Order => SortStatus.Instance;
}
