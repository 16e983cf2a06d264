/*
 * Leads home, by way of any login bonuses when the code is Ways.login.
 */
using Orvane.Core;

namespace Orvane.SceneController;

public sealed class HomeWay() : Way(Place.Home)
{
    /// <summary>
    /// The callback runs on either path, bonuses or home.
    /// </summary>
    public override void Enter(string code) =>
        HomeSceneController.Load(code == Ways.login, static () => SceneLoader.Instance.globalMenu.SetOnClickReturnButton(null));
}
