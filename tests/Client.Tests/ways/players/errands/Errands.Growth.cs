using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>What makes fighters and their weapons stronger.</summary>
    private static Errand[] Growth =>
        [
            new("POST units/{}/present", Place.Units, nameof(TutorialDatas.KIND.UNIT_GIFT), "Gift|Present"),
            new("POST active_abilities/use_book", Place.Units, nameof(TutorialDatas.KIND.UNIT_POWER_UP), "Skill|Learn|Book"),
        ];
}
