namespace Orvane.Core;

/// <summary>Files that tell who the player is: other users of the machine can't read them.</summary>
internal static class PrivateFile
{
    /// <summary>The file has all of the text when this returns; until then it has what it had before.</summary>
    public static void Write(string file, string text)
    {
        string draft = file + ".new";
        WriteThrough(draft, text);
        File.Move(draft, file, overwrite: true);
    }

    private static void WriteThrough(string file, string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(file, options);
        writer.Write(text);
        writer.Flush();
        ((FileStream)writer.BaseStream).Flush(flushToDisk: true);
    }
}
