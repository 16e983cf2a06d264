using System.Numerics;

namespace Orvane.Battle.Unit;

/// <summary>
/// Where the places of the formations lie on the stage. Formations count from the middle of the field, the player's side with a positive x;
/// on the stage his side stands on the left and looks to the right.
/// </summary>
internal static class Ground
{
    /// <summary>Units of the stage for one of a formation, across the field and into its depth.</summary>
    private const float across = 50;
    private const float deep = 38;
    private const float front = -146;

    /// <summary>Several parties fill the field from the cards to the houses: the rear ones look over the heads of the first.</summary>
    private const float crowdAcross = 54;
    private const float crowdDeep = 52;
    private const float crowdFront = -97;

    /// <summary>Halfway between the nearest and the farthest places.</summary>
    public const float Middle = -110;

    /// <summary>How far from the middle a figure is still seen whole.</summary>
    public const float Edge = 510;

    public static Vector2 At(Vector3 place) => new(-place.X * across, front + place.Y * deep);

    /// <summary>Of what fills the picture: counted from its middle in both directions.</summary>
    public static Vector2 InPicture(Vector3 place) => new Vector2(-place.X, place.Y) * Camera.UnitsInWorld;

    public static Vector2 InCrowd(Vector3 place) => new(-place.X * crowdAcross, crowdFront + place.Y * crowdDeep);

    /// <summary>Whoever stands nearer is larger.</summary>
    public static float SizeAt(float y) => 1.08f - y * 0.0019f;

    /// <summary>In a crowd all are smaller, the rear parties by their places already.</summary>
    public static float SizeInCrowd(float y) => 1.1f - y * 0.0006f;
}
