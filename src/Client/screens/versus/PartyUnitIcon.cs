using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>The fighters of a party in a row.</summary>
public sealed class PartyUnitIcon : Component
{
    public int Count { get; private set; }

    /// <param name="unitCodes">Empty and unknown ones are left out.</param>
    public void Initialize(IEnumerable<string> unitCodes)
    {
        Node.ClearChildrenExcept(_place.Name);
        Count = 0;
        foreach (string code in unitCodes)
        {
            if (!MasterVO.Instance.UnitMasterDic.ContainsKey(code))
                continue;
            var copy = _place.Copy(Node);
            (copy.Name, copy.Active) = ($"Fighter{Count++}", true);
            copy.GetBelow<SimpleUnitIcon>(hiddenToo: true)!.Set(code);
        }
    }

    /// <summary>Hidden; each fighter gets a copy.</summary>
    [Bound]
    private Node _place = null!;
}
