using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared.ItemList;

/// <summary>A row of a list of items.</summary>
public class ItemListItemData
{
    public ItemVO itemVO = null!;
}

/// <summary>The player's items. A screen derives its own and hands the rows to its list view.</summary>
public abstract class ItemListGroup<T> : Component
    where T : ItemListItemData, new()
{
    /// <summary>Takes the items; <see cref="UpdateDatas"/> shows them.</summary>
    public void Initialize(List<ItemVO> itemVOs) => _itemVOs = itemVOs;

    public virtual List<T> CreateItemListItemData() => _itemVOs.ConvertAll(static item => new T { itemVO = item });

    public virtual void UpdateDatas() => UpdateScrollView(CreateItemListItemData());

    public abstract void UpdateScrollView(List<T> listItemDatas);

    private List<ItemVO> _itemVOs = [];
}

public abstract class ItemListItem<T> : TableViewCell<T>
    where T : ItemListItemData
{
    public override void UpdateContent(T itemData) => _data = itemData;

    protected T? _data;
}
