/*
 * Turns a bitmap into the bytes of a file, either as PNG or as the smaller of PNG and lossless
 * WebP.
 */
using SkiaSharp;

namespace Art;

/// Pixels as files, without loss.
static class Encoder
{
    public static byte[] Png(SKBitmap bitmap)
    {
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// Whichever of the two forms is smaller.
    public static (string Extension, byte[] Content) Smallest(SKBitmap bitmap)
    {
        byte[] png = Png(bitmap);
        using var pixels = bitmap.PeekPixels();
        using var data = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 60));
        // PNG wins a tie and also stands in when the WebP encoder returns null.
        return data != null && data.Size < png.Length ? (".webp", data.ToArray()) : (".png", png);
    }
}
