using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>
/// Packs are torn open and their cards turned, pack by pack; whoever is in a hurry sees all that came at once. The cards are the player's
/// already, so that he may leave at any time.
/// </summary>
public sealed class PackOpenScreen : ScreenBase
{
    /// <param name="openPackCode">The thing that was opened.</param>
    /// <param name="openPackData">The things that came, by the number of the pack, from "0".</param>
    /// <param name="packOpenCardDatas">What they are to the player.</param>
    /// <param name="loadEndAction">Runs when there is something to see.</param>
    public void Initialize(
        string openPackCode,
        Dictionary<string, List<string>> openPackData,
        List<PackOpenCardData> packOpenCardDatas,
        Action? loadEndAction = null
    )
    {
        var pack = MasterVO.Instance.ItemMasterDic[openPackCode];
        (this.openPackData, this.packOpenCardDatas) = (openPackData, packOpenCardDatas);
        _content.Active = false;
        App.SetAndroidBackAction(StayOpen);
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        loader.LoadAssetBundlesAsync([pack.card_pack_image_path, .. PicturesOf(packOpenCardDatas)], _ =>
        {
            // Whoever has returned to the title meanwhile finds his cards in the album.
            if (this == null)
                return;
            _content.Active = true;
            _packOpenScreenFlickWindow.Initialize(pack, openPackData["0"].Count, ChangeWindowAction);
            loader.HideHTTPConnectionModal();
            loadEndAction?.Invoke();
        });
    }

    /// <summary>From the torn pack to its cards, and from these, or from all at once, back to the packs.</summary>
    public void ChangeWindowAction()
    {
        if (_packOpenScreenFlickWindow.Node.Active)
        {
            _packOpenScreenFlickWindow.Node.Active = false;
            _packOpenScreenCardOpenWindow.Initialize(openPackData, packOpenCardDatas, ChangeWindowAction);
        }
        else
        {
            ReturnToPacks();
        }
    }

    public void SkipAction()
    {
        _packOpenScreenFlickWindow.Node.Active = _packOpenScreenCardOpenWindow.Node.Active = _skipButton.Active = false;
        _packOpenScreenSkipWindow.Initialize(packOpenCardDatas, ChangeWindowAction);
    }

    protected override void OnDestroyed() => App.DropAndroidBackAction(StayOpen);

    [Bound]
    private Node _content = null!,
        _skipButton = null!;

    [Bound]
    private PackOpenScreenFlickWindow _packOpenScreenFlickWindow = null!;

    [Bound]
    private PackOpenScreenCardOpenWindow _packOpenScreenCardOpenWindow = null!;

    [Bound]
    private PackOpenScreenSkipWindow _packOpenScreenSkipWindow = null!;

    private Dictionary<string, List<string>> openPackData = [];
    private List<PackOpenCardData> packOpenCardDatas = [];

    /// <summary>The back key does nothing here.</summary>
    private void StayOpen() { }

    private static IEnumerable<string> PicturesOf(List<PackOpenCardData> cards) =>
        cards
            .SelectMany(static card =>
                new[]
                {
                    card.memoryMasterVO.main_image_path,
                    card.isBB ? card.memoryMasterVO.burst_break_image_path : null,
                    card.becomesCoinCount > 0 ? card.memoryMasterVO.GetItemMasterVO?.asset_bundle_icon_path : null,
                }
            )
            .OfType<string>()
            .Distinct();

    private void ReturnToPacks()
    {
        if (mode == Mode.Closed)
            return;
        App.proxy.shopProxy.LoadMemorial(static offers =>
        {
            var dialog = Dialogs.New<CardPacksDialog>();
            dialog.Initialize(offers, pushBuyButton: false, isPackOpenComeback: true, updateCardListAction: null);
            DialogManager.Open(dialog);
        });
        Close();
    }
}
