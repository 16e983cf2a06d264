namespace Scenes.Shared;

/// <summary>A row of stars, of which as many are shown as something is rare.</summary>
public abstract class StarRow : Component
{
    public void Set(int rarity)
    {
        for (int i = 0; i < _rarityStarList.Count; i++)
            _rarityStarList[i].Active = i < rarity;
    }

    [Bound]
    private List<Node> _rarityStarList = [];
}

/// <summary>The stars of a weapon.</summary>
public sealed class RarityStraIcon : StarRow;

/// <summary>The stars of a skill.</summary>
public sealed class SkillRarity : StarRow;
