using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.Memory;

/// <summary>The memories of one fighter.</summary>
public sealed class MemoryDialog : DialogBase
{
    /// <param name="rows">His grades that bring a memory.</param>
    /// <param name="showParent">Where a memory is shown.</param>
    public void Initialize(string unitName, string unitVersion, int grade, List<UnitGradeAttributeMasterVO> rows, Node showParent)
    {
        _unitName.Text = unitName;
        _unitTypeName.Text = unitVersion;
        foreach (var row in rows)
            Dialogs.New<MemoryDialogItem>(_itemContent).Initialize(row, showParent, grade >= row.level, Close);
    }

    [Bound]
    private Label _unitName = null!,
        _unitTypeName = null!;

    [Bound]
    private Node _itemContent = null!;
}
