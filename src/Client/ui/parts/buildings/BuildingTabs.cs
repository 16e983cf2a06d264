using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;

namespace Scenes.Shared.BuildingList;

/// <summary>A tab for each category of furniture, and one for each kind of those categories that have several.</summary>
public sealed class BuildingTabs : Component
{
    /// <summary>In the order of their numbers.</summary>
    [Bound]
    public Node Categories { get; private set; } = null!;

    public Node? KindsOf(CATEGORY category) =>
        category switch
        {
            CATEGORY.OBJECT => _objectCategoryTabsGO,
            CATEGORY.WALL => _wallCategoryTabsGO,
            CATEGORY.CEILING => _ceilingCategoryTabsGO,
            _ => null,
        };

    public void ShowKindsOf(CATEGORY category)
    {
        foreach (var kinds in (ReadOnlySpan<Node>)[_objectCategoryTabsGO, _wallCategoryTabsGO, _ceilingCategoryTabsGO])
            kinds.Active = kinds == KindsOf(category);
    }

    [Bound]
    private Node _objectCategoryTabsGO = null!,
        _wallCategoryTabsGO = null!,
        _ceilingCategoryTabsGO = null!;
}
