/*
 * Runs a Packer over a temporary folder and checks how many packages it reports as painted. Runs
 * within a test share the folder, so each builds on what the one before has left there; xUnit
 * creates the class anew for every test, which keeps tests apart.
 */
namespace Art.Tests.Packing;

public sealed class PackerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void Only_what_has_changed_is_painted_again()
    {
        Assert.Equal(2, Pack("first", Plate("a", "red"), Plate("b", "red")));
        Assert.Equal(0, Pack("first", Plate("a", "red"), Plate("b", "red")));
        // A new stamp alone paints nothing as long as the drafts are the same.
        Assert.Equal(0, Pack("other stamp", Plate("a", "red"), Plate("b", "red")));
        Assert.Equal(1, Pack("third", Plate("a", "red"), Plate("b", "blue")));
    }

    [Fact]
    public void The_same_stamp_does_not_even_draw()
    {
        Pack("same", Plate("a", "red"));
        // The draft would throw if it were asked for, so passing proves that it wasn't.
        Assert.Equal(0, Pack("same", new Package("a", () => throw new InvalidOperationException("drawn"))));
    }

    [Fact]
    public void A_lost_file_is_painted_again_and_an_old_package_is_removed()
    {
        Pack("same", Plate("a", "red"), Plate("b", "red"));
        File.Delete(Directory.GetFiles(folder, "a.*")[0]);
        Assert.Equal(1, Pack("same", Plate("a", "red"), Plate("b", "red")));
        Pack("next", Plate("a", "red"));
        Assert.Empty(Directory.GetFiles(folder, "b.*"));
    }

    [Fact]
    public void A_run_that_was_cut_short_is_done_again()
    {
        Assert.ThrowsAny<Exception>(() => Pack("same", Plate("a", "red"), new Package("b", () => throw new IOException("no room"))));
        // Both count again, though "a" came before the package that failed: the broken run must
        // not pass for a finished one under its stamp.
        Assert.Equal(2, Pack("same", Plate("a", "red"), Plate("b", "red")));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    int Pack(string stamp, params Package[] packages) => new Packer(folder, packages, stamp).Run();

    static Package Plate(string path, string colour) =>
        new(path, () => Drafts.Picture(8, 8, Clip("M0,0 H8 V4 H0Z", Rectangle(0, 0, 8, 8, 0, colour))));
}
