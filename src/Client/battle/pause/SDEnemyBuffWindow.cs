/*
 * Lays out a unit's statuses once, as named rows with icons in columns, and widens the window to
 * fit. Later changes to the statuses are not followed.
 */
using Orvane.Battle.Unit;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.SceneController;

/// <summary>Beside an enemy that is held: its statuses by name, five to a column.</summary>
public sealed class SDEnemyBuffWindow : Component
{
    public void Initialize(BattleUnitBase unit)
    {
        _message.Active = unit.buffList.Count == 0;
        // Rounds up to whole columns, and at least one: 0 and 5 statuses give 1, 6 give (6 + 4) /
        // 5 = 2. The width is multiplied in place, so a second call would widen it again.
        Node.Width *= Math.Max(1, (unit.buffList.Count + maxRow - 1) / maxRow);
        Node? column = null;
        for (int i = 0; i < unit.buffList.Count; i++)
        {
            // True at 0, 5, 10, so a column exists before its first row.
            if (i % maxRow == 0)
                column = _column.Create(_window);
            var buff = unit.buffList[i];
            _row.Create<SDEnemyBuff>(column).Initialize(buff.buffMaster?.name ?? "", BuffIconAsset.GetIcon(buff));
        }
    }

    [Bound]
    private Node _window = null!;

    [Bound]
    private Template _column = null!;

    [Bound]
    private Template _row = null!;

    /// <summary>Said of an enemy without any.</summary>
    [Bound]
    private Node _message = null!;

    private const int maxRow = 5;
}

/// <summary>One of them.</summary>
public sealed class SDEnemyBuff : Component
{
    public void Initialize(string name, Picture? icon)
    {
        _buffName.Text = name;
        _buffIcon.Picture = icon;
    }

    [Bound]
    private Label _buffName = null!;

    [Bound]
    private Image _buffIcon = null!;
}
