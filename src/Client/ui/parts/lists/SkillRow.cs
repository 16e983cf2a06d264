/*
 * Draws one skill in a row and opens the dialog that describes it. UpdateContent fills the labels
 * and keeps the skill; OnClickSkillInfoButton later reads the kept skill, so an update has to come
 * before the first click, and a row used again opens the skill it showed last.
 */
using System.Globalization;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A skill in a list: what it does, costs and brings. Its page tells of all levels.</summary>
public class SkillRow : Component
{
    public void UpdateContent(ActiveAbilityMasterVO skill)
    {
        activeAbilityMaster = skill;
        // Special skills cost no points and bring none.
        _fcNonActiveObjectParent.Active = !skill.special && !skill.IsNeverUsed;
        // Special skills wait for their gauge instead.
        _rest.Active = skill.recast_sec > 0;
        _infoButton.Show(!skill.IsNeverUsed);
        _fcLvObjectParent.Active = skill.special;
        _skillIcon.SetBy(skill);
        _skillName.Text = skill.name;
        _skillLevelText.Text = _fcLevelText.Text = $"Lv {skill.level}";
        _spText.Write(skill.mp);
        // A special_point of 30 becomes "+30"; the invariant culture keeps the number the same
        // whatever the player's system is set to.
        _epPlusText.Write("+" + skill.special_point.ToString(CultureInfo.InvariantCulture));
        _ctText.Write(skill.recast_sec);
        _description.Text = skill.description;
    }

    public void OnClickSkillInfoButton()
    {
        var dialog = Dialogs.New<SkillInfoDialog>();
        // The dialog gets group and level rather than the skill itself, and is filled before
        // DialogManager opens it.
        dialog.Initialize(activeAbilityMaster.group_code, activeAbilityMaster.level);
        DialogManager.Open(dialog);
    }

    [Bound]
    private SkillIconCreator _skillIcon = null!;

    [Bound]
    private Label _skillName = null!,
        _skillLevelText = null!,
        _fcLevelText = null!,
        _description = null!;

    [Bound(Optional = true)]
    private Label? _spText,
        _epPlusText,
        _ctText;

    [Bound(Optional = true)]
    private Node? _infoButton;

    [Bound]
    private Node _rest = null!,
        _fcNonActiveObjectParent = null!,
        _fcLvObjectParent = null!;

    private ActiveAbilityMasterVO activeAbilityMaster = null!;
}
