/*
 * Turns bitmaps into the bytes of a PNG or WebP file, mostly with the extension that fits them.
 * Where two forms compete, both are encoded in full and the shorter wins, PNG on a tie. For few
 * colours a Quantiser first picks palette and indices; the indexed PNG is then put together here
 * chunk by chunk, and the WebP is made from a bitmap repainted with the same palette, so both show
 * the same colours.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using SkiaSharp;

namespace Art;

/// <summary>Pixels as files.</summary>
internal static class Encoder
{
    private static readonly uint[] Checks = [.. Enumerable.Range(0, 256).Select(Check)];

    /// <summary>Without any loss, in whichever form is smaller.</summary>
    public static (string Extension, byte[] Content) Smallest(SKBitmap bitmap)
    {
        byte[] png = Png(bitmap);
        byte[]? webp = Webp(bitmap);
        return webp != null && webp.Length < png.Length ? (".webp", webp) : (".png", png);
    }

    /// <summary>With 256 colours, in whichever form is smaller.</summary>
    public static (string Extension, byte[] Content) SmallestOfFew(SKBitmap bitmap)
    {
        var quantiser = new Quantiser(bitmap);
        byte[] png = SmallPng(bitmap, quantiser);
        using var reduced = new SKBitmap(bitmap.Info);
        var pixels = reduced.GetPixelSpan();
        // Palette entries are premultiplied like the bitmap itself, so four bytes go over
        // unchanged: index 5 copies bytes 20 to 23.
        for (int i = 0; i < quantiser.Pixels.Length; i++)
            quantiser.Palette.AsSpan(quantiser.Pixels[i] * 4, 4).CopyTo(pixels[(i * 4)..]);
        byte[]? webp = Webp(reduced);
        return webp != null && webp.Length < png.Length ? (".webp", webp) : (".png", png);
    }

    /// <summary>Without what the eye does not see.</summary>
    public static (string Extension, byte[] Content) Seen(SKBitmap bitmap)
    {
        using var pixels = bitmap.PeekPixels();
        using var data = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 82));
        return (".webp", data!.ToArray());
    }

    public static byte[] PngOfFew(SKBitmap bitmap) => SmallPng(bitmap, new Quantiser(bitmap));

    /// <summary>
    /// Null when the encoder gives up, for instance because a side exceeds the 16383 pixels WebP
    /// allows; the callers then keep the PNG. For lossless WebP the 60 sets effort, not quality.
    /// </summary>
    private static byte[]? Webp(SKBitmap bitmap)
    {
        using var pixels = bitmap.PeekPixels();
        using var data = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 60));
        return data?.ToArray();
    }

    public static byte[] Png(SKBitmap bitmap)
    {
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>With a palette: a third of the size.</summary>
    private static byte[] SmallPng(SKBitmap bitmap, Quantiser quantiser)
    {
        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]);
        // The last three bytes stay zero: deflate, the standard filters, no interlacing.
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, bitmap.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), bitmap.Height);
        header[8] = 8; // bits for each pixel
        header[9] = 3; // numbers of a palette
        Chunk(file, "IHDR", header);
        var colours = new byte[Quantiser.Count * 3];
        var alphas = new byte[Quantiser.Count];
        for (int i = 0; i < Quantiser.Count; i++)
        {
            // PNG wants colours that are not premultiplied, so each is divided by its alpha,
            // rounded: 64 at alpha 128 becomes (16320 + 64) / 128 = 128. Clear entries stay black,
            // which also avoids dividing by zero.
            int alpha = alphas[i] = quantiser.Palette[i * 4 + 3];
            for (int channel = 0; channel < 3 && alpha > 0; channel++)
                colours[i * 3 + channel] = (byte)Math.Min(255, (quantiser.Palette[i * 4 + channel] * 255 + alpha / 2) / alpha);
        }
        // The format demands this order: palette, its alphas, then pixels.
        Chunk(file, "PLTE", colours);
        Chunk(file, "tRNS", alphas);
        Chunk(file, "IDAT", Squeezed(quantiser.Pixels, bitmap.Width));
        Chunk(file, "IEND", []);
        return file.ToArray();
    }

    private static byte[] Squeezed(byte[] pixels, int width)
    {
        using var data = new MemoryStream();
        // The inner block closes the stream before the bytes are taken, or the end of the
        // compressed data would be missing.
        using (var squeeze = new ZLibStream(data, CompressionLevel.SmallestSize))
        {
            for (int row = 0; row < pixels.Length; row += width)
            {
                squeeze.WriteByte(0); // rows are stored as they are
                squeeze.Write(pixels, row, width);
            }
        }
        return data.ToArray();
    }

    private static void Chunk(MemoryStream file, string name, byte[] data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        // The length counts the data alone, but the checksum covers the name too.
        byte[] body = [.. Encoding.ASCII.GetBytes(name), .. data];
        file.Write(body);
        uint check = ~body.Aggregate(~0u, (sum, value) => Checks[(byte)(sum ^ value)] ^ (sum >> 8));
        BinaryPrimitives.WriteUInt32BigEndian(number, check);
        file.Write(number);
    }

    /// <summary>
    /// One entry of the CRC-32 table, lowest bit first: 128 is halved seven times to 1, and the
    /// eighth step turns that into 0xEDB88320.
    /// </summary>
    private static uint Check(int value)
    {
        uint check = (uint)value;
        for (int bit = 0; bit < 8; bit++)
            check = (check & 1) != 0 ? 0xEDB88320 ^ (check >> 1) : check >> 1;
        return check;
    }
}
