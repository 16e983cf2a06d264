using System.Security.Cryptography;
using Microsoft.AspNetCore.Http;

namespace LocalServer.Packages;

/// <summary>
/// The pictures, figures and sounds of the game, for clients on other machines: <c>packages.json</c> lists them with size and hash, <c>size.csv</c>
/// with their sizes alone, and each can be had by its name, also in parts.
/// </summary>
/// <param name="gameFolder">Where <c>content</c> and <c>build</c> lie.</param>
public sealed class PackageShelf(string gameFolder)
{
    public static bool Serves(HttpRequest request) => request.Path.StartsWithSegments(address);

    public async Task Answer(HttpContext context)
    {
        string name = context.Request.Path.Value![address.Length..].TrimStart('/');
        if (name == "packages.json")
            await context.Response.WriteAsJsonAsync(list.Value);
        else if (name == "size.csv")
            await context.Response.WriteAsync(string.Join('\n', list.Value.Select(static package => $"{package.name},{package.size}")));
        // Only what is listed can be had: a name is no path.
        else if (list.Value.Any(package => package.name == name))
            await Results.File(PathOf(name), enableRangeProcessing: true).ExecuteAsync(context);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private const string address = "/asset_bundles/Android";

    /// <summary>What clients ask for by a word, and the names that it stands for. Who only tells stories is drawn as a fighter.</summary>
    private static readonly (string Label, string Names)[] labels =
    [
        ("texture memorialstory", "texture2d/memorialstory"),
        ("gameobject char_chip", "gameobject/char_chip/"),
        ("gameobject bgm", "sound/music/"),
        ("preload face_scene unit_pic_01", "gameobject/face_scene/unit_pic_31"),
        ("preload face_scene unit_pic_02", "gameobject/face_scene/unit_pic_32"),
        ("preload face_scene unit_pic_03", "gameobject/face_scene/unit_pic_33"),
        ("preload face_scene unit_pic_04", "gameobject/face_scene/unit_pic_34"),
        ("preload face_scene enemy_boss_01", "gameobject/face_scene/enemy_"),
        ("gameobject title_bg", "places/title"),
    ];

    private static readonly string[] folders = ["build/pictures", "build/figures", "build", "content"];
    private static readonly string[] kinds = ["texture2d", "gameobject", "places", "sound"];

    private readonly Lazy<List<Package>> list = new(() => Find(gameFolder));

    private sealed record Package(string name, long size, string hash, string[] labels);

    private static List<Package> Find(string gameFolder) =>
        [
            .. from folder in folders
            from kind in kinds
            let root = Path.Combine(gameFolder, folder)
            where Directory.Exists(Path.Combine(root, kind))
            from file in Directory.EnumerateFiles(Path.Combine(root, kind), "*", SearchOption.AllDirectories).AsParallel()
            select Describe(root, file),
        ];

    private static Package Describe(string root, string file)
    {
        string name = Path.GetRelativePath(root, file).Replace('\\', '/');
        using var stream = File.OpenRead(file);
        return new(
            name,
            stream.Length,
            Convert.ToHexStringLower(SHA256.HashData(stream)),
            [.. labels.Where(label => name.StartsWith(label.Names, StringComparison.Ordinal)).Select(label => label.Label)]
        );
    }

    private string PathOf(string name) => folders.Select(folder => Path.Combine(gameFolder, folder, name)).First(File.Exists);
}
