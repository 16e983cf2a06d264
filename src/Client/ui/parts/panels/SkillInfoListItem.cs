/*
 * Shows one level of an active or a passive skill in the same row. SetData and SetPassiveData are
 * the two ways in, and each sets the description, the header and the visibility of the costs and
 * the unlock note. Both size the row through GenerateDescription.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>One level of a skill. The row grows with its description.</summary>
public sealed class SkillInfoListItem : Component
{
    public void SetData(ActiveAbilityMasterVO activeAbilityMaster)
    {
        UpdateHeaderText(activeAbilityMaster);
        GenerateDescription(activeAbilityMaster.description);
        ChangeDrawObject(isDraw: true);
        // Must follow ChangeDrawObject, which has just switched all three costs on. A special
        // skill then keeps only its recast time.
        if (activeAbilityMaster.special)
            _spText.Node.Active = _epText.Node.Active = false;
        // Active skills have no unlock note, and the row may have shown a passive one before.
        _passiveOpenText.Node.Active = false;
    }

    /// <param name="passiveAbilityMaster">The level.</param>
    /// <param name="currentLv">The one that the fighter has.</param>
    /// <param name="openingGrade">The affection that opens it.</param>
    public void SetPassiveData(PassiveAbilityMasterVO passiveAbilityMaster, int currentLv, int openingGrade)
    {
        GenerateDescription(passiveAbilityMaster.description);
        _lvText.Text = $"Lv {passiveAbilityMaster.level}";
        ChangeDrawObject(isDraw: false);
        _passiveOpenText.Text = $"<color=#D9035E>親愛度{openingGrade}</color>で解放";
        // The note stays only while the level is out of reach: for level 3 it shows at a current
        // level of 2 and goes at 3.
        _passiveOpenText.Node.Active = currentLv < passiveAbilityMaster.level;
    }

    public void UpdateHeaderText(ActiveAbilityMasterVO activeAbilityMaster)
    {
        _lvText.Text = $"Lv {activeAbilityMaster.level}";
        _spText.Text = $"SP {activeAbilityMaster.mp}";
        _epText.Text = $"EP +{activeAbilityMaster.special_point}";
        _ctText.Text = $"CT {activeAbilityMaster.recast_sec}";
    }

    /// <summary>Whether its costs are to be read.</summary>
    public void ChangeDrawObject(bool isDraw) => _spText.Node.Active = _epText.Node.Active = _ctText.Node.Active = isDraw;

    /// <summary>
    /// Height that the row needs besides the description itself.
    /// </summary>
    private const float aroundDescription = 46;

    [Bound]
    private Label _lvText = null!,
        _spText = null!,
        _epText = null!,
        _ctText = null!,
        _abilityInfoText = null!,
        _passiveOpenText = null!;

    private void GenerateDescription(string description)
    {
        _abilityInfoText.Text = description;
        // Measured after the text is set, since the preferred size depends on it; a text 100 high
        // makes a row of 146.
        Node.Height = _abilityInfoText.PreferredSize.Y + aroundDescription;
    }
}
