namespace Orvane.Battle.UI;

/// <summary>Covers the battle until everything is there.</summary>
public sealed class Loading : Component
{
    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    public void SetAlphaColor(float alpha)
    {
        var cover = Get<Image>()!;
        cover.Colour = cover.Colour.WithOpacity(alpha);
    }
}
