using LocalServer.Masters;

namespace LocalServer.Pages;

/// <summary>What home announces. Pictures and pages are the server's own.</summary>
public static class HomeBanners
{
    public static IEnumerable<object> Of(World world) =>
        world
            .Masters.All("home_banner_masters")
            .Select(row => new
            {
                Name = row.Text("name"),
                ImageName = $"asset_bundles/Android/texture2d/home_banner/{row.Text("image_name")}.png",
                SiteUrl = row.Text("site_url") is { Length: > 0 } page ? world.Address + page : "",
                SiteUrlParams = "",
                Address = row.Text("address"),
                SortOrder = 0,
                Position = row.Number("position"),
                Function = row.Number("function"),
                BeginningAt = row.Time("beginning_at"),
                EndAt = row.Time("end_at"),
            });
}
