/*
 * Lists the units of a party as face icons, made from one template and marked as being at a camp.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Who has gone to a camp.</summary>
public sealed class TrainingCampUnitListDialog : DialogBase
{
    /// <summary>
    /// Adds icons without removing earlier ones, so call it once per dialog.
    /// </summary>
    public void Initialize(List<UnitVO> units)
    {
        foreach (var unit in units)
            _faceIcon.Create<SimpleUnitIcon>(_faceIconParent).Set(unit.unit_code, isTrainingCamp: true);
    }

    public override float modalAlpha => 0;

    public void OnClickCloseDialog() => Close();

    [Bound]
    private Template _faceIcon = null!;

    [Bound]
    private Node _faceIconParent = null!;
}
