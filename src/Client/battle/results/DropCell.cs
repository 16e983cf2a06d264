/*
 * Fills one cell with either an item or a fighter, and makes it pop up after a delay. Both
 * overloads of Set write the same labels and markers, and each leaves a closure in showDetails
 * that a click on the icon runs later. AppearAfter starts the tween that Finish can bring to its
 * end early.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle;

/// <summary>One thing, or one new fighter, among what a battle brought.</summary>
public sealed class DropCell : Component
{
    public void Set(ItemVO item)
    {
        _frame.Metal = ItemIconWrapper.MetalOf(item.master);
        // An item without a weapon row gets rarity 0.
        _frame.Rarity = item.master.weaponMaster?.rarity ?? 0;
        _icon.Picture = Stage.Assets.Picture(item.master.asset_bundle_icon_path);
        // Money stands as a bare grouped number, as 1,500; anything else gets the times sign, as
        // ×1,500.
        _amount.Text = item.item_code == ItemMasterVO.MONEY_ITEM_CODE ? $"{item.num:#,0}" : $"×{item.num:#,0}";
        _nameText.Text = item.master.name;
        _bonus.Active = item.isBonusDrop;
        _new.Active = false;
        showDetails = () => GetItemDialog.ShowDetails(item.item_code);
    }

    /// <summary>Somebody who joins the player.</summary>
    public void Set(UnitVO unit)
    {
        _frame.Rarity = unit.unitMaster.rarity;
        _icon.Picture = Stage.Assets.Picture(unit.face_icon_image_path);
        _amount.Text = "";
        _nameText.Text = $"{unit.unitMaster.name}が\n仲間になりました";
        _bonus.Active = false;
        _new.Active = true;
        showDetails = () => UnitInfoDialog.Show(unit);
    }

    public void AppearAfter(float seconds)
    {
        // Shrunk to nothing at once, since the tween waits for its delay and the cell would
        // otherwise be seen until then.
        Node.Scale = System.Numerics.Vector2.Zero;
        appearing = Tween.Scale(Node, 1, appear).Ease(Easing.BackOut).After(seconds).Start();
    }

    public void Finish() => appearing?.Finish();

    public void OnClickIcon()
    {
        // The cell must lie somewhere below a RewardPage, or this throws before the details open.
        Node.GetAbove<RewardPage>()!.StopTurning();
        showDetails?.Invoke();
    }

    [Bound]
    private RarityFrame _frame = null!;

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _amount = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _bonus = null!;

    [Bound]
    private Node _new = null!;

    private const float appear = 0.2f;

    private Tween? appearing;
    private Action? showDetails;
}
