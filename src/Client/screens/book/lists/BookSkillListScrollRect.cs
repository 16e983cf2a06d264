using Orvane.VO;

namespace Scenes.Book;

public sealed class BookSkillListScrollRect : BookGroupListScrollRect<ActiveAbilityMasterVO>
{
    public string selectedSkillCode => selected;

    public void OnClickSkillIcon(string code) => Choose(code);

    public void MoveSkillCursor(int step) => Step(step);

    public override void UpdateCells() => _skillScrollView.UpdateCells();

    protected override float cellSpacingWidth => _skillScrollView.spacingWidth;

    protected override int GoalKind => AchievementMasterVO.KIND_SEEN_SKILL;

    protected override string CodeOf(ActiveAbilityMasterVO row) => row.code;

    protected override string GroupOf(ActiveAbilityMasterVO row) => row.group_code;

    protected override void Show(List<BookPageListItemDataWithReward<ActiveAbilityMasterVO>> pages) =>
        _skillScrollView.Init(pages, fixPos: true);

    [Bound]
    private BookSkillPageScrollView _skillScrollView = null!;
}
