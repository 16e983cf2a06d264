namespace Scenes.Shared;

/// <summary>How rare something is, as single stars.</summary>
public sealed class RarityStraIcon : Component
{
    public void Set(int rarity)
    {
        for (int i = 0; i < _rarityStarList.Count; i++)
            _rarityStarList[i].Active = i < rarity;
    }

    [Bound]
    private List<Node> _rarityStarList = [];
}
