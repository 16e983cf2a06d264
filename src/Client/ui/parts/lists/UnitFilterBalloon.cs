using Orvane.Core;
using Orvane.VO;
using GROUP = Orvane.VO.UnitMasterVO.GROUP;

namespace Scenes.Shared.UnitList;

/// <summary>
/// Which fighters lists show. All of them share the player's last choice: any of the values of one row, and something of every row that has
/// a value. Lists of fighters to be chosen with a ticket have a choice of their own.
/// </summary>
public sealed partial class UnitFilterBalloon : FilterBalloon
{
    public const int OTHER_LIST_NOT_OWNED_NUM = 2;
    public const int OTHER_LIST_OWNED_NUM = 3;
    public const int OTHER_LIST_RENTAL_NUM = 4;

    // In the order of the switches.

    public static readonly int[] rarityList = [1, 2, 3, 4, 5];
    public static readonly int[] GroupList = [(int)GROUP.SEIRYU, (int)GROUP.BYAKKO, (int)GROUP.SUZAKU, (int)GROUP.GENBU];
    public static readonly string[] otherList = ["特効闘士", "メモリアルシーン", "未所持のみ", "所持中闘士", "レンタル闘士"];

    /// <summary>The player wants to choose positions where he may not.</summary>
    public Action? onClickClosedPositions { get; set; }

    /// <param name="ableEditPosition">The player may choose positions; otherwise the list does.</param>
    /// <param name="groups">The only forces that may be shown; all when there are none.</param>
    /// <param name="questMasterVO">With the tower or the event the place whose bonuses make a fighter special.</param>
    /// <param name="isSelect">The list shows fighters who can be chosen with a ticket.</param>
    public void Initialize(
        Action onChangeFilter,
        Action? beforeShow,
        bool ableEditPosition,
        List<int>? groups,
        QuestMasterVO? questMasterVO,
        string? pvp_code,
        TowerVO? towerVO,
        bool isSelect,
        bool isSpecialScoreAttack
    )
    {
        _onChangeFilter = onChangeFilter;
        _beforeShow = beforeShow;
        this.questMasterVO = questMasterVO;
        this.pvp_code = pvp_code;
        this.towerVO = towerVO;
        this.isSelect = isSelect;
        this.isSpecialScoreAttack = isSpecialScoreAttack;
        this.ableEditPosition = ableEditPosition;
        for (int i = 0; i < GroupList.Length; i++)
            _groupDisableButtonGO[i].Active = groups is { Count: > 0 } && !groups.Contains(GroupList[i]);
        if (isSelect)
        {
            Chosen.Clear(withPositions: true);
            FilterStatus.Instance.Save();
        }
        _positionFilterToggleParent.Interactive = ableEditPosition;
        _disablePositionFilterButtonGO.Active = !ableEditPosition;
        ShowOtherConditions();
        UpdateFilter();
    }

    /// <summary>The settings may have changed elsewhere.</summary>
    public void UpdateFilter()
    {
        var chosen = Chosen;
        Wire(_positionFilterToggleParent, PositionList, chosen.Positions);
        Wire(_attributeFilterToggleParent, AttributeList, chosen.Attributes);
        Wire(_weaponFilterToggleParent, weaponList, chosen.Kinds);
        Wire(_rarityFilterToggleParent, rarityList, chosen.Rarities);
        Wire(_groupFilterToggleParent, GroupList, chosen.Groups);
        Wire(_otherToggleParent, otherList, chosen.Others);
        UpdateFilterIcons();
    }

    /// <summary>Shows all again, as far as the player may choose.</summary>
    public void OnClickClearFilter()
    {
        Chosen.Clear(withPositions: ableEditPosition);
        FilterStatus.Instance.Save();
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        UpdateFilter();
        _onChangeFilter?.Invoke();
    }

    public void OnClickClosedPositions() => onClickClosedPositions?.Invoke();

    [Bound]
    private Node _groupFilterToggleParent = null!,
        _otherToggleParent = null!,
        _disablePositionFilterButtonGO = null!;

    [Bound]
    private Node[] _groupDisableButtonGO = null!;

    /// <summary>The only attributes that a list shows, whatever is chosen; all when there are none. No template names any.</summary>
    [Bound(Optional = true)]
    private List<int> _attributeFilterList = [];

    private QuestMasterVO? questMasterVO;
    private string? pvp_code;
    private TowerVO? towerVO;
    private bool isSelect;
    private bool isSpecialScoreAttack;
    private bool ableEditPosition;

    private Choice Chosen => Choice.Of(FilterStatus.Instance, isSelect);

    private void Wire<T>(Node row, T[] options, List<T> chosen)
    {
        // What another version of the game has stored could neither be shown nor taken back here.
        chosen.RemoveAll(value => !options.Contains(value));
        Wire(row, options, chosen.Contains, (value, on) => Change(() =>
            {
                chosen.Remove(value);
                if (on)
                    chosen.Add(value);
            }));
    }

    /// <summary>Each list has conditions that mean nothing in others; what other lists have stored of them goes.</summary>
    private void ShowOtherConditions()
    {
        for (int i = 0; i < otherList.Length; i++)
            _otherToggleParent[i].Active = i switch
            {
                < OTHER_LIST_NOT_OWNED_NUM => !isSelect,
                OTHER_LIST_NOT_OWNED_NUM => isSelect,
                _ => isSpecialScoreAttack,
            };
        var others = FilterStatus.Instance.others;
        others.RemoveAll(static other => !otherList.Contains(other));
        if (!isSpecialScoreAttack)
            others.RemoveAll(static other => other == otherList[OTHER_LIST_OWNED_NUM] || other == otherList[OTHER_LIST_RENTAL_NUM]);
    }

    /// <summary>The stored lists of one of the two kinds of choices. An empty one asks for nothing.</summary>
    private sealed record Choice(
        List<int> Positions,
        List<int> Attributes,
        List<string> Kinds,
        List<int> Rarities,
        List<int> Groups,
        List<string> Others
    )
    {
        public static Choice Of(FilterStatus status, bool isSelect) =>
            isSelect
                ? new(
                    status.select_unit_positions,
                    status.select_unit_attribute_kinds,
                    status.select_unit_kinds,
                    status.select_unit_rarities,
                    status.select_unit_groups,
                    status.select_others
                )
                : new(
                    status.unit_positions,
                    status.unit_attribute_kinds,
                    status.unit_kinds,
                    status.unit_rarities,
                    status.unit_groups,
                    status.others
                );

        public void Clear(bool withPositions)
        {
            if (withPositions)
                Positions.Clear();
            Attributes.Clear();
            Kinds.Clear();
            Rarities.Clear();
            Groups.Clear();
            Others.Clear();
        }

        public bool Allows(UnitMasterVO unit) =>
            Allows(Attributes, unit.attribute_kind)
            && (Positions.Count == 0 || (unit.additional_roles is [var first, ..] && Positions.Contains(first)))
            && Allows(Kinds, unit.kind)
            && Allows(Rarities, unit.rarity)
            && Allows(Groups, unit.forceGroup);

        private static bool Allows<T>(List<T> wanted, T value) => wanted.Count == 0 || wanted.Contains(value);
    }
}
