using Orvane.VO;

namespace Scenes.Unit.WeaponSet;

/// <summary>What a fighter wears: a place for each colour of his soul.</summary>
public sealed class WeaponSetGroup : Component
{
    /// <param name="onClick">Gets what is in the tapped place, and the place, from 1.</param>
    public void Initialize(Action<WeaponVO?, int> onClick) => _onClick = onClick;

    /// <param name="presets">A kept set in place of what he wears now.</param>
    public void SetData(UnitVO unitVO, List<WeaponPresetVO>? presets = null) => _unitVO = unitVO;

    /// <summary>The first place, for the lesson.</summary>
    public SettingWeaponItem? GetTutorialSettingWeaponItem() => Node.GetBelow<SettingWeaponItem>();

    private Action<WeaponVO?, int>? _onClick;
    private UnitVO? _unitVO;
}
