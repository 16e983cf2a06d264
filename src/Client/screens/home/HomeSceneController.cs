using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Home;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Home, to which every other scene returns.</summary>
public sealed class HomeSceneController : SceneControllerBase
{
    /// <summary>The way home. Whoever has just logged in gets today's stamps first.</summary>
    /// <param name="login">The player has just logged in.</param>
    /// <param name="callback">Runs when the scene is about to enter.</param>
    public static void Load(bool login, Action? callback = null)
    {
        if (!login || !CheckAndGoLoginBonus(callback))
            LoadScene(login, callback);
    }

    /// <summary>Shows the login bonuses of now, and how a contest has ended. The way home goes on from there by itself.</summary>
    /// <returns>False when there are none.</returns>
    public static bool CheckAndGoLoginBonus(Action? callback)
    {
        var current = App.core.loginBonusVOs?.FindAll(static bonus =>
            bonus.master is { } master && (master.isCommon || master.IsAvailable())
        );
        if (current is not { Count: > 0 } && App.core.scoreAttackLoginRsultVO is not { from: not 0 })
            return false;
        LoginBonusSceneController.Load(current ?? []);
        callback?.Invoke();
        return true;
    }

    public static void LoadScene(bool login, Action? callback)
    {
        VoiceMasterVO? loginVoiceMaster = null;
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.Home,
            _ =>
            {
                var names = SceneLoader.Instance.loadAssetBundleNameList;
                names.AddRange(SpokenLine.TapVoicePaths(App.core.playerVO.HomeFighter));
                if (HomeMasterVO.Current is { } home)
                    names.Add(home.bgPath);
                if (login)
                    loginVoiceMaster = VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.HOME_GAME_START, App.core.playerVO.HomeFighter);
                if (loginVoiceMaster is not null)
                    names.Add(loginVoiceMaster.voice_path);
                if (App.core.playerVO.clan_result_flg)
                    names.Add(ClanResultScreen.BGM_PATH);
            },
            controller => ((HomeSceneController)controller).Initialize(loginVoiceMaster, callback)
        );
    }

    /// <summary>The events of now count as announced: home greets nobody with them.</summary>
    public static void SettingEventDialogViewFlg()
    {
        foreach (
            var row in MasterVO.Instance.event_masters.Where(static row => row.isView && (row.isIncludeItemEvent || row.isIncludeClanEvent))
        )
        {
            var seen = EventStatus.Instance.GetEventState(row.code);
            seen.movie_view_flg_num = Math.Max(seen.movie_view_flg_num, announced);
            seen.dialog_view_flg_num = Math.Max(seen.dialog_view_flg_num, announced);
            EventStatus.Instance.Save();
        }
    }

    /// <summary>The way home for somebody who wants something there.</summary>
    /// <param name="errand">Runs when he has heard what is new.</param>
    /// <param name="callback">Runs when the scene is about to enter.</param>
    public static void LoadFor(Action errand, Action? callback = null) => Load(login: false, () =>
        {
            Manager.Errand = errand;
            callback?.Invoke();
        });

    /// <summary>Home begins anew for somebody who has just got an alliance, whose missions greet him as well.</summary>
    /// <param name="errand">What he had come home for, if anything.</param>
    public static void LoadAfterJoining(Action? errand) => DummySceneController.OpenAnew(SceneName.Home, () => Load(login: false, () =>
            {
                Manager.Errand = errand;
                Manager.ShowClan(isLogin: true);
            }));

    public void Initialize(VoiceMasterVO? loginVoiceMaster, Action? beforeGreeting) =>
        _manager.Initialize(loginVoiceMaster, beforeGreeting);

    public override bool FoldUp() => _manager.GetMainMenu.FoldUp();

    public override Action? returnThisScene => () => LoadScene(false, null);

    public override bool isHideWhenSceneLoaded => false;

    public override string sceneName => SceneName.Home;

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += () =>
        {
            if (_startSnowGO != null)
                _startSnowGO.Active = true;
        };
        onEnterComplete += _manager.ShowFirstMessage;
    }

    protected override void OnUncovered() => _manager.ShowMarks();

    private static HomeManager Manager => ((HomeSceneController)SceneLoader.Instance.GetCurrentController()!)._manager;

    private const int announced = (int)EventStatus.eViewFlgNum.VIEW;

    [Bound]
    private HomeManager _manager = null!;

    /// <summary>Dust that glitters in the lamplight.</summary>
    [Bound(Optional = true)]
    private Node? _startSnowGO;
}
