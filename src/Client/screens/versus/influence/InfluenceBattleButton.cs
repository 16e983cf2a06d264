using Orvane.Core;

namespace Scenes.InfluenceBattle;

/// <summary>Leads from elsewhere to where the alliances fight.</summary>
public sealed class InfluenceBattleButton : Component
{
    private void OnClick() => Ways.Open(Place.AllianceBattle);
}
