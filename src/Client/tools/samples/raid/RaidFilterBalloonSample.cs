using Scenes.Raid;

namespace Orvane.Tools;

/// <summary>The filter of raids where neither positions nor two of the forces can be chosen; the game's lists leave nothing out.</summary>
public sealed class RaidFilterBalloonSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(stage.Root);
        var balloon = stage.Assets.Template("templates/raid/RaidFilterBalloon").Create<RaidFilterBalloon>(stage.Root);
        balloon.Initialize(static () => { }, null, isAblePositionFilter: false, groupFilterList: [1, 3]);
        balloon.Show();
    }
}
