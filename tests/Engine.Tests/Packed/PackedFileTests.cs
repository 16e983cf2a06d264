/*
 * Writes layers and slices to text, reads them back from its UTF-8 bytes and expects equal values,
 * so a field that only one side knows shows up here.
 */
using System.Text;

namespace Engine.Tests.Packed;

/// <summary>What the drawing program writes is what the engine reads: both are built with these forms.</summary>
public class PackedFileTests
{
    [Fact]
    public void A_place_is_read_as_it_was_written()
    {
        PlaceLayer[] layers =
        [
            new("sky", "_0_sky.png", new(0, 68.75f), new(1184, 117.5f), 12, new(2.5f, -1), null, new(0.8f, 1900), null),
            new("lamp", "_1_lamp.webp", new(-9.25f, -4), new(20, 30), -6, default, new(new(-9, 320), 3, 3200), null, new(0.93f, 620, -52)),
        ];
        // What one layer leaves null or default the other mostly fills in, so both the absent and
        // the present form go through the file.
        Assert.Equal(layers, PlaceFile.Read(Encoding.UTF8.GetBytes(new PlaceFile(layers).Write())).Layers);
    }

    [Fact]
    public void Margins_are_read_as_they_were_written()
    {
        var slices = new Dictionary<string, Slices>
        {
            ["plate"] = new(18, 17, 16, 15, Outset: 10),
            ["coin"] = new(0, 0, 0, 0, Fixed: true),
        };
        Assert.Equal(slices, PictureFile.ReadSlices(Encoding.UTF8.GetBytes(PictureFile.Write(slices))));
    }
}
