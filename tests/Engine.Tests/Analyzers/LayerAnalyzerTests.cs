/*
 * Checks that code refers only to its own layer or those below it. FindIn compiles a few texts
 * under made-up paths and runs LayerAnalyzer; the folder behind src/Client decides the layer.
 * AssertTells then expects either nothing or one message.
 */
using System.Collections.Immutable;
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Analyzers;

public class LayerAnalyzerTests
{
    /// <summary>
    /// The code is the same each time and only the paths differ: tools may use screens but not the
    /// reverse, ui may use net, and one screens folder may use another.
    /// </summary>
    [Theory]
    [InlineData("net/api/Proxy.cs", "screens/home/Home.cs", "'Home' belongs to screens, which net must not know")]
    [InlineData("ui/Button.cs", "tools/Sample.cs", "'Home' belongs to tools, which ui must not know")]
    [InlineData("screens/shops/Shop.cs", "tools/Sample.cs", "'Home' belongs to tools, which screens must not know")]
    [InlineData("screens/shops/Shop.cs", "screens/home/Home.cs", null)]
    [InlineData("screens/shops/Shop.cs", "ui/Button.cs", null)]
    [InlineData("core/App.cs", "data/PlayerVO.cs", "'Home' belongs to data, which core must not know")]
    [InlineData("ui/Button.cs", "battle/Face.cs", "'Home' belongs to battle, which ui must not know")]
    [InlineData("ui/Button.cs", "net/api/Proxy.cs", null)]
    [InlineData("tools/Sample.cs", "screens/home/Home.cs", null)]
    public async Task Layers_refer_downwards_only(string user, string used, string? message) =>
        AssertTells(message, await FindIn((user, "class User { object Open() => new Home(); }"), (used, "class Home { }")));

    /// <summary>
    /// App is partial and spread over core and battle, so the member's own declaration counts, not
    /// the class. With Door declared in core and only implemented in battle, ui may use it;
    /// declared in battle alone, it may not.
    /// </summary>
    [Theory]
    [InlineData("", "public static int Door => 0;", "'Door' belongs to battle, which ui must not know")]
    [InlineData("public static partial int Door { get; }", "public static partial int Door => 0;", null)]
    public async Task A_member_belongs_where_it_is_declared(string below, string above, string? message) =>
        AssertTells(
            message,
            await FindIn(
                ("ui/Button.cs", "class Button { int Open() => App.Door; }"),
                ("core/App.cs", $"partial class App {{ {below} }}"),
                ("battle/App.Door.cs", $"partial class App {{ {above} }}")
            )
        );

    private static Task<ImmutableArray<Diagnostic>> FindIn(params (string Path, string Text)[] files) =>
        CSharpCompilation
            .Create(
                "Sample",
                files.Select(static file => CSharpSyntaxTree.ParseText(file.Text, path: "/house/src/Client/" + file.Path)),
                [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)],
                new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
            )
            .WithAnalyzers([new LayerAnalyzer()])
            .GetAnalyzerDiagnosticsAsync();

    /// <summary>
    /// Only the start of the message is compared, while Single insists on exactly one finding.
    /// </summary>
    private static void AssertTells(string? message, ImmutableArray<Diagnostic> found)
    {
        if (message is null)
            Assert.Empty(found);
        else
            Assert.StartsWith(message, Assert.Single(found).GetMessage());
    }
}
