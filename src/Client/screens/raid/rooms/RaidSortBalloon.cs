/*
 * Orders lists of raids by code or by recommended rank, forwards or backwards, from a choice kept
 * in SortStatus.Instance. Each choice is written there first, then Apply tells the owner through
 * onChangeSort, redraws the balloon and saves. GetSortedList reads the choice at the time of the
 * call, so a list sorted earlier stays as it was until it is asked for again.
 */
using Orvane.Core;
using Scenes.Shared;
using Scenes.World;

namespace Scenes.Raid;

/// <summary>How lists of raids are ordered. All of them share the player's last choice.</summary>
public sealed class RaidSortBalloon : Balloon
{
    public enum TYPE
    {
        DEFAULT = 1,
        RECOMMENDED_RANK = 2,
    }

    public static readonly IReadOnlyDictionary<TYPE, string> typeLabelDic = new Dictionary<TYPE, string>
    {
        [TYPE.DEFAULT] = "デフォルト",
        [TYPE.RECOMMENDED_RANK] = "敵Lv",
    };

    public void Initialize(Action onChangeSort, Action? beforeShow)
    {
        (this.onChangeSort, _beforeShow) = (onChangeSort, beforeShow);
        ShowChoice();
    }

    /// <summary>Those that are equal keep their order; backwards they are turned round as well.</summary>
    public List<WorldQuestListItemData> GetSortedList(List<WorldQuestListItemData> rows)
    {
        // OrderBy is stable, which the ranks show: A 10, B 20, C 10 come out as A, C, B, and
        // reversed as B, C, A. The rows handed in are not reordered, as a new list is built.
        List<WorldQuestListItemData> sorted =
        [
            .. Key == TYPE.RECOMMENDED_RANK
                ? rows.OrderBy(static row => row._questMaster.recommended_rank)
                : rows.OrderBy(static row => row._questMaster.code, StringComparer.Ordinal),
        ];
        if (!Order.raid_sort_is_ascending)
            sorted.Reverse();
        return sorted;
    }

    public void OnClickSortButton(TYPE sortType)
    {
        // Taps count only while the window of choices is shown.
        if (!isShowWindow)
            return;
        Order.raid_sort_type = (int)sortType;
        Apply();
    }

    public void OnClickSwitchAscendingButton()
    {
        Order.raid_sort_is_ascending = !Order.raid_sort_is_ascending;
        Apply();
    }

    [Bound]
    private Node _sortTypeButtonsParent = null!,
        _ascendingGO = null!,
        _decendingGO = null!;

    [Bound]
    private Label _currentSortLabel = null!;

    private Action? onChangeSort;

    private static SortStatus Order => SortStatus.Instance;

    /// <summary>What nobody knows is the usual order.</summary>
    private static TYPE Key => typeLabelDic.ContainsKey((TYPE)Order.raid_sort_type) ? (TYPE)Order.raid_sort_type : TYPE.DEFAULT;

    private void Apply()
    {
        // The new order must already be in Order here, because a callback that sorts again reads
        // it from there.
        onChangeSort?.Invoke();
        ShowChoice();
        Order.Save();
    }

    private void ShowChoice()
    {
        Wire(
            _sortTypeButtonsParent,
            [.. typeLabelDic.Keys],
            static type => type == Key,
            (type, isOn) =>
            {
                // The choice that goes off is reported too and must not be stored.
                if (!isOn)
                    return;
                OnClickSortButton(type);
                Hide();
            }
        );
        // Key falls back to DEFAULT for an unknown stored number, so this lookup finds a label.
        _currentSortLabel.Text = typeLabelDic[Key];
        _ascendingGO.Active = Order.raid_sort_is_ascending;
        _decendingGO.Active = !Order.raid_sort_is_ascending;
    }
}
