using System.Numerics;
using Orvane.Util;

namespace Orvane.Battle.Unit;

/// <summary>The moving figure of a unit, with the way it looks: the same clips exist for both directions.</summary>
public sealed class UnitChip(Figure figure, bool facesRight)
{
    private const string missile = "missile";

    public Node Node => figure.Node;

    public Figure Figure => figure;

    public bool FacesRight => facesRight != IsTurned;

    /// <summary>Looks back to its own side, from behind whom it strikes.</summary>
    public bool IsTurned { get; set; }

    public bool CanTurn => figure.Has(ChipController.AnimAttack) && figure.Has(ChipController.AnimAttack + ChipController.Direction_R);

    /// <summary>The side from which the latest blow came: 1 is the right.</summary>
    public float StruckSide { get; set; } = facesRight ? 1 : -1;

    /// <summary>From the feet to the crown, as drawn.</summary>
    public float Height => figure.Sheet?.Height ?? 0;

    /// <summary>Sends something through the air instead of going there.</summary>
    public bool StrikesFromAfar => Has(missile);

    public FigureSheet? Sheet
    {
        get => figure.Sheet;
        set => figure.Sheet = value;
    }

    public string MissileClip => NameOf(missile);

    public float MissileSeconds => figure.LengthOf(MissileClip);

    /// <summary>How long a clip draws back before its blow lands.</summary>
    public float SecondsToBlow(string clip) => figure.EffectOf(NameOf(clip));

    public bool Has(string clip) => figure.Has(NameOf(clip));

    /// <summary>Whether the figure only stands there.</summary>
    public bool IsIdle => figure.Clip == NameOf(ChipController.AnimWait);

    /// <summary>How long until the blow of a clip lands and until it is over are the figure's own.</summary>
    public void Play(string clip, bool loop = false, Action? ended = null, Action? landed = null)
    {
        figure.Paused = false;
        figure.Play(Has(clip) || !loop ? NameOf(clip) : NameOf(ChipController.AnimWait), loop, ended);
        if (landed is not null)
            figure.OnEffect(landed);
    }

    public void Stop() => figure.Paused = true;

    public void GoOn() => figure.Paused = false;

    /// <summary>The middle of the body on the stage.</summary>
    public Vector2 Middle => Above(0.5f);

    /// <summary>Where the latest blow met it.</summary>
    public Vector2 Contact => Middle + new Vector2(StruckSide * ShownHeight * 0.2f, 0);

    /// <summary>The height on the stage that counts for what happens to it.</summary>
    public float ShownHeight => Math.Min(Height, largestShown) * Math.Abs(Node.StageScale.Y);

    /// <summary>The highest point on the stage, of giants too.</summary>
    public Vector2 Crown => Node.StagePosition + new Vector2(0, Height * Math.Abs(Node.StageScale.Y));

    /// <summary>A point over the feet on the stage, as a share of the height.</summary>
    public Vector2 Above(float share, float further = 0) => Node.StagePosition + new Vector2(0, ShownHeight * share + further);

    /// <summary>What happens to a giant happens where it can be seen.</summary>
    private const float largestShown = 190;

    private string NameOf(string clip) => FacesRight ? clip + ChipController.Direction_R : clip;
}
