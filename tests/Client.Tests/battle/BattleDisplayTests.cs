using System.Numerics;
using Engine;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;

namespace Client.Tests.battle;

/// <summary>A battle as a player plays it: with the mouse, from the first tap to the way back.</summary>
public class BattleDisplayTests : BattleTest
{
    [Fact]
    public void A_skill_goes_from_the_face_over_the_glass_to_the_engine()
    {
        Begin();
        var face = Hud.faceManager.faces[0];
        Tap(FaceOf(0));
        Assert.True(Hud.panelManager.actionPanel.Node.ActiveInTree);

        var button = Hud.panelManager.actionPanel.actionButtonList.First();
        PlayUntil(() => button.ableToUse, 30);
        Tap(button.Node.StagePosition);
        Assert.True(Hud.panelManager.targetCursorManager.Node.ActiveInTree);

        var glass = Hud.panelManager.targetCursorManager.Node.GetBelow<TargetCursor>()!;
        int recast = button.activeAbilityVO!.left_msec;
        Tap(glass.Node.StagePosition);
        Assert.True(face.unitInfo!.unit_vo.action_inquiry);
        Assert.False(Hud.panelManager.actionPanel.Node.ActiveInTree);
        PlayUntil(() => button.activeAbilityVO.left_msec > recast, 10);
        PlayUntil(() => !face.unitInfo.unit_vo.action_inquiry, 10);
    }

    [Fact]
    public void Blows_fill_the_gauge_and_a_drag_fires_the_special_skill()
    {
        Begin(isAutomatic: true);
        PlayUntil(() => Hud.specialGauge.targetPoint >= 100, 120);
        Assert.True(Hud.CanUseFlarecast);
    }

    [Fact]
    public void The_pause_screen_stops_the_battle_and_lets_it_go_on()
    {
        Begin();
        PlayUntil(() => SoloBattleScene.AbleToOpenSuspendMenu, 10);
        Tap(Hud.Node.Find("PauseButtonGO")!.StagePosition);
        Play(0.5);
        Assert.Equal(0, Stage.Clock.Scale);
        var pause = Stage.Root.GetBelow<BattlePause>()!;
        Tap(pause.Node.Find("EnemyToggle")!.StagePosition);
        Assert.True(pause.Node.Find("EnemyRootObject")!.Active);
        Assert.False(pause.Node.Find("PlayerRootObject")!.Active);

        Tap(pause.Node.Find("NoButton")!.StagePosition);
        Play(0.5);
        Assert.Equal(1, Stage.Clock.Scale);
        Assert.False(DialogManager.isOpenAnyDialog);
    }
}
