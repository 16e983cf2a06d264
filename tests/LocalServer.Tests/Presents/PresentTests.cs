using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Presents;

public class PresentTests
{
    [Fact]
    public async Task There_is_a_stamp_for_each_day_and_its_present_comes_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var first = (await client.Get("users/login_bonus"))["login_bonuses"]!;
        Assert.Contains(first, bonus => (string?)bonus["login_bonus_code"] == "code_login_bonus_0001" && (int)bonus["day"]! == 1);
        Assert.Empty((await client.Get("users/login_bonus"))["login_bonuses"]!);
        test.Time.Advance(24 * 3600);
        Assert.All((await client.Get("users/login_bonus"))["login_bonuses"]!, bonus => Assert.Equal(2, (int)bonus["day"]!));

        var box = await client.Get("present_boxes?page=1");
        var money = box["receivable_present_boxes"]!.First(present => (string?)present["attach_code"] == "code_item_0000_0001");
        var reward = await client.Post($"present_boxes/{money["id"]}/receive");
        Assert.Equal(money["attach_num"], reward["item"]!["num"]);
        await client.Refused($"present_boxes/{money["id"]}/receive");
        var all = await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 });
        Assert.Equal(box["receivable_present_boxes"]!.Count() - 1, all["reward_items"]!.Count());
        Assert.Empty(all["receivable_present_boxes"]!);
    }

    [Fact]
    public async Task Whoever_was_long_away_finds_his_seat_kept()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        test.Time.Advance(15 * 24 * 3600);
        await client.LogIn("device");
        var bonuses = (await client.Get("users/login_bonus"))["login_bonuses"]!;
        Assert.Contains(bonuses, bonus => (string?)bonus["login_bonus_code"] == "code_login_bonus_0003");
        var subjects = (await client.Get("present_boxes"))["receivable_present_boxes"]!.Select(present => (string?)present["subject"]);
        Assert.Contains("ユズリ「お席のこと」", subjects);
    }
}
