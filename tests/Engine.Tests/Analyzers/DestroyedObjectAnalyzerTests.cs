/*
 * Feeds single statements to DestroyedObjectAnalyzer and checks what it reports. Diagnose wraps
 * each statement in a method with a node, a component, a callback and a text, makes sure it
 * compiles, and returns the findings. The rule: an engine object must be compared with == or !=,
 * because ?., ??, ??= and null patterns see only the reference and take a destroyed object for a
 * living one.
 */
using System.Collections.Immutable;
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Analyzers;

public class DestroyedObjectAnalyzerTests
{
    /// <summary>
    /// Even 'node is Node' belongs here: the variable already has that type, so only null is
    /// tested.
    /// </summary>
    [Theory]
    [InlineData("node?.Destroy();")]
    [InlineData("var other = node ?? new Node();")]
    [InlineData("node ??= new Node();")]
    [InlineData("var gone = node is null;")]
    [InlineData("var there = node is not null;")]
    [InlineData("var there = node is { };")]
    [InlineData("if (node is { ChildCount: 0 } empty) empty.Destroy();")]
    [InlineData("if (node is Node same) same.Destroy();")]
    [InlineData("var there = node is Node;")]
    [InlineData("var name = node switch { null => \"\", _ => node.Name };")]
    [InlineData("var name = (node, 1) is (null, 1);")]
    [InlineData("Get<Label>()?.Destroy();")]
    [InlineData("T? Own<T>() where T : Component => Get<T>() is { } found ? found : null;")]
    public async Task Checks_that_go_round_the_comparison_are_errors(string statement)
    {
        var found = Assert.Single(await Diagnose(statement));
        Assert.Equal(("STAGE001", DiagnosticSeverity.Error), (found.Id, found.Severity));
    }

    /// <summary>
    /// Narrowing a Component to a Label is a real type test, and delegates and strings are no
    /// engine objects, so neither is reported.
    /// </summary>
    [Theory]
    [InlineData("if (node != null) node.Destroy();")]
    [InlineData("var other = node == null ? new Node() : node;")]
    [InlineData("if (component is Label label) label.Text = \"\";")]
    [InlineData("if (component is Label { Wrap: true } label) label.Text = \"\";")]
    [InlineData("callback?.Invoke();")]
    [InlineData("var length = text is null ? 0 : (text ?? \"\").Length;")]
    public async Task Everything_else_is_left_alone(string statement) => Assert.Empty(await Diagnose(statement));

    [Fact]
    public async Task The_message_tells_what_to_write_instead()
    {
        var found = Assert.Single(await Diagnose("node ??= new Node();"));
        Assert.Equal("'??=' takes a destroyed Node for a living one: write 'if (x == null) x = …'", found.GetMessage());
    }

    /// <summary>
    /// The runtime lists the assemblies it can load in this value, split by the platform's path
    /// separator; they let the samples use System and Engine.
    /// </summary>
    private static readonly ImmutableArray<MetadataReference> references =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Select(file => MetadataReference.CreateFromFile(file)),
    ];

    private static async Task<ImmutableArray<Diagnostic>> Diagnose(string statement)
    {
        string source = $$"""
            #nullable enable
            using System;
            using Engine;

            class Screen : Component
            {
                void Use(Node? node, Component component, Action? callback, string? text)
                {
                    {{statement}}
                }
            }
            """;
        var compilation = CSharpCompilation.Create(
            "Sample",
            [CSharpSyntaxTree.ParseText(source)],
            references,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
        );
        // GetAnalyzerDiagnosticsAsync leaves out compiler errors, so a sample that does not
        // compile could otherwise look like one without findings.
        Assert.DoesNotContain(compilation.GetDiagnostics(), diagnostic => diagnostic.Severity == DiagnosticSeverity.Error);
        return await compilation.WithAnalyzers([new DestroyedObjectAnalyzer()]).GetAnalyzerDiagnosticsAsync();
    }
}
