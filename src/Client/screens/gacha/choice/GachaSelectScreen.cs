/*
 * Lets the player pick an exact number of items from a gacha step and hands them on, in picking
 * order, once he confirms. Initialize fills either the fighter window or the plain list, and both
 * report taps to OnClickListItem. That method changes selectedItems, the one list that the screen
 * and its views share, and UpdateSelectedIcon then redraws what depends on it. Initialize must
 * come first, since the words, the limit and the callback are set there.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha;

/// <summary>The player says himself what the draw brings: so many of those on offer, in the order in which he picks them.</summary>
public sealed class GachaSelectScreen : ScreenBase
{
    /// <param name="gachaStepMasterVO">What is on offer.</param>
    /// <param name="selectCount">How many he must pick.</param>
    /// <param name="callback">Gets them when he is sure.</param>
    public void Initialize(GachaStepMasterVO gachaStepMasterVO, int selectCount, Action<List<ItemMasterVO>> callback)
    {
        List<ItemMasterVO> offered = [.. gachaStepMasterVO.gacha_item_masters.Select(static row => row.itemMaster)];
        (selectMaxNum, decideCallBack) = (selectCount, callback);
        // The first item words the texts for the whole offer, so the offer must not be empty. For
        // books and a count of 3 the title reads 錬成するスキル書を3冊選択してください.
        words = (ITEM_KIND)offered[0].kind switch
        {
            ITEM_KIND.SKILL_BOOK => new("錬成する", "スキル書", "冊"),
            ITEM_KIND.SOUL => new("", "闘士", "人"),
            _ => new("錬成する", "アイテム", "個"),
        };
        _titleText.Text = $"{words.Verb}{words.Noun}を{selectCount}{words.Counter}選択してください";
        _subText.Text = $"長押しで{words.Noun}の詳細を確認することが出来ます";
        _offerText.Text = MasterVO.Instance.GachaMasterDic[gachaStepMasterVO.gacha_code].name;
        for (int i = 0; i < selectCount; i++)
            _selectedUnitIconFrameBase.Copy(_selectedUnitIconFrameParent).Active = true;
        // One item that is no fighter sends the whole offer to the plain list, because the fighter
        // window looks up a fighter for each item.
        bool isForUnits = offered.TrueForAll(static item => item.kind == (int)ITEM_KIND.SOUL);
        _thingList.Node.Active = !isForUnits;
        if (isForUnits)
        {
            _gachaSelectUnitList.Initialize(offered, selectedItems, OnClickListItem, GachaDetails.OpenOffer);
            _gachaSelectUnitList.Show();
        }
        else
            _thingList.Initialize(offered.ConvertAll(item => new GachaSelectThing(item, selectedItems, OnClickListItem)));
        // Comes after Show, because it asks isShowWindow which of the two lists to refresh.
        UpdateSelectedIcon();
    }

    /// <summary>Picks something, or lays it back.</summary>
    public void OnClickListItem(ItemMasterVO item)
    {
        // Remove fails only for an item not yet picked, so one tap handler serves both ways.
        // Laying back the first of three moves the others from places 2 and 3 to 1 and 2.
        if (!selectedItems.Remove(item))
        {
            // At the limit the list stays as it is, so it never outgrows the frames made in
            // Initialize.
            if (selectedItems.Count == selectMaxNum)
            {
                ShortMessage.Show($"選べる{words.Noun}は{selectMaxNum}{words.Counter}までです");
                return;
            }
            selectedItems.Add(item);
        }
        UpdateSelectedIcon();
    }

    public void OnClickDecide()
    {
        if (selectedItems.Count != selectMaxNum)
            ShortMessage.Show($"{words.Noun}が{selectMaxNum}{words.Counter}選択されていません");
        else
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    $"選択した{words.Noun}でガチャを開始してよろしいですか？",
                    () => decideCallBack(selectedItems),
                    null,
                    "決定",
                    "戻る"
                )
            );
    }

    public void OnClickReturn() => onReturnClick();

    /// <summary>How the screen speaks of what is on offer.</summary>
    private sealed record Words(string Verb, string Noun, string Counter);

    private readonly List<ItemMasterVO> selectedItems = [];
    private Words words = null!;
    private int selectMaxNum;
    private Action<List<ItemMasterVO>> decideCallBack = null!;

    [Bound]
    private GachaSelectUnitListWindow _gachaSelectUnitList = null!;

    [Bound]
    private GachaSelectThingList _thingList = null!;

    [Bound]
    private Node _selectedUnitIconParent = null!,
        _selectedUnitIconFrameBase = null!,
        _selectedUnitIconFrameParent = null!;

    /// <summary>Where whoever was picked last stands.</summary>
    [Bound]
    private Node _picked = null!;

    [Bound]
    private Label _titleText = null!,
        _subText = null!,
        _counterText = null!,
        _offerText = null!;

    /// <summary>What was picked last, where the draw brings things.</summary>
    [Bound]
    private Image _prize = null!;

    [Bound]
    private Image _decideButton = null!;

    [Bound]
    private Figure _portrait = null!;

    [Bound]
    private UnitInfo _unitInfo = null!;

    private void UpdateSelectedIcon()
    {
        _counterText.Text = $"{selectedItems.Count}/{selectMaxNum}";
        // It still answers, and says what is missing.
        _decideButton.Look = selectedItems.Count == selectMaxNum ? Look.Plain : Look.Worn;
        _selectedUnitIconParent.ClearChildren();
        foreach (var item in selectedItems)
            Dialogs.New<GachaSelectUnitListItem>(_selectedUnitIconParent).Set(item, OnClickListItem);
        // The fighter window keeps its place, so that a tap does not throw the player back to the
        // top.
        if (_gachaSelectUnitList.isShowWindow)
            _gachaSelectUnitList.UpdateDatas(keepsPlace: true);
        else
            _thingList.UpdateCells();
        // Laying back the newest pick brings the one before it into view; with none left, null
        // clears the display.
        ShowLast(selectedItems.LastOrDefault());
    }

    private void ShowLast(ItemMasterVO? picked)
    {
        // An item whose kind_code is no fighter's gives null here and takes the picture branch
        // below.
        var unit = picked is null ? null : MasterVO.Instance.UnitMasterDic.GetValueOrDefault(picked.kind_code);
        _picked.Active = unit is not null;
        // Both are hidden first, so that the former pick's picture does not linger while the new
        // one loads.
        _portrait.Node.Active = _prize.Node.Active = false;
        if (unit is null)
        {
            _portrait.ExpectNothing();
            _prize.ExpectNothing();
            if (picked is not null)
                _prize.ShowWhenLoaded(AssetBundlePaths.prize_path + picked.image_name);
            return;
        }
        _unitInfo.Set(unit);
        _portrait.WhenLoaded<FigureSheet>(unit.face_scene_image_path_none_torn, sheet =>
        {
            _portrait.Sheet = sheet;
            _portrait.Node.Active = true;
            _portrait.Play("story_02", loop: true);
        });
    }
}
