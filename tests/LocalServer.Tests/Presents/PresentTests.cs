namespace LocalServer.Tests.Presents;

public class PresentTests
{
    [Fact]
    public async Task A_present_is_received_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();

        var box = await client.Get("present_boxes?page=1");
        var money = box["receivable_present_boxes"]!.First(present => (string?)present["attach_code"] == "code_item_0000_0001");
        var reward = await client.Post($"present_boxes/{money["id"]}/receive");
        Assert.Equal(money["attach_num"], reward["item"]!["num"]);
        await client.Refused($"present_boxes/{money["id"]}/receive");
        var all = await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 });
        Assert.Equal(box["receivable_present_boxes"]!.Count() - 1, all["reward_items"]!.Count());
        Assert.Empty(all["receivable_present_boxes"]!);
    }
}
