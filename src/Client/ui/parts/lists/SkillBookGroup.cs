using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.ItemList;

namespace Scenes.Shared.SkillBookList;

/// <summary>A row of a list of skill books.</summary>
public class SkillBookListItemData : ItemListItemData;

/// <summary>The player's skill books.</summary>
public abstract class SkillBookGroup<T> : RecordListGroup<ItemVO>
    where T : SkillBookListItemData, new()
{
    public virtual List<T> CreateSkillBookListItemData() => Records.ConvertAll(static book => new T { itemVO = book });

    /// <param name="fixPos">Go back to the first row.</param>
    public virtual void UpdateDatas(bool fixPos)
    {
        _notHaveGO.Active = Records.Count == 0;
        UpdateScrollView(CreateSkillBookListItemData(), fixPos);
    }

    public abstract void UpdateScrollView(List<T> listItemDatas, bool fixPos);

    /// <summary>Tells that there are no books.</summary>
    [Bound]
    private Node _notHaveGO = null!;
}

/// <summary>A book with the skill that it teaches.</summary>
public abstract class SkillBookListItem<T> : TableViewCell<T>
    where T : SkillBookListItemData
{
    public T? data { get; private set; }

    public override void UpdateContent(T itemData)
    {
        data = itemData;
        var book = itemData.itemVO.master;
        _skillInfo.Set(book.activeAbilityMaster!, mintrySkillName: true, itemCode: book.code);
    }

    [Bound]
    private SkillInfo _skillInfo = null!;
}
