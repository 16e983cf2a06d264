/*
 * Leads to the name scene, then loads the default scene, logging in only when the code is
 * Ways.login.
 */
using Orvane.Core;

namespace Orvane.SceneController;

public sealed class PlayerNameWay() : Way(Place.PlayerName)
{
    public override void Enter(string code) =>
        PlayerSetNameSceneController.Load(() => App.LoadDefaultScene(login: code == Ways.login, createPlayer: false));
}
