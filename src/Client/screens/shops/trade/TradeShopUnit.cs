/*
 * Shows the chosen fighter in full and swaps him for the next behind a dissolve effect.
 * SetUnitInfo raises IsLoading, loads the face and background bundles and then starts Change,
 * which replaces scenery, face and info halfway through the effect and lowers IsLoading at its
 * end. While the flag is up, SetUnitInfo ignores calls and TradeShopListItem refuses a choice.
 * UpdateUnitData touches only the trade button, so new counts don't replay the effect.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.TradeShop;

/// <summary>The chosen one in full size: who he is, and what he costs.</summary>
public sealed class TradeShopUnit : Component
{
    /// <summary>Whether the fighter is still appearing.</summary>
    public bool IsLoading { get; private set; }

    public void SetUnitInfo(UnitTradeMasterVO offer, UnitTradeVO? count)
    {
        if (IsLoading)
            return;
        _profileImage.Node.Active = false;
        _profileImage.WhenLoaded<Picture>(offer.ProfilePath, picture =>
        {
            SetProfileImage(picture);
            Utils.Log("TradeShopListItem.Init load success profilePath: " + offer.ProfilePath);
        });
        // An unknown code leaves before IsLoading is raised; otherwise nothing would lower it
        // again and no further fighter could be chosen.
        if (!MasterVO.Instance.UnitMasterDic.TryGetValue(offer.unit_code, out var master))
            return;
        (IsLoading, shown) = (true, master);
        _unitInfoGO.Active = false;
        // An empty path means no scenery: the filter below leaves it out of the loading, and
        // Change then only clears the old one.
        string place = master.unit_bg_gachadisplay ? master.NormalBgPath : "";
        SceneLoader.Instance.LoadAssetBundlesAsync(
            [.. new[] { master.face_scene_image_path_none_torn, place }.Where(static path => path.Length > 0)],
            assets =>
            {
                if (!assets.ContainsKey(master.face_scene_image_path_none_torn))
                    Utils.Log("TradeShopListItem.OnLoadFace, prefab == null, unit_code");
                // The component may be gone once the bundles have arrived.
                if (this != null)
                    StartRoutine(Change(master, place));
            }
        );
        // Set at once, without waiting for the bundles or the effect.
        _tradeButton.Init(master, offer, count);
    }

    public void UpdateUnitData(UnitTradeMasterVO offer, UnitTradeVO? count)
    {
        if (MasterVO.Instance.UnitMasterDic.TryGetValue(offer.unit_code, out var master))
            _tradeButton.Init(master, offer, count);
    }

    public void SetProfileImage(Picture picture)
    {
        _profileImage.Picture = picture;
        _profileImage.Node.Active = true;
    }

    /// <summary>All about him.</summary>
    public void OnClick() => UnitInfoDialog.Show(shown);

    /// <summary>Veils the place while somebody else comes; at its middle nothing is to be seen.</summary>
    [Bound]
    private Animator _dissolveEffect = null!;

    [Bound]
    private Image _profileImage = null!;

    [Bound]
    private TradeShopButton _tradeButton = null!;

    [Bound]
    private FaceSceneController _face = null!;

    [Bound]
    private Node _unitBg = null!,
        _unitInfoGO = null!;

    [Bound]
    private UnitInfo _unitInfo = null!;

    private UnitMasterVO shown = null!;

    private IEnumerator<Wait> Change(UnitMasterVO master, string place)
    {
        _dissolveEffect.Node.Active = true;
        _dissolveEffect.Play("dissolve");
        // With a clip of 1 second, the swap comes after 0.5 seconds and IsLoading falls after
        // about 1.
        float half = _dissolveEffect.Length / 2;
        yield return Wait.Seconds(half);
        _unitBg.ClearChildren();
        if (place.Length > 0)
            _dissolveEffect.WhenLoaded<SceneryPlan>(place, plan => Dialogs.New<Scenery>(_unitBg).Place = plan);
        // Should his portrait be missing, the last one's doesn't stand over his name.
        _face.Dispose();
        _face.WhenLoaded<FigureSheet>(master.face_scene_image_path_none_torn, sheet => _face.CreateFaceScene(sheet, master));
        _unitInfo.Set(master);
        _unitInfoGO.Active = true;
        yield return Wait.Seconds(half);
        _dissolveEffect.Node.Active = false;
        // Lowered last, so that a second Change can't start while this one still runs.
        IsLoading = false;
    }
}
