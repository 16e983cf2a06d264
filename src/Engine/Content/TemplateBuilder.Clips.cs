/*
 * Turns the clip lines of a template into clips on the object's animator, which is attached if the
 * object has none. Name, length and marks are read at once. Tracks and calls are only queued in
 * connections and join the same clip object when Connect runs them, so a clip is incomplete until
 * then. Mistakes go to Errors with their line, and the other parts of the clip are kept.
 */
using System.Globalization;

namespace Engine;

// Animation states:
//   clip dialog_in 0.22 cubic-out
//       . scale 0.92 > 1
//       Title opacity 0 > 1 @0.1 > 1
//       Title colour ink > wax
//       Face picture icons/open > icons/shut @0.1
//       Face Image.on no > yes
//       call PlaySound(open) @0.05
//   clip second 1 loop when=tap from=[first third]
internal sealed partial class TemplateBuilder
{
    private void AddClip(Node node, ContentLine line)
    {
        if (line.Words.Count < 3 || !TryNumber(line.Words[2].Text, out float length))
        {
            Errors.Add(line.Error("expected 'clip NAME SECONDS'"));
            return;
        }
        string[] marks = [.. line.Words.Skip(3).Select(static word => word.Text)];
        string? from = ValueOf(line, "from");
        var clip = new Clip
        {
            Name = line.Words[1].Text,
            Length = length,
            Loop = marks.Contains("loop"),
            Next = ValueOf(line, "next"),
            When = ValueOf(line, "when"),
            From = from is null ? [] : Values.List(from),
        };
        var easing = ReadEasing(marks, line);
        foreach (var part in line.Children)
            AddPart(node, clip, part, easing);

        var animator = node.Get<Animator>();
        if (animator is null)
            node.Attach(animator = new Animator());
        // A later clip drops the earlier one of its name with all its tracks; the two are not
        // merged.
        animator.Clips.RemoveAll(other => other.Name == clip.Name);
        animator.Clips.Add(clip);
        if (marks.Contains("first"))
            animator.First = clip.Name;
        CheckSettings(animator, line);
    }

    private static string? ValueOf(ContentLine line, string name) => line.Settings.Find(setting => setting.Name == name)?.Value;

    /// <summary>
    /// Every mark but loop and first must be an easing. Of several the last one counts, and without
    /// any it is linear. The result is the default for keys that name no easing of their own.
    /// </summary>
    private Easing ReadEasing(string[] marks, ContentLine line)
    {
        var easing = Easing.Linear;
        foreach (string mark in marks)
            if (mark is "loop" or "first")
                continue;
            else if (Values.Read(mark, typeof(Easing), stage.Styles) is Easing named)
                easing = named;
            else
                Errors.Add(line.Error($"there is no easing '{mark}'"));
        return easing;
    }

    /// <summary>
    /// The states in next and from may be clips that are written further down, so they are looked
    /// up only when Connect runs.
    /// </summary>
    private void CheckSettings(Animator animator, ContentLine line)
    {
        foreach (var setting in line.Settings)
            if (setting.Name is "next" or "from")
                connections.Add(() =>
                {
                    foreach (string state in Values.List(setting.Value))
                        if (!animator.Has(state))
                            Errors.Add(line.Error($"there is no state '{state}'"));
                });
            else if (setting.Name != "when")
                Errors.Add(line.Error($"a clip has no field '{setting.Name}'"));
    }

    /// <summary>
    /// A line that starts with call becomes a wired method at its moment, or at 0 if none is
    /// written. Any other first word is the path of an object, with a dot for the clip's own.
    /// </summary>
    private void AddPart(Node node, Clip clip, ContentLine line, Easing easing)
    {
        if (line.First == "call")
        {
            float time =
                line.Words.Count > 2 && line.Words[2].Text.StartsWith('@') && TryNumber(line.Words[2].Text[1..], out float at) ? at : 0;
            string call = line.Words.Count > 1 ? line.Words[1].Text : "";
            connections.Add(() =>
            {
                if (FindWire(node, call, line) is { } wire)
                    clip.Calls.Add(new(time, wire));
            });
            return;
        }
        string path = line.First;
        if (line.Words.Count < 3)
        {
            Errors.Add(line.Error(expectedTrack));
            return;
        }
        string property = line.Words[1].Text;
        // The objects and their components are all there only when the whole template stands.
        connections.Add(() =>
        {
            var target = path == "." ? node : node.Find(path);
            if (target is null)
                Errors.Add(line.Error($"there is no object '{path}' below '{node.Name}'"));
            else if (ReadTrack(target, path, property, line, clip.Length, easing) is { } track)
                clip.Tracks.Add(track);
        });
    }

    private const string expectedTrack = "expected 'OBJECT PROPERTY VALUE > VALUE'";

    /// <summary>
    /// The properties of TrackProperty go first, then colour, then the members of components. A
    /// member that is itself called colour therefore needs its type before it, as in Image.colour.
    /// </summary>
    private Track? ReadTrack(Node target, string path, string property, ContentLine line, float length, Easing easing)
    {
        if (Values.Read(property, typeof(TrackProperty), stage.Styles) is TrackProperty known)
            return ReadKeys<float>(line, length, easing) is { } numbers ? new NodeTrack(path, known, numbers) : null;
        if (property == "colour")
            return ReadKeys<Colour>(line, length, easing) is { } colours ? new ColourTrack(path, colours) : null;

        // "Image.picture", or "picture" where only one component has it; "Image.on" is the component's switch.
        string[] parts = property.Split('.');
        // Without a type before the name, the first component that has such a member wins. Members
        // that refer to objects are passed over.
        foreach (var component in target.Components)
        {
            var type = component.GetType();
            if (parts.Length == 2 && parts[0] != type.Name)
                continue;
            // The type has matched above, so this is that component's switch. It is asked for
            // before the members and hides one called on.
            if (parts is [_, "on"])
                return ReadKeys<bool>(line, length, easing) is { } switches ? new SwitchTrack(path, type, switches) : null;
            if (component.Kind.Find(parts[^1]) is { } member && !Refers(member.Type))
                return ReadKeys<object>(line, length, easing, member.Type) is { } values
                    ? new MemberTrack(path, type, member, values)
                    : null;
        }
        Errors.Add(line.Error($"'{path}' has nothing called '{property}'"));
        return null;
    }

    /// <summary>Values between <c>></c>, each with its moment (<c>@0.1</c>) and easing if it has its own; the others are spread evenly.</summary>
    private Key<T>[]? ReadKeys<T>(ContentLine line, float length, Easing easing, Type? type = null)
    {
        var values = new List<ReadKey<T>>();
        foreach (var word in line.Words.Skip(2))
        {
            if (word.Text == ">")
                continue;
            // The order of these tests matters. A time or an easing belongs to the value before
            // it, so the first word is read as a value. Quoted words and numbers are not taken for
            // easings either, so a text may bear the name of one.
            if (values.Count > 0 && word.Text.StartsWith('@') && TryNumber(word.Text[1..], out float time))
                values[^1].Time = time;
            else if (
                values.Count > 0
                && !word.IsQuoted
                && Values.Read(word.Text, typeof(Easing), stage.Styles) is Easing own
                && !IsNumber(word.Text)
            )
                values[^1].Easing = own;
            else if (ReadValue(word.Text, type ?? typeof(T), line) is T value)
                values.Add(new() { Value = value, Easing = easing });
            else
                Errors.Add(line.Error($"'{word.Text}' is no value"));
        }
        if (values.Count == 0)
        {
            Errors.Add(line.Error(expectedTrack));
            return null;
        }
        var keys = new Key<T>[values.Count];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = new(values[i].Time ?? (keys.Length == 1 ? 0 : length * i / (keys.Length - 1)), values[i].Value, values[i].Easing);
        return keys;
    }

    private sealed class ReadKey<T>
    {
        public required T Value { get; init; }

        public float? Time { get; set; }

        public Easing Easing { get; set; }
    }

    private static bool IsNumber(string text) => TryNumber(text, out _);

    /// <summary>
    /// Reads 0.22 alike on machines whose own decimal sign is a comma.
    /// </summary>
    private static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
