/*
 * Reports calls of xUnit's Assert.Equal with two parameters whose type argument is a JToken, a
 * class derived from it, or a collection of these. Initialize registers Check only where the
 * compilation knows both Assert and JToken. Check goes by the type argument that the compiler has
 * settled on, with Is walking up the base classes and Holds looking through the implemented
 * interfaces.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>Tests compare a JSON token as a list of what is in it, which is nothing for a number or a text: any two of them pass for equal.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TokenComparisonAnalyzer : DiagnosticAnalyzer
{
    public static readonly DiagnosticDescriptor Rule = new(
        "TOKEN001",
        "A comparison of JSON tokens compares nothing",
        "Any two JSON tokens pass for equal here: compare what they stand for, as (int)token, or add JToken.EqualityComparer",
        "Tests",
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
                start.Compilation.GetTypeByMetadataName("Xunit.Assert") is { } assert
                && start.Compilation.GetTypeByMetadataName("Newtonsoft.Json.Linq.JToken") is { } token
            )
                start.RegisterOperationAction(operation => Check(operation, assert, token), OperationKind.Invocation);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol assert, INamedTypeSymbol token)
    {
        var method = ((IInvocationOperation)context.Operation).TargetMethod;
        // An overload that also takes a comparer has three parameters and passes. So does a
        // comparison of converted values: with (int)token on both sides the type argument is int,
        // not a token.
        if (
            method is { Name: "Equal", Parameters.Length: 2 }
            && Is(method.ContainingType, assert)
            && method.TypeArguments.Any(type => Is(type, token) || Holds(type, token))
        )
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation()));
    }

    /// <summary>Lists of tokens are compared token by token, in the same way.</summary>
    private static bool Holds(ITypeSymbol list, INamedTypeSymbol token) =>
        list.AllInterfaces.Any(way => way.TypeArguments.Any(part => Is(part, token)));

    /// <summary>
    /// Walks up from the type itself, so JObject and JValue are found by way of JToken. For null
    /// the loop does not start, and the answer is false.
    /// </summary>
    private static bool Is(ITypeSymbol? type, INamedTypeSymbol known)
    {
        for (; type is not null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, known))
                return true;
        return false;
    }
}
