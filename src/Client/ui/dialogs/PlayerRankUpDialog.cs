using Orvane.Core;
using Orvane.Extensions;
using Orvane.Sound;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Celebrates the player's new rank with whoever stands on his home screen. <see cref="App.CheckRankUp"/> opens it.</summary>
public sealed class PlayerRankUpDialog : DialogBase
{
    /// <summary>Gives the player the rank that his experience has reached. Without a higher one the callback runs at once.</summary>
    /// <param name="voice">What is said at the end.</param>
    /// <param name="callback">Runs when the dialog closes, whoever closes it.</param>
    /// <param name="isAfterBattle">The units have the battle's experience still to come.</param>
    /// <param name="autoClose">Nobody is there to close it.</param>
    public void Initialize(VoiceData? voice, Action? callback, bool isAfterBattle, bool autoClose)
    {
        var player = App.core.playerVO;
        if (player.rank >= player.GetWillRank())
        {
            callback?.Invoke();
            return;
        }
        onBeforeClose += callback;
        this.voice = voice;
        closesByItself = autoClose;
        Show(RankUp(player, isAfterBattle));
        AppsFlyerManager.Instance.trackRankUp();
        ShowPortrait(player.HomeFighter);
    }

    /// <summary>Wherever the player taps, once he has seen everything.</summary>
    public void OnClick()
    {
        if (mode == Mode.Opened && _rankUpAnimator.IsFinished)
            Close();
    }

    /// <summary>The portrait is not waited for any more.</summary>
    public void DisposeFaceSceneLoading() => _body.ExpectNothing();

    public override Action onClickModal => OnClick;

    protected override void OnEnabled() => App.SetAndroidBackAction(OnClick);

    protected override void OnStarted() => StartRoutine(PlaySoundOp());

    protected override void OnDisabled() => App.DropAndroidBackAction(OnClick);

    private const string cRANKUP_2D = "PlayerRankUp_in";
    private const float autoCloseTime = 0.8f;

    private static readonly SEData jingle = new("reward", null);
    private static readonly SEData se1 = new("stamp", null);
    private static readonly SEData se2 = new("tick", null);

    [Bound]
    private Animator _rankUpAnimator = null!;

    [Bound]
    private Label _beforeRankImageNumText = null!,
        _afterRankImageNumText = null!,
        _beforeMaxApText = null!,
        _afterMaxApText = null!,
        _beforeUnitCostImageNumText = null!,
        _afterUnitCostImageNumText = null!;

    /// <summary>One portrait in two windows: the hat may leave the niche, the body may not.</summary>
    [Bound]
    private Figure _body = null!,
        _hat = null!;

    private VoiceData? voice;
    private bool closesByItself;

    private static RankUpVO RankUp(PlayerVO player, bool isAfterBattle)
    {
        var change = new RankUpVO
        {
            before_rank = player.rank,
            before_max_unit_level = player.rank,
            before_ap = player.ap,
            before_max_ap = player.max_ap,
            before_unit_cost = player.max_unit_cost,
        };
        // There is room for more from now on.
        player.UpdateNextApRecovery();
        player.rank = player.GetWillRank();
        CelebratedRank.Instance.Keep(player);
        change.after_rank = change.after_max_unit_level = player.rank;
        change.after_max_ap = player.max_ap;
        change.after_unit_cost = player.max_unit_cost;
        player.Normalize();
        SceneLoader.Instance.globalMenu.UpdateProfileRank();
        App.core.unitVOs.ForEach(unit => unit.UpdateLevel(isAfterBattle));
        return change;
    }

    private void Show(RankUpVO change)
    {
        Tell(_beforeRankImageNumText, _afterRankImageNumText, $"{change.before_rank}", $"{change.after_rank}");
        Tell(_beforeMaxApText, _afterMaxApText, change.before_max_ap.NumberWithDelimiter(), change.after_max_ap.NumberWithDelimiter());
        Tell(_beforeUnitCostImageNumText, _afterUnitCostImageNumText, $"{change.before_unit_cost}", $"{change.after_unit_cost}");

        static void Tell(Label before, Label after, string was, string @is)
        {
            (before.Text, after.Text) = (was, @is);
            // Only what has grown is written as a gain.
            if (was == @is)
                after.Colour = before.Colour;
        }
    }

    private void ShowPortrait(string? unitCode)
    {
        if (MasterVO.Instance.UnitMasterDic.TryGetValue(unitCode ?? "", out var unit))
            _body.WhenLoaded<FigureSheet>(unit.face_scene_image_path_none_torn, sheet =>
            {
                foreach (var figure in new[] { _body, _hat })
                {
                    figure.Sheet = sheet;
                    figure.Play("story_02", loop: true);
                }
            });
    }

    private IEnumerator<Wait> PlaySoundOp()
    {
        _rankUpAnimator.Play(cRANKUP_2D);
        foreach (var (sound, seconds) in new[] { (jingle, 0.82f), (se1, 0.68f), (se2, 0.33f), (se2, 0.33f), (se2, 0.33f) })
        {
            SoundManager.Instance.PlaySE(sound);
            yield return Wait.Seconds(seconds);
        }
        if (voice is not null)
            SoundManager.Instance.PlayVoice(voice);
        if (!closesByItself)
            yield break;
        yield return Wait.Seconds(autoCloseTime);
        OnClick();
    }
}
