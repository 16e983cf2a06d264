/*
 * Runs LaterAnalyzer over small method bodies put into a Player record and checks which captured
 * name it reports. Work handed to a [Later] parameter runs after the request, so it must not carry
 * the call or a record along, be it directly, through this, or inside a list or tuple. Plain
 * values copied beforehand may go.
 */
using Analyzers;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Analyzers;

public class LaterAnalyzerTests
{
    /// <summary>
    /// Declares just enough types for the samples, under LocalServer names, so that only the core
    /// library must be referenced. The usings lead because each sample's class is appended behind
    /// this text.
    /// </summary>
    private const string Server = """
        using System;
        using System.Collections.Generic;
        using LocalServer.Requests;
        using LocalServer.Storage;

        namespace LocalServer.Storage
        {
            public class Record { public int Id; }
        }

        namespace LocalServer.Requests
        {
            class LaterAttribute : Attribute { }

            class Call
            {
                public void Afterwards([Later] Action action) { }

                public void Plan([Later] Action<Call> action) { }
            }
        }

        """;

    /// <summary>
    /// 'Use(Id)' and 'Leave' capture the record through this. 'both' is caught although only Item1
    /// is read, as the whole tuple is captured. What passes includes a record created inside the
    /// lambda, the call that the lambda gets as its parameter, and a lambda for ForEach, whose
    /// parameter is not [Later].
    /// </summary>
    [Theory]
    [InlineData("call.Afterwards(() => Use(player.Id));", "player")]
    [InlineData("call.Afterwards(() => Use(Id));", "Id")]
    [InlineData("call.Afterwards(Leave);", "Leave")]
    [InlineData("call.Afterwards(() => call.Plan(null));", "call")]
    [InlineData("var all = new List<Player> { player }; call.Afterwards(() => Use(all.Count));", "all")]
    [InlineData("var both = (1, player); call.Afterwards(() => Use(both.Item1));", "both")]
    [InlineData("var id = player.Id; call.Afterwards(() => Use(id));", null)]
    [InlineData("call.Plan(later => { var found = new Player(); Use(found.Id); later.Plan(null); });", null)]
    [InlineData("Action<Player> act = null; call.Afterwards(() => act(null));", null)]
    [InlineData("new List<int>().ForEach(_ => Use(player.Id));", null)]
    public async Task What_runs_after_a_request_takes_none_of_its_records_along(string body, string? taken)
    {
        var found = await CSharpCompilation
            .Create(
                "Sample",
                [
                    CSharpSyntaxTree.ParseText(
                        $"{Server} class Player : Record {{ void Leave() {{ }} static void Use(int id) {{ }} void Do(Call call, Player player) {{ {body} }} }}"
                    ),
                ],
                [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)],
                new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)
            )
            .WithAnalyzers([new LaterAnalyzer()])
            .GetAnalyzerDiagnosticsAsync();

        Assert.Equal(
            taken is null ? [] : [$"'{taken}' belongs to the request, which is over when this runs: copy what is needed of it before"],
            found.Select(static error => error.GetMessage())
        );
    }
}
