/*
 * Takes presents out of the box, singly or a page at once, and introduces the fighters among them.
 * Both ways copy the player's fighters before the request, and their callbacks end in
 * FinishReceipt. That refreshes badge and stamina, reloads the page and, if fighters came, opens
 * UnitGetScreen. The box hides while that screen is up and shows itself again through the callback
 * handed to it.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.SceneController;

// Taking presents out, and meeting whoever came with them.
public sealed partial class PresentBoxDialog
{
    public void OnReceivePresent(PresentVO present)
    {
        List<string> unitCodes = UnitCodeOf(present) is { } code ? [code] : [];
        // A copy made before the request: by the time of the callback the session's list may hold
        // the newcomers too, and nobody could tell who was there already.
        var keptUnits = App.core.unitVOs.ToList();
        App.proxy.presentBoxProxy.ReceivePresent(present, () =>
        {
            ShortMessage.Show("プレゼントを受け取りました");
            bool isPageEmpty = App.core.presentVOs.Count == 0;
            // Taking the last present of page 3 leads to page 2; on page 1 it stays at 1.
            // Otherwise the same page is fetched again.
            FinishReceipt(isPageEmpty ? Math.Max(1, nowPageNum - 1) : nowPageNum, unitCodes, keptUnits, present.attach_num);
        });
    }

    /// <summary>Takes the page that is shown.</summary>
    public void OnClickReceiveAllButton()
    {
        // Copied, since the callback still needs what was on the page when the button was pressed.
        var shown = presentVOs.ToList();
        var keptUnits = App.core.unitVOs.ToList();
        // The tick only counts while the checkbox can be seen; UpdateItemsState hides it when the
        // list is empty.
        bool isWithoutAp = _withoutApCheckboxGO.Node.Active && _withoutApCheckboxGO.IsOn;
        App.proxy.presentBoxProxy.ReceiveAllPresent(
            (count, _, result) =>
            {
                // Nothing was taken. If stamina is to stay and the page held nothing else, that is
                // the reason given; in any other case it is the limit.
                if (count < 1)
                {
                    string reason =
                        IsDontTakeApItem && shown.TrueForAll(IsStamina)
                            ? "おにぎり以外のアイテムがありません。"
                            : "上限を超えるため受け取れませんでした。";
                    DialogManager.Open(ConfirmDialog.Build("確認", reason, null, "決定"));
                    return;
                }
                ShortMessage.Show($"{count}件のプレゼントを受け取りました");
                var came = result.reward_items.SelectMany(static reward => reward.units ?? []).Select(static unit => unit.unit_code);
                // Only fighters that the result names as received are introduced, in the order of
                // the page. What stayed in the box drops out here.
                FinishReceipt(1, [.. shown.Select(UnitCodeOf).OfType<string>().Where(came.Contains)], keptUnits);
            },
            nowPageNum,
            isWithoutAp
        );
    }

    /// <summary>Stamina is among what is shown, and is to stay there.</summary>
    public bool IsDontTakeApItem => _withoutApCheckboxGO.IsOn && presentVOs.Exists(IsStamina);

    private static bool IsStamina(PresentVO present) => present.itemMasterVO is { kind: (int)ItemMasterVO.ITEM_KIND.AP };

    /// <summary>Introduces fighters. The box is out of the way meanwhile.</summary>
    /// <param name="count">How many souls each of them brings who was there already.</param>
    public void OpenUnitGetScreen(List<UnitVO> units, List<UnitVO> keptUnits, int count = 1)
    {
        var screen = Dialogs.New<UnitGetScreen>();
        screen.SetUnitNum(count);
        screen.Initialize(units, () => SetVisible(true), keptUnits: keptUnits);
        ScreenManager.Open(screen);
        SetVisible(false);
    }

    /// <summary>A fighter comes as his soul.</summary>
    private static string? UnitCodeOf(PresentVO present) =>
        present.itemMasterVO is { } item && MasterVO.Instance.UnitMasterDic.ContainsKey(item.kind_code) ? item.kind_code : null;

    private void FinishReceipt(int page, List<string> unitCodes, List<UnitVO> keptUnits, int count = 1)
    {
        // Badge and stamina belong to the whole session, so they are refreshed even if the dialog
        // has gone before the answer came. Only what follows needs the dialog.
        App.core.badgeVO?.UpdateAll();
        App.core.RefreshAp();
        if (this == null)
            return;
        UpdatePresentBox(page);
        // Codes for which the player has no fighter in the session are dropped.
        var units = unitCodes.Select(static code => App.core.unitVOs.Find(unit => unit.unit_code == code)).OfType<UnitVO>().ToList();
        if (units.Count > 0)
            OpenUnitGetScreen(units, keptUnits, count);
    }

    private void SetVisible(bool visible)
    {
        if (this == null)
            return;
        // The backdrop first: it covers whatever is open when it comes.
        if (modalObject != null)
            modalObject.Active = visible;
        Node.Active = visible;
    }
}
