using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// A <c>_</c> before a private field says that a template fills it: nothing in the class does, and the template has to be looked at. Other private
/// fields and properties have none.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BoundNameAnalyzer : DiagnosticAnalyzer
{
    public static readonly DiagnosticDescriptor Rule = new(
        "BOUND001",
        "A private name does not tell whether a template fills it",
        "{0} template fills '{1}': call it '{2}'",
        "Names",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSymbolAction(Check, SymbolKind.Field, SymbolKind.Property);
    }

    private static void Check(SymbolAnalysisContext context)
    {
        var member = context.Symbol;
        if (member.DeclaredAccessibility != Accessibility.Private || !member.CanBeReferencedByName)
            return;
        bool isBound = member.GetAttributes().Any(static mark => mark.AttributeClass is { Name: "BoundAttribute" });
        if (member.Name[0] == '_' != isBound)
            context.ReportDiagnostic(
                Diagnostic.Create(
                    Rule,
                    member.Locations[0],
                    isBound ? "A" : "No",
                    member.Name,
                    isBound ? "_" + member.Name : member.Name.TrimStart('_')
                )
            );
    }
}
