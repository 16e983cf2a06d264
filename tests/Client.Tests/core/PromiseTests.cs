/*
 * Checks the order in which chained promises run their steps. Begin notes a step's name in told
 * and hands back the promise that the next step waits for, so told shows what has run and when.
 * Resolved promises call on at once, so no test has to wait.
 */
using Orvane.Core;

namespace Client.Tests.core;

public class PromiseTests
{
    private readonly List<string> told = [];

    [Fact]
    public void Each_step_waits_for_the_one_before_and_only_its_first_end_counts()
    {
        var first = new Promise();
        var second = new Promise();
        first.Then(() => Begin("second", second)).Then(() => Begin("third", Promise.Resolved())).Done(() => told.Add("done"));
        first.Resolve();
        // A second Resolve must not run the chain again, just as the later Reject of second must
        // not undo its end.
        first.Resolve();
        Assert.Equal(["second"], told);
        second.Resolve();
        second.Reject(new InvalidOperationException("too late"));
        Assert.Equal(["second", "third", "done"], told);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_failure_skips_to_the_one_who_handles_it(bool isThrown)
    {
        var failure = new InvalidOperationException("no line");
        Promise
            .Resolved()
            .Then(() => isThrown ? throw failure : Promise.Rejected(failure))
            .Then(() => Begin("skipped", Promise.Resolved()))
            .Done(() => told.Add("done"), reason => told.Add(reason.Message));
        Assert.Equal(["no line"], told);
    }

    private Promise Begin(string step, Promise promise)
    {
        told.Add(step);
        return promise;
    }
}
