using Orvane.Core;
using Orvane.VO;
using Scenes.ScoreAttack;

namespace Orvane.SceneController;

/// <summary>The contest of few words, an event of its own kind.</summary>
public sealed class SpecialScoreAttackSceneController : SceneControllerBase
{
    /// <param name="onComplete">Runs when the scene is about to enter.</param>
    /// <param name="rewardItemVOs">What a battle has just brought.</param>
    public static void Load(string eventCode, Action? onComplete = null, List<RewardItemVO>? rewardItemVOs = null)
    {
        var rows = MasterVO.Instance;
        if (
            rows.EventMasterDic.Find(eventCode) is not { isEnd: false } gift
            || rows.score_attack_term_masters.Find(row => row.score_attack_code == gift.score_attack_code) is not { } term
        )
        {
            EventPageSceneController.TellItIsOver();
            return;
        }
        App.core.PrepareSpScoreAttackUnits(term);
        // What the contributions have earned is told once: the scene has to show it, also to whoever is there already.
        App.proxy.spScoreAttackProxy.LoadSpScoreAttackData(gift, (places, earned) =>
            DummySceneController.OpenAnew(SceneName.SpecialScoreAttack, () =>
                SceneLoader.Instance.LoadSceneAsync(SceneName.SpecialScoreAttack, controller =>
                {
                    controller.bgmName = BgmMasterVO.PickKindOptionBgmName(EventPageSceneController.EventBGMLocationNumber, eventCode);
                    // What is opened earlier closes with the scene before.
                    ((SpecialScoreAttackSceneController)controller)._manager.Initialize(gift, places, [rewardItemVOs ?? [], earned]);
                    onComplete?.Invoke();
                })
            )
        );
    }

    public override Action returnThisScene
    {
        get
        {
            string code = _manager != null && _manager.masterVO is { } gift ? gift.code : "";
            return () => Load(code);
        }
    }

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.SpecialScoreAttack;

    public override string headerTitle => "イベント";

    [Bound]
    private SpecialScoreAttackSceneManager _manager = null!;
}
