using Orvane.Core;
using Orvane.VO;
using Scenes.ScoreAttack;

namespace Orvane.SceneController;

/// <summary>The contest for points.</summary>
public sealed class ScoreAttackSceneController : SceneControllerBase
{
    /// <param name="termCode">Empty for the term that runs now.</param>
    /// <param name="onComplete">Runs when the scene is about to enter.</param>
    /// <param name="rewardItemVOs">What a battle has just brought.</param>
    public static void Load(string termCode = "", Action? onComplete = null, List<RewardItemVO>? rewardItemVOs = null)
    {
        var term =
            termCode.Length == 0
                ? ScoreAttackTermMasterVO.OpenNormalTerm
                : MasterVO.Instance.score_attack_term_masters.Find(row => row.code == termCode);
        if (term is null)
        {
            DrawEndDialog();
            return;
        }
        App.proxy.scoreAttackProxy.LoadBorder(() =>
            SceneLoader.Instance.LoadSceneAsync(
                SceneName.ScoreAttack,
                static _ => ListFighters(),
                controller =>
                {
                    var manager = ((ScoreAttackSceneController)controller)._manager;
                    manager.Initialize(term, rewardItemVOs);
                    manager.TutorialView();
                    onComplete?.Invoke();
                }
            )
        );
    }

    /// <summary>Whoever is still here when a term has ended has to come in anew.</summary>
    public static void DrawEndDialog() =>
        DialogManager.Open(ConfirmDialog.Build("確認", "スコアアタックの開催期間外のため、タイトルに戻ります", App.ReturnToTitle, "確認"));

    public override Action returnThisScene => static () => Load();

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.ScoreAttack;

    public override string headerTitle => "スコアタ";

    public override string headerSubTitle => "Score Attack";

    [Bound]
    private ScoreAttackSceneManager _manager = null!;

    private const int places = 4;

    /// <summary>Those of the first party are there with the scene.</summary>
    private static void ListFighters()
    {
        var party = App.core.partyVOs.Find(static party => party.kind == (int)PartyVO.KINDS.MAIN);
        foreach (var slot in party?.party_units ?? [])
            if (slot.unit_index < places && slot.unitVO is { } unit)
                SceneLoader.Instance.loadAssetBundleNameList.Add(unit.chip_path);
    }
}
