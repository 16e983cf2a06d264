namespace Orvane.UI;

/// <summary>Something that covers or uncovers along a picture.</summary>
public interface IFade
{
    /// <summary>From 0 to 1.</summary>
    float Range { get; set; }
}
