/*
 * Has RaidRecruitingManager forget its return when the scene loader asks.
 */
using Scenes.Raid;

namespace Orvane.Core;

public sealed partial class SceneLoader
{
    private static partial void ForgetWayBackFromRaids() => RaidRecruitingManager.ForgetReturn();
}
