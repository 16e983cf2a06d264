/*
 * Opens the scene of a running pass and tells how to get back to it. Load finds the season of the
 * wanted kind, fetches the player's pass for it, then loads the scene and hands both to the page's
 * manager. All that comes later, the way back included, reads the season from that manager, so it
 * must have been initialized first.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.BattlePass;

namespace Orvane.SceneController;

/// <summary>The season's pass, or that of a festival.</summary>
public sealed class BattlePassSceneController : SceneControllerBase
{
    /// <summary>Fetches how far the player is, and opens.</summary>
    /// <param name="onLoaded">Runs when the scene is about to enter.</param>
    public static void Load(Action? onLoaded, BattlePassMasterVO.Kinds kind)
    {
        // Without a running season of this kind nothing opens, and onLoaded is not called.
        if (BattlePassMasterVO.CurrentBattlePassMaster((int)kind) is not { } season)
            return;
        App.proxy.battlePassProxy.GetBattlePass(season.code, pass =>
            DummySceneController.OpenAnew(SceneName.BattlePass, () => SceneLoader.Instance.LoadSceneAsync(
                    SceneName.BattlePass,
                    _ => SceneLoader.Instance.loadAssetBundleNameList.AddRange([season.normalBannerPath, season.premiumBannerPath]),
                    controller =>
                    {
                        ((BattlePassSceneController)controller)._manager.Initialize(season, pass);
                        // Comes after Initialize, so the caller finds the page filled.
                        onLoaded?.Invoke();
                    }
                ))
        );
    }

    /// <summary>The season may have ended meanwhile: then the way back leads home.</summary>
    public override Action returnThisScene
    {
        get
        {
            // Read when the action is asked for, not when it runs: the action then needs only this
            // number and no longer the scene's manager.
            int kind = _manager.CurrentBattlePassMaster.kind;
            return () =>
            {
                if (BattlePassMasterVO.CurrentBattlePassMaster(kind) is not null)
                    Load(null, (BattlePassMasterVO.Kinds)kind);
                else
                    HomeSceneController.Load(login: false);
            };
        }
    }

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.BattlePass;

    public override string headerTitle => "バトルパス";

    public override string headerSubTitle => "BattlePass";

    protected override void OnUncovered() => _manager.RefreshIfFilled();

    [Bound]
    private BattlePassTopPageManager _manager = null!;
}
