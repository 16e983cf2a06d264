/*
 * Chooses a palette for one bitmap and gives each pixel its index, all within the constructor. Cut
 * splits the distinct colours into boxes whose means are the first centres; then Assign and Centre
 * take turns, as in k-means, to move the centres to where the colours are. Place 0 is kept for
 * clear pixels throughout, which leaves 255 for the rest. The work grows with the number of
 * distinct colours, not of pixels.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Art;

/// <summary>
/// Reduces a picture to 256 colours. These drawings have few colours and many soft edges between them, so nobody sees it.
/// </summary>
internal sealed class Quantiser
{
    public const int Count = 256;
    private const int Rounds = 4;

    private readonly uint[] colours; // every colour of the picture, premultiplied, as it lies in memory
    /// <summary>
    /// Runs parallel to the colours, as do the indices in nearest.
    /// </summary>
    private readonly double[] weights;
    private readonly float[] centres = new float[Count * 4];

    /// <summary>The palette, premultiplied: red, green, blue, alpha.</summary>
    public byte[] Palette { get; } = new byte[Count * 4];

    /// <summary>One number for each pixel.</summary>
    public byte[] Pixels { get; }

    public Quantiser(SKBitmap bitmap)
    {
        // Reads each pixel as one number, so the bitmap must have four bytes a pixel and no
        // padding between rows.
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var counts = new Dictionary<uint, int>();
        foreach (uint pixel in pixels)
            CollectionsMarshal.GetValueRefOrAddDefault(counts, pixel, out _)++;
        counts.Remove(0); // clear pixels have a place of their own
        // Sorted, so that the same colours are always summed and split in the same order and give
        // the same palette.
        colours = [.. counts.Keys.Order()];
        // A colour of 10000 pixels weighs 100 against 1 for a single pixel.
        weights = [.. colours.Select(colour => Math.Sqrt(counts[colour]))]; // or large areas would take all the places
        Cut();
        var nearest = new byte[colours.Length];
        // Assigns five times but centres only four: the last step must be an assignment, or the
        // indices would belong to centres that have since moved.
        for (int round = 0; round <= Rounds; round++)
        {
            Assign(nearest);
            if (round < Rounds)
                Centre(nearest);
        }
        for (int i = 0; i < Palette.Length; i++)
            Palette[i] = (byte)Math.Round(centres[i]);
        // Clear pixels were taken out of the colours, so they need their own entry here.
        var numbers = new Dictionary<uint, byte>(colours.Length + 1) { [0] = 0 };
        for (int i = 0; i < colours.Length; i++)
            numbers[colours[i]] = nearest[i];
        Pixels = new byte[pixels.Length];
        for (int i = 0; i < pixels.Length; i++)
            Pixels[i] = numbers[pixels[i]];
    }

    /// <summary>Divides the colours into boxes: always the one that varies most, at its middle.</summary>
    private void Cut()
    {
        var boxes = new List<(int[] Members, double Spread, int Channel)> { Box([.. Enumerable.Range(0, colours.Length)]) };
        // One box fewer than the palette has places, because place 0 is taken.
        while (boxes.Count < Count - 1)
        {
            int widest = 0;
            for (int i = 1; i < boxes.Count; i++)
                widest = boxes[i].Spread > boxes[widest].Spread ? i : widest;
            var (members, spread, channel) = boxes[widest];
            // No box varies any more, so each holds a single colour: a picture of few colours
            // keeps them exactly, and the places left over stay zero.
            if (spread <= 0)
                break;
            // The weighted mean lies between the smallest and the largest value, so neither half
            // comes out empty.
            double mean = members.Sum(i => Channel(colours[i], channel) * weights[i]) / members.Sum(i => weights[i]);
            boxes[widest] = Box([.. members.Where(i => Channel(colours[i], channel) <= mean)]);
            boxes.Add(Box([.. members.Where(i => Channel(colours[i], channel) > mean)]));
        }
        for (int box = 0; box < boxes.Count; box++)
        {
            // A wholly clear picture leaves one box without members; its weight of zero skips the
            // division.
            double weight = boxes[box].Members.Sum(i => weights[i]);
            for (int channel = 0; channel < 4 && weight > 0; channel++)
                centres[(box + 1) * 4 + channel] = (float)(boxes[box].Members.Sum(i => Channel(colours[i], channel) * weights[i]) / weight);
        }
    }

    /// <summary>
    /// Spread is the weighted sum of squared distances from the mean, in the channel where it is
    /// largest. Values 0 with weight 1 and 100 with weight 3 give 30000 - 300 * 300 / 4 = 7500. The
    /// small margin keeps rounding errors from passing for variation.
    /// </summary>
    private (int[] Members, double Spread, int Channel) Box(int[] members)
    {
        var (best, along) = (0.0, 0);
        for (int channel = 0; channel < 4; channel++)
        {
            double weight = 0;
            double sum = 0;
            double squares = 0;
            foreach (int i in members)
            {
                double value = Channel(colours[i], channel);
                weight += weights[i];
                sum += value * weights[i];
                squares += value * value * weights[i];
            }
            double spread = weight > 0 ? squares - sum * sum / weight : 0;
            if (spread > best + 1e-6)
                (best, along) = (spread, channel);
        }
        return (members, best, along);
    }

    /// <summary>
    /// Compares squared distances over all four channels, which needs no root to find the least.
    /// The search starts at place 1, so no visible colour falls to the clear one; on a tie the
    /// lower place wins.
    /// </summary>
    private void Assign(byte[] nearest)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            uint colour = colours[i];
            float red = Channel(colour, 0);
            float green = Channel(colour, 1);
            float blue = Channel(colour, 2);
            float alpha = Channel(colour, 3);
            float least = float.MaxValue;
            for (int place = 1; place < Count; place++)
            {
                int at = place * 4;
                float r = centres[at] - red;
                float g = centres[at + 1] - green;
                float b = centres[at + 2] - blue;
                float a = centres[at + 3] - alpha;
                float distance = r * r + g * g + b * b + a * a;
                if (distance < least)
                {
                    least = distance;
                    nearest[i] = (byte)place;
                }
            }
        }
    }

    private void Centre(byte[] nearest)
    {
        // Five numbers for each place: four weighted channel sums, then the weight. A place that
        // no colour chose has weight zero and keeps its old centre.
        var sums = new double[Count * 5];
        for (int i = 0; i < colours.Length; i++)
        {
            int at = nearest[i] * 5;
            for (int channel = 0; channel < 4; channel++)
                sums[at + channel] += Channel(colours[i], channel) * weights[i];
            sums[at + 4] += weights[i];
        }
        for (int place = 1; place < Count; place++)
        {
            for (int channel = 0; channel < 4 && sums[place * 5 + 4] > 0; channel++)
                centres[place * 4 + channel] = (float)(sums[place * 5 + channel] / sums[place * 5 + 4]);
        }
    }

    /// <summary>
    /// Channel 0 is the lowest byte, the first in memory on little-endian machines: 0x80402010 has
    /// red 0x10 and alpha 0x80.
    /// </summary>
    private static byte Channel(uint colour, int channel) => (byte)(colour >> (channel * 8));
}
