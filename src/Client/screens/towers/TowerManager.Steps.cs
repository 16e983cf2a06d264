/*
 * Builds the steps of the current floor and opens the screen that fits the next one, a wall or a
 * quest. The steps' particles are off while that screen is open, and its onClose turns them on
 * again. After a wall's answer, the run is looked up anew among the player's towers by its code
 * and handed to ReloadBy, which takes it from there.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

// The steps of the floor, and what a tap on the next one opens.
public sealed partial class TowerManager
{
    /// <summary>A tap on the step that is to be taken.</summary>
    public void OnClickTowerStep()
    {
        SetActiveParticles(false);
        if (towerVO!.currentTowerStepMasterVO.kind == (int)TowerStepMasterVO.Kinds.Wall)
            OpenWallScreen(() => SetActiveParticles(true));
        else
            OpenQuestInfoScreen(() => SetActiveParticles(true));
    }

    private const float towerStepOffsetX = 104;
    private const float towerStepOffsetY = 15;
    private const float towerStepStartY = 200;

    [Bound]
    private Node _towerStepContainer = null!;

    /// <summary>In the order in which they are climbed.</summary>
    private readonly List<TowerStep> towerSteps = [];

    private void SetActiveParticles(bool value)
    {
        // Closing callbacks can come when the manager is already gone; they are then ignored.
        if (this != null)
            towerSteps.ForEach(step => step.SetActiveParticles(value));
    }

    /// <summary>The last first, so that the nearest stands before the others.</summary>
    private void CreateTowerSteps()
    {
        _towerStepContainer.ClearChildren();
        towerSteps.Clear();
        // Three steps are created as 2, 1, 0, but inserting at the front leaves the list as 0, 1,
        // 2.
        for (int index = towerVO!.currentTowerFloorMasterVO.steps.Count - 1; index >= 0; index--)
            towerSteps.Insert(0, CreateTowerStep(index));
    }

    private TowerStep CreateTowerStep(int index)
    {
        var step = Dialogs.New<TowerStep>(_towerStepContainer);
        // Each step lies further along x and a little lower in y: index 0 is moved by (0, 200),
        // index 3 by (312, 155).
        step.Node.Position += new Vector2(towerStepOffsetX * index, towerStepStartY - towerStepOffsetY * index);
        step.Initialize(towerVO!, towerVO!.currentTowerFloorMasterVO.steps[index], OnClickTowerStep);
        return step;
    }

    private void OpenQuestInfoScreen(Action onClose)
    {
        var file = Dialogs.New<TowerQuestInfoScreen>();
        file.Initialize(towerVO!, onClose);
        Open(file);
    }

    private void OpenWallScreen(Action onClose)
    {
        var wall = Dialogs.New<WallScreen>();
        wall.Initialize(
            towerVO!,
            isBroken =>
            {
                if (this == null)
                    return;
                // The comparison is made before ReloadBy gets the stored run: the animation is
                // forced only if the current step's code differs from the one shown.
                if (isBroken && Stored is { } tower)
                    ReloadBy(tower, forcePlayAnimation: tower.current_step_code != towerVO!.current_step_code, false, false, isWin: true);
                // Runs whether or not the wall broke, so the particles come back in both cases.
                onClose();
            },
            () =>
            {
                if (this == null || Stored is not { } tower)
                    return;
                // Reloaded first, because the new wall screen is given towerVO. The same onClose
                // is passed on, so the callback of the first tap still runs when the reopened wall
                // is done.
                ReloadBy(tower, forcePlayAnimation: false, reOpen: true, false, isWin: false);
                OpenWallScreen(onClose);
            }
        );
        Open(wall);
    }

    /// <summary>As the last answer has left it.</summary>
    private TowerVO? Stored => App.core.playerVO.towers.Find(tower => tower.tower_code == towerVO!.tower_code);

    private static void Open(ScreenBase screen) => ScreenManager.Open(screen, backModal: true);
}
