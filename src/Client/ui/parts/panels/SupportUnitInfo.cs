/*
 * Fills a supporter's card from one unit: name, kind, level, cost, grade, face, rarity and soul
 * frame. Set does it all and leaves the last two to public methods that can also be called alone.
 * What stays the same for a character comes from the unit master, what grows from the unit itself.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A fighter as a supporter, with the cost as one.</summary>
public sealed class SupportUnitInfo : Component
{
    public void Set(UnitVO unitVO)
    {
        var master = unitVO.unitMaster;
        _name.Text = master.name;
        _kindIcon.Set(master.kind);
        _level.Write(unitVO.job_level);
        // Cost and colour both come from UnitIcon, so changing the rule there changes it here too.
        _cost.CreateNum(UnitIcon.SupporterCost(unitVO), ImageNum.ALIGNMENT.CENTER);
        _cost.SetColor(UnitIcon.SupporterColour);
        _gradeLevel.CreateNum(unitVO.grade);
        _faceIcon.Set(unitVO.unit_code);
        SetRarityTexture(master);
        SetSoulColorFrame(unitVO);
    }

    public void SetRarityTexture(UnitMasterVO unitMaster)
    {
        // With no picture for this rarity the image keeps the one it had.
        if (App.uiAssets.RarityIcon(unitMaster.rarity) is { } picture)
            _rarityIcon.Picture = picture;
    }

    /// <summary>
    /// The colour's number serves directly as the frame's index, so the order of the enum matters.
    /// From NONE upwards the frame is left as it was.
    /// </summary>
    public void SetSoulColorFrame(UnitVO unitVO)
    {
        // The frames of the soul ranks are those of the rarities, white first.
        if (unitVO.soulGradeColor < EnhancementGradeMasterVO.SOUL_GRADE_COLOR.NONE)
            _colorFrame.Picture = App.uiAssets.RankFrame((int)unitVO.soulGradeColor);
    }

    [Bound]
    private SimpleUnitIcon _faceIcon = null!;

    [Bound]
    private Image _rarityIcon = null!;

    [Bound]
    private UnitKindIcon _kindIcon = null!;

    [Bound]
    private Label _name = null!;

    [Bound]
    private Label _level = null!;

    [Bound]
    private ImageNum _cost = null!;

    [Bound]
    private ImageNum _gradeLevel = null!;

    [Bound]
    private Image _colorFrame = null!;
}
