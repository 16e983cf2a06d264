/*
 * Presents the units a gacha features, with its title, description and next stamp. Show and
 * ShowItemGacha both go through Begin, which clears the previous gacha before filling in the new
 * one. A unit is changed by a routine that lets the old one sink, loads the new one's face scene
 * and lets it rise. IsChange is true for that whole time and keeps a second change from starting.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Shared;

namespace Scenes.Gacha;

/// <summary>Whom a gacha features: one after another they rise out of the book. It also tells what the next stamp brings.</summary>
public sealed class UnitIntroduction : Component
{
    /// <summary>Who stands in the light; null when there is nobody.</summary>
    public ItemMasterVO? Shown { get; private set; }

    /// <summary>The fighter's code; empty when there is nobody.</summary>
    public string showUnitCode => Shown?.kind_code ?? "";

    /// <summary>Somebody comes or goes.</summary>
    public bool IsChange { get; private set; }

    /// <param name="checkExec">Runs when somebody begins to come.</param>
    /// <param name="cards">What the player has drawn for stamps.</param>
    public void Show(GachaMasterVO gacha, Action checkExec, List<GachaStampCardVO> cards)
    {
        Begin(gacha, checkExec, cards);
        var featured = PickUpFace.FeaturedBy(gacha);
        // With a single featured unit there are no faces to tap, but it is still shown.
        faces = PickUpFace.Line(_picupIconParent, featured, StartSwitchRecommendedUnit);
        if (featured.Count > 0)
            StartSwitchRecommendedUnit(featured[0]);
        else
            ShowTitle(gacha.textItemGachaURL);
    }

    /// <summary>Things have no face: the scene shows what they are drawn from.</summary>
    public void ShowItemGacha(GachaMasterVO gacha, Action checkExec, List<GachaStampCardVO> cards)
    {
        Begin(gacha, checkExec, cards);
        // The empty list clears the faces of the gacha before and hides their row.
        faces = PickUpFace.Line(_picupIconParent, [], StartSwitchRecommendedUnit);
        ShowTitle(gacha.textItemGachaURL);
    }

    public void RefleshStampCard(GachaMasterVO gacha, List<GachaStampCardVO> cards)
    {
        _gachaStampCardObject.Active = gacha.existStampCard;
        if (!gacha.existStampCard)
            return;
        var rows = StampPlace.RowsOf(gacha);
        // No card yet counts as zero draws.
        int drawn = cards.Find(card => card.gacha_stamp_card_code == gacha.gacha_stamp_card_code)?.gacha_count ?? 0;
        var next = StampPlace.After(drawn, StampPlace.CountCards(rows));
        // Stays null when no row describes the next stamp; its cell is then hidden.
        var reward = rows.Find(row => row.stamp_card_count == next.Card && row.stamp_count == next.Stamp);
        _stamps.Text = next.Dots;
        // Runs from DrawsForStamp down to 1 and never reaches 0: three draws after a full stamp it
        // tells DrawsForStamp - 3, and right on a full stamp the whole DrawsForStamp again.
        _toNextStamp.Text = $"あと{GameLimits.DrawsForStamp - drawn % GameLimits.DrawsForStamp}冊でひとつ";
        _nextGachaStampCardItem.Node.Active = reward is not null;
        if (reward is not null)
            _nextGachaStampCardItem.Initialize(reward.item_code, reward.amount, isReceived: false, isGetEffect: false);
    }

    /// <summary>What the gacha promises, where nothing else says it.</summary>
    public void ShowDescription(bool isShown) => _description.Node.Parent!.Active = isShown;

    /// <summary>
    /// Not final: Begin calls it before each gacha. A routine stopped halfway never reaches its own
    /// last lines, so IsChange has to be reset here, or no later unit could come. Clearing Shown
    /// lets the same unit rise again when the gacha is shown anew.
    /// </summary>
    public void Dispose()
    {
        switchPageOp?.Stop();
        switchPageOp = null;
        faceSceneLoading?.Dispose();
        _faceSceneController.Dispose();
        _unitBg.ExpectNothing();
        _unitBg.Node.Active = _unitInfo.Node.Active = false;
        Shown = null;
        IsChange = false;
    }

    public void Hide()
    {
        Dispose();
        Node.Active = false;
    }

    [Bound]
    private FaceSceneController _faceSceneController = null!;

    /// <summary>Moves whoever comes and goes.</summary>
    [Bound]
    private Animator _anim = null!;

    [Bound]
    private UnitInfo _unitInfo = null!;

    /// <summary>Where he lives.</summary>
    [Bound]
    private Scenery _unitBg = null!;

    [Bound]
    private WWWTexture _titleImage = null!;

    /// <summary>Where there is no picture of it.</summary>
    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _description = null!,
        _stamps = null!,
        _toNextStamp = null!;

    [Bound]
    private Node _picupIconParent = null!,
        _picupObject = null!,
        _gachaStampCardObject = null!;

    [Bound]
    private GachaStampCardItem _nextGachaStampCardItem = null!;

    /// <summary>
    /// Kept because a later tap on a face needs it for that unit's title picture.
    /// </summary>
    private GachaMasterVO gachaMaster = null!;
    private Action checkExec = null!;
    private List<PickUpFace> faces = [];
    /// <summary>
    /// Null unless a unit is being changed.
    /// </summary>
    private Routine? switchPageOp;
    private IDisposable? faceSceneLoading;

    private void Begin(GachaMasterVO gacha, Action checkExec, List<GachaStampCardVO> cards)
    {
        Dispose();
        (gachaMaster, this.checkExec) = (gacha, checkExec);
        Node.Active = true;
        _picupObject.Active = !gacha.IsItemGacha;
        _titleText.Text = gacha.name;
        _description.Text = gacha.description;
        RefleshStampCard(gacha, cards);
    }

    private void ShowTitle(string url) => StartRoutine(_titleImage.SetTexture(url));

    private void StartSwitchRecommendedUnit(ItemMasterVO item)
    {
        // A tap during a change is dropped, not queued, and a tap on the unit already shown does
        // nothing.
        if (IsChange || Shown == item)
            return;
        // Set before the callback, so that checkExec already finds the change under way.
        IsChange = true;
        checkExec();
        switchPageOp = StartRoutine(SwitchRecommendedUnit(item));
    }

    /// <summary>
    /// Expects an item whose kind_code is a unit code, since the unit is looked up by it.
    /// </summary>
    private IEnumerator<Wait> SwitchRecommendedUnit(ItemMasterVO item)
    {
        // The first unit after Dispose has nobody to replace and skips the sinking.
        if (Shown is not null)
        {
            _anim.Play("sink");
            yield return Wait.Seconds(_anim.Length);
        }
        // Changed only after the old unit has sunk, so until then showUnitCode still names the old
        // one.
        Shown = item;
        faces.ForEach(face => face.Light(item));
        var unit = MasterVO.Instance.UnitMasterDic[item.kind_code];
        ShowTitle(gachaMaster.textURL(unit.code));
        _unitInfo.Node.Active = true;
        _unitInfo.Set(unit);
        ShowPlace(unit);
        _faceSceneController.Dispose();
        // Both callbacks set this, so the routine goes on to the rise even when no sheet was
        // delivered. With a sheet, the face scene is made first, so that it is there when the rise
        // begins.
        bool isSettled = false;
        faceSceneLoading = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            unit.face_scene_image_path_none_torn,
            sheet =>
            {
                _faceSceneController.CreateFaceScene(sheet, unit, offsetkind: UnitMasterVO.offseKind.GACHA);
                isSettled = true;
            },
            () => isSettled = true
        );
        yield return Wait.Until(() => isSettled);
        _anim.Play("rise");
        yield return Wait.Seconds(_anim.Length);
        IsChange = false;
        switchPageOp = null;
    }

    /// <summary>Of those without a place of their own the last one stays.</summary>
    private void ShowPlace(UnitMasterVO unit)
    {
        if (!unit.unit_bg_gachadisplay)
            return;
        // The place before stays visible until the new one is loaded. After Dispose the scenery is
        // off, and it comes on only here, once it has a place to show.
        _unitBg.WhenLoaded<SceneryPlan>(unit.NormalBgPath, place =>
        {
            _unitBg.Place = place;
            _unitBg.Node.Active = true;
        });
    }
}
