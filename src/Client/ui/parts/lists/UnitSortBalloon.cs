/*
 * Shows the buttons for key, direction and favourites and writes what is pressed into the shared
 * SortStatus. Initialize has to come first: it sets the callback, builds one toggle for each key
 * that fits the list and shows the stored state. A press that counts stores the new value, then
 * calls onChangeSort so that the list can sort by it, then saves.
 */
using Orvane.Core;

namespace Scenes.Shared;

/// <summary>How lists of fighters are ordered. All of them share the player's last choice.</summary>
public sealed partial class UnitSortBalloon : Balloon
{
    public UnitList.UnitFilterBalloon unitFilterBalloon => _unitFilterBalloon;

    /// <param name="isSelect">Fighters to be chosen with a ticket, which few of the keys fit.</param>
    public void Initialize(Action onChangeSort, Action? beforeShow, bool isSelect)
    {
        this.onChangeSort = onChangeSort;
        _beforeShow = beforeShow;
        if (isSelect)
            Order.select_unit_sort_type = (int)TYPE.RARITY;
        // The count catches the first call, when isSelect may equal the field's initial false. The
        // field must still hold the old mode here, and the new one before UpdateSortTypeLabel,
        // which reads Key.
        if (toggles.Count == 0 || isSelect != this.isSelect)
            CreateToggles(isSelect ? selectTypeLabelDic : typeLabelDic.Keys);
        this.isSelect = isSelect;
        Wire(_favoriteToggle, Order.unit_favorite, ChangeFavorite);
        UpdateSortTypeLabel();
        UpdateAscendingImages();
    }

    /// <summary>The settings may have changed elsewhere.</summary>
    public void UpdateSortType()
    {
        UpdateSortTypeLabel();
        UpdateAscendingImages();
        Wire(_favoriteToggle, Order.unit_favorite, ChangeFavorite);
    }

    public void OnClickSortButton(TYPE sortType)
    {
        if (!isShowWindow)
            return;
        Key = (int)sortType;
        onChangeSort?.Invoke();
        UpdateSortTypeLabel();
        Order.Save();
    }

    public void OnClickSwitchAscendingButton()
    {
        Order.unit_sort_is_ascending = !Order.unit_sort_is_ascending;
        onChangeSort?.Invoke();
        UpdateAscendingImages();
        Order.Save();
    }

    public void UpdateSortTypeLabel()
    {
        // No TYPE has the number 0, so it means that nothing is chosen yet.
        if (Key == 0)
            Key = (int)TYPE.RARITY;
        foreach (var (type, toggle) in toggles)
            Wire(toggle, (int)type == Key, on => Choose(type, on));
        _currentSortLabel.Text = typeLabelDic.GetValueOrDefault((TYPE)Key, "");
    }

    public void UpdateAscendingImages()
    {
        _ascendingGO.Active = Order.unit_sort_is_ascending;
        _decendingGO.Active = !Order.unit_sort_is_ascending;
    }

    /// <summary>Copied for each key.</summary>
    [Bound]
    private Toggle _toggleBase = null!,
        _favoriteToggle = null!;

    [Bound]
    private Node _sortTypeButtonsParent = null!,
        _ascendingGO = null!,
        _decendingGO = null!;

    [Bound]
    private Label _currentSortLabel = null!;

    [Bound]
    private UnitList.UnitFilterBalloon _unitFilterBalloon = null!;

    private readonly Dictionary<TYPE, Toggle> toggles = [];
    private Action? onChangeSort;
    private bool isSelect;

    private static SortStatus Order => SortStatus.Instance;

    /// <summary>
    /// Ticket lists keep a key of their own; direction and favourites are common to both modes.
    /// </summary>
    private int Key
    {
        get => isSelect ? Order.select_unit_sort_type : Order.unit_sort_type;
        set
        {
            if (isSelect)
                Order.select_unit_sort_type = value;
            else
                Order.unit_sort_type = value;
        }
    }

    private void CreateToggles(IEnumerable<TYPE> types)
    {
        _sortTypeButtonsParent.ClearChildren();
        toggles.Clear();
        foreach (var type in types)
        {
            var copy = _toggleBase.Node.Copy(_sortTypeButtonsParent);
            copy.Name = type.ToString();
            copy.Active = true;
            var toggle = copy.Get<Toggle>()!;
            // A key without an entry in typeLabelDic would throw here, so a new TYPE needs its
            // label first.
            toggle.Word!.Text = typeLabelDic[type];
            toggles[type] = toggle;
        }
    }

    private void Choose(TYPE type, bool on)
    {
        // With Key at 3, switching off LEVEL leaves Key at 3, and the update wires its toggle as
        // on again. A toggle of another key going off needs no answer.
        if (on)
            OnClickSortButton(type);
        else if ((int)type == Key)
            // One key always counts.
            UpdateSortTypeLabel();
    }

    private void ChangeFavorite(bool on)
    {
        Order.unit_favorite = on;
        onChangeSort?.Invoke();
        Order.Save();
    }
}
