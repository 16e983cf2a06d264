using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>All that several steps of growth take at once, five things in a row.</summary>
public sealed class BulkEvolveScrollView : Component
{
    public void Initialize(IReadOnlyDictionary<ItemMasterVO, int> useItems)
    {
        foreach (var (item, amount) in useItems)
            App.prefabs.itemIcon.Create<ItemIcon>(_contentParent).Initialize(item.code, _iconSize, amount);
    }

    [Bound]
    private Node _contentParent = null!;

    [Bound]
    private float _iconSize = 64;
}
