using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Book;

/// <summary>Somebody who takes part in a talk, and how fond he is of the player.</summary>
public sealed class RoomTalkUnitListItem : Component
{
    public void SetData(string unitcode, int targetGrade)
    {
        _unitIcon.Set(unitcode);
        _fadeObject.Active = UnitVO.FindByCode(unitcode) is null;
        _pointText.Text = $"{GradeOf(unitcode)}/{targetGrade}";
    }

    /// <inheritdoc cref="RoomTalkAchieveInfoListItem.OnClickRewardButton"/>
    public void OnClickRewardButton() { }

    /// <summary>0 for one who has not joined.</summary>
    internal static int GradeOf(string unitCode) => UnitVO.FindByCode(unitCode)?.grade ?? 0;

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private Node _fadeObject = null!;

    [Bound]
    private Label _pointText = null!;
}
