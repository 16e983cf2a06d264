/*
 * Opens the sample book before each test and then calls its lists and pages directly, without
 * buttons. The tests cover changing the chosen fighter, enemy or skill, turning and emptying list
 * pages, and which rows a page holds. Loading a fighter's figure takes time and puts a veil over
 * the screen, so IsVeiled and HasFigure together tell how far the book has come.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.Util;
using Scenes.Book;

namespace Client.Tests.book;

/// <summary>The open book, and what its pages do that no button asks for yet.</summary>
public class BookPagesTests : GameTest
{
    public BookPagesTests()
    {
        new AchieveBookSample().Show(Stage);
        // The null check has to come first, because HasFigure reads the same component without
        // checking it.
        PlayUntil(() => Stage.Root.GetBelow<BookUnitAchieveInfo>() != null && HasFigure && !IsVeiled, "the book");
    }

    [Fact]
    public void A_fighters_figure_comes_behind_the_veil_which_goes_with_whoever_awaits_it()
    {
        var list = Stage.Root.GetBelow<BookUnitListScrollRect>()!;
        list.OnClickUnitIcon(list.unitList[^1].code);
        // Read straight after the click, before any frame: the veil is up and the former figure
        // already gone.
        Assert.Equal((true, false), (IsVeiled, HasFigure));
        // The figure is given up while it is still loading. The veil must go nevertheless, or the
        // player would be locked out of the book.
        Stage.Root.GetBelow<BookUnitAchieveInfo>()!.DestroyUnitChip();
        PlayUntil(() => !IsVeiled, "that the player can go on");
        Assert.False(HasFigure);

        list.OnClickUnitIcon(list.unitList[^2].code);
        PlayUntil(() => HasFigure && !IsVeiled, "the next one");
    }

    [Fact]
    public void The_page_of_a_skill_leads_on_to_the_next_one()
    {
        Find("SkillTabButton").Get<Toggle>()!.IsOn = true;
        var (list, page) = (Stage.Root.GetBelow<BookSkillListScrollRect>()!, Stage.Root.GetBelow<BookSkillDetailInfo>(hiddenToo: true)!);
        page.SetData(list.selectedSkillCode);
        // The first one that somebody has shown.
        page.OnClickArrowButton(1);
        string first = list.selectedSkillCode;

        page.OnClickArrowButton(1);
        Assert.NotEqual(first, list.selectedSkillCode);
        page.OnClickArrowButton(-1);
        Assert.Equal(first, list.selectedSkillCode);
        page.OnClickCloseButton();
        Assert.False(page.Node.Active);
    }

    [Fact]
    public void The_list_turns_to_the_page_of_whom_an_arrow_leads_to()
    {
        Find("EnemyTabButton").Get<Toggle>()!.IsOn = true;
        var list = Stage.Root.GetBelow<BookEnemyListScrollRect>()!;

        // Before the first one comes the last.
        list.MoveEnemyCursor(-1);
        Play(0.5);

        // The content starts at 0 and moves left for later pages, so a negative position shows
        // that the list has followed.
        Assert.True(list.Content.Position.X < 0);
    }

    [Fact]
    public void A_list_can_be_emptied_while_a_page_turns()
    {
        var list = Stage.Root.GetBelow<BookUnitListScrollRect>()!;
        list.AddPageCount(1);
        Frame();

        // The single frame before this sets the page moving. The half second after it would let a
        // turn that was still running push the emptied content away from 0.
        list.Clear();
        Play(0.5);

        Assert.Equal((0, 0, 0), (list.Content.ChildCount, list.Content.Position.X, list.Node.Find("DotParent")!.ChildCount));
    }

    [Fact]
    public void Enemies_and_skills_whose_goals_have_begun_stand_on_pages()
    {
        var (enemies, skills) = (
            Stage.Root.GetBelow<BookEnemyListScrollRect>(hiddenToo: true)!,
            Stage.Root.GetBelow<BookSkillListScrollRect>(hiddenToo: true)!
        );
        var (enemy, skill) = (enemies.MakeEnemyListItemData()[0], skills.MakeSkillListItemData()[0]);

        Assert.All(enemy.masters, row => Assert.Contains(row.name_group, enemies.GetDrawEnemyCods()));
        Assert.All(skill.masters, row => Assert.Contains(row.group_code, skills.GetDrawSpecialSkillCods()));
        // Assert.Single returns the one row that counts as selected, so this checks both that
        // there is just one and that it is the right one.
        Assert.Equal(enemies.selectedEnemyCode, Assert.Single(enemy.masters, row => enemies.IsSelectedEnemy(row.code)).code);
        Assert.Equal(skills.selectedSkillCode, Assert.Single(skill.masters, row => skills.IsSelectedSkill(row.code)).code);
    }

    private static bool IsVeiled => SceneLoader.Instance.httpConnectionModalIsActive;

    private bool HasFigure => Stage.Root.GetBelow<BookUnitAchieveInfo>()!.Node.GetBelow<ChipController>() != null;
}
