/*
 * Opens the book at nobody in particular, whatever the code.
 */
using Orvane.Core;

namespace Scenes.Book;

public sealed class BookWay() : Way(Place.Book)
{
    public override void Enter(string code) => BookSceneController.Load();
}
