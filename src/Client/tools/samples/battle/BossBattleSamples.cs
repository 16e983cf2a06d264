using Orvane.Core;

namespace Orvane.Tools;

/// <summary>One wave of the rows' largest enemies. It plays by itself.</summary>
public abstract class BossBattleSample(string group) : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.Begin();
        var snapshot = SampleBattle.ReadSnapshot("waves");
        SampleBattle.MeetOnly(group, snapshot);
        ScreenBattle.Begin(snapshot);
        BattleAuto.Instance.is_auto = true;
    }
}

/// <summary>As large as they come.</summary>
public sealed class BattleGiantSample() : BossBattleSample("code_enemy_group_0019");

public sealed class BattleTwoBossesSample() : BossBattleSample("code_enemy_group_score_attack_0014_1");

/// <summary>A boss with two small ones.</summary>
public sealed class BattleBossCompanySample() : BossBattleSample("code_enemy_group_score_attack_0022_1");

/// <summary>Only one element wears its barrier down.</summary>
public sealed class BattleBarrierSample() : BossBattleSample("code_enemy_group_hunting_0001_1");
