using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.EventTower;

/// <summary>Who stands on a step: the player's fighter, a boss with what he guards, or both.</summary>
public sealed class EventTowerStepSymbol : Component
{
    /// <summary>Everybody has come, or will not.</summary>
    public bool IsLoadEnd => awaited == 0;

    public void Initialize(TowerStepMasterVO step, bool hasBoss, bool hasPlayer, bool facesLeft)
    {
        Clear();
        _stepVO = step;
        bool areBoth = hasBoss && hasPlayer;
        if (hasBoss && step.Boss is { } boss)
            Put(boss.chip_path, areBoth ? symbolSDEnemy : symbolSDSolo, bossScale, ChipController.Direction.LEFT);
        if (hasPlayer)
            Put(
                App.core.playerVO.favoriteUnitChipPath,
                areBoth ? symbolSDPlayer : symbolSDSolo,
                playerScale,
                areBoth || facesLeft ? ChipController.Direction.LEFT : ChipController.Direction.RIGHT
            );
        player =
            areBoth ? symbolSDPlayer
            : hasPlayer ? symbolSDSolo
            : null;
        _itemButton.Active = hasBoss && step.FirstReward is not null;
        if (_itemButton.Active)
            _itemIcon.ShowWhenLoaded(MasterVO.Instance.ItemMasterDic[step.FirstReward!.item_code].asset_bundle_icon_path);
    }

    public void Clear()
    {
        visit++;
        awaited = 0;
        player = null;
        _itemButton.Active = false;
        foreach (var place in new[] { symbolSDEnemy, symbolSDPlayer, symbolSDSolo })
        {
            place.ClearChildren();
            place.Active = true;
        }
    }

    public void ActiveSDPlayer(bool active)
    {
        if (player != null)
            player.Active = active;
    }

    public void OnClickItemIcon() => DialogManager.OpenItemDetailDialog(_stepVO.FirstReward!.item_code);

    private const float bossScale = 0.8f;
    private const float playerScale = 0.7f;

    [Bound]
    private Node symbolSDEnemy = null!,
        symbolSDPlayer = null!;

    /// <summary>Where somebody stands who is alone.</summary>
    [Bound]
    private Node symbolSDSolo = null!;

    [Bound]
    private Node _itemButton = null!;

    [Bound]
    private Image _itemIcon = null!;

    private TowerStepMasterVO _stepVO = null!;
    private Node? player;
    private int awaited;

    /// <summary>Whoever comes when another floor is shown already is not let in.</summary>
    private int visit;

    private void Put(string chipPath, Node place, float scale, ChipController.Direction direction)
    {
        int wanted = visit;
        awaited++;
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            chipPath,
            sheet =>
            {
                if (this == null || visit != wanted)
                    return;
                ChipController.Create(sheet, place, scale, direction: direction);
                awaited--;
            },
            () => awaited -= visit == wanted ? 1 : 0
        );
    }
}
