/*
 * Opens the chat through the global menu's button handler, ignoring the code.
 */
using Orvane.Core;

namespace Scenes.Chat;

public sealed class ChatWay() : Way(Place.Chat)
{
    public override void Enter(string code) => SceneLoader.Instance.globalMenu.OnClickChatButton();
}
