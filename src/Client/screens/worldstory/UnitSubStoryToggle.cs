using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.WorldStory;

/// <summary>A story that can be chosen by its banner: a fighter's own, or that of an event that is over.</summary>
public sealed class UnitSubStoryToggle : Component
{
    public void Initialize(Action onSelected, bool isSelected)
    {
        _toggle.IsOn = isSelected;
        _selectedCursor.Active = isSelected;
        _toggle.Change.Add(isOn =>
        {
            _selectedCursor.Active = isOn;
            if (isOn)
                onSelected();
        });
    }

    /// <param name="quest">One of his story. While its area is not known he can't be chosen.</param>
    public void Set(UnitMasterVO unit, QuestMasterVO quest)
    {
        _toggle.Interactable = quest.isOpenArea;
        _bannerImage.Colour = quest.isOpenArea ? Colour.White : unknown;
        _unit.Active = true;
        _face.Set(unit.code);
        _nameText.Text = unit.name;
        var chapter = ChapterMasterVO.CurrentOf(unit.code);
        _newIcon.Active = chapter is { IsClear: false };
        _clearIcon.Active = chapter is { IsClear: true };
        _bannerImage.ShowWhenLoaded(chapter?.banner_image_path ?? "");
    }

    public void SetByArea(string areaCode)
    {
        _toggle.Interactable = true;
        _bannerImage.Colour = Colour.White;
        _unit.Active = _newIcon.Active = _clearIcon.Active = false;
        _bannerImage.ShowWhenLoaded(MasterVO.Instance.AreaMasterDic[areaCode].story_looking_back_image_path);
    }

    private static readonly Colour unknown = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Toggle _toggle = null!;

    [Bound]
    private Image _bannerImage = null!;

    /// <summary>Who it is about.</summary>
    [Bound]
    private Node _unit = null!;

    [Bound]
    private SimpleUnitIcon _face = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _clearIcon = null!;

    [Bound]
    private Node _newIcon = null!;

    [Bound]
    private Node _selectedCursor = null!;
}
