/*
 * Draws a soul rank as a label and a row of step marks copied from a hidden template. SetData
 * stores the code and rebuilds the row from the level behind it. ShowEnhanceLevelUpOp plays the
 * rise as a coroutine: it compares the new code with the stored one, so SetData must have set the
 * old rank before.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using SOUL_GRADE_COLOR = Orvane.VO.EnhancementGradeMasterVO.SOUL_GRADE_COLOR;

namespace Scenes.Unit.Enhancement;

/// <summary>The seal of a soul rank, and how many of its steps are done.</summary>
public sealed class SoulRank : Component
{
    public string enhancementCode { get; private set; } = "";

    /// <param name="blinksNext">The step to come is hinted at.</param>
    public void SetData(string enhancementCode, bool blinksNext)
    {
        this.enhancementCode = enhancementCode;
        _soulRankLabel.SetByCode(enhancementCode);
        CreateSoulRankGauges(blinksNext);
    }

    public void ClearGauge() => _gaugeParent.ClearChildrenExcept(_gaugeTemplate.Name);

    /// <summary>Lets him rise to another rank.</summary>
    public IEnumerator<Wait> ShowEnhanceLevelUpOp(string newCode)
    {
        if (newCode == enhancementCode)
            yield break;
        int level = EnhancementMasterVO.GetEnhanceLevel(newCode);
        // Only a rise that changes the colour plays the shine and waits; within one colour the new
        // gauge comes at once.
        if (ColourOf(level) != ColourOf(EnhancementMasterVO.GetEnhanceLevel(enhancementCode)))
        {
            _colorUpEffectGO.Refresh();
            yield return Wait.Seconds(secondsToColour);
        }
        SetData(newCode, blinksNext: false);
        yield return Wait.Frame;
        // The template is a child too: where it stands before the copies, a gauge of 3 picks the
        // third step, the last one done. A rank without drawn steps has only the template, so a
        // gauge of 1 finds no child and is skipped.
        int last = EnhancementGradeMasterVO.GetSoulGauge(level);
        if (last < _gaugeParent.ChildCount)
            _gaugeParent[last].Find("Eff_Delta").Show(true);
        yield return Wait.Seconds(1);
        _colorUpEffectGO.Active = false;
    }

    private const float secondsToColour = 0.6667f;

    [Bound(Below = true)]
    private SoulRankLabel _soulRankLabel = null!;

    [Bound(Below = true)]
    private Node _gaugeParent = null!;

    /// <summary>One step, copied for each; it lies hidden among its copies.</summary>
    [Bound(Below = true)]
    private Node _gaugeTemplate = null!;

    /// <summary>Shines as the colour changes.</summary>
    [Bound(Below = true)]
    private Node _colorUpEffectGO = null!;

    /// <summary>What a step that is done is filled with, by colour.</summary>
    [Bound]
    private List<Colour> _gaugeColours = [];

    private static SOUL_GRADE_COLOR ColourOf(int level) => EnhancementGradeMasterVO.GetEnhanceColor(level);

    private void CreateSoulRankGauges(bool blinksNext)
    {
        ClearGauge();
        int level = EnhancementMasterVO.GetEnhanceLevel(enhancementCode);
        int steps = EnhancementGradeMasterVO.GetMaxSoulGauge(level);
        int done = EnhancementGradeMasterVO.GetSoulGauge(level);
        // A rank with a single step gets no marks at all.
        for (int i = 0; steps > 1 && i < steps; i++)
        {
            var step = _gaugeTemplate.Copy(_gaugeParent);
            // Must differ from the template's name, because ClearGauge spares children by that
            // name.
            step.Name = "Step";
            step.Scale = new(1, i % 2 == 0 ? 1 : -1);
            // With 3 of 5 done, steps 0 to 2 are filled and step 3 may blink; with all 5 done,
            // none blinks.
            if (i < done)
                step.Get<Image>()!.Colour = _gaugeColours[(int)ColourOf(level)];
            else if (i == done && blinksNext)
                step.Find("Blink")!.Active = true;
            step.Active = true;
        }
    }
}
