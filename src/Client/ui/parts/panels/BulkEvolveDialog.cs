using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>Asks before several steps of growth are taken at once, and tells what they use up.</summary>
public sealed class BulkEvolveDialog : DialogBase
{
    /// <param name="useItems">What is used, money too.</param>
    /// <param name="callback">Told whether the player has changed his mind.</param>
    public void Initialize(IReadOnlyDictionary<ItemMasterVO, int> useItems, Action<bool> callback)
    {
        this.callback = callback;
        foreach (var (item, amount) in useItems)
            if (item.code == ItemMasterVO.MONEY_ITEM_CODE)
            {
                _useMoneyText.Text = amount.NumberWithDelimiter();
                _useMoneyText.Node.Parent!.Active = true;
            }
        _scrollView.Initialize(
            useItems
                .Where(use => use.Key.code != ItemMasterVO.MONEY_ITEM_CODE)
                .OrderBy(use => use.Key.sort_order)
                .ToDictionary(use => use.Key, use => use.Value)
        );
    }

    public override Action onClickModal =>
        () =>
        {
            // While it still opens it would stay, and ask again.
            if (mode != Mode.Opened)
                return;
            callback(true);
            base.onClickModal();
        };

    [Bound]
    private BulkEvolveScrollView _scrollView = null!;

    [Bound]
    private Label _useMoneyText = null!;

    private Action<bool> callback = static _ => { };

    private void OnClickSubmitButton()
    {
        callback(false);
        Close();
    }

    private void OnClickCancelButton()
    {
        callback(true);
        Close();
    }
}
