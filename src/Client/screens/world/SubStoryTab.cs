using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>Leads from an area's quests to the own story of a fighter that takes place there.</summary>
public sealed class SubStoryTab : Component
{
    /// <param name="isCleared">All of it that happens here has been told.</param>
    public void Set(UnitMasterVO unit, bool isCleared, Action onSelect)
    {
        this.onSelect = onSelect;
        _face.Set(unit.code);
        _nameText.Text = unit.name;
        _clearIcon.Active = isCleared;
    }

    public void OnClick() => onSelect();

    [Bound]
    private SimpleUnitIcon _face = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _clearIcon = null!;

    private Action onSelect = null!;
}
