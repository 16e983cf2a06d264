using System.Globalization;
using System.Reflection;
using Tests;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework(typeof(SideBySide))]

namespace Tests;

/// <summary>
/// Several processes play the tests side by side: each goes through all of them and plays those that no other has taken yet. What is taken
/// stands in the folder that <c>./test</c> names; without one, a process plays everything.
/// </summary>
public sealed class SideBySide : XunitTestFramework
{
    private static readonly string? taken = Environment.GetEnvironmentVariable("TESTS_TAKEN");

    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) =>
        taken is null
            ? base.CreateExecutor(assembly)
            : new Executor(new XunitTestAssembly(assembly, configFilePath: null, targetFramework: null));

    private sealed class Executor(IXunitTestAssembly assembly) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(
            IReadOnlyCollection<IXunitTestCase> tests,
            IMessageSink sink,
            ITestFrameworkExecutionOptions options,
            CancellationToken cancelled
        ) => await new Runner().Run(TestAssembly, tests, sink, options, cancelled);
    }

    private sealed class Runner : XunitTestAssemblyRunner
    {
        /// <summary>
        /// What takes long comes first, <c>[Trait("Seconds", "90")]</c>, or one process would still be at it when the others are done.
        /// </summary>
        protected override List<(IXunitTestCollection Collection, List<IXunitTestCase> TestCases)> OrderTestCollections(
            XunitTestAssemblyRunnerContext context
        ) => [.. base.OrderTestCollections(context).OrderByDescending(static group => SecondsOf(group.TestCases[0]))];

        private static int SecondsOf(IXunitTestCase test) =>
            test.Traits.TryGetValue("Seconds", out var seconds) ? int.Parse(seconds.First(), CultureInfo.InvariantCulture) : 0;

        protected override async ValueTask<RunSummary> RunTestCollection(
            XunitTestAssemblyRunnerContext context,
            IXunitTestCollection collection,
            IReadOnlyCollection<IXunitTestCase> tests
        )
        {
            var summary = new RunSummary();
            foreach (var test in tests.Where(Take))
                summary.Aggregate(await base.RunTestCollection(context, collection, [test]));
            return summary;
        }

        private static bool Take(IXunitTestCase test)
        {
            string mark = Path.Combine(taken!, test.UniqueID);
            try
            {
                File.Open(mark, FileMode.CreateNew).Dispose();
                return true;
            }
            catch (IOException) when (File.Exists(mark))
            {
                return false;
            }
        }
    }
}
