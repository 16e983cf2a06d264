using Orvane.Core;
using Scenes.Shared;
using Scenes.World;

namespace Scenes.Raid;

/// <summary>Which raids a list shows: all, those still to be won, or those that are won. All lists share the player's last choice.</summary>
public sealed class RaidFilterBalloon : Balloon
{
    /// <summary>What the switches stand for, in their order.</summary>
    public static readonly int[] ClearList = [all, notCleared, cleared];

    /// <summary>For whoever opens it over another window and has to know later.</summary>
    public bool isShowParentWindow { get; set; }

    /// <param name="isAblePositionFilter">False: it is told that fighters can't be chosen by their position.</param>
    /// <param name="groupFilterList">The only forces that may go; none for all.</param>
    public void Initialize(Action onChangeFilter, Action? beforeShow, bool isAblePositionFilter = true, List<int>? groupFilterList = null)
    {
        (this.onChangeFilter, _beforeShow) = (onChangeFilter, beforeShow);
        bool isLimited = groupFilterList is { Count: > 0 };
        _closed.Active = isLimited || !isAblePositionFilter;
        _disablePositionFilterButtonGO.Active = !isAblePositionFilter;
        for (int place = 0; place < _groupDisableButtonGO.Length; place++)
            _groupDisableButtonGO[place].Active = isLimited && !groupFilterList!.Contains(place + 1);
        if (isLimited && !groupFilterList!.Contains(FilterStatus.Instance.unit_group))
            FilterStatus.Instance.unit_group = 0;
        ShowChoice();
    }

    public List<WorldQuestListItemData> GetFilteredList(List<WorldQuestListItemData> rows) =>
        FilterStatus.Instance.raid_clear switch
        {
            notCleared => rows.FindAll(static row => !row._questMaster.isCleared),
            cleared => rows.FindAll(static row => row._questMaster.isCleared),
            _ => rows,
        };

    public void UpdateCurrentGroup(int clear)
    {
        if (!isShowWindow)
            return;
        FilterStatus.Instance.raid_clear = clear;
        onChangeFilter?.Invoke();
        ShowChoice();
        FilterStatus.Instance.Save();
    }

    private const int all = 0,
        notCleared = 1,
        cleared = 2;

    private static readonly string[] labels = ["すべて", "未クリア", "クリア済み"];

    [Bound]
    private Node _clearFilterToggleParent = null!,
        _closed = null!,
        _disablePositionFilterButtonGO = null!;

    /// <summary>One for each force, in their order.</summary>
    [Bound]
    private Node[] _groupDisableButtonGO = null!;

    [Bound]
    private Label _filterGroupText = null!;

    private Action? onChangeFilter;

    private void ShowChoice()
    {
        Wire(
            _clearFilterToggleParent,
            ClearList,
            static clear => clear == FilterStatus.Instance.raid_clear,
            (clear, isOn) =>
            {
                if (!isOn)
                    return;
                UpdateCurrentGroup(clear);
                Hide();
            }
        );
        _filterGroupText.Text = labels.ElementAtOrDefault(FilterStatus.Instance.raid_clear) ?? "";
    }
}
