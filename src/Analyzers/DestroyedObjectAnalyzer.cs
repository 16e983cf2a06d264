/*
 * Reports null checks that look only at the reference when the checked value is an
 * Engine.StageObject or derives from it. Initialize looks that type up once per compilation and
 * registers Check for the operations that can hide such a test. Check reduces each form to the
 * type being tested, the sign for the message and a piece of advice, and then reports it if
 * IsStageObject agrees. Patterns and type tests count only where Converts shows that the type is
 * known beforehand, so that null is all they can exclude.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>
/// A destroyed object of the stage equals null, but only for <c>==</c> and <c>!=</c>. <c>?.</c>, <c>??</c> and patterns look at the
/// reference alone and go on with an object that is gone: here they are errors.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    public static readonly DiagnosticDescriptor Rule = new(
        "STAGE001",
        "This null check does not see destroyed objects",
        "'{0}' takes a destroyed {1} for a living one: {2}",
        "Stage",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        // Check may run on several threads at once, which works because it is static and keeps
        // nothing between calls.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // A compilation that does not know the type has nothing to check, so no operation
            // action is registered for it.
            if (start.Compilation.GetTypeByMetadataName("Engine.StageObject") is not { } stageObject)
                return;
            start.RegisterOperationAction(
                operation => Check(operation, stageObject),
                OperationKind.ConditionalAccess,
                OperationKind.Coalesce,
                OperationKind.CoalesceAssignment,
                OperationKind.ConstantPattern,
                OperationKind.RecursivePattern,
                OperationKind.DeclarationPattern,
                OperationKind.TypePattern,
                OperationKind.IsType
            );
        });
    }

    private const string compare = "compare with '== null' or '!= null'";
    /// <summary>
    /// For patterns that also test properties, as in 'x is { Count: 3 }': a comparison with null
    /// can't replace the whole pattern, only precede it.
    /// </summary>
    private const string compareFirst = "compare with '!= null' first, then test the rest";

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol stageObject)
    {
        // A form that asks a real question falls through to the last arm, whose null subject means
        // no report. With a variable of type Base, 'x is Derived d' passes, because only the test
        // can tell the type; with a variable of type Derived the same text is a mere null check
        // and is reported. A constant pattern counts only for the constant null, and its parent
        // decides whether the message says 'is null' or 'is not null'.
        var (subject, sign, advice) = context.Operation switch
        {
            IConditionalAccessOperation access => (access.Operation.Type, "?.", "write 'if (x != null) x.…'"),
            ICoalesceOperation either => (either.Value.Type, "??", "write 'x != null ? x : …'"),
            ICoalesceAssignmentOperation assignment => (assignment.Target.Type, "??=", "write 'if (x == null) x = …'"),
            IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } } pattern => (
                pattern.InputType,
                pattern.Parent is INegatedPatternOperation ? "is not null" : "is null",
                compare
            ),
            IRecursivePatternOperation pattern when TestsNoType(context, pattern, pattern.MatchedType) => (
                pattern.InputType,
                "is { }",
                pattern.PropertySubpatterns.IsEmpty ? compare : compareFirst
            ),
            IDeclarationPatternOperation { MatchedType: { } type } pattern when TestsNoType(context, pattern, type) => (
                pattern.InputType,
                "is " + type.Name,
                compare
            ),
            ITypePatternOperation pattern when TestsNoType(context, pattern, pattern.MatchedType) => (
                pattern.InputType,
                "is " + pattern.MatchedType.Name,
                compare
            ),
            IIsTypeOperation test when Converts(context, test.ValueOperand.Type, test.TypeOperand) => (
                test.ValueOperand.Type,
                "is " + test.TypeOperand.Name,
                compare
            ),
            _ => (null, "", ""),
        };
        if (subject is not null && IsStageObject(subject, stageObject))
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), sign, subject.Name, advice));
    }

    /// <summary>A pattern for the type that the value has anyway asks for nothing but null.</summary>
    private static bool TestsNoType(OperationAnalysisContext context, IPatternOperation pattern, ITypeSymbol tested) =>
        Converts(context, pattern.InputType, tested);

    /// <summary>
    /// Identity and the step from a derived class to its base are implicit, so such a test can fail
    /// only on null. The step down to a derived class is explicit and gives false.
    /// </summary>
    private static bool Converts(OperationAnalysisContext context, ITypeSymbol? from, ITypeSymbol to) =>
        from is not null && context.Compilation.ClassifyCommonConversion(from, to) is { IsImplicit: true };

    private static bool IsStageObject(ITypeSymbol type, INamedTypeSymbol stageObject)
    {
        // A type parameter is judged by its constraints, which may be type parameters in turn:
        // with 'where T : U' and 'where U : StageObject', T counts as well.
        if (type is ITypeParameterSymbol parameter)
            return parameter.ConstraintTypes.Any(constraint => IsStageObject(constraint, stageObject));
        // Starts with the type itself, so StageObject counts along with its descendants.
        for (var level = type; level is not null; level = level.BaseType)
            if (SymbolEqualityComparer.Default.Equals(level, stageObject))
                return true;
        return false;
    }
}
