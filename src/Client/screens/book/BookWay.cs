using Orvane.Core;

namespace Scenes.AchieveBook;

public sealed class BookWay() : Way(Place.Book)
{
    public override void Enter(string code) => NotYet.Tell("図鑑");
}
