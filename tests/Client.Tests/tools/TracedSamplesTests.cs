using Orvane.Tools;

namespace Client.Tests.tools;

public sealed class TracedSamplesTests : GameTest
{
    /// <summary>Developers find by such lines where a screen has got to; players never see them.</summary>
    [Theory]
    [InlineData(nameof(InfluenceResultSample), "クランランキング：")]
    [InlineData(nameof(EventPageSample), "Event BGAnimation: Loop_0")]
    [InlineData(nameof(GardenSample), "Reserved")]
    public void Whoever_traces_a_screen_hears_what_it_does(string name, string line)
    {
        var heard = new List<string>();
        using var trace = new Trace(heard);
        PictureTaker.Samples.Single(sample => sample.GetType().Name == name).Show(Stage);
        PlayUntil(() => heard.Exists(text => text.Contains(line)), line);
    }
}
