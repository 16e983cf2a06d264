namespace Orvane.Tools;

/// <summary>A fight that goes on for ever, with all that a battle shows. <c>./play --show Battle</c> plays it in the window.</summary>
public sealed class BattleSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Battle").Create();
}
