using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit;

/// <summary>A fighter's small figure on the dish of his soul rank.</summary>
public abstract class UnitChipStand : Component
{
    /// <summary>Shows whoever is shown already as he is.</summary>
    public void Set(UnitVO unit)
    {
        if (_unitVO?.id == unit.id)
            return;
        _unitVO = unit;
        _chipParent.ClearChildren();
        Chip = null;
        _base.Clear();
        Remember(unit);
        _base.WhenLoaded<FigureSheet>(unit.chip_path, sheet =>
        {
            Chip = ChipController.Create(sheet, _chipParent, direction: ChipController.Direction.LEFT);
            Arrive(Chip);
            UpdateBaseImage(unit);
        });
    }

    /// <summary>Lets the figure be glad of a present.</summary>
    public void OnTakePresent() => Play(ChipController.AnimWin);

    /// <summary>Shows the stand that fits the fighter's soul rank, which may have changed.</summary>
    public void UpdateBaseImage(UnitVO unit)
    {
        _unitVO = unit;
        _base.Set(unit);
    }

    /// <summary>Null while it is on its way.</summary>
    protected ChipController? Chip { get; private set; }

    protected UnitVO? _unitVO { get; private set; }

    /// <summary>He does something that ends by itself. Whoever is picked up meanwhile leaves it.</summary>
    protected bool isMoving => Chip != null && Chip.PlayEndCallback is not null;

    protected virtual void Arrive(ChipController chip) { }

    /// <summary>Does that once and waits again.</summary>
    protected void Play(string clip)
    {
        if (Chip == null)
            return;
        var chip = Chip;
        chip.Play(clip, loop: false, () =>
        {
            if (chip != null && ReferenceEquals(chip, Chip))
                chip.Play(ChipController.AnimWait, loop: true);
        });
    }

    protected override void OnDestroyed() => AssetBundleManager.RemoveToAssetMap(cachedFigures, 0);

    private const int figuresKept = 10;

    [Bound]
    private Node _chipParent = null!;

    [Bound]
    private UnderChipRankBase _base = null!;

    /// <summary>The oldest first.</summary>
    private readonly List<string> cachedFigures = [];

    private void Remember(UnitVO unit)
    {
        cachedFigures.Remove(unit.chip_path);
        cachedFigures.Add(unit.chip_path);
        AssetBundleManager.RemoveToAssetMap(cachedFigures, figuresKept);
    }
}
