using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.Memory;

/// <summary>The memories of one fighter.</summary>
public sealed class MemoryDialog : DialogBase
{
    /// <param name="rows">His grades that bring a memory.</param>
    /// <param name="showParent">Where a memory is shown.</param>
    public void Initialize(string unitName, string unitVersion, int grade, List<UnitGradeAttributeMasterVO> rows, Node showParent) =>
        NotYet.Tell("闘士の思い出");
}
