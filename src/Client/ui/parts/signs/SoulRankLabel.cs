/*
 * Shows the seal for an enhancement, given as a code or as a level. A code is first turned into
 * its level, the level into a grade colour, and the colour into a picture.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>The seal of a soul rank.</summary>
public sealed class SoulRankLabel : Component
{
    public void SetByCode(string enhancementCode) => SetByLevel(EnhancementMasterVO.GetEnhanceLevel(enhancementCode));

    public void SetByLevel(int enhancementLevel)
    {
        var assets = App.uiAssets;
        // Levels that share a colour share a seal; a colour without an arm assigns the present
        // picture again, so the seal stays.
        _image.Picture = EnhancementGradeMasterVO.GetEnhanceColor(enhancementLevel) switch
        {
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.WHITE => assets.whiteLabel,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.BRONZE => assets.bronzeLabel,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.SILVER => assets.silberLabel,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.GOLD => assets.goldLabel,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.LAPISLAZULI => assets.purpleLabel,
            EnhancementGradeMasterVO.SOUL_GRADE_COLOR.RAINBOW => assets.rainbowLabel,
            _ => _image.Picture,
        };
    }

    [Bound]
    private Image _image = null!;
}
