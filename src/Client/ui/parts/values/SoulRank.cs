using Orvane.VO;
using Scenes.Shared.Icon;
using SOUL_GRADE_COLOR = Orvane.VO.EnhancementGradeMasterVO.SOUL_GRADE_COLOR;

namespace Scenes.Unit.Enhancement;

/// <summary>How far a soul has come: the seal of its rank, and a pennant for each step that the rank has.</summary>
public sealed class SoulRank : Component
{
    public string enhancementCode { get; private set; } = "";

    /// <param name="enhancementCode">Empty for a soul that has not risen yet.</param>
    /// <param name="blinkNextLevel">The next step gleams.</param>
    public void SetData(string enhancementCode, bool blinkNextLevel)
    {
        this.enhancementCode = enhancementCode ?? "";
        _soulRankLabel.SetByCode(this.enhancementCode);
        CreateSoulRankGauges(blinkNextLevel);
    }

    public void ClearGauge()
    {
        foreach (var step in _gaugeParent.Children.ToArray())
            if (step != _step)
                step.DestroyNow();
    }

    public void CreateSoulRankGauges(bool blinkNextLevel)
    {
        ClearGauge();
        int level = EnhancementMasterVO.GetEnhanceLevel(enhancementCode);
        int reached = EnhancementGradeMasterVO.GetSoulGauge(level);
        int steps = EnhancementGradeMasterVO.GetMaxSoulGauge(level);
        if (steps == 1)
            return;
        for (int i = 0; i < steps; i++)
        {
            var step = _step.Copy(_gaugeParent);
            if (i < reached)
                step.Get<Image>()!.Picture = PennantOf(EnhancementGradeMasterVO.GetEnhanceColor(level));
            else if (i == reached)
                step[0].Active = blinkNextLevel;
            // Every other one hangs upside down, so that they make a band.
            step.Scale = new(1, i % 2 == 0 ? 1 : -1);
            step.Active = true;
        }
    }

    /// <summary>Shows how it rises to that code.</summary>
    public IEnumerator<Wait> ShowEnhanceLevelUpOp(string newCode)
    {
        if (newCode == enhancementCode)
            yield break;
        int level = EnhancementMasterVO.GetEnhanceLevel(newCode);
        if (
            EnhancementGradeMasterVO.GetEnhanceColor(level)
            != EnhancementGradeMasterVO.GetEnhanceColor(EnhancementMasterVO.GetEnhanceLevel(enhancementCode))
        )
        {
            _colorUpEffectGO.Active = false;
            _colorUpEffectGO.Active = true;
            yield return Wait.Seconds(beforeNewColour);
        }
        SetData(newCode, blinkNextLevel: false);
        yield return Wait.Frame;
        // The first child is the pattern: the last reached step stands at its own number.
        int reached = EnhancementGradeMasterVO.GetSoulGauge(level);
        var flash = reached < _gaugeParent.ChildCount ? _gaugeParent[reached].Find("Eff_Delta") : null;
        if (flash != null)
        {
            flash.Active = true;
            flash.Get<Animator>()!.Play("SoulGaugeFlash");
        }
        yield return Wait.Seconds(1);
        _colorUpEffectGO.Active = false;
    }

    private const float beforeNewColour = 0.6667f;

    [Bound]
    private Picture _whiteGaugeTex = null!,
        _bronzeGaugeTex = null!,
        _silverGaugeTex = null!,
        _goldGaugeTex = null!,
        _purpleGaugeTex = null!,
        _rainbowGaugeTex = null!;

    [Bound]
    private SoulRankLabel _soulRankLabel = null!;

    [Bound]
    private Node _gaugeParent = null!,
        _step = null!,
        _colorUpEffectGO = null!;

    private Picture PennantOf(SOUL_GRADE_COLOR colour) =>
        colour switch
        {
            SOUL_GRADE_COLOR.WHITE => _whiteGaugeTex,
            SOUL_GRADE_COLOR.BRONZE => _bronzeGaugeTex,
            SOUL_GRADE_COLOR.SILVER => _silverGaugeTex,
            SOUL_GRADE_COLOR.GOLD => _goldGaugeTex,
            SOUL_GRADE_COLOR.LAPISLAZULI => _purpleGaugeTex,
            _ => _rainbowGaugeTex,
        };
}
