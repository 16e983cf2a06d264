/*
 * Runs one job chosen by the exact form of the command line: packing the pictures, sketching, or
 * writing a contact sheet. Anything else prints the usage to the error stream and returns 1. Pack
 * hands Tell to the Packer as its progress callback and writes the list of sources only once the
 * run has returned.
 */
using System.Diagnostics;
using Art;

switch (args)
{
    case ["pack"]:
        return Pack(tellsEach: 10);
    case ["pack", "--percent"]:
        return Pack(tellsEach: 1);
    case ["sketch", var what, var target]:
        Sketches.Write(what, target);
        return 0;
    case ["sheet", var name, var file]:
        ContactSheets.Write(name, file);
        return 0;
    default:
        Console.Error.WriteLine("pack               draws what has changed into build/");
        Console.Error.WriteLine($"sheet NAME FILE    shows what was packed: {string.Join(", ", ContactSheets.Names)}");
        Console.Error.WriteLine("sketch WHAT FILE   draws people without packing them; any WHAT tells the choices");
        return 1;
}

static int Pack(int tellsEach)
{
    var watch = Stopwatch.StartNew();
    bool live = !Console.IsOutputRedirected;
    // Asked before the run, so that nothing the packer writes can change the answer.
    bool isFirst = !File.Exists(Path.Combine(Folders.Build, "art.json"));
    int told = 0;
    var packer = new Packer(Folders.Build, Packages.All, Packages.Stamp(), Tell);
    int painted = packer.Run();
    File.WriteAllLines(Path.Combine(Folders.Build, "art.sources"), Packages.Sources());
    Console.WriteLine($"{(live ? "\r" : "")}{painted} packages drawn in {watch.Elapsed.TotalSeconds:0.0} s{"", -70}".TrimEnd());
    return 0;

    // Where nothing can be written over, each tenth of the first time has a line of its own, or each hundredth for the game's window.
    void Tell(int done, int all, string path)
    {
        int percent = done * 100 / all;
        // With steps of 10, a line at 12 % makes the next one due at 22 %. Exchange returns the
        // former value, so of two threads arriving with the same percentage only the first prints.
        if (live)
            Console.Write($"\r{percent} % {path, -90}");
        else if (isFirst && percent >= told + tellsEach && Interlocked.Exchange(ref told, percent) < percent)
            Console.WriteLine($"{percent} % of the pictures are there");
    }
}
