using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Art;

/// A place is a bare list of seven numbers: there are many thousands.
sealed class PackedPlaceConverter : JsonConverter<PackedPlace>
{
    public override PackedPlace Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        Span<double> numbers = stackalloc double[7];
        for (int i = 0; i < numbers.Length; i++)
        {
            reader.Read();
            numbers[i] = reader.GetDouble();
        }
        reader.Read();
        return new((int)numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6]);
    }

    public override void Write(Utf8JsonWriter writer, PackedPlace place, JsonSerializerOptions options) =>
        writer.WriteRawValue(
            string.Create(
                CultureInfo.InvariantCulture,
                $"[{place.Part},{Tenths(place.X)},{Tenths(place.Y)},{Tenths(place.Degrees)},{place.ScaleX:0.###},{place.ScaleY:0.###},{place.Opacity:0.##}]"
            ),
            skipInputValidation: true
        );

    /// Without the sign that a tiny negative number would leave on its zero.
    static double Tenths(double number) => Math.Round(number, 1) + 0.0;
}
