/*
 * Shows one portrait and three small figures and lets them flash, turn, fade and play clips. The
 * sample only creates the template and calls the sheet; AnimControllersSheet does the work.
 * OnCreated fills the portrait and the list of chips, and the other methods act on that list,
 * mostly through ForAll. The field looksRight is the one record of the direction, and Turn and
 * Play both go by it.
 */
using Orvane.Util;

namespace Orvane.Tools;

/// <summary>Portraits and figures as screens drive them.</summary>
public sealed class AnimControllersSample : ISample
{
    public IReadOnlyList<string> States => ["flash", "turned"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/widgets/AnimControllers").Create();
    }

    public void Enter(Stage stage, string state)
    {
        var sheet = stage.Root.GetBelow<AnimControllersSheet>()!;
        // A fixed strength is used here in place of the moving Flash, so the state looks the same
        // at whatever moment it is seen.
        if (state == "flash")
            sheet.Light(0.45f);
        else
            sheet.Turn();
    }
}

public sealed class AnimControllersSheet : Component
{
    public void Flash() => Tween.Number(0.8f, 0, 0.8f, Light).Start();

    /// <summary>
    /// Red, green and blue get the same strength, so the tint has no hue, and alpha stays at 1.
    /// </summary>
    public void Light(float strength) => ForAll(chip => chip.SetColor(strength, strength, strength, 1));

    /// <summary>
    /// The direction starts as left, so the first call turns the figures right. The cast gives the
    /// choice between two methods a delegate type that can be called.
    /// </summary>
    public void Turn()
    {
        looksRight = !looksRight;
        ForAll(chip => (looksRight ? (Action)chip.TurnRight : chip.TurnLeft)());
    }

    protected override void OnCreated()
    {
        // The first unit is both portrait and first figure; at least three units are needed, one
        // for each place.
        var units = SampleRows.Units;
        _portrait.CreateFaceScene(Stage.Assets.Figure(units[0].face_scene_image_path_none_torn), units[0]);
        Node[] places = [_first, _second, _third];
        for (int i = 0; i < places.Length; i++)
            chips.Add(ChipController.Create(Stage.Assets.Figure(units[i].GetChipPath), places[i], scale: 1.5f, alphaFade: true));
    }

    [Bound]
    private FaceSceneController _portrait = null!;

    [Bound]
    private Label _told = null!;

    [Bound]
    private Node _first = null!;

    [Bound]
    private Node _second = null!;

    [Bound]
    private Node _third = null!;

    private readonly List<ChipController> chips = [];
    private bool looksRight;

    private void TapFace() => React(FaceSceneAnimator.cACTION_TAP, "顔にさわりました");

    private void TapBody() => React(FaceSceneAnimator.cACTION_HOMETAP, "体にさわりました");

    private void React(string action, string told)
    {
        _told.Text = told;
        _portrait.Animator!.ActionAnimation(action);
    }

    private void Play(string clip)
    {
        foreach (var chip in chips)
        {
            chip.AddUserDataCallback(ChipController.USER_DATA_EFFECT, () => _told.Text = "当たりました");
            // The direction is read again when the clip ends, so a turn made while it plays
            // decides which waiting loop follows.
            chip.Play(looksRight ? clip + ChipController.Direction_R : clip, playEndCallback: () =>
                chip.Play(looksRight ? "wait_R" : "wait", loop: true)
            );
        }
    }

    private void Fade()
    {
        // The fade in starts 0.6 seconds after the fade out began, which leaves the figures unseen
        // for 0.2 seconds.
        ForAll(chip => chip.StartFadeOut(0.4f));
        Utils.DelayCall(0.6f, () => ForAll(chip => chip.StartFadeIn(0.4f)));
    }

    /// <summary>
    /// Chips that are null are passed over, so a late call such as the one in Fade does not fail on
    /// them.
    /// </summary>
    private void ForAll(Action<ChipController> act)
    {
        foreach (var chip in chips)
            if (chip != null)
                act(chip);
    }
}
