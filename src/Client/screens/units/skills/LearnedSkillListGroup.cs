/*
 * Shows a fighter's learnt skills as a scrolling list in which one can be marked; a null entry
 * becomes the free leaf. The group turns skills into rows, giving each its click handler and mark,
 * and a cell draws its row and sends a tap back through it. The group then stores the skill,
 * rebuilds the rows and tells its owner. Initialize must come before the first tap, since the
 * callback has no default.
 */
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.SkillList;

namespace Scenes.Unit.List.LearnedSkill;

/// <summary>What a fighter has learnt. The first leaf is free: it leads to the books that teach.</summary>
public sealed class LearnedSkillListGroup : SkillListGroup<LearnedSkillListItemData>
{
    public void Initialize(Action<ActiveAbilityVO?> onSelectedAbility) => this.onSelectedAbility = onSelectedAbility;

    /// <param name="skills">Null for a free leaf.</param>
    public void InitListData(List<ActiveAbilityVO?> skills)
    {
        // The mark is dropped without calling onSelectedAbility, so the owner has to reset its own
        // page.
        selectedAbilityVO = null;
        Initialize(skills!);
        UpdateDatas(fixPos: true);
    }

    public override List<LearnedSkillListItemData> CreateAbilityListItemData()
    {
        var rows = base.CreateAbilityListItemData();
        foreach (var row in rows)
        {
            row.onClick = OnClickAbilityListItem;
            // The null test matters: with nothing selected, the free leaf's null would otherwise
            // equal selectedAbilityVO and be marked.
            row.selected = row.activeAbilityVO is { } skill && skill == selectedAbilityVO;
        }
        return rows;
    }

    public override void UpdateScrollView(List<LearnedSkillListItemData> listItemDatas, bool fixPos) =>
        _scrollView.Initialize(listItemDatas, fixPos);

    [Bound]
    private LearnedSkillListScrollView _scrollView = null!;

    private Action<ActiveAbilityVO?> onSelectedAbility = null!;
    private ActiveAbilityVO? selectedAbilityVO;

    private void OnClickAbilityListItem(ActiveAbilityVO skill)
    {
        selectedAbilityVO = skill;
        // The selection is stored before this, because the rows read it when they are built.
        UpdateDatas(fixPos: false);
        onSelectedAbility(skill);
    }
}

/// <summary>A row of it.</summary>
public sealed class LearnedSkillListItemData : SkillListItemData
{
    public Action<ActiveAbilityVO> onClick = null!;
    public bool selected;
}

/// <summary>The window's list.</summary>
public sealed class LearnedSkillListScrollView : TableViewController<LearnedSkillListItemData>;

/// <summary>A skill that he has learnt, or the free leaf.</summary>
public sealed class LearnedSkillListItem : SkillListItem<LearnedSkillListItemData>
{
    public override void UpdateContent(LearnedSkillListItemData itemData)
    {
        base.UpdateContent(itemData);
        var skill = itemData.activeAbilityVO;
        _skillInfoGO.Active = skill is not null;
        _learnButtonGO.Active = skill is null;
        _selectIcon.Active = itemData.selected;
        _equippingIcon.Active = skill is { position: > 0 };
    }

    public void OnClick()
    {
        // A tap on the free leaf ends here, as onClick takes a real skill.
        if (_data is { activeAbilityVO: { } skill } row)
            row.onClick(skill);
    }

    [Bound]
    private Node _skillInfoGO = null!,
        _learnButtonGO = null!,
        _selectIcon = null!,
        _equippingIcon = null!;
}
