using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Engine;

// From files to pixels, on any thread.
public sealed partial class AssetStore
{
    /// <summary>Takes the file of a picture that a server has sent, which can be loaded under this name from then on.</summary>
    /// <returns>False when it holds no picture, or one larger than any screen.</returns>
    public bool TryReceive(string name, byte[] file)
    {
        if (received.TryGetValue(name, out byte[]? known) && known.AsSpan().SequenceEqual(file))
            return true;
        using (var codec = SKCodec.Create(new MemoryStream(file)))
            if (!HoldsPicture(codec))
                return false;
        received[name] = file;
        Forget(name);
        pictures.Remove(name);
        return true;
    }

    /// <summary>Larger than any screen and any graphics card allows: no picture, whatever the file says.</summary>
    internal const int LongestSide = 8192;

    /// <param name="Small">In the size in which the window will show it.</param>
    private sealed record Decoded(SKBitmap? Bitmap = null, Slices? Slices = null, Cover? Cover = null, Shrunk.Made? Small = null);

    private readonly ConcurrentDictionary<string, Dictionary<string, Slices>> slices = new();

    /// <summary>Files that no folder has, by the names under which they came.</summary>
    private readonly ConcurrentDictionary<string, byte[]> received = new();

    /// <summary>Without a picture when there is none or when it can't be read: whoever waits for it gets an answer all the same.</summary>
    private Decoded Decode(string path)
    {
        var read = ReadPixels(path);
        if (read is not { Bitmap: { } bitmap, Slices: null or { Fixed: true } } || Atlas.Takes(bitmap))
            return read;
        return read with { Cover = Cover.Of(bitmap), Small = Shrunk.Of(bitmap, UsualShare) };
    }

    private Decoded ReadPixels(string path)
    {
        if (received.TryGetValue(path, out byte[]? bytes))
            return new(Readable(path, () => Decode(SKCodec.Create(new MemoryStream(bytes)))));
        return folders.Find(path, ".png", ".webp") is { } file && Readable(file, () => DecodeFile(file)) is { } decoded ? decoded : new();
    }

    private Decoded DecodeFile(string file) => Decode(SKCodec.Create(file)) is { } bitmap ? new(bitmap, SlicesOf(file)) : new();

    private Slices? SlicesOf(string file)
    {
        string beside = Path.Combine(Path.GetDirectoryName(file)!, "slices.json");
        return slices.GetOrAdd(beside, ReadSlices).GetValueOrDefault(Path.GetFileNameWithoutExtension(file));
    }

    /// <summary>As the beginning of its file tells. Null when it has margins, or when there is no picture.</summary>
    private SKSizeI? SizeOf(string path)
    {
        if (received.ContainsKey(path) || folders.Find(path, ".png", ".webp") is not { } file || SlicesOf(file) is not null)
            return null;
        using var codec = SKCodec.Create(file);
        return HoldsPicture(codec) ? codec.Info.Size : null;
    }

    private static SKBitmap? Decode(SKCodec? file)
    {
        using var codec = file;
        if (!HoldsPicture(codec))
            return null;
        var bitmap = NativeMemory.Bitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return codec.GetPixels(bitmap.Info, bitmap.GetPixels()) is SKCodecResult.Success or SKCodecResult.IncompleteInput ? bitmap : null;
    }

    private static bool HoldsPicture([NotNullWhen(true)] SKCodec? codec) =>
        codec is not null && Math.Max(codec.Info.Width, codec.Info.Height) <= LongestSide;

    private static Dictionary<string, Slices> ReadSlices(string file) =>
        (File.Exists(file) ? Readable(file, () => PictureFile.ReadSlices(File.ReadAllBytes(file))) : null) ?? [];
}
