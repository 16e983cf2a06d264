namespace Orvane.Core;

/// <summary>Which of the stories the menus advertise.</summary>
public partial class StoryBannerStatus : SavableSingleton<StoryBannerStatus>, IPlayersOwn
{
    public int currentBanner = 4;
}
