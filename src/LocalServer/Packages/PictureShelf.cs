using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace LocalServer.Packages;

/// <summary>Pictures that clients fetch one by one, by an address that follows from the rows: the banners and titles of gachas.</summary>
/// <param name="gameFolder">Where <c>content</c> and <c>build</c> lie.</param>
public sealed partial class PictureShelf(string gameFolder)
{
    public static bool Serves(HttpRequest request) => request.Path.StartsWithSegments("/images");

    public async Task Answer(HttpContext context)
    {
        var name = context.Request.Path.Value![1..];
        var file = Path.Combine(gameFolder, "build", "pictures", name);
        // Without dots and with single steps down a name can't lead anywhere else.
        if (Name().IsMatch(name) && File.Exists(file))
            await Results.File(file, "image/png").ExecuteAsync(context);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    [GeneratedRegex(@"^images(/[a-z0-9_]+)+\.png\z")]
    private static partial Regex Name();
}
