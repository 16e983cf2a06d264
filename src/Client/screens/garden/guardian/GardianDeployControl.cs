using Orvane.Core;
using Orvane.VO;

namespace Scenes.Garden.GardianDeploy;

/// <summary>Names the fighters of the player's guardian.</summary>
public sealed class GardianDeployControl : Component
{
    /// <param name="onHide">Gets some of the fighters when others have been named.</param>
    public void Initialize(GardenVO? gardenVO, Action<List<UnitVO>?> onHide) => _onHide = onHide;

    public void Show(Picture texture, GuardianBaseVO baseGuardianBaseVO)
    {
        NotYet.Tell("守護者の任命");
        _onHide(null);
    }

    private Action<List<UnitVO>?> _onHide = null!;
}
