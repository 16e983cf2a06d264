/*
 * Draws the run's chests, then empty places up to the maximum, and opens a chest when it is
 * tapped. Should there be more chests than the maximum, each still gets a place.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

// The chests that were found: each opens some time later.
public sealed partial class TowerManager
{
    [Bound]
    private Node _towerChestContainer = null!;

    /// <param name="newGetFlag">The last of them was won just now.</param>
    private void CreateTowerChests(bool newGetFlag)
    {
        _towerChestContainer.ClearChildren();
        // With 2 chests and a maximum of 4, index 0 and 1 are filled and 2 and 3 empty; only index
        // 1 can play the winning animation.
        var chests = towerVO!.chests;
        for (int i = 0; i < Math.Max(chests.Count, App.core.gameInfoVO.max_tower_chest_count); i++)
            CreateTowerChest(i < chests.Count ? chests[i] : null, newGetFlag && i == chests.Count - 1);
    }

    private void CreateTowerChest(TowerChestVO? towerChestVO, bool newGetFlag)
    {
        var slot = Dialogs.New<TowerChest>(_towerChestContainer);
        slot.Initialize(towerChestVO, () => OnClickTowerChest(towerChestVO!, slot), newGetFlag);
    }

    private void OnClickTowerChest(TowerChestVO towerChestVO, TowerChest towerChest) =>
        App.proxy.towerProxy.OpenChest(towerChestVO.id, rewards =>
        {
            // The run's data is updated even if the screen is gone; only the drawing is skipped.
            towerVO!.chests.Remove(towerChestVO);
            if (this == null)
                return;
            // The opened place goes and an empty one is added, so the number of places stays the
            // same.
            towerChest.Node.Destroy();
            CreateTowerChest(null, newGetFlag: false);
            GetItemDialog.Show(rewards, "宝箱から以下のアイテムを入手しました");
        });
}
