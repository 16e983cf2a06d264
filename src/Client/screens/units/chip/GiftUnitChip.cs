using Orvane.Util;

namespace Scenes.Unit;

/// <summary>Takes the present, where nobody can touch him.</summary>
public sealed class GiftUnitChip : UnitChipStand
{
    /// <summary>He may have been put away while he was still glad of the last one.</summary>
    protected override void OnEnabled()
    {
        if (Chip != null)
            Chip.Play(ChipController.AnimWait, loop: true);
    }
}
