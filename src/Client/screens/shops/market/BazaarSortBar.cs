using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shop;

/// <summary>
/// How a list of the market is ordered: by what, and in which direction. The player finds both as he left them; until he has chosen, the list
/// stays as it came.
/// </summary>
public abstract class BazaarSortBar<T> : Component
{
    /// <summary>The keys in the order of their numbers, which begin at 1.</summary>
    public abstract IReadOnlyList<string> Labels { get; }

    public abstract int currentSortType { get; set; }

    public abstract bool currentSortIsAscending { get; set; }

    /// <returns>The same list when nothing was chosen. Equals keep their order.</returns>
    public List<T> GetSortedList(List<T> list)
    {
        var shown = Filter(list);
        if (KeyOf(currentSortType) is not { } key)
            return shown;
        return [.. currentSortIsAscending ? shown.OrderBy(key) : shown.OrderByDescending(key)];
    }

    public void UpdateSortTypeLabel()
    {
        // Also where another version has left a key that is gone.
        if (currentSortType < 1 || currentSortType > Labels.Count)
            currentSortType = 1;
        _currentSortLabel.Text = Labels[currentSortType - 1];
    }

    public void UpdateAscendingImages()
    {
        _ascendingGO.Active = currentSortIsAscending;
        _decendingGO.Active = !currentSortIsAscending;
    }

    public void OpenSortDialog()
    {
        isOpenedSortDialog = true;
        var dialog = Dialogs.New<BazaarSortDialog>();
        DialogManager.Open(dialog);
        for (int type = 1; type <= Labels.Count; type++)
        {
            int chosen = type;
            dialog.CreateToggle(Labels[type - 1], type == currentSortType, isOn =>
            {
                if (isOn)
                    OnClickSortButton(chosen);
            });
        }
        StartRoutine(dialog.FixLogoPos());
    }

    public void OnClickSortButton(int sortType)
    {
        currentSortType = sortType;
        _onChangeSort();
        UpdateSortTypeLabel();
        SortStatus.Instance.Save();
    }

    public void OnClickSwitchAscendingButton()
    {
        currentSortIsAscending = !currentSortIsAscending;
        _onChangeSort();
        UpdateAscendingImages();
        SortStatus.Instance.Save();
    }

    /// <summary>None for what is no key.</summary>
    protected abstract Func<T, long>? KeyOf(int sortType);

    protected virtual List<T> Filter(List<T> list) => list;

    protected void Initialize(Action onChangeSort)
    {
        _onChangeSort = onChangeSort;
        if (isOpenedSortDialog)
            UpdateSortTypeLabel();
        UpdateAscendingImages();
    }

    /// <summary>Nothing until there is a list: what the player chooses before counts when it comes.</summary>
    protected Action _onChangeSort = static () => { };

    [Bound]
    private Label _currentSortLabel = null!;

    [Bound]
    private Node _ascendingGO = null!,
        _decendingGO = null!;

    /// <summary>Until then the bar says what it is for.</summary>
    private bool isOpenedSortDialog;
}
