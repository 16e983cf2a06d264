using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>An ordinary tower, as the map shows it.</summary>
public sealed class TowerInfoScreen : TowerEntrance
{
    public static void Open(TowerMasterVO tower, Action? onClose)
    {
        var screen = Dialogs.New<TowerInfoScreen>();
        screen.Initialize(tower, onClose);
        ScreenManager.Open(screen, backModal: true);
    }

    public override void Initialize(TowerMasterVO towerMasterVO, Action? onClose)
    {
        base.Initialize(towerMasterVO, onClose);
        SetGroupSchedule();
    }

    public void OnClickShopButton() => ShopSceneController.Load(null, shopCode);

    /// <summary>Whose fighters may climb today.</summary>
    private void SetGroupSchedule() => _groups.Show(_towerMasterVO.currentTowerGroupMaster?.groups);

    /// <summary>Where the coins of towers are spent.</summary>
    private const string shopCode = "code_shop_0006";

    [Bound]
    private ForceList _groups = null!;
}
