namespace Orvane.Core;

/// <summary>
/// The way into one place of the game, and when it opens. Every class that derives from this one is found by itself: a feature has its own in
/// its folder, and whoever leads there knows only the place.
/// </summary>
public abstract class Way(Place place)
{
    public Place Place => place;

    /// <summary>What a player hears who may not go there yet; null when he may.</summary>
    public virtual string? Refusal => null;

    /// <param name="code">What there is meant, where the place knows several things; empty for none.</param>
    public abstract void Enter(string code);
}
