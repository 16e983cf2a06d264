/*
 * Shows the alliance battle at three points: its main page, the dial that picks an alliance, and
 * the result dialog. The first two samples keep what Show created in a field, and Enter changes
 * that same object, so Show has to come first. SampleInfluence.End brings the event to its end by
 * moving the server clock; the main page does this in Enter, the result dialog already in Show.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.InfluenceBattle;

namespace Orvane.Tools;

/// <summary>The year's great cleaning in its second week, and after its end.</summary>
public sealed class InfluenceSceneManagerSample : ISample
{
    public string Scene => "InfluenceBattle";

    public IReadOnlyList<string> States => ["over"];

    public void Show(Stage stage)
    {
        var menu = SampleGame.OpenHeader();
        SampleWar.Join();
        // The player's alliance and points go in before the page is created and Fill calls
        // ShowOwn, which is given no data of its own. 740 points with 600 last received leave 140
        // in between.
        App.core.playerVO.clan_code = "code_clan_0003";
        (App.core.playerVO.clan_point, App.core.playerVO.clan_last_received_point) = (740, 600);
        page = stage
            .Assets.Template("templates/versus/InfluenceSceneManager")
            .Create<InfluenceSceneManager>(SceneLoader.Instance.mainContentGO);
        menu.SetTitleText("同盟戦", "Alliance Battle");
        menu.ShowReturnButton(static () => { });
        Fill();
    }

    public void Enter(Stage stage, string state)
    {
        // Only the clock differs between the two fills: the same page gets the same 37 and the
        // same rankings again.
        SampleInfluence.End();
        Fill();
    }

    private InfluenceSceneManager page = null!;

    private void Fill()
    {
        page.ShowOwn();
        page.Show(37, InfluencePictureSample.Rankings);
    }
}

/// <summary>The quill before it turns, and what it has decided.</summary>
public sealed class InfluenceSelectedNeedleSpinSample : ISample
{
    public string Scene => "InfluenceSelectedTeam";

    public IReadOnlyList<string> States => ["decided"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.globalMenu.OriginalNotActive();
        dial = stage
            .Assets.Template("templates/versus/InfluenceSelectedNeedleSpin")
            .Create<InfluenceSelectedNeedleSpin>(SceneLoader.Instance.mainContentGO);
        dial.ShowAlliances(MasterVO.Instance.clan_masters);
    }

    public void Enter(Stage stage, string state)
    {
        // The alliance has to be decided before its result can be shown, as ShowResult is not told
        // which one it is.
        dial.Decide("code_clan_0002");
        dial.ShowResult();
    }

    private InfluenceSelectedNeedleSpin dial = null!;
}

/// <summary>What home tells once, after the end.</summary>
public sealed class InfluenceResultSample : ISample
{
    public void Show(Stage stage)
    {
        // Join comes before End, because End reads the dates of the event shown at that moment.
        SampleWar.Join();
        SampleInfluence.End();
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO);
        var dialog = Dialogs.New<InfluenceResult>();
        dialog.ShowAlliance();
        dialog.Show(37, InfluencePictureSample.Rankings);
        DialogManager.Open(dialog);
    }
}

/// <summary>
/// End takes the event's own end and adds a day, so an end at 2026/12/30 03:59:00 sets the clock to
/// 2026/12/31 03:59:00. InfluenceEvent.Shown must not be null when it is called.
/// </summary>
public static class SampleInfluence
{
    /// <summary>The day after the last battle.</summary>
    public static void End() => ServerConfig.Instance.SetServerTime($"{InfluenceEvent.Shown!.endAt.AddDays(1):yyyy/MM/dd HH:mm:ss}");
}
