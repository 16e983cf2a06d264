using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.SceneController;

/// <summary>The shop, with all its counters.</summary>
public sealed class ShopSceneController : SceneControllerBase
{
    /// <param name="onComplete">Runs when the scene is about to enter.</param>
    /// <param name="shopCode">The counter at which it opens; the first one when there is none.</param>
    public static void Load(Action? onComplete = null, string? shopCode = null)
    {
        // Whoever asks for a certain counter may stand at another one.
        if (string.IsNullOrEmpty(shopCode))
            Open();
        else
            DummySceneController.OpenAnew(SceneName.Shop, Open);

        void Open() =>
            LoadScene(manager =>
            {
                manager.Initialize(shopCode);
                onComplete?.Invoke();
            });
    }

    /// <summary>Opens the market there. Whoever has never seen the shop is shown round first.</summary>
    public static void LoadBazaar() => DummySceneController.OpenAnew(SceneName.Shop, static () => LoadScene(static manager =>
            {
                manager.Initialize(null);
                if (TutorialDatas.HasHad(TutorialDatas.KIND.SHOP))
                    manager.OpenBazaarScreen(isBuy: true);
            }));

    public override Action returnThisScene => again;

    public override bool ableToReturnButton => true;

    /// <summary>The veil stays until the goods have come.</summary>
    public override bool isHideWhenSceneLoaded => false;

    public override string sceneName => SceneName.Shop;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_world", shopMusic, 0, "", "", "");

    public override string headerTitle => "購買部";

    public override string headerSubTitle => "Shop";

    protected override void OnUncovered() => _shopManager.RefreshPurse();

    private const int shopMusic = 600;

    private static readonly Action again = static () => Load();

    [Bound]
    private ShopManager _shopManager = null!;

    private static void LoadScene(Action<ShopManager> fill) =>
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.Shop,
            static _ => { },
            controller => fill(((ShopSceneController)controller)._shopManager)
        );
}
