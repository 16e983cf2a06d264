namespace Scenes.Unit;

/// <summary>Takes the present, where nobody can touch him.</summary>
public sealed class GiftUnitChip : UnitChipStand;
