namespace Orvane.UI;

/// <summary>Lets what lies under its mask appear along the mask's picture.</summary>
public sealed class FadeUI : Component, IFade
{
    /// <summary>At 0 nothing is seen, at 1 all.</summary>
    [Bound]
    public float Range
    {
        get => cutoutRange;
        set
        {
            cutoutRange = value;
            if (mask == null)
                mask = Get<Mask>();
            if (mask != null)
                mask.Range = value;
        }
    }

    protected override void OnCreated() => Range = cutoutRange;

    private float cutoutRange;
    private Mask? mask;
}
