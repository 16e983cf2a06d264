/*
 * Ties the shared group list to skills. The base class chooses, steps and makes the pages, and
 * asks here for the code and group of a row, the kind of goal that counts and the widths of the
 * cells. Finished pages come back through Show to the scroll view.
 */
using Orvane.VO;

namespace Scenes.Book;

public sealed class BookSkillListScrollRect : BookGroupListScrollRect<ActiveAbilityMasterVO>
{
    public string selectedSkillCode => selected;

    public void OnClickSkillIcon(string code) => Choose(code);

    public bool IsSelectedSkill(string code) => IsSelected(code);

    /// <summary>The groups of skills whose goals have begun.</summary>
    public List<string> GetDrawSpecialSkillCods() => BegunGroups();

    public List<BookPageListItemDataWithReward<ActiveAbilityMasterVO>> MakeSkillListItemData() => MakePages();

    public void MoveSkillCursor(int step) => Step(step);

    public override void UpdateCells() => _skillScrollView.UpdateCells();

    protected override float cellWidth => _skillScrollView.cellWidth;

    protected override float cellSpacingWidth => _skillScrollView.spacingWidth;

    protected override int GoalKind => AchievementMasterVO.KIND_SEEN_SKILL;

    protected override string CodeOf(ActiveAbilityMasterVO row) => row.code;

    protected override string GroupOf(ActiveAbilityMasterVO row) => row.group_code;

    /// <summary>
    /// A new set of pages opens at its first page; UpdateCells passes no pages and no position.
    /// </summary>
    protected override void Show(List<BookPageListItemDataWithReward<ActiveAbilityMasterVO>> pages) =>
        _skillScrollView.Init(pages, fixPos: true);

    [Bound]
    private BookSkillPageScrollView _skillScrollView = null!;
}
