/*
 * Keeps one cursor for each unit view, from CreateCursor until Dispose. The other methods look the
 * cursor up by its view, and a view without one is passed over silently.
 */
using Orvane.Battle.Unit;

namespace Orvane.Battle.UI;

/// <summary>A touch area over every unit on the field: held, it tells the unit's skills or statuses.</summary>
public sealed class BuffEffectManager : Component
{
    public void CreateCursor(IEnumerable<BattleUnitBase> players, IEnumerable<BattleUnitBase> others)
    {
        foreach (var view in players.Concat(others))
        {
            var cursor = _unitCursorPrefab.Create<UnitChipCursor>(_cursorParent);
            cursor.Initialize(view);
            // Add throws if a view comes twice, so Dispose must run before the same views are
            // given again.
            cursors.Add(view, cursor);
        }
    }

    public void SetCursorPos(BattleUnitBase view)
    {
        // The cursor doesn't follow by itself: its place is taken from the chip's middle at each
        // call, converted from the stage to the parent node.
        if (cursors.TryGetValue(view, out var cursor))
            cursor.Node.Position = _cursorParent.FromStage(view.Chip.Middle);
    }

    public void SetCursorActive(BattleUnitBase view, bool active)
    {
        if (cursors.TryGetValue(view, out var cursor))
            cursor.SetObjectActive(active);
    }

    public UnitChipCursor? getUnitChipCursor(BattleUnitBase view) => cursors.GetValueOrDefault(view);

    /// <summary>A skill of the unit has been swapped.</summary>
    public void ReloadSkillIcon(BattleUnitBase view)
    {
        if (cursors.TryGetValue(view, out var cursor))
            cursor.ReloadSDSkillIcon();
    }

    public void Dispose()
    {
        cursors.Clear();
        _cursorParent.ClearChildren();
    }

    [Bound]
    private Template _unitCursorPrefab = null!;

    [Bound]
    private Node _cursorParent = null!;

    /// <summary>
    /// Compares views by reference, so two views count as different even if they were to call
    /// themselves equal.
    /// </summary>
    private readonly Dictionary<BattleUnitBase, UnitChipCursor> cursors = new(ReferenceEqualityComparer.Instance);
}
