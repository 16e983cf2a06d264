/*
 * Entering Place.Album loads the memorial card scene; the code is ignored.
 */
using Orvane.Core;

namespace Scenes.MemorialCard;

public sealed class AlbumWay() : Way(Place.Album)
{
    public override void Enter(string code) => MemorialCardSceneController.Load();
}
