using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Analyzers;

public class LayerAnalyzerTests
{
    [Theory]
    [InlineData("net/api/Proxy.cs", "screens/home/Home.cs", "'Home' belongs to screens, which net must not know")]
    [InlineData("ui/Button.cs", "tools/Sample.cs", "'Home' belongs to tools, which ui must not know")]
    [InlineData("screens/shops/Shop.cs", "tools/Sample.cs", "'Home' belongs to tools, which screens must not know")]
    [InlineData("screens/shops/Shop.cs", "screens/home/Home.cs", null)]
    [InlineData("screens/shops/Shop.cs", "ui/Button.cs", null)]
    [InlineData("core/App.cs", "ui/Button.cs", null)]
    [InlineData("tools/Sample.cs", "screens/home/Home.cs", null)]
    public async Task Layers_refer_downwards_only(string user, string used, string? message)
    {
        var compilation = CSharpCompilation.Create(
            "Sample",
            [
                CSharpSyntaxTree.ParseText("class User { object Open() => new Home(); }", path: "/house/src/Client/" + user),
                CSharpSyntaxTree.ParseText("class Home { }", path: "/house/src/Client/" + used),
            ],
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)],
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
        );
        var found = await compilation.WithAnalyzers([new LayerAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        if (message is null)
            Assert.Empty(found);
        else
            Assert.StartsWith(message, Assert.Single(found).GetMessage());
    }
}
