using Orvane.Core.Tutorial;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.Shared.Icon;
using KIND = Orvane.VO.GachaMasterVO.KIND;

namespace Orvane.SceneController;

// The buttons that draw: which of them a gacha has, and what they cost.
public sealed partial class GachaSceneController
{
    public void OnClickOneGachaButton() => Ask(1, ItemGachaType.ONE_SHOT);

    public void OnClickTenGachaButton()
    {
        var dialog = Ask(ten, ItemGachaType.TEN_SHOT);
        if (dialog != null && !HasLearntToDraw)
            TutorialPlayer.instance.dialogmodal.PointAt(dialog.GetDecideButton);
    }

    public void OnClickFiveGachaButton() => Ask(5, ItemGachaType.NONE);

    public void OnClickChooseGachaButton() => Ask(chooseCount, ItemGachaType.NONE);

    public void OnClickTenTimeGachaButton() => Ask(ten, ItemGachaType.TEN_TIMES, tenTimes);

    private const int ten = 10;
    private const int tenTimes = 10;

    /// <summary>What is drawn in the scene itself, and how much of it.</summary>
    private enum ItemGachaType
    {
        NONE = 0,
        ONE_SHOT = 1,
        TEN_SHOT = 10,
        TEN_TIMES = 100,
    }

    [Bound]
    private GachaButton _gachaButton = null!,
        _tenGachaButton = null!,
        _fiveGachaButton = null!,
        _chooseGachaButton = null!,
        _tenTimeGachaButton = null!;

    [Bound]
    private Node _possessItemObj = null!,
        _probabilityButtonObj = null!,
        _historyButtonObj = null!,
        _detailButton = null!;

    [Bound]
    private Label _detailWord = null!;

    [Bound]
    private ItemIconBase _possessIcon = null!;

    [Bound]
    private Label _possessName = null!,
        _possessNum = null!;

    private ItemGachaType nowGachaType;

    /// <summary>How many draws at once the player can pay for, where he may have any number.</summary>
    private int chooseCount = 1;

    private static bool HasLearntToDraw => TutorialDatas.HasHad(TutorialDatas.KIND.GACHA);

    private static bool IsFirstDraw(GachaToggle tab) => tab.GachaMaster.code == TutorialDatas.TUTORIAL_GACHA_CODE;

    /// <summary>The first ten are free: the light stays on their button until they are drawn.</summary>
    private void TeachFirstDraw()
    {
        if (HasLearntToDraw || !toggles.Exists(IsFirstDraw))
            return;
        var ten = Node.Find(TutorialDatas.targetName[TutorialDatas.KIND.GACHA][1])!;
        TutorialPlayer.instance.modal.PointAt(ten.GetBelow<Button>()!);
    }

    /// <summary>How many draws the player has asked for.</summary>
    private int shotNum;

    /// <summary>Asks before it draws, unless the gacha has things and needs no question for one or ten of them.</summary>
    /// <returns>The question; null where there is none.</returns>
    private GachaConfirmDialog? Ask(int count, ItemGachaType type, int timeRatio = 1)
    {
        var gacha = currentGachaMaster!;
        (nowGachaType, shotNum) = (gacha.IsItemGacha ? type : ItemGachaType.NONE, count);
        if (!gacha.confirm && nowGachaType is ItemGachaType.ONE_SHOT or ItemGachaType.TEN_SHOT)
        {
            ChangeState(State.WAIT);
            return null;
        }
        var dialog = Dialogs.New<GachaConfirmDialog>();
        dialog.Initalize(gacha.code, count, null, timeRatio);
        if (gacha.IsItemGacha)
            dialog.SetCallBack(() => ChangeState(State.WAIT));
        DialogManager.Open(dialog);
        return dialog;
    }

    private void ActiveGachaButton(GachaMasterVO gacha)
    {
        bool isGoddess = gacha.kind == (int)KIND.GODDESS;
        int affordable = gacha.price > 0 ? MasterVO.Instance.ItemMasterDic[gacha.currency_item_code].have_num / gacha.price : 0;
        bool choosesNumber = gacha.variable_option == 1 && affordable is > 1 and < ten;
        if (choosesNumber)
            chooseCount = affordable;
        _fiveGachaButton.Node.Active = isGoddess;
        _chooseGachaButton.Node.Active = choosesNumber && !isGoddess;
        _gachaButton.Node.Active = gacha.price >= 0 && !isGoddess && !gacha.IsPaidGacha;
        _tenGachaButton.Node.Active =
            gacha.ten_shot_price >= (gacha.IsPaidGacha ? 1 : 0) && !isGoddess && !choosesNumber && !gacha.selectable;
        _tenTimeGachaButton.Node.Active = gacha.ten_times_shot_ratio == tenTimes && _tenGachaButton.Node.Active;
        RefleshGachaButton();
        // The titles of things have it already.
        _unitIntroduction.ShowDescription(!gacha.IsItemGacha && !_gachaButton.IsCommented && !_tenGachaButton.IsCommented);
    }

    private void HideButtons()
    {
        foreach (var button in (GachaButton[])[_gachaButton, _tenGachaButton, _fiveGachaButton, _chooseGachaButton, _tenTimeGachaButton])
            button.Node.Active = false;
        _probabilityButtonObj.Active = _historyButtonObj.Active = _detailButton.Active = _possessItemObj.Active = false;
    }

    /// <summary>What the buttons say, and whether the player can pay.</summary>
    private void RefleshGachaButton()
    {
        if (currentGachaMaster is not { } gacha)
            return;
        int step = gacha.stepable ? gacha.NextStep : -1;
        int left = gacha.countable ? gacha.DrawsLeft : -1;
        int leftToday = gacha.daily_count > 0 ? gacha.DrawsLeftToday : 0;
        int leftNow = Math.Min(left, leftToday) is > 0 and var fewer ? fewer : Math.Max(left, leftToday);
        // Elsewhere the step and what is promised belong to ten draws.
        bool isMeantForOne = gacha.select_count > 0 || gacha.daily_count > 0;
        Set(_gachaButton, 1, isMeantForOne ? step : -1, leftNow, isMeantForOne ? gacha.description : "");
        Set(_tenGachaButton, ten, step, left, gacha.description);
        Set(_fiveGachaButton, 5, step, left);
        Set(_chooseGachaButton, chooseCount, step, left, choose: $"{chooseCount}回召喚");
        Set(_tenTimeGachaButton, ten, step, left, ratio: tenTimes);

        void Set(GachaButton button, int count, int stepNumber, int number, string balloon = "", string choose = "", int ratio = 1)
        {
            if (button.Node.Active)
                button.Set(gacha.currency_item_code, gacha.PriceOf(count, ratio), stepNumber, number, chooseCount, balloon, choose);
        }
    }

    /// <summary>What the header does not count: bought gems alone, tickets, and what things are drawn with.</summary>
    private void RefleshPossessCost()
    {
        if (currentGachaMaster is not { } gacha)
            return;
        _possessItemObj.Active = gacha.currency_item_code != GachaButton.POWER;
        if (!_possessItemObj.Active)
            return;
        var currency = MasterVO.Instance.ItemMasterDic[gacha.currency_item_code];
        _possessIcon.SetItemIcon(currency);
        _possessName.Text = currency.name;
        _possessNum.Text = currency.have_num.NumberWithDelimiter();
    }
}
