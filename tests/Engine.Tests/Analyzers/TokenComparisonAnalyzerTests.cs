/*
 * Checks which equality assertions on JSON tokens the analyzer reports as TOKEN001. Each row puts
 * one statement into a small source text, which is compiled in memory and must compile cleanly
 * before the analyzer is run over it. The rows that cast to int or pass a comparer expect no
 * report.
 */
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Analyzers;

public class TokenComparisonAnalyzerTests
{
    /// <summary>
    /// The list and the array share no type for T, so that row binds to the IEnumerable overload.
    /// Two lists bind to the plain overload, with T as the list type.
    /// </summary>
    [Theory]
    [InlineData("Assert.Equal(one, other);", true)]
    [InlineData("Assert.Equal(new JValue(), other);", true)]
    [InlineData("Assert.Equal(new List<JToken> { one }, new[] { other });", true)]
    [InlineData("Assert.Equal(new List<JToken> { one }, new List<JToken> { other });", true)]
    [InlineData("Assert.Equal((int)one, (int)other);", false)]
    [InlineData("Assert.Equal(one, other, EqualityComparer<JToken>.Default);", false)]
    public async Task Tokens_are_compared_by_what_they_stand_for(string statement, bool isError)
    {
        // The text declares its own token and assertion types, so the core library is the one
        // reference it needs.
        var source = $$"""
            using System.Collections.Generic;
            using Newtonsoft.Json.Linq;
            using Xunit;

            namespace Newtonsoft.Json.Linq
            {
                class JToken { public static explicit operator int(JToken token) => 0; }

                class JValue : JToken { }
            }

            namespace Xunit
            {
                class Assert
                {
                    public static void Equal<T>(T expected, T actual) { }

                    public static void Equal<T>(IEnumerable<T> expected, IEnumerable<T> actual) { }

                    public static void Equal<T>(T expected, T actual, IEqualityComparer<T> comparer) { }
                }
            }

            class Sample { void Test(JToken one, JToken other) { {{statement}} } }
            """;
        var compilation = CSharpCompilation.Create(
            "Sample",
            [CSharpSyntaxTree.ParseText(source)],
            [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)],
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
        );
        // A statement that doesn't compile could yield no report and let a false row pass for the
        // wrong reason.
        Assert.DoesNotContain(compilation.GetDiagnostics(), static found => found.Severity == DiagnosticSeverity.Error);

        var found = await compilation.WithAnalyzers([new TokenComparisonAnalyzer()]).GetAnalyzerDiagnosticsAsync();

        Assert.Equal(isError, found.Any(static found => found.Id == "TOKEN001"));
    }
}
