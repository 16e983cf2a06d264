namespace Scenes.Shared.Icon;

/// <summary>A fighter who can be sent into the garden.</summary>
public sealed class GardenUnitIcon : UnitIcon;
