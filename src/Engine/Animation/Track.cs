using System.Numerics;

namespace Engine;

/// <summary>One property of one object over time.</summary>
/// <param name="path">The object's name below the animator's; "." for that one itself.</param>
internal abstract class Track(string path)
{
    public string Path => path;

    public abstract void Apply(Node target, float time);

    protected static Component? Find(Node target, Type component)
    {
        for (int i = 0; i < target.Components.Count; i++)
            if (target.Components[i].GetType() == component)
                return target.Components[i];
        return null;
    }

    /// <summary>The keys before and after a moment, and how far it is from one to the other.</summary>
    protected static (T From, T To, float Share) Between<T>(Key<T>[] keys, float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return (keys[0].Value, keys[0].Value, 0);
        if (next == keys.Length)
            return (keys[^1].Value, keys[^1].Value, 0);
        var (from, to) = (keys[next - 1], keys[next]);
        return (from.Value, to.Value, to.Easing.At((time - from.Time) / (to.Time - from.Time)));
    }
}

/// <param name="Easing">How the value comes here from the key before.</param>
internal readonly record struct Key<T>(float Time, T Value, Easing Easing);

/// <summary>Something that every object has, and what a picture shows of itself.</summary>
internal sealed class NodeTrack(string path, TrackProperty property, Key<float>[] keys) : Track(path)
{
    public override void Apply(Node target, float time)
    {
        var (from, to, share) = Between(keys, time);
        float value = from + (to - from) * share;
        switch (property)
        {
            case TrackProperty.X:
                target.Shift = target.Shift with { X = value };
                break;
            case TrackProperty.Y:
                target.Shift = target.Shift with { Y = value };
                break;
            case TrackProperty.Width:
                target.Width = value;
                break;
            case TrackProperty.Height:
                target.Height = value;
                break;
            case TrackProperty.Scale:
                target.Scale = new(value);
                break;
            case TrackProperty.ScaleX:
                target.Scale = target.Scale with { X = value };
                break;
            case TrackProperty.ScaleY:
                target.Scale = target.Scale with { Y = value };
                break;
            case TrackProperty.Turn:
                target.Turn = value;
                break;
            case TrackProperty.Opacity:
                target.Opacity = value;
                break;
            case TrackProperty.Shown:
                target.Active = value > 0.5f;
                break;
            case TrackProperty.Fill:
                if (target.Get<Image>() is { } image)
                    image.Fill = value;
                break;
            case TrackProperty.Shine:
                if (target.Get<Image>() is { } shining)
                    shining.Shine = value;
                break;
        }
    }
}

/// <summary>The colour of a picture or a text.</summary>
internal sealed class ColourTrack(string path, Key<Colour>[] keys) : Track(path)
{
    public override void Apply(Node target, float time)
    {
        if (target.Get<Graphic>() is not { } graphic)
            return;
        var (from, to, share) = Between(keys, time);
        graphic.Colour = Colour.Mix(from, to, share);
    }
}

/// <summary>Any field of a component that content fills. Numbers run from key to key, everything else leaps.</summary>
internal sealed class MemberTrack(string path, Type component, BoundMember member, Key<object>[] keys) : Track(path)
{
    public override void Apply(Node target, float time)
    {
        if (Find(target, component) is not { } owner)
            return;
        var (from, to, share) = Between(keys, time);
        member.Set(
            owner,
            (from, to) switch
            {
                _ when share <= 0 => from,
                (float a, float b) => a + (b - a) * share,
                (Vector2 a, Vector2 b) => Vector2.Lerp(a, b, share),
                _ => share < 1 ? from : to,
            }
        );
    }
}

/// <summary>Whether a component is switched on.</summary>
internal sealed class SwitchTrack(string path, Type component, Key<bool>[] keys) : Track(path)
{
    public override void Apply(Node target, float time)
    {
        if (Find(target, component) is { } owner)
            owner.Enabled = Between(keys, time).From;
    }
}
