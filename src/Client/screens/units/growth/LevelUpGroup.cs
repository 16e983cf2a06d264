using Orvane.VO;

namespace Scenes.Unit.LevelUp;

public sealed class LevelUpGroup : Component
{
    public void Initialize(Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?> onLevelUp, Action onPointerDown, Action onPointerUp) { }

    public void SetData(UnitVO unit) { }

    public void Cancel() { }
}
