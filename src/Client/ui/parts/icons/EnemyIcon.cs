/*
 * Shows an enemy of a quest from its master row. Set fills in the picture, name, number, boss sign
 * and attribute, then makes one copy of the hidden weakness picture for each weapon kind the enemy
 * fears. SetWepon chooses the picture for such a kind and, being static, can also draw on an image
 * from elsewhere.
 */
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>An enemy of a quest: how many there are, their attribute, and which weapons they fear.</summary>
public sealed class EnemyIcon : Icon.LoadingIcon
{
    public void Set(EnemyUnitMasterVO enemyUnitMaster, int enemyNum = 1)
    {
        SetEnemyIcon(enemyUnitMaster.icon_path);
        _enemyName.Write(enemyUnitMaster.name);
        // A single enemy gets an empty text; three get "×3".
        _enemyNumText.Write(enemyNum > 1 ? $"×{enemyNum}" : "");
        _bossGO.Show(enemyUnitMaster.size == EnemyUnitMasterVO.Large);
        if (_attrIcon != null)
            _attrIcon.Set(enemyUnitMaster.attribute_kind);
        if (_weakness == null)
            return;
        // A row without a list of weaknesses counts as having none.
        foreach (int weapon in enemyUnitMaster.weakness_weapon_kinds ?? [])
        {
            var copy = _weakness.Node.Copy(_weakness.Node.Parent);
            SetWepon(weapon, copy.Get<Image>());
            // The copy comes from a hidden node, so it has to be turned on itself, here once its
            // picture is set.
            copy.Active = true;
        }
    }

    public void SetEnemyIcon(string path) => Load(_image, path);

    /// <summary>
    /// A number that WEPON_KIND doesn't define, such as 14, gets the shield picture, and so does a
    /// kind for which GetKindTexture has none.
    /// </summary>
    public static void SetWepon(int weponKind, Image? image) =>
        image.Draw(
            (Enum.IsDefined((WEPON_KIND)weponKind) ? Icon.UnitKindIcon.GetKindTexture(weponKind) : null)
                ?? Orvane.Core.App.uiAssets.shieldIcon
        );

    /// <summary>What an enemy may fear: one kind of weapon, never all at once.</summary>
    public enum WEPON_KIND
    {
        /// <summary>
        /// The numbers are compared with the raw kinds in the master rows, so they must not be
        /// renumbered.
        /// </summary>
        SHIELD = 1,
        SWORD = 2,
        SPEAR = 3,
        TWIN_SWORD = 11,
        FIST = 12,
        BOW = 13,
        MALLET = 21,
        LARGE_SWORD = 22,
        SICKLE = 23,
        MAGE = 31,
        GEM = 32,
        CANE = 41,
        SPIRIT = 42,
    }

    [Bound]
    private Image _image = null!;

    [Bound(Optional = true)]
    private Label? _enemyName;

    [Bound(Optional = true)]
    private Label? _enemyNumText;

    [Bound(Optional = true)]
    private Node? _bossGO;

    [Bound(Optional = true)]
    private Icon.AttrIcon? _attrIcon;

    /// <summary>Hidden; each weakness gets a copy beside it.</summary>
    [Bound(Optional = true)]
    private Image? _weakness;
}
