using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Gacha;

/// <summary>A weapon as it comes.</summary>
public sealed class GachaWeaponDetailScreen : DialogBase
{
    /// <param name="onReturn">Runs when it closes.</param>
    public void Initialize(string weaponCode, Action? onReturn)
    {
        onBeforeClose = onReturn;
        _info.Set(MasterVO.Instance.WeaponMasterDic[weaponCode], ministryWeaponName: false, null, level: 1, null);
    }

    [Bound]
    private DetailWeaponInfo _info = null!;
}
