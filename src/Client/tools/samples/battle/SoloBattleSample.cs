using Orvane.Core;

namespace Orvane.Tools;

/// <summary>A real battle: three waves, the last with a boss. It plays by itself.</summary>
public sealed class SoloBattleSample : ISample
{
    public void Show(Stage stage)
    {
        var battle = ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"));
        battle.SetAICmd(true);
    }
}

/// <summary>Against another player's parties. It can't be commanded.</summary>
public sealed class DuelSample : ISample
{
    public void Show(Stage stage) => ScreenBattle.Begin(SampleBattle.ReadSnapshot("duel"));
}
