/*
 * Opens the trade shop with fresh trade counts and refreshes it after a trade. Load asks the proxy
 * for the counts, then loads the scene with the banner and profile bundles of the available
 * offers, and last calls Init, which hands the counts to the entrance. ReInit fetches the counts
 * again and only updates the entrance.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.TradeShop;

/// <summary>Where fighters are traded for petals.</summary>
public sealed class TradeShopScene : SceneControllerBase
{
    public static void Load() =>
        App.proxy.unitTradeProxy.Load(static counts =>
            SceneLoader.Instance.LoadSceneAsync(
                SceneName.TradeShop,
                static _ =>
                {
                    var offers = UnitTradeMasterVO.Availables;
                    var names = SceneLoader.Instance.loadAssetBundleNameList;
                    // Distinct keeps a picture shared by several offers from being listed twice.
                    names.AddRange(offers.Select(static offer => offer.BannerPath).Distinct());
                    names.AddRange(offers.Select(static offer => offer.ProfilePath).Distinct());
                },
                controller => ((TradeShopScene)controller).Init(counts)
            )
        );

    /// <summary>A trade has changed how often the others are still possible.</summary>
    public void ReInit()
    {
        // Null until Init has run, so there is no filled entrance to refresh yet.
        if (vos is null)
        {
            Log.Error("TradeShopScene.ReInit, _vos == null");
            return;
        }
        App.proxy.unitTradeProxy.Load(counts =>
        {
            // The scene may have been left before the answer comes.
            if (this != null)
                _entrance.UpdateData(counts);
        });
    }

    public override Action returnThisScene => Load;

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.TradeShop;

    public override string bgmName => BgmMasterVO.PickBgmName("bgm_world", shopMusic, 0, "", "", "");

    public override string headerTitle => "交換所";

    public override string headerSubTitle => "TradeShop";

    protected override void OnUncovered() => _entrance.RefreshPurse();

    private const int shopMusic = 600;

    [Bound]
    private TradeShopEntrance _entrance = null!;

    private List<UnitTradeVO>? vos;

    private void Init(List<UnitTradeVO> counts)
    {
        vos = counts;
        _entrance.Init(counts, "");
    }
}
