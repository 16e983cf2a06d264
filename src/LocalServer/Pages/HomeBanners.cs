/*
 * Turns the rows of two master tables into the objects that clients read: banners by Of, notices
 * in windows by NoticesOf. Both take their picture's path from Picture and are read from the
 * tables only when the result is enumerated.
 */
using LocalServer.Masters;

namespace LocalServer.Pages;

/// <summary>What home announces, in its corners and in windows of their own. Pictures and pages are the server's own.</summary>
public static class HomeBanners
{
    /// <summary>
    /// Rows outside their period are not left out; both times go along with each. A site_url such
    /// as "/help" gets the server's address in front, while an empty one stays empty rather than
    /// becoming a link to the front page.
    /// </summary>
    public static IEnumerable<object> Of(World world) =>
        world
            .Masters.All("home_banner_masters")
            .Select(row => new
            {
                Name = row.Text("name"),
                ImageName = Picture("home_banner", row),
                SiteUrl = row.Text("site_url") is { Length: > 0 } page ? world.Address + page : "",
                SiteUrlParams = "",
                Address = row.Text("address"),
                SortOrder = 0,
                Position = row.Number("position"),
                Function = row.Number("function"),
                BeginningAt = row.Time("beginning_at"),
                EndAt = row.Time("end_at"),
            });

    public static IEnumerable<object> NoticesOf(World world) =>
        world
            .Masters.All("home_information_masters")
            .Select(row => new
            {
                Id = row.Number("id"),
                Name = row.Text("name"),
                ImageName = Picture("home_information", row),
                IsDisplayDaily = row.Flag("is_display_daily"),
                BeginningAt = row.Time("beginning_at"),
                EndAt = row.Time("end_at"),
            });

    /// <summary>
    /// An image_name "spring" in the folder home_banner gives
    /// asset_bundles/Android/texture2d/home_banner/spring.png.
    /// </summary>
    private static string Picture(string folder, Row row) => $"asset_bundles/Android/texture2d/{folder}/{row.Text("image_name")}.png";
}
