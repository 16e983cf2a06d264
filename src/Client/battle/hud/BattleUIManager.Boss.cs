/*
 * Steers the camera while a boss enters, as a routine that gives up control each frame: it jumps
 * to a close-up, holds, shakes under a radial blur and glides back to place zero at size 1.
 * AnnounceBoss waits for its end before it brings the display back.
 */
using System.Numerics;
using Orvane.Core;

namespace Orvane.Battle.UI;

// A boss appears: the view goes to it, it shakes the ground, and the view comes back.
public sealed partial class BattleUIManager
{
    public IEnumerator<Wait> BossAppearance()
    {
        cameraController.UpdateCameraTransform(closeUpPlace, closeUpSize);
        yield return Wait.Seconds(closeUpSeconds);
        cameraController.radialBlur.Begin(blurStrength, -blurShift, blurShift);
        for (float passed = 0; passed < shakeSeconds; passed += Stage.Clock.Step)
        {
            cameraController.UpdateCameraTransform(closeUpPlace + Shake(), closeUpSize);
            yield return Wait.Frame;
        }
        for (float way = 0; way < 1; way += Stage.Clock.Step / returnSeconds)
        {
            bool isShaking = way < 0.5f;
            cameraController.radialBlur.Enabled = isShaking;
            var shake = isShaking ? Shake() : Vector2.Zero;
            // At way 0.4 the place is 60% of (110, 20), so (66, 12) plus the shake, and the size
            // is 0.77 + 0.23 * 0.4 = 0.862.
            cameraController.UpdateCameraTransform(closeUpPlace * (1 - way) + shake, closeUpSize + (1 - closeUpSize) * way);
            yield return Wait.Frame;
        }
        // One slow frame may be all of the way back.
        cameraController.radialBlur.Enabled = false;
        cameraController.UpdateCameraTransform(Vector2.Zero, 1);
        // WaveBossIn leaves its warning active, so it is switched off here.
        HideWaveFade();
    }

    private const float blurStrength = 0.15f;
    private const float blurShift = 0.1f;
    private const float closeUpSize = 0.77f;
    private const float closeUpSeconds = 1.5f;
    private const float shakeSeconds = 1.3f;
    private const float returnSeconds = 0.25f;
    private const float strength = 9;
    private static readonly Vector2 closeUpPlace = new(110, 20);

    /// <summary>
    /// Each axis runs from -9 to just under 9.
    /// </summary>
    private static Vector2 Shake() => strength * new Vector2(App.Chance.NextSingle() * 2 - 1, App.Chance.NextSingle() * 2 - 1);
}
