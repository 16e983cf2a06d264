/*
 * Packs the clips of a figure into one picture of parts and a list of where each part goes in each
 * frame. The constructor does the planning: it registers the pieces of all frames, forms groups
 * from them and packs clip after clip, while Find adds to the parts whenever no image fits.
 * Description and Draw only read that result, so a hash can be taken without painting. A part is
 * known by its index in the parts list, which the cuts in Draw must keep.
 */
using System.Text;
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>
/// Takes the drawings of all clips apart into images that move: every group of pieces that stays together becomes a part,
/// its silhouette another one below all paint. A part is drawn again where its light would fall wrongly.
/// </summary>
internal sealed class FigurePacker
{
    private const double LightTolerance = 75; // degrees that a part may turn before its two tones look wrong

    /// <summary>One image of a part, and the direction of the light in it.</summary>
    private sealed record Image(int Part, double Light);

    private readonly FigureStyle style;
    /// <summary>
    /// Place shrinks the parts by this factor again. With 2 pixels per unit in Painter and 4 in the
    /// style it is 0.5.
    /// </summary>
    private readonly double finer; // parts have more pixels than their size needs, or figures near the reader would look soft
    private readonly PieceGroups pieces = new();
    private readonly List<(string Name, string Drawing)> parts = [];
    /// <summary>
    /// By index of the group and shared by all clips, so a later clip can reuse what an earlier one
    /// needed.
    /// </summary>
    private readonly Dictionary<int, List<Image>> images = [];
    private readonly List<(MotionFrames Clip, int[] Drawings)> clips = [];
    private readonly Dictionary<string, FigureClip> packed = [];

    public FigurePacker(FigureStyle style, IEnumerable<MotionFrames> motions)
    {
        this.style = style;
        finer = Painter.PixelsPerUnit / style.PixelsPerUnit;
        // All frames must be registered before the groups are asked for, since a group has to hold
        // in every clip.
        foreach (var motion in motions)
            clips.Add((motion, [.. motion.Frames.Select(frame => pieces.Add(frame.Pieces))]));
        var painted = pieces.Painted();
        var contours = pieces.Contours();
        // A rim is a copy of a contour group, so code that tells the two apart must test Rim
        // before Contour.
        var rims = style.Moonlit is null ? [] : contours.Select(static group => group with { Rim = true });
        // The index in this array is the key in images and shown and goes into each FramePart, so
        // the order must stay the same for all clips.
        var groups = rims.Concat(contours).Concat(painted).ToArray();
        foreach (var (clip, drawings) in clips)
            packed[clip.Name] = Pack(clip, drawings, groups);
    }

    /// <summary>Everything that decides how the figure looks, as text.</summary>
    public string Description =>
        Convert.ToBase64String(new FigureFile((float)style.Height, [], packed).Write()) + string.Concat(parts.Select(part => part.Drawing));

    /// <summary>Draws the parts.</summary>
    public (FigureFile Figure, SKBitmap Picture) Draw()
    {
        // Sprite, place and cut i all belong to part i; sorting any of them alone would give
        // frames the wrong image.
        var sprites = parts.ConvertAll(part => Painter.Piece(part.Drawing, style.PixelsPerUnit));
        var (picture, places) = Atlas.Lay(sprites);
        var rects = sprites.Select(
            (sprite, i) =>
                new FigureCut(
                    parts[i].Name,
                    places[i].Left,
                    places[i].Top,
                    places[i].Width,
                    places[i].Height,
                    new((float)sprite.OriginX, (float)sprite.OriginY)
                )
        );
        var figure = new FigureFile((float)style.Height, [.. rects], packed);
        // The sprites are no longer needed once they lie in the atlas. The picture passes to the
        // caller, who must dispose of it.
        sprites.ForEach(sprite => sprite.Bitmap.Dispose());
        return (figure, picture);
    }

    private FigureClip Pack(MotionFrames clip, int[] drawings, PieceGroups.Group[] groups)
    {
        var series = new FrameSeries(style.Height);
        var shown = new Dictionary<int, Image>(); // by group: an image stays until its light is wrong
        for (int i = 0; i < drawings.Length; i++)
            series.Add(clip.Frames[i].Time, Place(drawings[i], clip, groups, shown));
        // Milliseconds become seconds, so 150 gives 0.15. A missing stride is written as 0.
        return new(clip.Length / 1000f, clip.Loop, clip.Effect / 1000f, (float)(clip.Stride ?? 0), series.Finish());
    }

    private List<FramePart> Place(int drawing, MotionFrames clip, PieceGroups.Group[] groups, Dictionary<int, Image> shown)
    {
        var rank = new Dictionary<int, int>();
        foreach (int piece in pieces.Order(drawing))
            rank[piece] = rank.Count;
        var frame = new List<(int Layer, int Rank, FramePart Part)>();
        for (int i = 0; i < groups.Length; i++)
        {
            var group = groups[i];
            // A group whose leader is absent from this drawing is left out of the frame, but its
            // last image stays in shown for its return.
            if (pieces.Piece(drawing, group.Leader) is not { } leader)
                continue;
            // Mirroring comes first, so it flips the whole figure. The inverse form cancels the
            // one that Draw puts into the image.
            var joint = (clip.Flipped ? Joint.Start.Stretch(-1, 1).Then(leader.Joint) : leader.Joint).Then(group.Form.Inverse());
            var image = Find(i, group, drawing, joint, shown.GetValueOrDefault(i), clip.Whirling);
            shown[i] = image;
            // The shift stands before the joint, so it keeps its direction in the figure however
            // the part is turned.
            if (group.Contour)
                joint = Joint.Start.Move(style.ContourShift.X, style.ContourShift.Y - (group.Rim ? Puppet.RimWidth : 0)).Then(joint);
            joint = joint.Stretch(finer, finer);
            // The layer outweighs the rank: rims lie below contours and contours below paint,
            // whichever piece they belong to.
            int layer = group.Layer switch
            {
                PieceLayer.Under => 0,
                PieceLayer.Over => 4,
                _ => group.Rim ? 1
                : group.Contour ? 2
                : 3,
            };
            frame.Add((layer, rank[group.Members[0]], new(i, image.Part, joint, leader.Opacity)));
        }
        return [.. frame.OrderBy(part => part.Layer).ThenBy(part => part.Rank).Select(part => part.Part)];
    }

    private Image Find(int index, PieceGroups.Group group, int drawing, Joint joint, Image? last, bool whirling)
    {
        var members = group.Members.Select(member => pieces.Piece(drawing, member)!).ToArray();
        bool lit = !group.Contour && !whirling && members.Any(member => member.Lit);
        // Takes the light's fixed direction into the part's own axes, so the angle changes as the
        // part turns.
        var (x, y) = joint.ToLocal(-2.1, -2.5);
        double light = Math.Atan2(y, x) * 180 / Math.PI;
        // The remainder takes the short way round: 170 and -170 are 20 degrees apart, not 340.
        double Off(Image image) => Math.Abs(Math.IEEERemainder(image.Light - light, 360));
        if (!images.TryGetValue(index, out var known))
            images[index] = known = [];
        // The image already on show may be off by 100 degrees, another only by 75, which keeps a
        // part from switching to and fro near the limit. At 90 degrees off, the last image stays,
        // but a known one is not taken up anew.
        if (last != null && (!lit || Off(last) <= LightTolerance + 25))
            return last;
        var best = known.MinBy(Off);
        if (best != null && (!lit || Off(best) <= LightTolerance))
            return best;
        // The count is read before the part is added, so it is the index that the new part gets.
        var image = new Image(parts.Count, light);
        known.Add(image);
        parts.Add(
            (
                $"{members[0].Name}{(group.Rim ? "-rim" : group.Contour ? "-line" : "")}",
                Draw(group, pieces.Piece(drawing, group.Leader)!.Joint, members)
            )
        );
        return image;
    }

    private string Draw(PieceGroups.Group group, Joint leader, PuppetPiece[] members)
    {
        // Undoes the leader's pose, so members are drawn relative to it. Together with the joint
        // from Place, form and leader cancel out and each member lands at its own joint.
        var toLeader = group.Form.Then(leader.Inverse());
        var drawing = new StringBuilder();
        foreach (var member in members)
            drawing.Append($"<g {toLeader.Then(member.Joint).Transform}>{(group.Contour ? member.Silhouette : member.Paint)}</g>");
        string drawn = drawing.ToString();
        // Rims exist only if the style has Moonlit, so it is not null here.
        return group.Rim ? style.Moonlit!(drawn)
            : group.Contour ? style.Inked(drawn)
            : drawn;
    }
}
