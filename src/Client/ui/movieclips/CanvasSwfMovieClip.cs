using System.Numerics;

namespace Orvane.SwfMovieClip;

/// <summary>Shows its pictures in the interface: its object takes the place and size of each.</summary>
public sealed class CanvasSwfMovieClip : SwfMovieClipBase
{
    /// <summary>Where the clip stands.</summary>
    public Vector2 pos { get; set; }

    public void SetInitPos(Vector2 p) => pos = p;

    public override void Initialize(Picture texture2D, MotionData motionData)
    {
        base.Initialize(texture2D, motionData);
        rawImage = Node.GetOrAdd<Image>();
        rawImage.Picture = texture2D;
        rawImage.Enabled = false;
    }

    public override void Clear()
    {
        base.Clear();
        rawImage = null;
    }

    protected override void Draw(Pattern? pattern, Frame frame)
    {
        rawImage!.Enabled = pattern is not null;
        if (pattern is null)
            return;
        rawImage.Part = PlaceOf(pattern);
        Node.Extent = new(pattern.width, pattern.height);
        Node.Pivot = new(reverse ? 1 : 0, 1);
        float across = reverse ? reverseXOffSet - frame.anchorx : frame.anchorx - reverseXOffSet;
        Node.Position = pos + new Vector2(across + middle, 16 - frame.anchory);
    }

    private const int reverseXOffSet = 64;

    /// <summary>The clip is turned round here.</summary>
    private const int middle = 32;

    private Image? rawImage;
}
