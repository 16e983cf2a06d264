/*
 * Brings a battle run by the client's own engine from scene loading to its start. OnLoadScene
 * loads the assets and, if tips are showing, also waits for their pages to close. Begin then sets
 * the clock and initializes the battle.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>A battle that the engine inside the client runs.</summary>
public sealed class SoloBattle : BaseBattle
{
    public SoloBattle(string? event_code, bool isTutorial)
    {
        this.event_code = event_code;
        this.isTutorial = isTutorial;
    }

    /// <summary>One for each wave.</summary>
    public List<string> enemy_group_codes => record.iEnemyGroupCodes;

    public override void LoadScene(Action<SoloBattleScene> callback)
    {
        SoundManager.Instance.bgmPlayer.FadeOutAll(2);
        base.LoadScene(callback);
    }

    public override void OnLoadScene(SceneControllerBase scene)
    {
        base.OnLoadScene(scene);
        var loader = SceneLoader.Instance;
        if (!loader.IsShowingBattleTips)
        {
            BattleAssets.Instance.LoadAssetBundle(record, Begin);
            return;
        }
        // The player may have read enough before all is loaded.
        int awaited = 2;
        // Set before loading starts: without a callback SendLoadComplete returns at once, and the
        // pages would wait for the player's button.
        loader.battleloadtipscontrol.SetCallBack(Go);
        BattleAssets.Instance.LoadAssetBundle(record, () =>
        {
            loader.battleloadtipscontrol.SendLoadComplete();
            Go();
        });

        void Go()
        {
            // If loading ends first, it makes 2 into 1, and the closed pages make it 0 a second
            // later. If the player leaves first, the pages' call comes first and loading makes it
            // 0.
            if (--awaited == 0)
                Begin();
        }
    }

    private void Begin()
    {
        // The tips put the clock at normal speed, so the battle's own speed is set here before it
        // starts.
        Stage.Current.Clock.Scale = BattleSpeed.Instance.scale;
        Initialize(PlayBattleStartSound);
    }

    public override void StartSyncAll()
    {
        base.StartSyncAll();
        BattlePartyVO.DisableActionInquiry();
        _realtimeBattleProxy?.BattleSyncAllCmd();
    }

    public override void ExitPross()
    {
        base.ExitPross();
        _realtimeBattleProxy?.CloseBattleCh();
        // Once this is null, a later StartSyncAll or second exit skips the proxy through ?.
        // instead of using a closed channel.
        _realtimeBattleProxy = null;
    }
}
