using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>Things that were drawn in the scene: they come one after another. It opens as soon as the draw begins.</summary>
public sealed class GetItemGachaDialog : DialogBase
{
    /// <summary>Nothing is there yet but what turns and rattles.</summary>
    public void Initalize()
    {
        _page.Active = _tapScreenObj.Active = false;
        _itemGachaAnimObje.Active = true;
    }

    /// <param name="callback">Runs when the player has seen it all and taps.</param>
    public void SetUpDialog(GachaResultVO gachaResult, Action callback)
    {
        this.callback = callback;
        _page.Active = _tapScreenObj.Active = true;
        _itemGachaAnimObje.Active = false;
        if (gachaResult.items.Count > 0)
            SoundManager.Instance.PlaySE(treasureSE);
        _itemIconParent.ClearChildren();
        foreach (var reward in gachaResult.items)
            if ((reward.item?.item_code ?? reward.weapon?.master?.itemMaster?.code) is { } code)
                AddIcon(code, reward.quantity, reward.weapon);
    }

    public void OpenItem() => itemGetCoroutine = StartRoutine(Reveal());

    /// <summary>A tap anywhere shows the rest at once; the next one closes.</summary>
    public void OnClick()
    {
        if (!isClose)
        {
            SkipItemGetAnim();
            return;
        }
        // Once, however often he taps.
        var callback = this.callback;
        this.callback = null;
        callback?.Invoke();
        Close();
    }

    public void OnClickItemIcon(string itemCode, WeaponVO? weapon) =>
        DialogManager.OpenItemDetailDialog(itemCode, createFirstModa: false, weapon);

    public void SkipItemGetAnim()
    {
        // Nothing has come yet.
        if (!_page.Active)
            return;
        itemGetCoroutine?.Stop();
        getItemObjects.ForEach(static icon => SetShown(icon, true));
        isClose = true;
    }

    protected override string InAnimName => "get_dialog_in";

    protected override string OutAnimName => "get_dialog_out";

    private const float iconSize = 88;
    private const float untilNext = 0.12f;

    private static readonly SEData treasureSE = new("reward", null);

    /// <summary>All of them are shown.</summary>
    private bool isClose;

    [Bound]
    private Node _page = null!,
        _itemIconParent = null!,
        _itemGachaAnimObje = null!,
        _tapScreenObj = null!;

    private readonly List<Node> getItemObjects = [];
    private Action? callback;
    private Routine? itemGetCoroutine;

    private void AddIcon(string itemCode, int count, WeaponVO? weapon)
    {
        var icon = Dialogs.New<ItemIcon>(_itemIconParent);
        icon.Initialize(itemCode, iconSize, count, weapon);
        icon.ListenToTaps(() => OnClickItemIcon(itemCode, weapon));
        SetShown(icon.Node, false);
        getItemObjects.Add(icon.Node);
    }

    /// <summary>Those that are still to come keep their places.</summary>
    private static void SetShown(Node icon, bool isShown)
    {
        icon.Opacity = isShown ? 1 : 0;
        icon.CatchesTaps = isShown;
    }

    private IEnumerator<Wait> Reveal()
    {
        foreach (var icon in getItemObjects)
        {
            SetShown(icon, true);
            yield return Wait.Seconds(untilNext);
        }
        isClose = true;
    }
}
