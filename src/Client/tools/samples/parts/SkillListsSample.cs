/*
 * Puts two lists on one desk made from a template: the active abilities of the player's first six
 * units, and those of his items whose master has an active ability. Each group is initialized with
 * its data before UpdateDatas is called. The group classes override UpdateScrollView to pass the
 * rows on to the table view below their own node.
 */
using Orvane.Core;
using Orvane.UI;
using Scenes.Shared.SkillBookList;
using Scenes.Shared.SkillList;

namespace Orvane.Tools;

/// <summary>The skills of a fighter, and the books that teach more.</summary>
public sealed class SkillListsSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var desk = stage.Assets.Template("templates/samples/parts/SkillLists").Create();
        var skills = desk.GetBelow<SampleSkills>()!;
        // SelectMany joins the abilities in the order of the units; a unit with none adds nothing.
        skills.Initialize([.. App.core.unitVOs.Take(6).SelectMany(static unit => unit.active_abilities)]);
        skills.UpdateDatas(fixPos: true);
        var books = desk.GetBelow<SampleSkillBooks>()!;
        books.Initialize(App.core.items.FindAll(static item => item.master.activeAbilityMaster is not null));
        books.UpdateDatas(fixPos: true);
    }
}

public sealed class SampleSkills : SkillListGroup<SkillListItemData>
{
    /// <summary>
    /// The view is looked up at each call, so the template must hold a SampleSkillView somewhere
    /// below this node.
    /// </summary>
    public override void UpdateScrollView(List<SkillListItemData> listItemDatas, bool fixPos) =>
        Node.GetBelow<SampleSkillView>()!.Initialize(listItemDatas, fixPos);
}

public sealed class SampleSkillView : TableViewController<SkillListItemData>;

public sealed class SampleSkillRow : SkillListItem<SkillListItemData>;

public sealed class SampleSkillBooks : SkillBookGroup<SkillBookListItemData>
{
    public override void UpdateScrollView(List<SkillBookListItemData> listItemDatas, bool fixPos) =>
        Node.GetBelow<SampleSkillBookView>()!.Initialize(listItemDatas, fixPos);
}

public sealed class SampleSkillBookView : TableViewController<SkillBookListItemData>;

public sealed class SampleSkillBookRow : SkillBookListItem<SkillBookListItemData>;
