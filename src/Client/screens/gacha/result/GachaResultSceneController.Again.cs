using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Gacha;

namespace Orvane.SceneController;

// How it goes on: back, once more, or, where nothing is the player's yet, keep it or try again.
public sealed partial class GachaResultSceneController
{
    public void OnClickRetryButton()
    {
        if (TellIfOver())
            return;
        var dialog = Dialogs.New<GachaConfirmDialog>();
        dialog.Initalize(gachaCode, gachaResultVO.items.Count, RetyrGacha, timeRatio: 1);
        DialogManager.Open(dialog);
    }

    public void OnClickRedoingButton()
    {
        if (!IsStillTurning())
            LoadRedoingGacha(gachaCode);
    }

    public void OnClickRedoingDecisionButton()
    {
        var question = YesNoDialog.Build("確認", "この内容でよろしいですか?", Decide, null, "決定", "戻る");
        // Whoever puts it away may click once more.
        question.onBeforeClose += RememberTurn;
        DialogManager.Open(question);
    }

    [Bound]
    private Node _buttonParent = null!,
        _okButtonGO = null!,
        _cancelButtonGO = null!,
        _retryButtonGO = null!,
        _goResultButtonGO = null!,
        _skipButtonGO = null!,
        _allSkipButton = null!,
        _redoingGachaButton = null!,
        _redoingDecisionButton = null!,
        _daburiTextObject = null!;

    [Bound]
    private Label _retryText = null!,
        _retryPrice = null!;

    [Bound]
    private Scenes.Shared.Icon.ItemIconBase _retryIcon = null!;

    private const double longestLook = 1;

    /// <summary>Where the player clicked until the last book was open, and when he did so last.</summary>
    private Vector2 lastTurn;
    private double lastTurnAt;

    /// <summary>
    /// Whoever turns the books looks at each: his clicks are too slow to be taken for one. Of what comes to lie under his finger after the last, this
    /// button alone takes something without asking: all that was drawn.
    /// </summary>
    private bool IsStillTurning()
    {
        var pointer = Stage.Pointer;
        if (Vector2.Distance(lastTurn, pointer.PressPosition) >= pointer.DragThreshold || pointer.PressedAt - lastTurnAt >= longestLook)
            return false;
        RememberTurn();
        return true;
    }

    private void RememberTurn() => (lastTurn, lastTurnAt) = (Stage.Pointer.PressPosition, Stage.Pointer.PressedAt);

    private void HideButtons()
    {
        foreach (
            var button in (Node[])
                [
                    _okButtonGO,
                    _cancelButtonGO,
                    _retryButtonGO,
                    _skipButtonGO,
                    _allSkipButton,
                    _goResultButtonGO,
                    _redoingGachaButton,
                    _redoingDecisionButton,
                    _buttonParent,
                    _daburiTextObject,
                ]
        )
            button.Active = false;
    }

    /// <summary>What the player can do when he has seen all of it.</summary>
    private void CheckShowButton()
    {
        bool canRetry = !isRedoingGacha && CanDrawAgain();
        _redoingGachaButton.Active = _redoingDecisionButton.Active = isRedoingGacha;
        _okButtonGO.Active = !isRedoingGacha && !canRetry;
        _cancelButtonGO.Active = _retryButtonGO.Active = canRetry;
    }

    /// <summary>As many as before, for what they cost: no refusal is to surprise him.</summary>
    private bool CanDrawAgain()
    {
        int count = gachaResultVO.items.Count;
        if (gachaVO is not { selectable: false } gacha || gacha.PriceOf(count) is not (>= 0 and var price))
            return false;
        var currency = MasterVO.Instance.ItemMasterDic.GetValueOrDefault(gacha.currency_item_code);
        if (currency is null)
            return false;
        _retryText.Text = $"もう一度、{count}回ガチャ";
        _retryPrice.Text = price.NumberWithDelimiter();
        _retryIcon.SetItemIcon(currency);
        return currency.have_num >= price && gacha.Drawn is not { isOpen: false };
    }

    private bool TellIfOver()
    {
        if (gachaVO is { } gacha && gacha.endAt > App.Now)
            return false;
        DialogManager.Open(ConfirmDialog.Build("確認", "対象のガチャの期間は終了しました", OnClickCloseButton, "決定"));
        return true;
    }

    /// <summary>Through the empty scene into a new one of these.</summary>
    public void RetyrGacha()
    {
        var (code, count) = (gachaCode, gachaResultVO.items.Count);
        DummySceneController.Load(
            () => Load(code, count, () => App.proxy.miniIconProxy.InvisibleGachaIcons(code, null)),
            otherwise: () => GachaSceneController.Load(code)
        );
    }

    /// <summary>The server draws anew, and keeps what it has drawn until the new scene asks for it.</summary>
    public void LoadRedoingGacha(string gachaCode)
    {
        if (!TellIfOver())
            App.proxy.gachaProxy.PostRedoingRollAGacha(gachaCode, isRepick: true, _ => RetyrGacha());
    }

    private void Decide() => App.proxy.gachaProxy.PostRedoingGachaResult(gachaCode, gachaResultVO.items.Count, _ =>
        {
            // What was presented was only a promise: now all of them learn.
            showedReward.Clear();
            UpdateUnitAbility(isDecided: true);
            LearnToDraw();
            TutorialPlayer.instance.playingTutorialGacha = false;
            OnClickCloseButton();
        });
}
