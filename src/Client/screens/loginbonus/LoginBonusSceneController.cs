using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.VO;
using Scenels.LoginBonus;
using Scenes.ScoreAttack;

namespace Orvane.SceneController;

/// <summary>Between the login and home: the cards that got a stamp today, one after another.</summary>
public sealed class LoginBonusSceneController : SceneControllerBase
{
    /// <param name="loginBonusVOs">What was stamped; the last one is shown first.</param>
    public static void Load(List<LoginBonusVO> loginBonusVOs) =>
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.LoginBonus,
            _ => BuildLoadAsseBundleNameList(loginBonusVOs, null, null),
            controller => ((LoginBonusSceneController)controller).Initialize(loginBonusVOs, null, null)
        );

    /// <summary>Lists what the cards need, so that all of them are there when the scene enters.</summary>
    public static void BuildLoadAsseBundleNameList(List<LoginBonusVO> loginBonusVOs, VoiceMasterVO? voice, NpcMasterVO? npc)
    {
        var names = SceneLoader.Instance.loadAssetBundleNameList;
        if (voice is not null)
            names.Add(voice.voice_path);
        if (npc is not null)
            names.Add(npc.FaceScenePath(-1));
        foreach (var master in loginBonusVOs.Select(static bonus => bonus.master).OfType<LoginBonusMasterVO>())
        {
            if (!string.IsNullOrEmpty(master.voice_resource))
                names.Add(AssetBundlePaths.voice_path + master.voice_resource);
            names.Add(master.effect_resource_path);
        }
    }

    public override string sceneName => SceneName.LoginBonus;

    public void Initialize(List<LoginBonusVO> loginBonusVOs, VoiceMasterVO? voice, NpcMasterVO? npc)
    {
        foreach (var bonus in loginBonusVOs)
        {
            // A card that this version of the game does not have is left out: its present waits all the same.
            if (SceneLoader.Instance.FindAsset<Template>(bonus.master!.effect_resource_path) is not { } card)
                continue;
            SetBgmName(MusicOf(bonus.login_bonus_code));
            var panel = card.Create<LoginBonus>(Node);
            panel.Initialize(bonus, voice, npc, ShowNextLoginBonus);
            panel.Node.Active = false;
            loginBonusList.Add(panel);
        }
        loginBonusIndex = loginBonusList.Count - 1;
        ScoreAttackGradeUpAnime();
    }

    /// <summary>Shows the next card; after the last one the player goes where he belongs.</summary>
    public void ShowNextLoginBonus()
    {
        if (loginBonusIndex < 0)
        {
            App.core.loginBonusVOs = [];
            App.LoadDefaultScene(login: true, createPlayer: false);
            return;
        }
        var panel = loginBonusList[loginBonusIndex--];
        panel.Create(panel.Bonus);
    }

    /// <summary>A new grade in the score attack is celebrated before the cards.</summary>
    public void ScoreAttackGradeUpAnime()
    {
        if (App.core.scoreAttackLoginRsultVO is not { from: not 0 } result)
        {
            ShowNextLoginBonus();
            return;
        }
        // It is told once, also when the game goes on after the title.
        App.core.scoreAttackLoginRsultVO = null;
        var told = Dialogs.New<RankUpAnimeManager>(Node);
        told.Initialize(result, ShowNextLoginBonus);
        told.GetRankUpRewardScreen._unitVO = UnitVO.FindByCode(App.core.playerVO.HomeFighter);
        told.Show();
    }

    protected override string UsualMusic => MusicOf("");

    private readonly List<LoginBonus> loginBonusList = [];

    /// <summary>The next card to be shown, from the last to the first.</summary>
    private int loginBonusIndex;

    private static string MusicOf(string loginBonusCode) =>
        BgmMasterVO.PickBgmName(
            "bgm_world",
            (int)BgmMasterVO.BGM_LOCATION_ENUM.LOGIN,
            (int)BgmMasterVO.BGM_KIND_ENUM.LOGIN_BONUS_MASTERS,
            loginBonusCode,
            "",
            ""
        );
}
