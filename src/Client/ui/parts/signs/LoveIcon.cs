namespace Scenes.Shared.Icon;

/// <summary>How much a fighter likes the player.</summary>
public sealed class LoveIcon : Component
{
    public void SetIcon(int love) => _imageNum.CreateNum(love, ImageNum.ALIGNMENT.CENTER);

    [Bound]
    private ImageNum _imageNum = null!;
}
