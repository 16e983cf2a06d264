/*
 * Draws one row of the title list, either a title with its frame picture or the empty entry that
 * stands for none. Drawing a title also records its code in ShownData, in memory only;
 * TitleSelectScreen saves it on leaving or submitting.
 */
using Orvane.Core;
using Orvane.UI;

namespace Scenes.Home;

/// <summary>A title in the list. One that was never shown before is marked until the list changes.</summary>
public sealed class TitleListItem : TableViewCell<TitleItemData>
{
    public override void UpdateContent(TitleItemData itemData)
    {
        data = itemData;
        // This and the hiding of the image come before the early return, so a cell that turns from
        // a title into the empty entry shows no frame from before.
        _frameImage.ExpectNothing();
        _currentSelectedCursor.Active = itemData.selected;
        _frameImage.Enabled = false;
        var title = itemData.titleMasterVO;
        _content.Active = title is not null;
        _emptyButton.Active = title is null;
        _newIcon.Active = title is not null && !ShownData.Instance.title_codes.Contains(title.code);
        if (title is null)
            return;
        // The mark is decided before the code is added. Adding first would make every title look
        // known, and drawing the same title a second time does clear its mark.
        if (_newIcon.Active)
            ShownData.Instance.title_codes.Add(title.code);
        _frameImage.WhenLoaded<Picture>(title.imagePath, picture =>
        {
            _frameImage.Picture = picture;
            // Shown only once the new picture is in place.
            _frameImage.Enabled = true;
        });
    }

    public void OnClick() => data.onClick(data.titleMasterVO);

    [Bound]
    private Node _currentSelectedCursor = null!,
        _content = null!,
        _emptyButton = null!,
        _newIcon = null!;

    [Bound]
    private Image _frameImage = null!;

    private TitleItemData data = null!;
}
