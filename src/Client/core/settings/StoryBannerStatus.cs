namespace Orvane.Core;

/// <summary>Which of the stories the menus advertise.</summary>
public partial class StoryBannerStatus : SavableSingleton<StoryBannerStatus>
{
    public int currentBanner = 4;
}
