namespace Orvane.Tools;

/// <summary>A duel against a rival's party. It plays by itself.</summary>
public sealed class DuelSample : ISample
{
    /// <summary>Both sides have introduced themselves.</summary>
    public double Seconds => 12;

    public void Show(Stage stage) => ScreenBattle.Begin(SampleBattle.ReadSnapshot("duel"));
}
