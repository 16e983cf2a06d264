/*
 * Switches between the lists of the profile sample and checks that the chosen tab is on, and that
 * the return button leaves neither a screen open nor the tab chosen.
 */
using Engine;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.profile;

public class ProfileListsTests : GameTest
{
    [Fact]
    public void One_list_gives_way_to_another_and_the_last_one_closes()
    {
        new ProfileSample().Show(Stage);
        Play(0.5);
        // The first tab comes twice, so that it is also opened from another list.
        foreach (string tab in new[] { "IconChangeToggle", "TitleSelectToggle", "IconChangeToggle" })
        {
            Tap(tab);
            Play(0.5);
            Assert.True(IsChosen(tab), tab);
        }

        Tap("ReturnButton");
        Play(0.5);

        Assert.False(ScreenManager.isOpenAnyScreen || IsChosen("IconChangeToggle"));
    }

    private bool IsChosen(string tab) => Find(tab).Get<Toggle>()!.IsOn;
}
