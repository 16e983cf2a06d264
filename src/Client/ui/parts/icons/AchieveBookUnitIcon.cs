using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>A fighter in the encyclopaedia.</summary>
public sealed class AchieveBookUnitIcon : UnitIcon
{
    public void Initialize(UnitVO unitVO) => Initialize(unitVO, sortType: 0);
}
