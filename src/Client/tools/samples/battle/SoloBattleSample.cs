using Orvane.Core;

namespace Orvane.Tools;

/// <summary>A real battle: three waves, the last with a boss. It plays by itself.</summary>
public sealed class SoloBattleSample : ISample
{
    public void Show(Stage stage)
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("waves"));
        BattleAuto.Instance.is_auto = true;
    }
}
