/*
 * Fills the pages of fighters in the book. Each page item reports its number of masters and gives
 * each taken place its record, and SetData then looks up whether the player owns that fighter. The
 * answer decides how the icon is set up and whether icon and name are dimmed.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Book;

public sealed class BookUnitPageScrollView : BookPageScrollView<BookPageListItemData<UnitMasterVO>>;

public sealed class BookUnitPageListItem : BookPageListItem<BookPageListItemData<UnitMasterVO>, BookUnitListItem>
{
    protected override int CountOf(BookPageListItemData<UnitMasterVO> page) => page.masters.Count;

    protected override void Fill(BookUnitListItem entry, BookPageListItemData<UnitMasterVO> page, int place) =>
        entry.SetData(page.MakeListItemData(place), isUnit: true);
}

/// <summary>A fighter in the book; dim while he has not joined.</summary>
public sealed class BookUnitListItem : BookListItem<UnitMasterVO>
{
    public override string currentCode => Master.code;

    public override void SetData(BookListItemdata<UnitMasterVO> data, bool isUnit)
    {
        base.SetData(data, isUnit);
        // Null means not joined: the icon is then built from the master row, otherwise from the
        // player's own fighter.
        var owned = UnitVO.FindByCode(data.master.code);
        if (owned is null)
            _achieveBookUnitIcon.Initialize(data.master, view: false, viewselect: false);
        else
            _achieveBookUnitIcon.Initialize(owned);
        SetColor(_achieveBookUnitIcon.Node, isKnown: owned is not null);
        SetName(_unitName, data.master.name, isKnown: owned is not null);
    }

    [Bound]
    private AchieveBookUnitIcon _achieveBookUnitIcon = null!;

    [Bound]
    private Label _unitName = null!;
}
