using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>Shows that a whole party is of one force, which makes it stronger.</summary>
public sealed class PartyGroupBuffEffectManager : Component
{
    public void UpdateDisplay(UnitMasterVO.GROUP group)
    {
        for (int i = 0; i < _effectObjects.Length; i++)
            _effectObjects[i].Active = i + 1 == (int)group;
    }

    /// <summary>One for each force.</summary>
    [Bound]
    private Node[] _effectObjects = null!;
}
