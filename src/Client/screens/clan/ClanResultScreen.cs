using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Lib;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Clan;

namespace Orvane.SceneController;

/// <summary>How the war of the alliances has ended, and what the guide says to it.</summary>
public sealed class ClanResultScreen : ScreenBase
{
    /// <summary>Home has it ready when a result waits for the player.</summary>
    public static string BGM_PATH => AssetBundlePaths.bgm_path + BgmName;

    /// <summary>Opens it over home, with its own music.</summary>
    /// <param name="callback">Runs when the player has seen it.</param>
    public static void Open(Action callback)
    {
        App.core.playerVO.clan_result_flg = false;
        var music = Stage.Current.Timers.Delay(musicDelay, static () => SoundManager.Instance.LoadAndPlayBGM(BgmName));
        var screen = Dialogs.New<ClanResultScreen>();
        screen.Initialize(() =>
        {
            // A refusal may be quicker than the music.
            music.Dispose();
            ScreenManager.CloseAllScreen();
            SceneLoader.Instance.PlayCurrentSceneBgm();
            callback();
        });
        ScreenManager.Open(screen, behindHeader: false, needReturnStack: false);
    }

    /// <param name="closeCallback">Runs at the end, also when the result could not be fetched.</param>
    public void Initialize(Action closeCallback)
    {
        this.closeCallback = closeCallback;
        App.proxy.clanProxy.GetRanking((_, rankings) => Show(rankings), AppLoader.MODAL_TYPE.NORMAL, closeCallback);
    }

    /// <summary>Of two that have come as far the player's own stands before the other.</summary>
    public void Show(List<ClanRankingVO> rankings)
    {
        string own = App.core.playerVO.clan_code;
        var sorted = rankings
            .Where(static row => MasterVO.Instance.ClanMasterDic.ContainsKey(row.code))
            .OrderBy(static row => row.ranking)
            .ThenBy(row => row.code != own)
            .ToList();
        foreach (var (index, plate) in _topListItems.Index())
            plate.SetData(sorted.ElementAtOrDefault(index));
        foreach (var (index, plate) in _bottomListItems.Index())
            plate.SetData(sorted.ElementAtOrDefault(_topListItems.Count + index));
        _resultAnimator.Node.Active = true;
        int place = sorted.Find(row => row.code == own)?.ranking ?? 0;
        steps.Begin(this, () => Announce(finishSerif.ElementAtOrDefault(place) ?? ""));
    }

    public void OnClickFrontModal() => _ownerSerif.Tap();

    public override Action onReturnClick => static () => { };

    /// <summary>Something that was on its way may have come over it.</summary>
    protected override void OnEnabled() => steps.Resume(this);

    private const string clanResultIn = "Clan_Result_in";
    private const string randomDecision = "Clan_Result";
    private const string clanResultOut = "Clan_Result_out";
    private const float musicDelay = 0.1f;
    private const float resultDelay = 0.5f;
    private const string firstSerif = "お疲れ様です、主様。同盟戦の結果が発表されたようです";

    /// <summary>By the place of the player's alliance; the first for who has none.</summary>
    private static readonly string[] finishSerif =
    [
        "",
        "1位おめでとうございます、主様！\nさすが、私の主様です。胸を張って、おにぎりもどうぞ",
        "2位おめでとうございます！\nあと一歩及ばず…次回同盟戦に向けて英気を養いましょう",
        "3位おめでとうございます！中々接戦でしたね。次回同盟戦も頑張りましょう",
        "4位おめでとうございます！3位まであと一歩及ばず…次回同盟戦も頑張りましょう",
        "主様の同盟は5位でした。あせらなくて大丈夫、主様は大魔導士になる方ですから。\n次の同盟戦も、私と一緒に挑みましょう",
        "主様の同盟は6位でした。すこし、さびしいですか？\nどんな結果でも、私の一番は主様です。次は、もう少しだけ頑張りましょうね",
    ];

    [Bound]
    private Animator _resultAnimator = null!;

    [Bound]
    private OwnerSerif _ownerSerif = null!;

    /// <summary>The first first.</summary>
    [Bound]
    private List<ClanResultTopListItem> _topListItems = [];

    [Bound]
    private List<ClanResultBottomListItem> _bottomListItems = [];

    private readonly SEData resultSE = new();
    private readonly LastingSteps steps = new();
    private Action closeCallback = null!;

    private static string BgmName => BgmMasterVO.PickBgmName("bgm_ev_clan_title", 0, 0, "", "", "");

    private IEnumerator<Wait> Announce(string verdict)
    {
        yield return Play(clanResultIn);
        yield return StartRoutine(_ownerSerif.Say(firstSerif));
        var revealing = Play(randomDecision);
        yield return Wait.Seconds(resultDelay);
        SoundManager.Instance.PlaySE(resultSE);
        yield return revealing;
        yield return StartRoutine(_ownerSerif.Say(verdict));
        yield return Play(clanResultOut);
        closeCallback();
    }

    private Wait Play(string state)
    {
        _ownerSerif.Node.Active = false;
        _resultAnimator.Play(state);
        return WaitForAnimation.Of(_resultAnimator);
    }
}
