/*
 * Shows one passive ability with its name, level, description and icon, or a notice that there is
 * none. SetData fills the labels and keeps the record, which OnClickSkillInfoButton later reads to
 * open the details dialog, so SetData has to run before a click can be handled. SelectDrawObject
 * only switches parts on and off and touches none of that data.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>What a fighter brings to all as long as he leads, with its picture, its level and the way to what it will become; or a word that there is nothing.</summary>
public sealed class PassiveAbilityItem : Component
{
    public void SelectDrawObject(bool havePassiveAbility, bool drawInfoButton)
    {
        _passiveAbilityObject.Active = havePassiveAbility;
        _nonHaveObject.Active = !havePassiveAbility;
        if (_infoButtonObject != null)
            _infoButtonObject.Active = drawInfoButton;
    }

    public void SetData(PassiveAbilityMasterVO passiveAbilityMasterVO)
    {
        this.passiveAbilityMasterVO = passiveAbilityMasterVO;
        _name.Text = passiveAbilityMasterVO.name;
        _levelValue.Write(passiveAbilityMasterVO.level);
        _description.Text = passiveAbilityMasterVO.description;
        // The picture stays hidden until ShowIcon runs, so that a reused item does not show the
        // previous ability's icon beside the new name.
        _icon.Enabled = false;
        _icon.WhenLoaded<Picture>(passiveAbilityMasterVO.GetIconPath, ShowIcon);
        if (_descScrollRect == null)
            return;
        // The text has to be set before it is measured here. A preferred height of 45 or less
        // turns vertical scrolling off.
        _descScrollRect.Vertical = _description.PreferredSize.Y > descHeightThreeLine;
        _descScrollRect.Stop();
        _descScrollRect.NormalizedPosition = new(0, 1);
    }

    public void OnClickSkillInfoButton()
    {
        var dialog = Dialogs.New<SkillInfoDialog>();
        dialog.InitializePassive(passiveAbilityMasterVO.group_code, passiveAbilityMasterVO.level);
        DialogManager.Open(dialog);
    }

    private const float descHeightThreeLine = 45;

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _name = null!,
        _levelValue = null!,
        _description = null!;

    [Bound]
    private Node _passiveAbilityObject = null!,
        _nonHaveObject = null!;

    [Bound(Optional = true)]
    private ScrollView? _descScrollRect;

    [Bound(Optional = true)]
    private Node? _infoButtonObject;

    private PassiveAbilityMasterVO passiveAbilityMasterVO = null!;

    private void ShowIcon(Picture picture)
    {
        _icon.Picture = picture;
        _icon.Enabled = true;
    }
}
