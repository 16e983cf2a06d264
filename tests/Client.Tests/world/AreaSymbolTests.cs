/*
 * Checks what an event area's symbol on the map says about the time left and what a tap on it
 * does. The clock is moved to a chosen distance from the event's end before the symbol is built,
 * then the label is read and the symbol tapped: an open area runs the entry callback, a closed one
 * answers with a short message.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.world;

public class AreaSymbolTests : GameTest
{
    [Theory]
    [InlineData(2 * 24 + 3, 0, "残り:2日")]
    [InlineData(24 + 5, 7, "残り:29:07")]
    [InlineData(0, 9, "残り:00:09")]
    [InlineData(-1, 0, "開催終了")]
    public void An_events_flag_tells_how_long_it_lasts(int hours, int minutes, string flag)
    {
        SampleGame.LogIn();
        var area = MasterVO.Instance.AreaMasterDic["code_area_event_0001"];
        var end = MasterVO.Instance.EventMasterDic[area.event_code].endAt;
        // The spare 30 seconds keep the rest off a minute's edge: 29 h 7 min 30 s reads 29:07.
        // With -1 hour the clock lands 59 min 30 s past the end.
        Time.Advance((end - App.Now - new TimeSpan(hours, minutes, 30)).TotalSeconds);
        bool isIn = false;
        var symbol = Dialogs.New<WorldAreaSymbol>(SceneLoader.Instance.mainContentGO);
        symbol.Initialize(new AreaVO { area_code = area.code }, () => isIn = true, static _ => { });
        Frame();
        Assert.Equal(flag, Find("OpeningpPeriodText").Get<Engine.Label>()!.Text);

        symbol.OnClick();

        Assert.Equal(area.isOpen, isIn);
        if (!isIn)
            Assert.Equal("開催期間外のエリアです", ShortMessage.instance.Node.GetBelow<Engine.Label>()!.Text);
    }
}
