/*
 * Puts the settings of a content line onto a built node. Apply tries the node's own properties
 * first and offers the rest to its components, so those must be attached before it runs. The four
 * edges are gathered on the way and handed over together at the end. Number, Pair and Truth turn
 * the texts into values. A text they can't read is added to Errors and replaced by zero or false,
 * so building goes on and later slips are still found.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

// What stands on an object's own line: its place and size, then the fields of its components.
internal sealed partial class TemplateBuilder
{
    private void Apply(Node node, List<ContentLine.Setting> settings)
    {
        // Null means that the edge was not given, which differs from an edge at 0.
        float? left = null;
        float? right = null;
        float? top = null;
        float? bottom = null;
        // This only reports. The settings are applied all the same.
        CheckEdges(settings, "left", "right", "width");
        CheckEdges(settings, "top", "bottom", "height");
        foreach (var setting in settings)
        {
            switch (setting.Name)
            {
                case "left":
                    left = Number(setting);
                    break;
                case "right":
                    right = Number(setting);
                    break;
                case "top":
                    top = Number(setting);
                    break;
                case "bottom":
                    bottom = Number(setting);
                    break;
                case "fill-parent":
                    // Settings work in order: "fill-parent=0 left=10" ends with left at 10 and the
                    // others at 0, while the reverse order leaves all four at 0.
                    left = right = top = bottom = Number(setting);
                    break;
                default:
                    if (!ApplyToNode(node, setting))
                        ApplyToComponents(node, setting);
                    break;
            }
        }
        // One given edge is enough, and the missing ones go along as null. An edge with an
        // unreadable number counts as given, at 0.
        if ((left ?? right ?? top ?? bottom) is not null)
            node.SetEdges(left, right, top, bottom);
    }

    /// <summary>Two edges give the length already. A style's length gives way to the object's own edges.</summary>
    private void CheckEdges(List<ContentLine.Setting> settings, string near, string far, string length)
    {
        // Only settings from the same line as the length can contradict it, so lines are compared
        // by reference: "left=0 right=0 width=50" on one line is reported, a width from another
        // line is not.
        foreach (var given in settings)
            if (given.Name == length && Has(near, given.Line) && Has(far, given.Line))
                Errors.Add(given.Line.Error($"{near}, {far} and {length} contradict each other"));

        bool Has(string name, ContentLine line) => settings.Exists(setting => setting.Name == name && ReferenceEquals(setting.Line, line));
    }

    /// <summary>
    /// False means that the name is not the node's own and that nothing was changed; Apply then
    /// asks the components. A bad value still gives true, as the name was known.
    /// </summary>
    private bool ApplyToNode(Node node, ContentLine.Setting setting)
    {
        switch (setting.Name)
        {
            // On a node with letters "size=24" falls through to the components, while
            // "size=200,40" sets the extent. Without letters "size=40" makes it 40 by 40.
            case "size" when setting.Value.Contains(',') || !HasLetters(node):
                node.Extent = Pair(setting);
                return true;
            case "width":
                // The copy keeps the other axis, so width and height can be given alone and in
                // either order.
                node.Extent = node.Extent with { X = Number(setting) };
                return true;
            case "height":
                node.Extent = node.Extent with { Y = Number(setting) };
                return true;
            case "at":
                node.Position = Pair(setting);
                return true;
            case "pivot":
                node.Pivot = Pair(setting);
                return true;
            case "anchor":
                var anchor = Pair(setting);
                // Both anchors get the same point.
                node.Anchors = (anchor, anchor);
                return true;
            case "scale":
                node.Scale = Pair(setting);
                return true;
            case "turn":
                node.Turn = Number(setting);
                return true;
            case "opacity":
                node.Opacity = Number(setting);
                return true;
            case "hidden":
                // The setting says the opposite of the property. An unreadable value reads as
                // false and leaves the node active.
                node.Active = !Truth(setting);
                return true;
            case "layer":
                node.Layer = setting.Value;
                if (!stage.Layers.Contains(setting.Value))
                    Errors.Add(setting.Line.Error($"there is no layer '{setting.Value}'"));
                return true;
            case "order":
                // The cast cuts off the fraction: 2.7 becomes 2.
                node.Order = (int)Number(setting);
                return true;
            case "sorts-as-one":
                node.SortsAsOne = Truth(setting);
                return true;
            case "tag":
                node.Tag = setting.Value;
                return true;
            case "interactive":
                node.Interactive = Truth(setting);
                return true;
            case "catches-taps":
                node.CatchesTaps = Truth(setting);
                return true;
            case "least":
                node.LeastSize = Pair(setting);
                return true;
            case "ignores-layout":
                node.IgnoresLayout = Truth(setting);
                return true;
            default:
                return false;
        }
    }

    /// <summary>One number then is the size of the letters, not of the object.</summary>
    private static bool HasLetters(Node node) => node.Get<Label>() is not null || node.Get<NumberLabel>() is not null;

    /// <summary>
    /// Every component that has the field gets the value, not just the first. The name is an error
    /// only when none knows it.
    /// </summary>
    private void ApplyToComponents(Node node, ContentLine.Setting setting)
    {
        bool isKnown = false;
        foreach (var component in node.Components)
        {
            if (component.Kind.Find(setting.Name) is not { } member)
                continue;
            isKnown = true;
            Set(component, member, setting);
        }
        if (!isKnown)
            Errors.Add(setting.Line.Error($"'{node.Name}' has no field '{setting.Name}'"));
    }

    /// <summary>
    /// The invariant culture keeps the point as the decimal sign on every machine. Names from the
    /// styles are not looked up here.
    /// </summary>
    private float Number(ContentLine.Setting setting)
    {
        if (float.TryParse(setting.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number))
            return number;
        Errors.Add(setting.Line.Error($"'{setting.Value}' is no number for {setting.Name}"));
        return 0;
    }

    private Vector2 Pair(ContentLine.Setting setting)
    {
        // Values.Read takes one number for both axes, so "scale=2" gives 2 and 2. Null doesn't
        // match the pattern and leads to the error.
        if (Values.Read(setting.Value, typeof(Vector2), stage.Styles) is Vector2 pair)
            return pair;
        Errors.Add(setting.Line.Error($"'{setting.Value}' is no pair of numbers for {setting.Name}"));
        return Vector2.Zero;
    }

    private bool Truth(ContentLine.Setting setting)
    {
        if (Values.Read(setting.Value, typeof(bool), stage.Styles) is bool truth)
            return truth;
        Errors.Add(setting.Line.Error($"'{setting.Value}' is neither yes nor no for {setting.Name}"));
        return false;
    }
}
