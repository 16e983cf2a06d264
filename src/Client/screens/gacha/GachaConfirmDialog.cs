/*
 * Asks the player to confirm a draw and then sets it going. Initalize has to run first, because it
 * looks up the gacha by code and fills in the price, the holdings and the question that the other
 * methods rely on. Deciding takes one of three ways: the dialog merely closes where a callback on
 * the button does the drawing, it opens a screen to choose items, or it asks for the draw itself
 * and stays open until OnDrawn closes it.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>Whether to draw, and what it costs. It also begins the draw, unless somebody else wants to.</summary>
public sealed class GachaConfirmDialog : DialogBase
{
    /// <param name="shotNum">How many draws at once.</param>
    /// <param name="callback">Draws in this dialog's place.</param>
    /// <param name="timeRatio">How many times the ten.</param>
    public void Initalize(string gachaCode, int shotNum, Action? callback, int timeRatio)
    {
        gachaMaster = MasterVO.Instance.GachaMasterDic[gachaCode];
        (this.shotNum, this.timeRatio) = (shotNum, timeRatio);
        // Cancel stays hidden until the tutorial has recorded a draw; onClickModal does nothing
        // under the same condition.
        _cancelButtonGO.Active = HasDrawn;
        var currency = MasterVO.Instance.ItemMasterDic[gachaMaster.currency_item_code];
        _itemIcon.Initialize(currency.code, iconSize, itemNum: 0);
        _itemName.Text = currency.name;
        _requireNum.Text = gachaMaster.PriceOf(shotNum, timeRatio).NumberWithDelimiter();
        _haveNum.Text = currency.have_num.NumberWithDelimiter();
        _description.Text = Describe(currency);
        isRetryGacha = callback is not null;
        if (callback is not null)
            _decideButton.Click.Add(callback);
    }

    /// <summary>Something more to be done when the player decides.</summary>
    public void SetCallBack(Action action) => _decideButton.Click.Add(action);

    public Button GetDecideButton => _decideButton;

    public void OnClickDecide()
    {
        // Here a callback on the button does the drawing: the one given to Initalize, or for
        // things the scene's change to State.WAIT. Going on from here would ask for a second draw.
        if (isRetryGacha || (gachaMaster.IsItemGacha && gachaMaster.select_count == 0))
        {
            Close();
            return;
        }
        if (gachaMaster.select_count > 0)
        {
            Close();
            LetChoose(gachaMaster);
        }
        else
            Draw();
        // Choosing and drawing both come down to this check; the early return above does not.
        if (gachaMaster.kind != (int)GachaMasterVO.KIND.TUTORIAL)
            return;
        AppsFlyerManager.Instance.TutorialGacha();
        TutorialPlayer.instance.playingTutorialGacha = true;
    }

    /// <summary>The first draw is no question.</summary>
    public override Action onClickModal => HasDrawn ? base.onClickModal : static () => { };

    private const float iconSize = 72;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemName = null!,
        _haveNum = null!,
        _requireNum = null!,
        _description = null!;

    [Bound]
    private Node _cancelButtonGO = null!;

    [Bound]
    private Button _decideButton = null!;

    private GachaMasterVO gachaMaster = null!;
    private int shotNum;
    private int timeRatio;

    /// <summary>Somebody else draws.</summary>
    private bool isRetryGacha;

    private static bool HasDrawn => TutorialDatas.HasHad(TutorialDatas.KIND.GACHA);

    private string Describe(ItemMasterVO currency)
    {
        // A price of 0 means a free draw, so neither currency nor stamps are mentioned.
        if (gachaMaster.PriceOf(shotNum, timeRatio) == 0)
            return $"無料でガチャを{shotNum}回行います\nよろしいですか？";
        bool isMany = timeRatio >= 2;
        // With shotNum 10 and timeRatio 10 this says 10倍ガチャを10回 and promises 10 stamps. Below a
        // ratio of 2 both additions are left out.
        string text =
            $"{currency.name}を消費して{(isMany ? $"{timeRatio}倍" : "")}ガチャを{shotNum}回行います\nよろしいですか？\n"
            + (isMany ? $"（スタンプは{timeRatio}個つきます）" : "");
        return gachaMaster.IsNormalGacha && currency.code == GachaButton.POWER ? text + "(龍玉は無償入手分から先に消費されます)" : text;
    }

    private void Draw()
    {
        var code = gachaMaster.code;
        // Five draws with a price of their own have an entry that takes no timeRatio. Without such
        // a price, five go through Load like any other number.
        if (shotNum == 5 && gachaMaster.five_shot_price > 0)
            GachaResultSceneController.LoadAsFiveShot(code, OnDrawn);
        else
            GachaResultSceneController.Load(code, shotNum, OnDrawn, timeRatio);
    }

    private void OnDrawn()
    {
        // The dialog may be gone when this runs. Hiding the icon needs only the gacha's code, but
        // Close needs a living dialog.
        HideIcon(gachaMaster.code);
        if (this != null)
            Close();
    }

    /// <summary>The player has followed what reminded him at home.</summary>
    private static void HideIcon(string code)
    {
        Utils.Log("ミニアイコンの情報を更新");
        App.proxy.miniIconProxy.InvisibleGachaIcons(code, null);
    }

    /// <summary>The player says what the draw brings.</summary>
    private static void LetChoose(GachaMasterVO gacha) => App.proxy.gachaProxy.LoadGachaStepMasters(gacha.code, steps =>
        {
            var screen = Dialogs.New<GachaSelectScreen>();
            // NextStep serves as an index here, so it must lie within the loaded steps. The dialog
            // is closed by now, which is why all this works from the parameter alone.
            screen.Initialize(steps[gacha.NextStep], gacha.select_count, chosen =>
                GachaResultSceneController.LoadAsSelect(gacha.code, [.. chosen.Select(static item => item.code)], () =>
                {
                    HideIcon(gacha.code);
                    ScreenManager.Return();
                })
            );
            ScreenManager.Open(screen, behindHeader: false, backModal: true);
        });
}
