namespace Orvane.Tools;

/// <summary>A duel against a rival's party. It plays by itself.</summary>
public sealed class DuelSample : ISample
{
    public void Show(Stage stage) => ScreenBattle.Begin(SampleBattle.ReadSnapshot("duel"));
}
