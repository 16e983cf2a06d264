using Orvane.VO;
using Scenes.Shared;

namespace Scenes.GachaResult;

/// <summary>A book that teaches a skill.</summary>
public sealed class GachaResultSkillInfo : ResultPanel
{
    /// <param name="isNew">It teaches what the player did not have before.</param>
    /// <param name="lookBackOrSkip">It stands there at once, and nothing is waited for.</param>
    public void Set(ActiveAbilityMasterVO skill, bool isNew, bool lookBackOrSkip)
    {
        baseAbilityMasterVO = skill;
        showSpecial = false;
        string opening = skill.rarity switch
        {
            3 => "Gacha_SkillResult",
            2 => "Gacha_SkillResult_Gold",
            _ => "Gacha_SkillResult_Normal",
        };
        Appear(skill.rarity, opening, lookBackOrSkip);
        _skillInfo.Set(skill);
        _risingIcon.SetBy(skill);
        _switchButton.Active = false;
        _newObject.Active = isNew;
    }

    public void OnClickSwitchButton()
    {
        showSpecial = !showSpecial;
        UpdateButtonLabel();
        _skillInfo.Set(baseAbilityMasterVO);
        _skillInfo.IconSwap(showSpecial);
    }

    public void UpdateButtonLabel() => _switchButtonText.Text = showSpecial ? "▶通常" : "▶フレアキャスト";

    [Bound]
    private DetailSkillInfo _skillInfo = null!;

    /// <summary>What comes out of the book.</summary>
    [Bound]
    private SkillIconCreator _risingIcon = null!;

    [Bound]
    private Node _switchButton = null!,
        _newObject = null!;

    [Bound]
    private Label _switchButtonText = null!;

    private ActiveAbilityMasterVO baseAbilityMasterVO = null!;
    private bool showSpecial;
}
