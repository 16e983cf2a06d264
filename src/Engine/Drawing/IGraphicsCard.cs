using SkiaSharp;

namespace Engine;

/// <summary>Where images must lie to be drawn. Without a card of its own, the system keeps that memory beside the program's.</summary>
public interface IGraphicsCard
{
    /// <summary>Copies an image there, where it stays for a while: its first drawing finds it.</summary>
    void Send(SKImage image, bool isShownInManySizes);

    /// <summary>Copies an image to the card for good, after which the one in main memory can go. Null when the card has no room for it.</summary>
    SKImage? Move(SKImage image, bool isShownInManySizes);
}
