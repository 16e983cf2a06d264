/*
 * Checks that a listener on Log.Received gets the text, the kind and the stack of what is logged,
 * including an exception thrown by a timer within a frame.
 */
namespace Engine.Tests.Objects;

public sealed class LogTests : StageTest
{
    [Fact]
    public void Developers_tools_hear_everything_with_its_kind_and_where_a_failure_came_from()
    {
        var heard = new List<(string Text, string Stack, LogKind Kind)>();
        Action<string, string, LogKind> listener = (text, stack, kind) => heard.Add((text, stack, kind));
        Log.Received += listener;
        Log.Trace("chatter that nobody asked for");
        Log.Info("an answer");
        Stage.Timers.NextFrame(Fail);
        Frame();
        Log.Received -= listener;

        // Two entries for three messages: the trace is not passed on.
        Assert.Equal([LogKind.Log, LogKind.Exception], heard.Select(entry => entry.Kind));
        Assert.Contains("out of ink", heard[1].Text);
        Assert.Contains(nameof(Fail), heard[1].Stack);
        // The program's own log tells it too, whoever else listens.
        Expect("out of ink");

        static void Fail() => throw new InvalidOperationException("out of ink");
    }
}
