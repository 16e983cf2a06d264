/*
 * Fills the pages of the skill book. For each page UpdateContent of the base class asks CountOf
 * how many places are taken, and Fill gives each of these its own record from MakeListItemData.
 * SetData then draws the icon and the shortened name from that record.
 */
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Book;

public sealed class BookSkillPageScrollView : BookPageScrollView<BookPageListItemDataWithReward<ActiveAbilityMasterVO>>;

public sealed class BookSkillPageListItem : BookPageListItem<BookPageListItemDataWithReward<ActiveAbilityMasterVO>, BookSkillListItem>
{
    /// <summary>
    /// Places from this number on are hidden: with 3 masters, places 0 to 2 are filled.
    /// </summary>
    protected override int CountOf(BookPageListItemDataWithReward<ActiveAbilityMasterVO> page) => page.masters.Count;

    protected override void Fill(BookSkillListItem entry, BookPageListItemDataWithReward<ActiveAbilityMasterVO> page, int place) =>
        entry.SetData(page.MakeListItemData(place));
}

/// <summary>A skill in the book; dim until it was seen.</summary>
public sealed class BookSkillListItem : BookListItemWithReward<ActiveAbilityMasterVO>
{
    public override string currentCode => Master.code;

    public override string currentGroupCode => Master.group_code;

    public override void SetData(BookListItemDataWithReward<ActiveAbilityMasterVO> data)
    {
        base.SetData(data);
        // One flag colours both icon and name, so they dim together.
        bool isKnown = !data.isGrayOut(currentCode);
        _skillIcon.SetBy(data.master);
        SetColor(_skillIcon.Node, isKnown);
        SetName(_skillNameText, data.master.name.ToMinistry(longestName), isKnown);
    }

    [Bound]
    private SkillIconCreator _skillIcon = null!;

    [Bound]
    private Label _skillNameText = null!;
}
