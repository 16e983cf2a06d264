/*
 * Draws the base under a unit in the colour of its soul rank. One Set turns a unit's enhancement
 * level into a colour and hands it to the other, which picks the picture. SetEmpty shows the base
 * for a vacant place, and Clear shows nothing at all.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The dish that a fighter stands on. Its colour is the fighter's soul rank.</summary>
public sealed class UnderChipRankBase : Component
{
    public void Set(UnitVO unitVO)
    {
        // The level is a key into the enhancement table, whose row holds the grade; a level
        // without a row counts as grade 0.
        var row = App.core.enhancemetnGradeMasterDic.GetValueOrDefault(unitVO.enhancement_level);
        Set((EnhancementGradeMasterVO.SOUL_GRADE_COLOR)(row?.grade ?? 0));
    }

    public void Set(EnhancementGradeMasterVO.SOUL_GRADE_COLOR grade)
    {
        var assets = App.uiAssets;
        // A colour without a case keeps the present picture.
        _image.Picture = grade switch
        {
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.WHITE => assets.whiteBase,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.BRONZE => assets.bronzeBase,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.SILVER => assets.silverBase,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.GOLD => assets.goldBase,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.LAPISLAZULI => assets.purpleBase,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.RAINBOW => assets.rainbowBase,
            _ => _image.Picture,
        };
        // Needed because Clear may have switched the image off.
        _image.Enabled = true;
    }

    public void SetEmpty()
    {
        _image.Picture = App.uiAssets.emptyBase;
        _image.Enabled = true;
    }

    /// <summary>
    /// Only hides the image; the picture stays until the next Set or SetEmpty.
    /// </summary>
    public void Clear() => _image.Enabled = false;

    [Bound]
    private Image _image = null!;
}
