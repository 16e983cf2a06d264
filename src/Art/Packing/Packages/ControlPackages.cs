using System.Text;
using System.Text.Json;

namespace Art;

/// <summary>The controls of single screens, and one list of the margins at which they stretch.</summary>
internal static class ControlPackages
{
    private const string Folder = "pictures/controls/";

    /// <summary>In the picture's units, counted from its edge.</summary>
    private sealed record Slices(int Width, int Height, int Left, int Top, int Right, int Bottom, int Outset, bool Fixed);

    private static readonly JsonSerializerOptions Format = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public static IEnumerable<Package> All() =>
        ControlPictures
            .All()
            .Select(control => new Package(Folder + control.Name, () => Draw(control)))
            .Append(new(Folder + "slices", Margins));

    private static Draft Draw(ControlPicture control) =>
        Drafts.Picture(control.Width, control.Height, control.Draw(control.Width, control.Height), control.Outset);

    private static Draft Margins()
    {
        var slices = ControlPictures.All().ToDictionary(control => control.Name, Measure);
        string text = JsonSerializer.Serialize(slices, Format);
        return new(text, () => [(".json", Encoding.UTF8.GetBytes(text))]);
    }

    private static Slices Measure(ControlPicture control) =>
        new(
            control.Width + control.Outset * 2,
            control.Height + control.Outset * 2,
            control.Side + control.Outset,
            control.Top + control.Outset,
            control.Side + control.Outset,
            control.Bottom + control.Outset,
            control.Outset,
            control.Fixed
        );
}
