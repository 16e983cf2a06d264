namespace Orvane.Core;

/// <summary>Who stands beside the player's fighter at home. Nothing asks for it: he stands there alone.</summary>
public partial class HomeNpc : SavableSingleton<HomeNpc>, IPlayersOwn
{
    public string npc_code = "";
}
