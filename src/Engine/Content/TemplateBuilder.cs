using System.Collections;

namespace Engine;

/// <summary>Builds the objects that a template describes. It goes on after an error, so that one run reports them all.</summary>
internal sealed partial class TemplateBuilder(Stage stage)
{
    public List<string> Errors { get; } = [];

    /// <summary>Builds a template below a parent, with everything in it. A plate with its name stands for one that can't be read.</summary>
    public Node Build(string path, Node parent)
    {
        open.Push(path);
        if (Read(path) is not { } first)
            return Plate(path, parent);
        var root = BuildObject(first, parent);
        Connect();
        return root;
    }

    private readonly List<BuiltComponent> built = [];
    private readonly List<Action> connections = [];

    /// <summary>The template whose lines are being built: names are looked up among its objects.</summary>
    private Scope scope = new();

    /// <summary>Outermost objects by their templates: most parts come more than once, and reading their files took half of the time.</summary>
    private readonly Dictionary<string, ContentLine> read = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The templates that are being built, one inside the other.</summary>
    private readonly Stack<string> open = new();

    /// <summary>Objects that need more than the component of their own name.</summary>
    private static readonly Dictionary<string, string[]> kinds = new()
    {
        ["Node"] = [],
        ["Panel"] = ["Image"],
        ["Button"] = ["Image", "Button"],
        ["Toggle"] = ["Image", "Toggle"],
        ["Slider"] = ["TapArea", "Slider"],
        ["TextField"] = ["Image", "TextField"],
        ["ScrollView"] = ["TapArea", "Mask", "ScrollView"],
        ["ScrollBar"] = ["Image", "ScrollBar"],
    };

    /// <summary>What derives from a control stands on the same ground: a game's own button is a picture too.</summary>
    private static IEnumerable<string> ComponentsOf(string kind)
    {
        if (kinds.TryGetValue(kind, out string[]? known))
            return known;
        for (var type = ComponentTypes.Find(kind)?.BaseType; type is not null && type != typeof(Component); type = type.BaseType)
            if (kinds.TryGetValue(type.Name, out known))
                return [.. known[..^1], kind];
        return [kind];
    }

    /// <summary>A component, the line that it came from, and the fields that the file has filled.</summary>
    private sealed record BuiltComponent(Component Component, ContentLine Line, Scope Scope)
    {
        public HashSet<string> Given { get; } = [];
    }

    /// <param name="user">The line that uses the template whose outermost object this is.</param>
    private Node BuildObject(ContentLine line, Node parent, ContentLine? user = null)
    {
        if (line.First == "use")
            return BuildIncluded(line, parent);
        string name = line.Words.Count > 1 && !line.Words[1].IsQuoted ? line.Words[1].Text : line.First;
        // Parts may stand beside each other under the name that their own file gives them.
        if (name != line.First && !scope.IsEmpty)
            CheckBrothers(name, parent, line);
        var node = new Node(name, parent);
        scope.Add(node);
        CheckWords(line);
        var description = Description.Of(line, stage.Styles, Errors);
        foreach (string component in ComponentsOf(line.First))
            AddComponent(node, component, line);
        foreach (var extra in description.Components)
            AddComponent(node, Special(NameOf(extra), user), extra);
        if (line.Words.Find(word => word.IsQuoted) is { } text)
            SetText(node, text.Text, line);
        Apply(node, description.Settings);
        foreach (var extra in description.Components)
            Fill(node, extra);
        foreach (var child in description.Children)
            BuildObject(child, node);
        foreach (var clip in description.Clips)
            AddClip(node, clip);
        return node;
    }

    /// <summary>A line that begins with <c>+</c>: one more component, or settings for one that is there.</summary>
    private void AddExtra(Node node, ContentLine extra)
    {
        AddComponent(node, NameOf(extra), extra);
        Fill(node, extra);
    }

    private void Fill(Node node, ContentLine extra)
    {
        if (node.Components.FirstOrDefault(component => IsA(component.GetType(), NameOf(extra))) is not { } component)
            return;
        foreach (var setting in extra.Settings)
            Set(component, setting);
    }

    /// <summary>Who uses a part may name a component that derives from the part's own: it takes that one's place.</summary>
    private static string Special(string name, ContentLine? user) =>
        user?.Children.Where(static change => change.First == "+").Select(NameOf).FirstOrDefault(own => IsA(ComponentTypes.Find(own), name))
        ?? name;

    private static bool IsA(Type? type, string name)
    {
        name = name[(name.LastIndexOf('.') + 1)..];
        while (type is not null && type.Name != name)
            type = type.BaseType;
        return type is not null;
    }

    private static string NameOf(ContentLine extra) => extra.Words.Count > 1 ? extra.Words[1].Text : "";

    /// <summary>Another template in this place. Lines that begin with <c>></c> change objects inside it.</summary>
    private Node BuildIncluded(ContentLine line, Node parent)
    {
        string path = line.Words.Count > 1 ? line.Words[1].Text : "";
        if (open.Contains(path, StringComparer.OrdinalIgnoreCase))
        {
            Errors.Add(line.Error($"'{path}' contains itself"));
            return Plate(path, parent);
        }
        if (Read(path, line) is not { } first)
            return Plate(path, parent);
        if (line.Words.Count > 2)
            CheckBrothers(line.Words[2].Text, parent, line);
        var outer = scope;
        scope = new();
        open.Push(path);
        var node = BuildObject(first, parent, line);
        open.Pop();
        scope = outer;
        // The part's outermost object is one of both: its own template's, and of the one that uses it.
        scope.Add(node);
        if (line.Words.Count > 2)
            node.Name = line.Words[2].Text;
        Apply(node, line.Settings);
        foreach (var change in line.Children)
        {
            if (change.First != ">")
                AddTo(node, change);
            else if (change.Words.Count > 1 && node.Find(change.Words[1].Text) is { } inner)
            {
                if (stage.Assets.ReportsTwins && Scope.HasTwin(node, inner, other => other != node && other.Name == inner.Name))
                    Errors.Add(change.Error($"'{path}' has two objects '{inner.Name}', and the first is changed by chance"));
                Change(inner, change);
            }
            else
                Errors.Add(change.Error($"'{path}' has no object '{(change.Words.Count > 1 ? change.Words[1].Text : "")}'"));
        }
        return node;
    }

    /// <summary>The outermost object of a template; null when there is none, which is reported.</summary>
    private ContentLine? Read(string path, ContentLine? asked = null)
    {
        if (read.TryGetValue(path, out var known))
            return known;
        try
        {
            var lines = stage.Assets.ReadTemplate(path, Errors);
            if (lines.Count > 1)
                Errors.Add(lines[1].Error("a template has one outermost object"));
            if (lines.Count > 0)
                return read[path] = lines[0];
            throw new ContentException($"the template '{path}' is empty");
        }
        catch (ContentException failure)
        {
            Errors.Add(asked is null ? failure.Message : asked.Error(failure.Message));
            return null;
        }
    }

    private void CheckWords(ContentLine line)
    {
        foreach (var word in line.Words.Skip(2))
            if (!word.IsQuoted)
                Errors.Add(line.Error($"'{word.Text}' is neither a setting nor a text in quotes"));
        if (line.Words.Count(word => word.IsQuoted) > 1)
            Errors.Add(line.Error("an object has one text"));
    }

    /// <summary>Of two objects with one name below one parent the second could never be found.</summary>
    private void CheckBrothers(string name, Node parent, ContentLine line)
    {
        if (parent.FindPath(name) is not null)
            Errors.Add(line.Error($"'{parent.Name}' has two objects '{name}'"));
    }

    private static Node Plate(string path, Node parent)
    {
        var plate = Placeholder.For(path);
        var node = new Node(path, parent) { Extent = plate.Size };
        node.Attach(new Image { Picture = plate });
        return node;
    }

    private void Change(Node node, ContentLine change)
    {
        if (change.Words.Find(word => word.IsQuoted) is { } text)
            SetText(node, text.Text, change);
        Apply(node, change.Settings);
        foreach (var child in change.Children)
            AddTo(node, child);
    }

    private void AddTo(Node node, ContentLine line)
    {
        if (line.First == "+")
            AddExtra(node, line);
        else if (line.First == "clip")
            AddClip(node, line);
        else
            BuildObject(line, node);
    }

    private void SetText(Node node, string text, ContentLine line)
    {
        if (node.Get<Label>() is { } label)
            label.Text = text;
        else
            Errors.Add(line.Error($"'{node.Name}' shows no text"));
    }

    private void AddComponent(Node node, string name, ContentLine line)
    {
        var type = ComponentTypes.Find(name);
        if (type is null)
        {
            Errors.Add(line.Error($"there is no component '{name}'"));
            return;
        }
        if (ComponentTypes.Namesakes(name).Count > 1)
            Errors.Add(
                line.Error(
                    $"'{name}' can mean {string.Join<Type>(" or ", ComponentTypes.Namesakes(name))}: put the end of its namespace before it"
                )
            );
        if (node.Components.Any(component => component.GetType() == type))
            return;
        var component = (Component)Activator.CreateInstance(type)!;
        node.Attach(component);
        built.Add(new(component, line, scope));
    }

    private void Set(Component component, ContentLine.Setting setting)
    {
        var member = component.Kind.Find(setting.Name);
        if (member is null)
            Errors.Add(setting.Line.Error($"{component.GetType().Name} has no field '{setting.Name}'"));
        else
            Set(component, member, setting);
    }

    private void Set(Component component, BoundMember member, ContentLine.Setting setting)
    {
        // Nearly always it is one of the last.
        int place = built.Count - 1;
        while (place >= 0 && !ReferenceEquals(built[place].Component, component))
            place--;
        if (place >= 0)
            built[place].Given.Add(member.Name);
        if (member.Get(component) is WiredEvent told)
            WireLater(told, component, setting);
        else if (Refers(member.Type))
            ReferLater(component, member, setting, scope);
        else if (ReadValue(setting.Value, member.Type, setting.Line) is { } value)
            member.Set(component, value);
        else
            Errors.Add(setting.Line.Error($"'{setting.Value}' is no value for {setting.Name} ({member.Type.Name})"));
    }

    private void WireLater(WiredEvent told, Component component, ContentLine.Setting setting) =>
        connections.Add(() =>
        {
            if (FindWire(component.Node, setting.Value, setting.Line, told.ValueType) is { } wire)
                told.Wire(wire);
        });

    private void ReferLater(Component component, BoundMember member, ContentLine.Setting setting, Scope names) =>
        connections.Add(() => member.Set(component, FindReference(component, member.Type, setting, names)));

    private object? ReadValue(string text, Type type, ContentLine line)
    {
        if (type == typeof(Picture))
            return ReadAsset(text, line, stage.Assets.Picture);
        if (type == typeof(FigureSheet))
            return ReadAsset(text, line, stage.Assets.Figure);
        if (type == typeof(SceneryPlan))
            return stage.Assets.Scenery(text);
        if (type == typeof(Template))
            return stage.Assets.Has(text) ? stage.Assets.Template(text) : null;
        if (ElementType(type) is { } element)
            return ReadList(Values.List(text).Select(entry => ReadValue(entry, element, line)).ToList(), type, element);
        return Values.Read(text, type, stage.Styles);
    }

    private T ReadAsset<T>(string path, ContentLine line, Func<string, T> read)
    {
        if (!stage.Assets.Has(path))
            Errors.Add(line.Error($"there is no picture or figure '{path}'"));
        return read(path);
    }

    private static object? ReadList(List<object?> entries, Type type, Type element)
    {
        if (entries.Contains(null))
            return null;
        if (type.IsArray)
        {
            var array = Array.CreateInstance(element, entries.Count);
            for (int i = 0; i < entries.Count; i++)
                array.SetValue(entries[i], i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? entry in entries)
            list.Add(entry);
        return list;
    }

    private static Type? ElementType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>Whether values of this type are objects of the tree, which can be looked up only when all of it stands.</summary>
    private static bool Refers(Type type) =>
        type == typeof(Node)
        || type.IsAssignableTo(typeof(Component))
        || (type.IsInterface && !type.IsGenericType)
        || (ElementType(type) is { } element && Refers(element));
}
