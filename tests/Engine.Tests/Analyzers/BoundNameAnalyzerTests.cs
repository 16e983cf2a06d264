/*
 * Compiles a one-member class in memory, runs BoundNameAnalyzer over it and compares its messages.
 * The rule it pins down: a private member marked [Bound] starts with an underscore, and a private
 * one without the mark does not.
 */
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Analyzers;

public class BoundNameAnalyzerTests
{
    /// <summary>
    /// A null message means no finding. The protected and public members go free although their
    /// names break the rule for private ones, and Optional = true still counts as bound.
    /// </summary>
    [Theory]
    [InlineData("[Bound] private Node title;", "A template fills 'title': call it '_title'")]
    [InlineData("private Node _title;", "No template fills '_title': call it 'title'")]
    [InlineData("private Node _title => null;", "No template fills '_title': call it 'title'")]
    [InlineData("[Bound(Optional = true)] private Node _title;", null)]
    [InlineData("private Node title;", null)]
    [InlineData("private Node Title { get; set; }", null)]
    [InlineData("protected Node _title;", null)]
    [InlineData("[Bound] public Node title;", null)]
    public async Task A_private_name_tells_whether_a_template_fills_it(string member, string? message)
    {
        var found = await CSharpCompilation
            .Create(
                "Sample",
                [CSharpSyntaxTree.ParseText($"using Engine; class Screen : Component {{ {member} }}")],
                [
                    MetadataReference.CreateFromFile(typeof(object).Assembly.Location),
                    MetadataReference.CreateFromFile(typeof(Node).Assembly.Location),
                ],
                new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
            )
            .WithAnalyzers([new BoundNameAnalyzer()])
            .GetAnalyzerDiagnosticsAsync();

        // Compares the whole list, so a second finding fails the test too.
        Assert.Equal(message is null ? [] : [message], found.Select(static error => error.GetMessage()));
    }
}
