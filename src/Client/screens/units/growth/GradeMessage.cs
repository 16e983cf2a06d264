using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.Grade;

/// <summary>He has come so near to the player that he says something special. Some grades burst a seam: then his new clothes are seen too.</summary>
public sealed class GradeMessage : ScreenBase
{
    /// <param name="picture">His portrait.</param>
    /// <param name="oldPicture">What he wore before a burst break; empty when there is none.</param>
    /// <param name="onEnd">The player has read it.</param>
    public static void Show(UnitMasterVO unit, string picture, string oldPicture, VoiceMasterVO? voice, Action onEnd)
    {
        var screen = Dialogs.New<GradeMessage>();
        screen.onEnd = onEnd;
        screen._force.DrawWhenLoaded(unit.DetailBgImagePath);
        string[] pictures = oldPicture.Length > 0 ? [oldPicture, picture] : [picture];
        // Both are there before it begins: a burst must not wait.
        SceneLoader.Instance.LoadAssetBundlesAsync(pictures, loaded =>
        {
            if (screen == null)
                return;
            ScreenManager.Open(screen, behindHeader: false, needReturnStack: false);
            CanvasModal.Instance.Hide();
            screen.StartRoutine(screen.Play([.. pictures.Select(path => loaded.GetValueOrDefault(path) as FigureSheet)], voice));
        });
    }

    public void OnClick()
    {
        if (!isRead)
        {
            isHurried = true;
            return;
        }
        _words.End();
        ScreenManager.Return();
        onEnd();
    }

    private const float beforeBurst = 0.8f;

    private static readonly SEData _burstBreakSE = new();

    [Bound(Below = true)]
    private Figure _portrait = null!;

    [Bound(Below = true)]
    private Image _force = null!;

    /// <summary>Light, buttons and threads.</summary>
    [Bound(Below = true)]
    private Animator _burst = null!;

    [Bound(Below = true)]
    private SpokenLine _words = null!;

    [Bound(Below = true)]
    private Node _hint = null!;

    private Action onEnd = static () => { };
    private bool isHurried;
    private bool isRead;

    private IEnumerator<Wait> Play(List<FigureSheet?> clothes, VoiceMasterVO? voice)
    {
        Wear(clothes[0], FaceSceneAnimator.cACTION_WAIT);
        if (clothes.Count > 1)
        {
            double until = Stage.Clock.Game + beforeBurst;
            yield return Wait.Until(() => isHurried || Stage.Clock.Game >= until);
            SoundManager.Instance.PlaySE(_burstBreakSE);
            _burst.Node.Active = true;
            yield return Wait.Until(() => isHurried || _burst.NormalizedTime >= 0.3f);
            Wear(clothes[1], FaceSceneAnimator.cACTION_STORY05);
            yield return Wait.Until(() => isHurried || _burst.IsFinished);
            _burst.Node.Active = false;
        }
        if (voice is not null)
            _words.SayAndStay(voice);
        _hint.Active = true;
        isRead = true;
    }

    private void Wear(FigureSheet? sheet, string clip)
    {
        if (sheet is null)
            return;
        _portrait.Sheet = sheet;
        _portrait.Play(clip, loop: true);
    }
}
