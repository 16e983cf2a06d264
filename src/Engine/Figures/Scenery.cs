using System.Numerics;

namespace Engine;

/// <summary>A place with depth that is never quite still: lanterns sway, clouds drift, windows flicker.</summary>
public sealed class Scenery : Component
{
    /// <summary>
    /// Another one takes its place, a layer a frame: all of them at once would hold up the picture. None leaves it empty. Before the first frame
    /// nobody has seen the old one, and the new one is whole.
    /// </summary>
    [Bound(Optional = true)]
    public SceneryPlan? Place
    {
        get;
        set
        {
            field = value;
            if (!isCreated)
                return;
            Build();
            layersShown = wasSeen ? 0 : layers.Count;
            foreach (var shown in layers)
                shown.Holder.Active = !wasSeen;
        }
    }

    /// <summary>Where the view looks, from −1 (left) to 1 (right): near layers move more than far ones.</summary>
    [Bound]
    public float Swing { get; set; }

    /// <summary>The sky and whatever else lies so far away that nobody gets past it by walking on, from back to front.</summary>
    public IEnumerable<Node> Distance =>
        layers.Where(static shown => shown.Layer.Move > NearestOfDistance).Select(static shown => shown.Holder);

    protected internal override void OnCreated()
    {
        isCreated = true;
        Build();
        layersShown = layers.Count;
    }

    protected internal override void OnUpdate()
    {
        wasSeen = true;
        time += Stage.Clock.Step;
        if (layersShown < layers.Count)
            layers[layersShown++].Holder.Active = true;
        foreach (var shown in layers)
            Move(shown);
    }

    /// <summary>A copy goes on from the same moment: nothing leaps where one takes the other's place.</summary>
    internal override void CopyTo(Component copy, CopyMap map)
    {
        base.CopyTo(copy, map);
        ((Scenery)copy).time = time;
    }

    private const float NearestOfDistance = 6;

    private readonly List<Shown> layers = [];
    private float time;
    private bool isCreated;
    private bool wasSeen;
    private int layersShown;

    private sealed record Shown(PlaceLayer Layer, Node Holder, (Node Node, Vector2 Offset)[] Copies);

    private void Build()
    {
        foreach (var shown in layers)
            shown.Holder.Destroy();
        layers.Clear();
        foreach (var (layer, picture) in Place?.Layers ?? [])
        {
            var holder = new Node(layer.Name, Node) { IsMadeByComponent = true, IgnoresLayout = true };
            if (layer.Drift != Vector2.Zero)
            {
                // What drifts out on one side is not to be seen in another place that joins this one there.
                holder.Extent = layer.Size + 2 * Vector2.Abs(layer.Place);
                holder.Add<Mask>();
            }
            var copies = Repeats(layer).Select(offset => AddPicture(holder, layer, picture, offset)).ToArray();
            layers.Add(new(layer, holder, copies));
        }
    }

    private void Move(Shown shown)
    {
        var layer = shown.Layer;
        shown.Holder.Position = new(layer.Move * Swing, 0);
        if (layer.Flicker is { } flicker)
            shown.Holder.Opacity = At(flicker);
        var drift = Wrap(layer.Drift * time, layer.Size);
        foreach (var (node, offset) in shown.Copies)
        {
            if (layer.Drift != Vector2.Zero)
                node.Position = layer.Place + offset + drift;
            if (layer.Sway is { } sway)
                Turn(node, layer, sway);
            if (layer.Flare is { } flare)
                Stretch(node, layer, flare);
        }
    }

    private void Turn(Node node, PlaceLayer layer, PlaceSway sway)
    {
        float degrees = -sway.Degrees * MathF.Sin(Rounds(sway.Ms) * MathF.Tau);
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        var arm = layer.Place - sway.Point;
        node.Turn = degrees;
        node.Position = sway.Point + new Vector2(arm.X * cos - arm.Y * sin, arm.X * sin + arm.Y * cos);
    }

    private void Stretch(Node node, PlaceLayer layer, PlacePulse flare)
    {
        float share = At(flare);
        node.Scale = new(1, share);
        node.Position = layer.Place with { Y = flare.Base + (layer.Place.Y - flare.Base) * share };
    }

    private float At(PlacePulse pulse) => pulse.Low + (1 - pulse.Low) * (0.5f + 0.5f * MathF.Cos(Rounds(pulse.Ms) * MathF.Tau));

    private float Rounds(float ms) => time * 1000 / ms;

    private static (Node, Vector2) AddPicture(Node holder, PlaceLayer layer, Picture picture, Vector2 offset)
    {
        var node = new Node("picture", holder) { Extent = layer.Size, Position = layer.Place + offset };
        var image = node.Add<Image>();
        image.Picture = picture;
        image.Tappable = false;
        if (layer.Drift != Vector2.Zero && picture.Pixels is WholeImage clouds)
            clouds.IsSoft = true;
        return (node, offset);
    }

    /// <summary>One picture, or as many as cover the area while it drifts.</summary>
    private static IEnumerable<Vector2> Repeats(PlaceLayer layer)
    {
        float[] across = layer.Drift.X == 0 ? [0] : [0, -MathF.Sign(layer.Drift.X) * layer.Size.X];
        float[] up = layer.Drift.Y == 0 ? [0] : [0, -MathF.Sign(layer.Drift.Y) * layer.Size.Y];
        return across.SelectMany(_ => up, static (x, y) => new Vector2(x, y));
    }

    private static Vector2 Wrap(Vector2 way, Vector2 size) => new(way.X % size.X, way.Y % size.Y);
}
