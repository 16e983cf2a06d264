using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// In the client nothing refers upwards: what all screens stand on (<c>data</c>, <c>net</c>, <c>ui</c> ...) names no type of <c>screens</c>,
/// and neither names one of <c>tools</c>. The folder tells where a type belongs, since namespaces may say something else.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    public static readonly DiagnosticDescriptor Rule = new(
        "LAYER001",
        "A lower layer refers to a higher one",
        "'{0}' belongs to {1}, which {2} must not know: lead there by a Way, or move down what both share",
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

    /// <summary>From below; all other folders lie under them.</summary>
    private static readonly string[] upperLayers = ["screens", "tools"];

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var own = FolderOf(context.Node.SyntaxTree);
        if (own is null || HeightOf(own) == upperLayers.Length)
            return;
        if (context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol is not INamedTypeSymbol type)
            return;
        // Of a type whose files lie in several layers the lowest counts.
        var folder = type.DeclaringSyntaxReferences.Select(file => FolderOf(file.SyntaxTree)).OrderBy(HeightOf).FirstOrDefault();
        if (HeightOf(folder) > HeightOf(own))
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Node.GetLocation(), type.Name, folder, own));
    }

    /// <summary>The client's folder in which a file lies; null for one that lies elsewhere.</summary>
    private static string? FolderOf(SyntaxTree file)
    {
        var path = file.FilePath.Replace('\\', '/');
        var start = path.LastIndexOf(client, System.StringComparison.Ordinal);
        return start < 0 ? null : path.Substring(start + client.Length).Split('/')[0];
    }

    private static int HeightOf(string? folder) => System.Array.IndexOf(upperLayers, folder) + 1;
}
