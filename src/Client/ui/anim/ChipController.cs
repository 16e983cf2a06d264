/*
 * Makes a figure from a sheet and adds fading and turning to what AnimController does. Create sets
 * the sheet before it plays the first clip, because Play looks the clip up in it. A fade only sets
 * direction, speed and starting opacity; OnUpdate then carries it on through color. Turning swaps
 * the current clip for its counterpart, told apart by the ending "_R".
 */
using Orvane.Core.AssetBundle;

namespace Orvane.Util;

/// <summary>A small figure of a fighter or an enemy, on battlefields, at home and in the garden.</summary>
public sealed class ChipController : AnimController
{
    public const string AnimAttack = "attack";
    public const string AnimDamage = "damage";
    public const string AnimDown = "down";
    public const string AnimMagic = "magic";
    public const string AnimWait = "wait";
    public const string AnimWin = "win";
    public const string AnimMetamorphosis = "metamorphosis";
    public const string AnimEx01 = "extra_1";
    public const string AnimEx02 = "extra_2";
    public const string AnimEx03 = "extra_3";
    public const string AnimWalk = "walk";
    public const string AnimBath = "bath";
    public const string AnimDance_1 = "dance_1";
    public const string AnimDance_2 = "dance_2";
    public const string AnimMove = "move";
    public const string AnimSit = "sit";
    public const string AnimSleep = "sleep";
    public const string AnimWaitNormal_1 = "wait_normal_1";
    public const string AnimWaitNormal_2 = "wait_normal_2";
    public const string AnimWaitNormal_3 = "wait_normal_3";
    public const string AnimDash = "dash";
    public const string AnimTumble = "tumble";
    public const string AnimChange = "change_motion";

    /// <summary>The blow lands.</summary>
    public const string USER_DATA_EFFECT = "effect";
    /// <summary>
    /// The base class calls back for both sounds and then for the effect, all at the same mark.
    /// </summary>
    public const string USER_DATA_ATTACK_SE = "attack_se";
    public const string USER_DATA_MAGIC_SE = "magic_se";

    /// <summary>Ends the name of a clip that looks to the right.</summary>
    public const string Direction_R = "_R";

    public enum Direction
    {
        NONE = 0,
        RIGHT = 1,
        LEFT = 2,
    }

    public enum CHIP_ALPHA_ANIM
    {
        NONE = 1,
        IN = 2,
        OUT = 3,
    }

    /// <summary>Puts a figure below a parent: <c>Create(Stage.Assets.Figure(unit.GetChipPath), place)</c>.</summary>
    /// <param name="template">Its drawings.</param>
    /// <param name="alphaFade">Let it appear gently.</param>
    public static ChipController Create(
        FigureSheet template,
        Node parent,
        float scale = 1,
        bool alphaFade = false,
        string defaultAnimName = AnimWait,
        Direction direction = Direction.NONE,
        bool loop = true
    )
    {
        var node = new Node("Chip", parent);
        node.Add<Figure>().Sheet = template;
        var chip = node.Add<ChipController>();
        chip.chipPath = template.Name;
        chip.SetScale(scale);
        // RIGHT plays "wait_R", while NONE and LEFT both play "wait". A looping clip that the
        // sheet lacks is not started, and then turning does nothing either.
        chip.Play(direction == Direction.RIGHT ? defaultAnimName + Direction_R : defaultAnimName, loop);
        if (alphaFade)
            chip.StartFadeIn(usualFade);
        return chip;
    }

    public void StartFadeIn(float sec) => Fade(CHIP_ALPHA_ANIM.IN, from: 0, sec);

    public void StartFadeOut(float sec) => Fade(CHIP_ALPHA_ANIM.OUT, from: 1, sec);

    /// <summary>
    /// The check keeps "walk_R" from becoming "walk_R_R".
    /// </summary>
    public void TurnRight() => Turn(_currentAnim.Contains(Direction_R) ? _currentAnim : _currentAnim + Direction_R);

    public void TurnLeft() => Turn(_currentAnim.Replace(Direction_R, ""));

    /// <summary>Takes the figure away and lets its drawings go.</summary>
    public void DestroyUnitChip()
    {
        // Create has kept the sheet's name for this call.
        AssetBundleManager.UnloadAddressablesAsset(chipPath);
        Node.DestroyNow();
    }

    protected override void OnUpdate()
    {
        if (chipAlphaAnim == CHIP_ALPHA_ANIM.NONE)
            return;
        bool isComing = chipAlphaAnim == CHIP_ALPHA_ANIM.IN;
        // The speed is opacity per second: a fade of 0.2 seconds has 5, which is 0.1 for a step of
        // 0.02. The clamp makes the last value exactly 0 or 1, so the comparison below can be an
        // equality.
        float alpha = Math.Clamp(color.A + (isComing ? 1 : -1) * alphaValueVerSec * Stage.Clock.Step, 0, 1);
        if (alpha == (isComing ? 1 : 0))
            chipAlphaAnim = CHIP_ALPHA_ANIM.NONE;
        color = color.WithOpacity(alpha);
    }

    private const float usualFade = 0.2f;

    /// <summary>
    /// Set outright because the enum has no member for 0, which OnUpdate would treat as fading out.
    /// </summary>
    private CHIP_ALPHA_ANIM chipAlphaAnim = CHIP_ALPHA_ANIM.NONE;
    private float alphaValueVerSec = 3;
    private string chipPath = "";

    private void Fade(CHIP_ALPHA_ANIM fade, float from, float sec)
    {
        chipAlphaAnim = fade;
        // A negative time means the usual 0.2 seconds. Zero is raised to 0.001, which avoids a
        // division by zero and gives a speed of 1000.
        alphaValueVerSec = 1 / (sec < 0 ? usualFade : Math.Max(sec, 0.001f));
        // The opacity jumps to its start at once, even when another fade is under way.
        color = color.WithOpacity(from);
    }

    private void Turn(string clip)
    {
        // Loop and end callback are handed on, so whoever waits for the clip still hears of its
        // end. The new clip plays forwards at speed 1, whatever the old one did. If a looping clip
        // has no counterpart, Play returns and the old one goes on.
        if (IsPlaying() && clip != _currentAnim)
            Play(clip, _loop, PlayEndCallback);
    }
}
