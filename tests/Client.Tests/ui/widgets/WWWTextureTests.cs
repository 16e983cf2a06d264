/*
 * Loads pictures over HTTP from a listener in the same process and checks what the banner shows
 * and which callback it calls. Serve answers by path: a picture, a 404, no answer, or for other
 * paths bytes that are no picture. Load runs the routine frame by frame until it is done, and the
 * callbacks note their order in told.
 */
using System.Net;
using Engine;
using LocalServer.Tests;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

public sealed class WWWTextureTests : GameTest
{
    private readonly HeldPort port = new();
    private readonly HttpListener server = new();
    private readonly string address;
    private readonly WWWTexture banner;
    private readonly Image image;
    private readonly List<string> told = [];

    public WWWTextureTests()
    {
        address = $"http://localhost:{port.Number}/";
        server.Prefixes.Add(address);
        server.Start();
        // Not awaited: the loop answers beside the test until the server is closed.
        _ = Serve(SomePicture());
        var node = new Node("Banner");
        image = node.Add<Image>();
        banner = node.Add<WWWTexture>();
    }

    private static byte[] SomePicture()
    {
        string file = Path.GetTempFileName();
        using (var display = new PictureDisplay(8, 8))
            display.Save(file);
        byte[] picture = File.ReadAllBytes(file);
        File.Delete(file);
        return picture;
    }

    private async Task Serve(byte[] picture)
    {
        while (true)
        {
            var asked = await server.GetContextAsync();
            // The request is left open without an answer while the loop goes on to the next.
            if (asked.Request.Url!.AbsolutePath == "/silent")
                continue;
            asked.Response.StatusCode = asked.Request.Url!.AbsolutePath == "/missing" ? 404 : 200;
            await asked.Response.OutputStream.WriteAsync(asked.Request.Url.AbsolutePath == "/picture" ? picture : "nothing"u8.ToArray());
            asked.Response.Close();
        }
    }

    /// <param name="step">Seconds of the game's time for each frame. It stands still for those that are answered: a busy machine loses none.</param>
    private void Load(string path, double step = 0)
    {
        var loading = banner.StartRoutine(banner.SetTexture(address + path, () => told.Add("done"), () => told.Add("error")));
        while (!loading.IsDone)
        {
            // Real time has to pass too, because the answer comes from outside the game's clock.
            Thread.Sleep(1);
            Frame(step);
        }
    }

    protected override void Leave()
    {
        // The listener goes first, as it still uses the port's number.
        server.Close();
        port.Dispose();
    }

    [Fact]
    public void Pictures_come_once_and_what_is_missing_is_told()
    {
        Load("picture");
        var shown = image.Picture;
        Assert.NotNull(shown);
        Load("missing");
        Assert.Null(image.Picture);
        // Answered with 200, so it counts as done although the bytes give no picture.
        Load("rubbish");
        Assert.Null(image.Picture);
        Assert.Equal(["done", "error", "done"], told);
        server.Stop();
        // With the server stopped, the same picture object must come from what was kept, and
        // neither callback is called.
        Load("picture");
        Assert.Same(shown, image.Picture);
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void Nobody_waits_for_ever_for_one_that_does_not_answer()
    {
        // Half a second of game time per frame makes the wait run out quickly. Giving up counts as
        // done, not as an error.
        Load("silent", step: 0.5);
        Assert.Null(image.Picture);
        Assert.Equal(["done"], told);
    }
}
