/*
 * Reports arguments for a parameter marked with LaterAttribute that bring along a record or a Call
 * from outside. Initialize registers Check only if the compilation knows both types. Check
 * searches the whole argument, lambda bodies included, for locals, parameters and 'this'; IsWithin
 * lets through what the argument declares itself, and Holds decides whether the type is or
 * contains one of the two.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>
/// What a request leaves for later runs while others change its records, which stay in memory for them. So it takes along what it needs of them, and
/// neither a record nor the request's <c>Call</c>.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LaterAnalyzer : DiagnosticAnalyzer
{
    public static readonly DiagnosticDescriptor Rule = new(
        "LATER001",
        "What runs later takes along what belongs to the request",
        "'{0}' belongs to the request, which is over when this runs: copy what is needed of it before",
        "Records",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            if (
                start.Compilation.GetTypeByMetadataName("LocalServer.Storage.Record") is { } record
                && start.Compilation.GetTypeByMetadataName("LocalServer.Requests.Call") is { } call
            )
                start.RegisterOperationAction(operation => Check(operation, [record, call]), OperationKind.Argument);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol[] ofRequest)
    {
        var argument = (IArgumentOperation)context.Operation;
        // Comparing with true also leaves out an argument without a parameter, for which the whole
        // expression is null.
        if (argument.Parameter?.GetAttributes().Any(static mark => mark.AttributeClass is { Name: "LaterAttribute" }) != true)
            return;
        // Every level is visited, so 'record.Id' is reported for the 'record' in it, even outside
        // a lambda. The id has to be copied into a local before the call.
        foreach (var part in argument.Value.DescendantsAndSelf())
        {
            // For 'this' the symbol is its type, whose declaration surrounds the argument and so
            // does not count as lying within it.
            var symbol = part switch
            {
                ILocalReferenceOperation reference => reference.Local,
                IParameterReferenceOperation reference => reference.Parameter,
                IInstanceReferenceOperation => (ISymbol?)part.Type,
                _ => null,
            };
            if (symbol is not null && !IsWithin(argument.Syntax, symbol) && Holds(part.Type, ofRequest))
                context.ReportDiagnostic(Diagnostic.Create(Rule, part.Syntax.GetLocation(), part.Syntax));
        }
    }

    /// <summary>
    /// Positions are comparable only within one syntax tree, hence the first test. A lambda's own
    /// parameter or local is declared inside the argument's span and may be a record.
    /// </summary>
    private static bool IsWithin(SyntaxNode argument, ISymbol symbol) =>
        symbol.DeclaringSyntaxReferences.Any(place => place.SyntaxTree == argument.SyntaxTree && argument.Span.Contains(place.Span));

    /// <summary>Also in a list or a pair.</summary>
    private static bool Holds(ITypeSymbol? type, INamedTypeSymbol[] ofRequest)
    {
        // Base types first, so a class derived from Record counts as one.
        for (var level = type; level is not null; level = level.BaseType)
            if (ofRequest.Contains(level, SymbolEqualityComparer.Default))
                return true;
        // Goes down through elements and type arguments: List<(int, Record)> leads to the pair and
        // from there to Record. Delegates are left out, since Func<Record, bool> only names what
        // it takes and holds no record.
        return type switch
        {
            IArrayTypeSymbol list => Holds(list.ElementType, ofRequest),
            INamedTypeSymbol { TypeKind: not TypeKind.Delegate } whole => whole.TypeArguments.Any(part => Holds(part, ofRequest)),
            _ => false,
        };
    }
}
