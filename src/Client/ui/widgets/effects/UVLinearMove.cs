namespace Orvane.UI;

/// <summary>Lets a picture run through its rectangle without end, like a cloth on rollers.</summary>
public sealed class UVLinearMove : Component
{
    public void StartMove()
    {
        Show(0, 0);
        isMoving = true;
    }

    /// <summary>Back to the whole picture.</summary>
    public void EndMove()
    {
        Show(0, 0);
        isMoving = false;
    }

    protected override void OnUpdate()
    {
        if (!isMoving)
            return;
        float step = Stage.Clock.Step;
        // Whole turns change nothing, and large numbers lose their fractions.
        Show((_rawImage.Part.Left + _moveUPerSec * step) % 1, (_rawImage.Part.Bottom + _moveVPerSec * step) % 1);
    }

    /// <summary>Pictures a second, to the left.</summary>
    [Bound]
    private float _moveUPerSec;

    /// <summary>Pictures a second, downwards.</summary>
    [Bound]
    private float _moveVPerSec;

    [Bound(Optional = true)]
    private Image _rawImage = null!;

    private bool isMoving;

    private void Show(float left, float bottom)
    {
        if (_rawImage == null)
            _rawImage = Get<Image>()!;
        _rawImage.Part = new(left, bottom, 1, 1);
    }
}
