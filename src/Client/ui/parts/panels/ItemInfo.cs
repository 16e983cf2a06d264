using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>An item with its name.</summary>
public class ItemInfo : Component
{
    /// <param name="itemCode">The item.</param>
    /// <param name="num">How many; 0 says nothing of it.</param>
    /// <param name="iconSize">In units.</param>
    /// <param name="ministrySkillName">Cut a long name.</param>
    public virtual void Set(string itemCode, int num, float iconSize = ItemIconWrapper.BASE_SIZE, bool ministrySkillName = false)
    {
        if (_itemIconParent != null)
            App.prefabs.itemIcon.Create<ItemIcon>(_itemIconParent).Initialize(itemCode, iconSize, num);
        string name = MasterVO.Instance.ItemMasterDic[itemCode].name;
        _nameText.Write(ministrySkillName ? name.ToMinistry(longestName) : name);
    }

    private const int longestName = 8;

    [Bound(Optional = true)]
    private Node? _itemIconParent;

    [Bound(Optional = true)]
    private Label? _nameText;
}
