/*
 * Shows the sample boss page and drops the current enemy's HP to zero at one stroke. One frame
 * later the damage number must show what was left and the old figure must still stand; only
 * afterwards may another sheet take its place.
 */
using Engine;
using Orvane.Tools;
using Orvane.VO;
using Scenes.WorldBoss;

namespace Client.Tests.worldboss;

public class WorldBossAreaSymbolTests : GameTest
{
    [Fact]
    public void The_blow_that_fells_a_beast_is_seen_before_the_next_one_stands_there()
    {
        new WorldBossInfoScreenSample().Show(Stage);
        PlayUntil(() => Stage.Root.GetBelow<WorldBossInfoScreen>() != null, "the boss");
        Play(1.5);
        var place = Stage.Root.GetBelow<WorldBossInfoScreen>()!.Node.GetBelow<WorldBossAreaSymbol>()!.Node;
        var fallen = Beast();
        var enemy = MasterVO.Instance.world_boss_masters[0].GetCurrentBossEnemyMaster!;
        // Taken before UpdateHp(0), because the size of the blow is the HP that was left.
        string last = $"{enemy.currentHp:#,0}";
        enemy.UpdateHp(0);
        Frame();
        Assert.Equal(last, place.Find("DamageNum", hiddenToo: false)!.Get<Label>()!.Text);
        Assert.Same(fallen, Beast());
        PlayUntil(() => Beast() != fallen, "the next one");

        FigureSheet? Beast() => place.GetBelow<Figure>()!.Sheet;
    }
}
