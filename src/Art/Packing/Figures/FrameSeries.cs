using Engine;

namespace Art;

/// <summary>Where a part is in one frame. Group = the parts that show the same thing, each in its own light.</summary>
internal sealed record FramePart(int Group, int Part, Joint Joint, double Opacity);

/// <summary>The visible parts from back to front, as exactly as they were drawn.</summary>
internal sealed record SeriesFrame(int Time, PartPlace[] Parts)
{
    public FigureFrame Packed => new(Time / 1000f, Array.ConvertAll(Parts, part => part.Packed));
}

internal readonly record struct PartPlace(int Part, double X, double Y, double Degrees, double ScaleX, double ScaleY, double Opacity)
{
    public FigurePose Packed => new(Part, new((float)X, (float)Y), Degrees, new((float)ScaleX, (float)ScaleY), Opacity);
}

/// <summary>
/// The frames of one clip: angles run on without jumps, images change between two frames and never on the way,
/// and frames that the game finds by mixing their neighbours are left out.
/// </summary>
internal sealed class FrameSeries(double height)
{
    private const double Turned = 2.6; // degrees
    private const double Scaled = 0.02;

    private readonly double near = height * 0.006; // units that nobody sees
    private readonly List<SeriesFrame> frames = [];
    private readonly Dictionary<int, double> angles = [];
    private List<FramePart> last = [];

    public void Add(int time, List<FramePart> parts)
    {
        var places = parts.ConvertAll(Place);
        if (frames.Count > 0 && !frames[^1].Parts.Select(place => place.Part).SequenceEqual(places.Select(place => place.Part)))
        {
            // the old images go all the way before the new ones take their place, unless they stand still
            var carried = new SeriesFrame(time - 1, [.. Carry(parts).Select(Place)]);
            if (!Between(frames[^1], frames[^1], carried))
                frames.Add(carried);
        }
        frames.Add(new(time, [.. places]));
        last = parts;
    }

    public FigureFrame[] Finish()
    {
        var kept = new List<SeriesFrame> { frames[0] };
        int anchor = 0;
        for (int i = 2; i < frames.Count; i++)
        {
            if (!Enumerable.Range(anchor + 1, i - anchor - 1).All(between => Between(frames[anchor], frames[i], frames[between])))
            {
                anchor = i - 1;
                kept.Add(frames[anchor]);
            }
        }
        if (frames.Count > 1)
            kept.Add(frames[^1]);
        return [.. kept.Select(frame => frame.Packed)];
    }

    /// <summary>The parts of the last frame at their places in the new one. What the new one lacks follows its neighbour.</summary>
    private IEnumerable<FramePart> Carry(List<FramePart> parts)
    {
        var now = parts.ToDictionary(part => part.Group);
        var before = last.ToDictionary(part => part.Group);
        FramePart? neighbour = null;
        foreach (var part in last)
        {
            if (now.TryGetValue(part.Group, out var moved))
            {
                neighbour = part;
                yield return part with
                {
                    Joint = moved.Joint,
                    Opacity = moved.Opacity,
                };
            }
            else if (neighbour != null)
            {
                var follow = now[neighbour.Group].Joint.Then(before[neighbour.Group].Joint.Inverse());
                yield return part with
                {
                    Joint = follow.Then(part.Joint),
                };
            }
            else
                yield return part;
        }
    }

    private PartPlace Place(FramePart part)
    {
        var joint = part.Joint;
        bool mirrored = joint.a * joint.d - joint.b * joint.c < 0;
        if (mirrored)
            joint = joint.Stretch(-1, 1);
        double angle = Math.Atan2(joint.b - joint.c, joint.a + joint.d);
        var (sine, cosine) = Math.SinCos(angle);
        double width = cosine * joint.a + sine * joint.b;
        double height = cosine * joint.d - sine * joint.c;
        double degrees = -angle * 180 / Math.PI;
        if (angles.TryGetValue(part.Group, out double previous))
            degrees = previous + Math.IEEERemainder(degrees - previous, 360);
        angles[part.Group] = degrees;
        return new(part.Part, joint.e, -joint.f, degrees, mirrored ? -width : width, height, part.Opacity);
    }

    /// <summary>Whether a frame lies on the straight way between two others; between twice the same, whether nothing has moved.</summary>
    private bool Between(SeriesFrame from, SeriesFrame to, SeriesFrame frame)
    {
        if (from.Parts.Length != frame.Parts.Length || to.Parts.Length != frame.Parts.Length)
            return false;
        double share = to.Time == from.Time ? 0 : (double)(frame.Time - from.Time) / (to.Time - from.Time);
        for (int i = 0; i < frame.Parts.Length; i++)
        {
            var (a, b, place) = (from.Parts[i], to.Parts[i], frame.Parts[i]);
            bool Off(double before, double after, double now, double tolerance) =>
                Math.Abs(before + (after - before) * share - now) > tolerance;
            if (
                a.Part != place.Part
                || b.Part != place.Part
                || Off(a.X, b.X, place.X, near)
                || Off(a.Y, b.Y, place.Y, near)
                || Off(a.Degrees, b.Degrees, place.Degrees, Turned)
                || Off(a.ScaleX, b.ScaleX, place.ScaleX, Scaled)
                || Off(a.ScaleY, b.ScaleY, place.ScaleY, Scaled)
                || Off(a.Opacity, b.Opacity, place.Opacity, Scaled)
            )
            {
                return false;
            }
        }
        return true;
    }
}
