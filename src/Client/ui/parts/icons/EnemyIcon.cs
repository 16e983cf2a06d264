using Orvane.VO;

namespace Scenes.Shared;

/// <summary>An enemy of a quest: how many there are, their attribute, and which weapons they fear.</summary>
public sealed class EnemyIcon : Icon.LoadingIcon
{
    public void Set(EnemyUnitMasterVO enemyUnitMaster, int enemyNum = 1)
    {
        SetEnemyIcon(enemyUnitMaster.icon_path);
        _enemyName.Write(enemyUnitMaster.name);
        _enemyNumText.Write(enemyNum > 1 ? $"×{enemyNum}" : "");
        _bossGO.Show(enemyUnitMaster.size == EnemyUnitMasterVO.Large);
        if (_attrIcon != null)
            _attrIcon.Set(enemyUnitMaster.attribute_kind);
        if (_weakness == null)
            return;
        foreach (int weapon in enemyUnitMaster.weakness_weapon_kinds ?? [])
        {
            var copy = _weakness.Node.Copy(_weakness.Node.Parent);
            SetWepon(weapon, copy.Get<Image>());
            copy.Active = true;
        }
    }

    public void SetEnemyIcon(string path) => Load(_image, path);

    public static void SetWepon(int weponKind, Image? image) =>
        image.Draw(Icon.UnitKindIcon.GetKindTexture(weponKind is mixed ? 0 : weponKind) ?? Orvane.Core.App.uiAssets.shieldIcon);

    /// <summary>No enemy fears all weapons at once.</summary>
    private const int mixed = 43;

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
