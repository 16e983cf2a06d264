using System.Numerics;

namespace Orvane.UI;

/// <summary>Hears a quick stroke anywhere on the stage.</summary>
public class MyFlick : Component
{
    [Bound]
    public UiEvent _callBack { get; } = new();

    public bool IsTapStart => Stage.Pointer.Phase == TouchPhase.Began;

    public bool IsTap => Stage.Pointer.Phase is TouchPhase.Moved or TouchPhase.Resting;

    public bool IsTapEnd => Stage.Pointer.Phase == TouchPhase.Ended;

    /// <summary>The finger went to the left, which brings in what lies to the right.</summary>
    public bool IsFlickToRight => movePos.X <= 0;

    /// <param name="magnitude">How long the stroke has to be, in units of the world.</param>
    public void SetMagnitude(float magnitude) => _tapMagnitude = magnitude;

    /// <summary>To be asked once a frame: whether a stroke has just ended.</summary>
    public virtual bool CheckFlick()
    {
        if (!IsTapEnd || Stage.Clock.Real - Stage.Pointer.PressedAt >= baseTimer)
            return false;
        movePos = (Stage.Pointer.Position - Stage.Pointer.PressPosition) / unitsInWorldUnit;
        return movePos.Length() > _tapMagnitude;
    }

    protected override void OnUpdate()
    {
        if (CheckFlick())
            _callBack.Invoke();
    }

    /// <summary>How long a stroke may take.</summary>
    private const float baseTimer = 1;

    /// <summary>Thirteen units of the world are as high as the stage.</summary>
    private const float unitsInWorldUnit = 640f / 13;

    private Vector2 movePos;

    [Bound]
    private float _tapMagnitude = 5;
}
