using System.Globalization;

namespace Engine;

// Animation states:
//   clip dialog_in 0.22 cubic-out
//       . scale 0.92 > 1
//       Title opacity 0 > 1 @0.1 > 1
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
        var easing = Easing.Linear;
        bool loop = false;
        bool first = false;
        foreach (var word in line.Words.Skip(3))
        {
            if (word.Text == "loop")
                loop = true;
            else if (word.Text == "first")
                first = true;
            else if (Values.Read(word.Text, typeof(Easing), stage.Styles) is Easing named)
                easing = named;
            else
                Errors.Add(line.Error($"there is no easing '{word.Text}'"));
        }
        var clip = new Clip
        {
            Name = line.Words[1].Text,
            Length = length,
            Loop = loop,
            Next = line.Settings.Find(setting => setting.Name == "next")?.Value,
            When = line.Settings.Find(setting => setting.Name == "when")?.Value,
            From = line.Settings.Find(setting => setting.Name == "from") is { } from ? Values.List(from.Value) : [],
        };
        foreach (var part in line.Children)
            AddPart(node, clip, part, easing);

        var animator = node.Get<Animator>();
        if (animator is null)
            node.Attach(animator = new Animator());
        animator.Clips.RemoveAll(other => other.Name == clip.Name);
        animator.Clips.Add(clip);
        if (first)
            animator.First = clip.Name;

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
        if (line.Words.Count < 3 || Values.Read(line.Words[1].Text, typeof(TrackProperty), stage.Styles) is not TrackProperty property)
        {
            Errors.Add(line.Error("expected 'OBJECT PROPERTY VALUE > VALUE'"));
            return;
        }
        string path = line.First;
        var keys = ReadKeys(line, clip.Length, easing);
        if (keys.Length == 0)
        {
            Errors.Add(line.Error("expected 'OBJECT PROPERTY VALUE > VALUE'"));
            return;
        }
        clip.Tracks.Add(new(path, property, keys));
        if (path != ".")
            connections.Add(() =>
            {
                if (node.Find(path) is null)
                    Errors.Add(line.Error($"there is no object '{path}' below '{node.Name}'"));
            });
    }

    /// <summary>Values between <c>></c>, each with its moment (<c>@0.1</c>) and easing if it has its own; the others are spread evenly.</summary>
    private Key[] ReadKeys(ContentLine line, float length, Easing easing)
    {
        var values = new List<ReadKey>();
        foreach (var word in line.Words.Skip(2))
        {
            if (word.Text == ">")
                continue;
            if (TryNumber(word.Text, out float value))
                values.Add(new() { Value = value, Easing = easing });
            else if (values.Count > 0 && word.Text.StartsWith('@') && TryNumber(word.Text[1..], out float time))
                values[^1].Time = time;
            else if (values.Count > 0 && Values.Read(word.Text, typeof(Easing), stage.Styles) is Easing own)
                values[^1].Easing = own;
            else
                Errors.Add(line.Error($"'{word.Text}' is no value"));
        }
        var keys = new Key[values.Count];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = new(values[i].Time ?? (keys.Length == 1 ? 0 : length * i / (keys.Length - 1)), values[i].Value, values[i].Easing);
        return keys;
    }

    private sealed class ReadKey
    {
        public float Value { get; init; }

        public float? Time { get; set; }

        public Easing Easing { get; set; }
    }

    private static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
