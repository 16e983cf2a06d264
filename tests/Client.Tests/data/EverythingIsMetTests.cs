using System.Text.Json;
using Orvane.VO;

namespace Client.Tests.data;

/// <summary>What players can only come to through rows of the server. What nobody meets is as good as missing.</summary>
public class EverythingIsMetTests
{
    [Fact]
    public void Every_title_is_given_for_something()
    {
        var given = Directory
            .EnumerateFiles(Path.Combine(TestWorld.Repository, "content", "master"))
            .Concat(Directory.EnumerateFiles(Path.Combine(TestWorld.Repository, "content", "server")))
            .Where(static file => file.EndsWith(".json", StringComparison.Ordinal) && Path.GetFileName(file) != "item_masters.json")
            .Select(File.ReadAllText)
            .ToList();
        using var world = TestWorld.WithSamples();
        var store = MasterVO.Instance;
        Assert.Empty(
            store
                .title_masters.Where(title =>
                    store.item_masters.Find(item => item.kind_code == title.code) is not { } item
                    || !given.Exists(rows => rows.Contains($"\"item_code\": \"{item.code}\""))
                )
                .Select(static title => title.name)
        );
        Assert.Contains(store.title_masters, static title => title.expiredAt < DateTime.MaxValue);
    }

    [Fact]
    public void Every_title_has_a_frame_of_its_own()
    {
        using var world = TestWorld.WithSamples();
        var titles = MasterVO.Instance.title_masters;
        Assert.Equal(titles.Count, titles.Select(static title => title.image_name).Distinct().Count());
    }

    [Fact]
    public void Home_has_a_banner_for_every_way_that_one_can_lead()
    {
        using var rows = JsonDocument.Parse(
            File.ReadAllBytes(Path.Combine(TestWorld.Repository, "content", "server", "home_banner_masters.json"))
        );
        var used = rows.RootElement.EnumerateArray().Select(static row => (HomeBannerVO.FUNCTION)row.GetProperty("function").GetInt32());
        Assert.Empty(Enum.GetValues<HomeBannerVO.FUNCTION>().Except(used));
    }
}
