using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// In the client nothing refers upwards: each folder stands on a floor (<see cref="floors"/>) and names no type or member of a higher one. The folder
/// tells where it belongs, since namespaces may say something else. A class may go on in a higher folder as <c>partial</c>: each member belongs where
/// its file lies, and a partial member where it is declared.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    public static readonly DiagnosticDescriptor Rule = new(
        "LAYER001",
        "A lower layer refers to a higher one",
        "'{0}' belongs to {1}, which {2} must not know: lead there by a Way, declare a partial member that {1} fills, or move down what both share",
        "Layers",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
    }

    private const string client = "/src/Client/";

    /// <summary>From below. Folders on one floor may know each other.</summary>
    private static readonly string[][] floors =
    [
        ["core"],
        ["data"],
        ["app", "net", "scene", "ui"],
        ["battle"],
        ["screens"],
        ["tools"],
    ];

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var own = FolderOf(context.Node.SyntaxTree);
        if (own is null || HeightOf(own) == floors.Length - 1)
            return;
        var symbol = context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol;
        if (symbol is not (INamedTypeSymbol or IMethodSymbol or IPropertySymbol or IFieldSymbol or IEventSymbol))
            return;
        // Of a type whose files lie on several floors the lowest counts.
        var folder = symbol.DeclaringSyntaxReferences.Select(file => FolderOf(file.SyntaxTree)).OrderBy(HeightOf).FirstOrDefault();
        if (HeightOf(folder) > HeightOf(own))
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Node.GetLocation(), symbol.Name, folder, own));
    }

    /// <summary>The client's folder in which a file lies; null for one that lies elsewhere.</summary>
    private static string? FolderOf(SyntaxTree file)
    {
        var path = file.FilePath.Replace('\\', '/');
        var start = path.LastIndexOf(client, System.StringComparison.Ordinal);
        return start < 0 ? null : path.Substring(start + client.Length).Split('/')[0];
    }

    private static int HeightOf(string? folder) => System.Array.FindIndex(floors, floor => System.Array.IndexOf(floor, folder) >= 0);
}
