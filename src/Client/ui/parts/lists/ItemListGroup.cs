/*
 * Turns the records given to Initialize into rows: UpdateDatas builds a new list and passes it to
 * the derived UpdateScrollView.
 */
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared.ItemList;

/// <summary>A row of a list of items.</summary>
public class ItemListItemData
{
    public ItemVO itemVO = null!;
}

/// <summary>The player's items.</summary>
public abstract class ItemListGroup<T> : RecordListGroup<ItemVO>
    where T : ItemListItemData, new()
{
    public virtual List<T> CreateItemListItemData() => Records.ConvertAll(static item => new T { itemVO = item });

    public virtual void UpdateDatas() => UpdateScrollView(CreateItemListItemData());

    public abstract void UpdateScrollView(List<T> listItemDatas);
}

public abstract class ItemListItem<T> : TableViewCell<T>
    where T : ItemListItemData
{
    /// <summary>
    /// An override has to call this one, or _data keeps the row shown before.
    /// </summary>
    public override void UpdateContent(T itemData) => _data = itemData;

    protected T? _data;
}
