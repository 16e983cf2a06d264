/*
 * Shows a fighter's special and active skills as rows of icons, and opens their details on a
 * click. The base class stores the unit and keeps the statuses and the fallen mark current, while
 * the skill rows are filled once, in Initialize.
 */
using Orvane.Battle.Unit;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>One of the player's fighters with all that he can do. Nothing opens it; players see <see cref="BattlePauseUnitBase"/>.</summary>
public sealed class BattlePausePlayerBase : BattlePauseFighter
{
    public void Initialize(PlayerBattleUnit view)
    {
        // Must come first: it sets unit, from which Specials and the active skills are read.
        Initialize(view, view.unitVO);
        _noFCText.Active = Specials.Count == 0;
        _fCDetailButton.Interactable = Specials.Count > 0;
        // Level 0 makes the icon leave its level text empty.
        foreach (var skill in Specials)
            Add(_fCParent, skill.name, skill.icon_image_path, 0);
        // Here the real level is passed, so a skill of level 3 reads "Lv3".
        foreach (var skill in unit.active_abilities)
            Add(_skillParent, skill.name, skill.icon_image_path, skill.level);
    }

    public void OnClickFCDetail()
    {
        if (Specials.Count > 0)
            OpenDetail(dialog => dialog.SetFCInfo(Specials));
    }

    public void OnClickSkillDetail()
    {
        if (unit.active_abilities.Count > 0)
            OpenDetail(dialog => dialog.SetSkillInfo(unit.active_abilities));
    }

    [Bound]
    private Node _fCParent = null!;

    [Bound]
    private Node _noFCText = null!;

    [Bound]
    private Node _skillParent = null!;

    [Bound]
    private Template _skillIcon = null!;

    [Bound]
    private Button _fCDetailButton = null!;

    private List<ActiveAbilityMasterVO> Specials => unit.specialActiveAbilityMasterVOs;

    private void Add(Node row, string name, string icon, int level) =>
        _skillIcon.Create<BattlePauseSkillIcon>(row).Initialize(name, Stage.Assets.Picture(icon), level);
}
