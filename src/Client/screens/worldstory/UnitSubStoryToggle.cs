using Orvane.Core;
using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>A fighter whose own story can be chosen.</summary>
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
        _nameText.Text = unit.name;
        var chapter = ChapterMasterVO.GetCurrentChapter((int)ChapterMasterVO.EPISODE_KIND.SUB, false, unit.code, -1);
        _newIcon.Active = chapter is { IsClear: false };
        _clearIcon.Active = chapter is { IsClear: true };
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(unit.face_icon_path, face =>
        {
            if (_bannerImage == null)
                return;
            _bannerImage.Picture = face;
            _bannerImage.Node.Active = true;
        });
    }

    [Bound]
    private Toggle _toggle = null!;

    [Bound]
    private Image _bannerImage = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _clearIcon = null!;

    [Bound]
    private Node _newIcon = null!;

    [Bound]
    private Node _selectedCursor = null!;
}
