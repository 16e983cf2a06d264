/*
 * Fits the shared group list to enemies: it supplies their code, group, goal kind and cell sizes,
 * and hands the finished pages to the scroll view. Selection, stepping and page turning stay in
 * the base classes.
 */
using Orvane.VO;

namespace Scenes.Book;

public sealed class BookEnemyListScrollRect : BookGroupListScrollRect<EnemyUnitMasterVO>
{
    public string selectedEnemyCode => selected;

    /// <summary>Opens the page on which he stands, and chooses him.</summary>
    public void SetTargetEnemy(string code)
    {
        int place = PlaceOf(code);
        // A code that is not in the list gives -1 and turns no page. Otherwise the turn waits a
        // frame, and the list may be gone by then, hence the check inside.
        if (place >= 0)
            Stage.Timers.NextFrame(() =>
            {
                if (this != null)
                    OpenPageOf(place);
            });
        // Runs at once, before the page turns; a code that is already chosen changes nothing and
        // calls nobody.
        OnClickEnemyIcon(code);
    }

    public void OnClickEnemyIcon(string code) => Choose(code);

    public bool IsSelectedEnemy(string code) => IsSelected(code);

    /// <summary>The groups of enemies whose goals have begun.</summary>
    public List<string> GetDrawEnemyCods() => BegunGroups();

    public List<BookPageListItemDataWithReward<EnemyUnitMasterVO>> MakeEnemyListItemData() => MakePages();

    public void MoveEnemyCursor(int step) => Step(step);

    public override void UpdateCells() => _enemyScrollView.UpdateCells();

    /// <summary>
    /// A pull of more than a sixth of this width turns the page.
    /// </summary>
    protected override float cellWidth => _enemyScrollView.cellWidth;

    protected override float cellSpacingWidth => _enemyScrollView.spacingWidth;

    protected override int GoalKind => AchievementMasterVO.KIND_ENEMY;

    protected override string CodeOf(EnemyUnitMasterVO row) => row.code;

    protected override string GroupOf(EnemyUnitMasterVO row) => row.name_group;

    protected override void Show(List<BookPageListItemDataWithReward<EnemyUnitMasterVO>> pages) =>
        _enemyScrollView.Init(pages, fixPos: true);

    [Bound]
    private BookEnemyPageScrollView _enemyScrollView = null!;
}
