/*
 * Sends samples to Debugger as soon as the component starts: lists, arrays of one to three
 * dimensions, a dictionary and plain values. It keeps no state and checks nothing, so the result
 * has to be judged by reading the log.
 */
using System.Numerics;
using Orvane.Util;

namespace Orvane.LocalDebug;

/// <summary>Writes samples of everything that <see cref="Debugger"/> can write.</summary>
public sealed class Test : Component
{
    protected override void OnStarted()
    {
        Debugger.Array<string>(["one", "two", "three", "four", "five"]);
        Debugger.Array<int>([1, 2, 3, 5, 8]);
        Debugger.Array<float>([0.5f, 1.25f, 2, 3.75f, 5.5f]);
        Debugger.Array2D(
            new[,]
            {
                { "dog", "cat" },
                { "day", "night" },
                { "white", "black" },
                { "happy", "sad" },
                { "peace", "war" },
            }
        );
        // Of the 3 × 5 × 4 = 60 cells all but three stay zero. The 2 lies at the end of the third
        // dimension and the 3 at the end of the first two, so mixed-up dimensions would show.
        var cells = new int[3, 5, 4];
        (cells[0, 0, 0], cells[1, 2, 3], cells[2, 4, 1]) = (1, 2, 3);
        Debugger.Array3D(cells);
        Debugger.List<string>(["First word", "Second word", "Third word", "Fourth word", "Fifth word"]);
        Debugger.List<Vector3>([
            -Vector3.UnitZ,
            -Vector3.UnitY,
            Vector3.UnitZ,
            -Vector3.UnitX,
            Vector3.One,
            Vector3.UnitX,
            Vector3.UnitY,
            Vector3.Zero,
        ]);
        Debugger.Dictionary(
            new Dictionary<int, string>
            {
                [0] = "zero",
                [1] = "one",
                [2] = "two",
                [3] = "three",
                [4] = "four",
            }
        );
        Debugger.QuickLog("ABCDEFGHIJKL");
        Debugger.QuickLog(3314);
        Debugger.Log(" ", "This", "is", "an", "example");
    }
}
