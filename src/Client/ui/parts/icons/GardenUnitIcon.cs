namespace Scenes.Shared.Icon;

/// <summary>A fighter who can be sent into the garden. Nothing opens it; players see <see cref="UnitIcon"/>.</summary>
public sealed class GardenUnitIcon : UnitIcon;
