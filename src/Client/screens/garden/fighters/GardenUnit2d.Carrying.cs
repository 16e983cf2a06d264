using System.Numerics;
using Orvane.Core;
using Orvane.Sound;
using static Orvane.VO.VoiceMasterVO;

namespace Scenes.Garden;

// In the player's hand: he hangs from his collar, and says what he thinks of it.
public sealed partial class GardenUnit2d : ICarried
{
    /// <summary>The player carries him.</summary>
    public bool isDrag { get; private set; }

    public void OnTap() => gu3d.StartSurprising();

    public void PickUp(Vector2 pointer)
    {
        isDrag = true;
        gu3d.StartTransporting();
        Say(KIND_ENUM.ROOM_TAP_START);
        Carry(pointer);
    }

    /// <summary>Carries the fighter along, so that his feet are below the hand.</summary>
    public void Carry(Vector2 pointer)
    {
        if (isDrag)
            gu3d.MoveTo(Node.Parent!.FromStage(pointer) - new Vector2(0, collar));
    }

    /// <summary>Puts the fighter down where he was seen, or where there is room next to it.</summary>
    public void PutDown(Vector2 pointer)
    {
        if (!isDrag)
            return;
        Carry(pointer);
        gu3d.EndTransporting();
        Say(KIND_ENUM.ROOM_TAP_END);
        onEndDrag?.Invoke(this);
        Stage.Timers.NextFrame(() => isDrag = false);
    }

    /// <summary>Taken by his collar.</summary>
    public void StartMoving()
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CATCH);
        movingSec = 0;
    }

    /// <summary>On his feet again.</summary>
    public void EndMoving()
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.RELEASE);
        Lie(0);
        movingSec = 0;
    }

    /// <summary>Swings in the hand.</summary>
    public void UpdateMoving(float seconds)
    {
        float turn = widestSwing * MathF.Sin(movingSec);
        movingSec += seconds;
        _chipParent.Turn = turn;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
        _chipParent.Position = new Vector2(sin, 1 - cos) * collar;
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused && isDrag)
            PutDown(Stage.Pointer.Position);
    }

    private const float collar = 52;
    private const float widestSwing = 15;

    /// <summary>Since he was picked up.</summary>
    private float movingSec;

    private void Say(KIND_ENUM kind)
    {
        if (VoiceManager.PickVoice((int)kind, unitVO.unit_code) is { } voice)
            SoundManager.Instance.PlayVoice(voice.voice_path);
    }
}
