using System.Text.Json;

namespace Art;

/// <summary>
/// A piece of furniture. Its maker takes the footprint and the height of its row and fills them, so one maker serves a stool and a bench.
/// Front = what stands before whoever is inside. The origin of every piece is the back corner of its footprint.
/// </summary>
internal record FurnitureKind(
    string Code,
    Func<double, double, double, bool, string> Make,
    bool OnWall = false,
    bool Hanging = false,
    Func<double, double, bool, string>? Front = null
)
{
    private readonly JsonElement row = MasterRows.All("garden_object_masters").First(row => row.Text("code") == "code_furniture_" + Code);

    public double Width => row.Number("width");
    public double Depth => row.Number("depth");
    public double Height => row.Number("height");
}
