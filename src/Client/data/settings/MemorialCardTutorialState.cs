namespace Orvane.Core;

/// <summary>The memorial cards have been explained.</summary>
public partial class MemorialCardTutorialState : SavableSingleton<MemorialCardTutorialState>, IPlayersOwn
{
    public bool tutorial_view_flg;
}
