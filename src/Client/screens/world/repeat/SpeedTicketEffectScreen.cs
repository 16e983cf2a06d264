/*
 * Plays the short scene shown in place of a skipped battle, then closes itself and calls back.
 * Initialize loads the fighter's figures, and only when they arrive does PlayMovie start, so the
 * callback depends on that load. Back actions do nothing meanwhile, and Open hides the header;
 * whoever uses the screen brings it back, as QuestInfoScreen does in FinishSkip.
 */
using Orvane.Core;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.World;

/// <summary>A fighter strikes once, and the pages of the battle fly past.</summary>
public sealed class SpeedTicketEffectScreen : ScreenBase
{
    /// <param name="callback">Runs when the screen has closed itself.</param>
    public void Initialize(string unitCode, Action callback) => InitializeEventTower(unitCode, "", callback);

    /// <param name="enemyPath">Whom he strikes; empty for nobody.</param>
    public void InitializeEventTower(string unitCode, string enemyPath, Action callback)
    {
        this.callback = callback;
        string path = MasterVO.Instance.UnitMasterDic[unitCode].GetChipPath;
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(path, sheet =>
        {
            // Loading may outlast the screen, so each load checks that it still exists before
            // touching its nodes.
            if (this != null)
                StartRoutine(
                    PlayMovie(ChipController.Create(sheet, _unitParent, chipScale, defaultAnimName: ChipController.AnimWaitNormal_1))
                );
        });
        // The enemy loads on its own and the movie does not wait for it, so it may appear after
        // the scene has begun.
        if (enemyPath.Length > 0)
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(enemyPath, sheet =>
            {
                if (this != null)
                    ChipController.Create(sheet, _enemyParent, chipScale);
            });
    }

    /// <summary>Tells what happens instead of a battle that is skipped.</summary>
    public void Say(string word) => _word.Text = word;

    public override Action onReturnClick => static () => { };

    public override bool LiesOnMainCanvas => true;

    /// <summary>Nobody leaves by the header before he has seen what he gets.</summary>
    public override void Open()
    {
        base.Open();
        SceneLoader.Instance.globalMenu.CloseHeader();
    }

    /// <summary>
    /// Takes away the back action that PlayMovie set, which has to be the same method.
    /// </summary>
    protected override void OnDestroyed() => App.DropAndroidBackAction(DoNothing);

    private const string skipMovieStateName = "SkipMovie";
    private const float chipScale = 1.2f;

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Node _unitParent = null!;

    [Bound]
    private Node _enemyParent = null!;

    [Bound]
    private Label _word = null!;

    private readonly SEData moveSE = new();
    private readonly SEData attackSE = new();
    private Action callback = null!;

    private IEnumerator<Wait> PlayMovie(ChipController chip)
    {
        App.SetAndroidBackAction(DoNothing);
        yield return Wait.Frame;
        yield return WaitForAnimation.Of(_animator);
        SoundManager.Instance.PlaySE(moveSE);
        bool hasStruck = false;
        chip.Play(ChipController.AnimAttack, playEndCallback: () => hasStruck = true);
        // Holds the hit sound and the flying pages until the attack animation reports its end.
        yield return Wait.Until(() => hasStruck);
        SoundManager.Instance.PlaySE(attackSE);
        _animator.Play(skipMovieStateName);
        yield return Wait.Frame;
        yield return WaitForAnimation.Of(_animator);
        // The screen goes first, so that what the callback opens, such as the reward dialog, does
        // not come up while this one is still to be closed.
        ScreenManager.Return();
        callback();
    }

    private static void DoNothing() { }
}
