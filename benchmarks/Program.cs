using System.Diagnostics;
using Benchmarks;

if (args is ["bare-window"])
    return BareWindow.Show();

// ./bench [NAME [ARGUMENT...]]: prints figures, one a line: NAME VALUE UNIT
var known = typeof(IBenchmark)
    .Assembly.GetTypes()
    .Where(type => type is { IsAbstract: false, IsInterface: false } && type.IsAssignableTo(typeof(IBenchmark)))
    .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
    .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal)
    .ToList();

if (args.Length == 0)
    return MeasureAll();

var chosen = known.Where(benchmark => benchmark.Name == args[0]).ToList();
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"Nothing is called '{args[0]}'. There are: {string.Join(", ", known.Select(benchmark => benchmark.Name))}");
    return 1;
}

foreach (var benchmark in chosen)
foreach (var figure in benchmark.Measure([.. args.Skip(1)]))
    Console.WriteLine(FormattableString.Invariant($"{figure.Name} {figure.Value:0.###} {figure.Unit}"));
return 0;

// Each in a process of its own: what one leaves behind would change the next one's figures.
int MeasureAll()
{
    int failed = 0;
    foreach (var benchmark in known.Where(benchmark => !benchmark.OnlyByName))
    {
        using var process = Process.Start(Environment.ProcessPath!, benchmark.Name);
        process.WaitForExit();
        failed |= process.ExitCode;
    }
    return failed;
}
