using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.SceneController;

/// <summary>Beside an enemy that is held: its statuses by name, five to a column.</summary>
public sealed class SDEnemyBuffWindow : Component
{
    public void Initialize(BattleUnitBase unit)
    {
        _message.Active = unit.buffList.Count == 0;
        Node.Width *= Math.Max(1, (unit.buffList.Count + maxRow - 1) / maxRow);
        Node? column = null;
        for (int i = 0; i < unit.buffList.Count; i++)
        {
            if (i % maxRow == 0)
                column = _column.Create(_window);
            AddRow(column!, unit.buffList[i]);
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

    private void AddRow(Node column, Buff buff)
    {
        var row = _row.Create(column);
        row.GetBelow<Label>()!.Text = buff.buffMaster?.name ?? "";
        row.Find("Icon")!.Get<Image>()!.Picture = BuffIconAsset.GetIcon(buff);
    }
}
