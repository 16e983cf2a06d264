using System.Numerics;

namespace Scenes.Garden;

/// <summary>Something in the room that the player can take hold of.</summary>
public interface ICarried
{
    /// <param name="pointer">Where on the stage he took it.</param>
    void PickUp(Vector2 pointer);

    void Carry(Vector2 pointer);

    void PutDown(Vector2 pointer);
}
