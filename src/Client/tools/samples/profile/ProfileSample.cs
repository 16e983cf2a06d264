/*
 * Opens the profile from the header menu over the home scene, then switches between its lists by
 * turning on a toggle.
 */
using Orvane.Core;

namespace Orvane.Tools;

/// <summary>The player's profile over his home, and the lists in which he chooses.</summary>
public sealed class ProfileSample : ISample
{
    public IReadOnlyList<string> States => ["face", "title", "home"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        SceneLoader.Instance.Begin("Home");
        var menu = SampleGame.OpenHeader();
        menu.OnClickProfileButton();
    }

    public void Enter(Stage stage, string state) => stage.Root.Find(ToggleOf(state))!.Get<Toggle>()!.IsOn = true;

    /// <summary>
    /// Names the toggle to be found below the stage's root; "home" has no case of its own and takes
    /// the last.
    /// </summary>
    private static string ToggleOf(string state) =>
        state switch
        {
            "face" => "IconChangeToggle",
            "title" => "TitleSelectToggle",
            _ => "HomeCharaChangeToggle",
        };
}
