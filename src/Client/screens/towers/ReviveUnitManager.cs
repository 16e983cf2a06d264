/*
 * Keeps the chosen units in order and mirrors them in a fixed row of places. Each change of the
 * list ends in Arrange, which goes through the whole row by index: the first ItemCount places get
 * their unit, the others are emptied, and the selector marks the next free one. The limit is not
 * checked in AddUnit; the caller does that beforehand.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>The places of those who are to rest, filled from the left.</summary>
public sealed class ReviveUnitManager : Component
{
    public int ItemCount => unitVOs.Count;

    public IReadOnlyList<UnitVO> UnitVOs => unitVOs;

    public void Initialize()
    {
        unitVOs.Clear();
        // Places beyond the limit are hidden: with 5 places and a limit of 3, those at index 3 and
        // 4 disappear.
        for (int i = 0; i < _reviveUnitItems.Length; i++)
            _reviveUnitItems[i].Node.Active = i < Most;
        Arrange();
    }

    public void AddUnit(UnitVO unitVO)
    {
        unitVOs.Add(unitVO);
        Arrange();
    }

    /// <summary>Those behind him close up.</summary>
    public void RemoveUnit(UnitVO unitVO)
    {
        // Taking A out of A, B, C leaves B, C: the first two places get new chips and the third is
        // emptied.
        unitVOs.Remove(unitVO);
        Arrange();
    }

    public void ShowEffect() => Light(true);

    public void HideEffect() => Light(false);

    [Bound]
    private ReviveUnitItem[] _reviveUnitItems = null!;

    private readonly List<UnitVO> unitVOs = [];

    private static int Most => App.core.gameInfoVO.max_revivable_tower_unit_count;

    private void Arrange()
    {
        for (int i = 0; i < _reviveUnitItems.Length; i++)
        {
            if (i < ItemCount)
                _reviveUnitItems[i].Set(unitVOs[i]);
            else
                _reviveUnitItems[i].Remove();
            // Has to come after Set and Remove, which switch the selector themselves. With 2
            // chosen and a limit of 3, only index 2 is marked; with 3 chosen, none is.
            _reviveUnitItems[i].Select(i == ItemCount && ItemCount < Most);
        }
    }

    private void Light(bool isLit)
    {
        foreach (var place in _reviveUnitItems)
            place.ActiveEffect(isLit);
    }
}

/// <summary>One of these places.</summary>
public sealed class ReviveUnitItem : Component
{
    public UnitVO? unitVO { get; private set; }

    /// <summary>Whoever stands here already stays as he is.</summary>
    public void Set(UnitVO unit)
    {
        // Arrange calls this for each filled place after each change; without the check, chips
        // that stay would be rebuilt.
        if (unit == unitVO)
            return;
        // Clears the old chip first, so that two never share the container. The selector that
        // Remove turns on is turned off again below.
        Remove();
        unitVO = unit;
        _lamp.Active = _lampLight.Active = true;
        Dialogs.New<TowerUnitChip>(_unitChipContainer).Initialize(unit, OnUnitChipLoaded);
        Select(false);
    }

    public void Remove()
    {
        unitVO = null;
        _unitChipContainer.ClearChildren();
        _lamp.Active = _lampLight.Active = false;
        Select(true);
    }

    /// <summary>The next who is chosen comes here.</summary>
    public void Select(bool value) => _selectorGO.Active = value;

    public void ActiveEffect(bool active) => _effect.Active = active;

    public void OnUnitChipLoaded() => _animator.Play("in");

    [Bound]
    private Node _lamp = null!,
        _lampLight = null!;

    [Bound]
    private Node _unitChipContainer = null!,
        _selectorGO = null!,
        _effect = null!;

    [Bound]
    private Animator _animator = null!;
}
