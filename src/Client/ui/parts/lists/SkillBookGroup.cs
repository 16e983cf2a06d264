using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared.SkillBookList;

/// <summary>A row of a list of skill books.</summary>
public class SkillBookListItemData
{
    public ItemVO itemVO = null!;
}

/// <summary>The player's skill books. A screen derives its own and hands the rows to its list view.</summary>
public abstract class SkillBookGroup<T> : Component
    where T : SkillBookListItemData, new()
{
    /// <summary>Takes the books; <see cref="UpdateDatas"/> shows them.</summary>
    public void Initialize(List<ItemVO> itemVOs) => _itemVOs = itemVOs;

    public virtual List<T> CreateSkillBookListItemData() => _itemVOs.ConvertAll(static book => new T { itemVO = book });

    /// <param name="fixPos">Go back to the first row.</param>
    public virtual void UpdateDatas(bool fixPos)
    {
        _notHaveGO.Active = _itemVOs.Count == 0;
        UpdateScrollView(CreateSkillBookListItemData(), fixPos);
    }

    public abstract void UpdateScrollView(List<T> listItemDatas, bool fixPos);

    /// <summary>Tells that there are no books.</summary>
    [Bound(Below = true)]
    private Node _notHaveGO = null!;

    private List<ItemVO> _itemVOs = [];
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

    [Bound(Below = true)]
    private SkillInfo _skillInfo = null!;
}
