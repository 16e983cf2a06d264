namespace Orvane.Core;

// From the tap on the title to the first scene.
public sealed partial class App
{
    /// <summary>Loads the master data, logs the device in and opens the realtime channels.</summary>
    /// <param name="onFinish">Runs when all of it has succeeded.</param>
    /// <param name="callback">Runs when an account that is to begin anew has no player.</param>
    public void UuidLoginStart(Action? onFinish = null, Action? callback = null) => NotYet.Tell("ログイン");

    /// <summary>Goes on from a finished login to wherever the player belongs.</summary>
    public void OnInitializeComplete() => LoadDefaultScene(login: true, createPlayer: false);
}
