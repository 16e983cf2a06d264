/*
 * Spoils answers on purpose and checks what the client is told and what has changed on the server.
 * Faults come from test.Server.Faults, either through Whim, which is given the path of a request,
 * or set beforehand with Plan; other failures come from a route that a test adds to its running
 * server. Say sends one and the same chat message, and the world chat then shows how often it was
 * carried out.
 */
using LocalServer.Requests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Requests;

/// <summary>Whatever goes wrong with an answer, the request can be sent again and is carried out once.</summary>
public class FaultTests
{
    [Theory]
    [InlineData(Fault.HttpError)]
    [InlineData(Fault.Stall)]
    [InlineData(Fault.HalfBody)]
    [InlineData(Fault.WrongLength)]
    [InlineData(Fault.NoStatus)]
    [InlineData(Fault.Rubbish)]
    [InlineData(Fault.DieBefore)]
    [InlineData(Fault.DieAfter)]
    public async Task A_request_that_comes_again_is_carried_out_once(Fault fault)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var patience = new CancellationTokenSource();
        // Set after the login, which it would otherwise hit, and cleared at its first use, so that
        // the second request goes through unspoiled.
        test.Server.Faults.Whim = path =>
        {
            test.Server.Faults.Whim = null;
            // Whoever gets no answer gives up, but not before the server has heard him.
            if (fault == Fault.Stall)
                patience.Cancel();
            return new PlannedFault(path, fault, 500);
        };
        // Expect stands inside because a fault may show as a broken request or only as an answer
        // that is no success. Whether or not this first try was carried out, one message must be
        // there after the second.
        await Assert.ThrowsAnyAsync<Exception>(async () => (await Say(client, patience.Token)).Expect());
        (await Say(client)).Expect();
        Assert.Single((await client.Get("messages"))["world"]!);
    }

    [Theory]
    [InlineData(AnswerStatus.Refused)]
    [InlineData(AnswerStatus.StaleLogin)]
    [InlineData(AnswerStatus.Maintenance)]
    [InlineData(AnswerStatus.Banned)]
    public async Task A_refusal_says_why_and_changes_nothing(AnswerStatus status)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        test.Server.Faults.Plan(new PlannedFault("messages", Fault.Refuse, (int)status, "本日は休館です。"));
        var answer = await Say(client);
        Assert.Equal((status, "本日は休館です。"), (answer.Status, answer.Message));
        Assert.Empty((await client.Get("messages"))["world"]!);
    }

    [Theory]
    [InlineData(false, "何も変わっていません")]
    [InlineData(true, "今の様子がわかります")]
    public async Task Whoever_hears_of_a_failure_is_told_whether_anything_has_changed(bool isLate, string told)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The name is changed before the failure in both cases. An exception in the handler itself
        // undoes the change; one in what runs afterwards comes too late, so the new name stays and
        // the client is told something else.
        test.Server.Routes.Post("fail", call =>
        {
            call.Player.Name = "変わりました";
            return isLate ? Later(call) : throw new InvalidOperationException();
        });

        Assert.Contains(told, await client.Refused("fail"));
        Assert.Equal(isLate, await test.Act(client, static call => call.Player.Name == "変わりました"));

        static object? Later(Call call)
        {
            call.Afterwards(static _ => throw new InvalidOperationException());
            return null;
        }
    }

    [Fact]
    public async Task What_follows_a_change_begins_also_after_something_that_fails()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var begun = new TaskCompletionSource();
        test.Server.Routes.Post("fail", call =>
        {
            call.Afterwards(static _ => throw new InvalidOperationException());
            call.Afterwards(_ =>
            {
                begun.SetResult();
                return Task.CompletedTask;
            });
            return null;
        });

        await client.Refused("fail");
        // Looked at without waiting: the second step must have run, in spite of the first one's
        // failure, by the time the client hears of it.
        Assert.True(begun.Task.IsCompleted);
    }

    /// <summary>
    /// The fixed key makes two calls within a test the same request to the server. With a key for
    /// each call they would be two messages.
    /// </summary>
    private static Task<TestAnswer> Say(TestClient client, CancellationToken patience = default) =>
        client.Send(
            HttpMethod.Post,
            "messages",
            JObject.FromObject(new { message = new { content = "一度だけ", kind = (int)ChatChannel.World } }),
            "the same request",
            patience
        );
}
