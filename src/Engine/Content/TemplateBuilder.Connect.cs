/*
 * Finishes a template: Connect runs the queued steps, then tries to fill empty references that
 * content left out and reports expected members that are still empty. References are looked up by
 * name in the template's scope, while calls climb from an object through its parents until a
 * component has the method. What is not found goes to Errors, and the work goes on.
 */
using System.Reflection;

namespace Engine;

// References between objects and events wired to methods: made last, when the whole tree stands.
internal sealed partial class TemplateBuilder
{
    private void Connect()
    {
        // These steps must come first, since the loop below goes by which members are still empty.
        foreach (var connect in connections)
            connect();
        foreach (var entry in built)
        foreach (var member in entry.Component.Kind.Members)
        {
            // A member in Given gets no guess, even if it is still empty; the check below reports
            // it when it is expected.
            if (!entry.Given.Contains(member.Name) && Refers(member.Type) && member.IsEmptyIn(entry.Component))
                TakeOwnName(entry, member);
            if (member.IsExpected && member.IsEmptyIn(entry.Component))
                Errors.Add(entry.Line.Error($"{entry.Component.GetType().Name} needs '{BoundMember.Plain(member.Name)}'"));
        }
    }

    /// <summary>
    /// A field that the file does not mention takes the object of its own name below its own: <c>_titleText</c> takes <c>TitleText</c>. One
    /// that is named after its type takes the component beside it: <c>Image _image</c>. A button on a button keeps its own.
    /// </summary>
    private void TakeOwnName(BuiltComponent entry, BoundMember member)
    {
        string name = BoundMember.Plain(member.Name);
        var near = entry.Component.Node;
        // For a member of type Node whose plain name is node, this gives the component's own
        // object.
        if (name.Equals(member.Type.Name, StringComparison.OrdinalIgnoreCase) && Scope.As(near, member.Type) is { } beside)
            member.Set(entry.Component, beside);
        else if (entry.Scope.FindBelow(near, name, member.Type) is { } found && !BelongsToAnother(entry.Component, Scope.NodeOf(found)))
        {
            member.Set(entry.Component, found);
            CheckTwins(near, found, name, member.Type, entry.Line, entry.Scope);
        }
    }

    /// <summary>
    /// Looks only at the objects between the part and the component, not at the part itself. A
    /// button may thus take a button below it, but not the title inside that one. Only exactly the
    /// same type counts.
    /// </summary>
    private static bool BelongsToAnother(Component component, Node part)
    {
        for (var above = part.Parent; above is not null && !ReferenceEquals(above, component.Node); above = above.Parent)
            foreach (var other in above.Components)
                if (other.GetType() == component.GetType())
                    return true;
        return false;
    }

    /// <summary>Only for a check: it takes as long as all the rest.</summary>
    private void CheckTwins(Node near, object found, string name, Type type, ContentLine line, Scope names)
    {
        if (stage.Assets.ReportsTwins && names.HasTwin(near, found, name, type))
            Errors.Add(line.Error($"two objects '{name}' fit here, and the first is taken by chance"));
    }

    private object? FindReference(Component component, Type type, ContentLine.Setting setting, Scope names)
    {
        if (ElementType(type) is { } element)
            return ReadList(
                Values.List(setting.Value).Select(name => FindOne(component, element, name, setting.Line, names)).ToList(),
                type,
                element
            );
        return FindOne(component, type, setting.Value, setting.Line, names);
    }

    /// <summary>
    /// The second search, for any object of that name, only chooses the message: no such object, or
    /// one that lacks the wanted type.
    /// </summary>
    private object? FindOne(Component component, Type type, string name, ContentLine line, Scope names)
    {
        var found = names.Find(component.Node, name, type);
        if (found is null)
            Errors.Add(
                line.Error(
                    names.Find(component.Node, name, typeof(Node)) is null ? $"there is no object '{name}'" : $"'{name}' is no {type.Name}"
                )
            );
        else
            CheckTwins(component.Node, found, name, type, line, names);
        return found;
    }

    /// <summary>Reads <c>Open(2)</c> and finds the method on the nearest component upwards.</summary>
    private Wire? FindWire(Node from, string call, ContentLine line, Type? given = null)
    {
        // Open(2) gives the name Open and the argument 2, while Open() means the same as Open.
        int bracket = call.IndexOf('(');
        string name = bracket < 0 ? call : call[..bracket];
        string? argument = bracket < 0 ? null : call[(bracket + 1)..].TrimEnd(')').Trim('"');
        if (argument?.Length == 0)
            argument = null;
        for (var node = from; node is not null && !ReferenceEquals(node, stage.Wings); node = node.Parent)
            foreach (var component in node.Components)
            {
                // If the event brings a value, a method that takes it goes before one without
                // parameters on the same component. A nearer component still goes before a farther
                // one.
                if (argument is null && given is not null && FindMethod(component.GetType(), name, 1) is { } taking && Takes(taking, given))
                    return new(component, taking, null, TakesValue: true);
                if (FindMethod(component.GetType(), name, argument is null ? 0 : 1) is not { } method)
                    continue;
                if (argument is null)
                    return new(component, method, null);
                var type = method.GetParameters()[0].ParameterType;
                if (ReadValue(argument, type, line) is { } value)
                    return new(component, method, value);
                // The nearest component with a matching method decides: an argument that can't be
                // read ends the climb.
                Errors.Add(line.Error($"'{argument}' is no argument for '{name}' ({type.Name})"));
                return null;
            }
        Errors.Add(line.Error($"no component here or above has a method '{name}'{(argument is null ? "" : " with one argument")}"));
        return null;
    }

    /// <summary>
    /// Numbers are not converted: a method with a float parameter does not take an int.
    /// </summary>
    private static bool Takes(MethodInfo method, Type value) => method.GetParameters()[0].ParameterType.IsAssignableFrom(value);

    private static MethodInfo? FindMethod(Type? type, string name, int parameters)
    {
        // Reflection does not show a base class's private methods through a derived type, so each
        // class is asked for its own, the most derived first. The walk ends before Component,
        // whose methods content can't call.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (; type is not null && type != typeof(Component); type = type.BaseType)
            // All methods of all components above would be a great deal of rubbish for each button.
            foreach (var method in type.GetMember(name, MemberTypes.Method, own).Cast<MethodInfo>())
                if (method.GetParameters().Length == parameters)
                    return method;
        return null;
    }
}
