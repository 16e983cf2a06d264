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

    public void Initialize(TowerStepMasterVO step)
    {
        Clear();
        Node.Active = true;
        stepVO = step;
    }

    /// <summary>Whoever is alone stands in the middle. A player beside a boss looks at him.</summary>
    public void SetSDInfo(bool hasBoss, bool hasPlayer, bool facesLeft)
    {
        bool areBoth = hasBoss && hasPlayer;
        (enemyPlace, playerPlace) = areBoth ? (_symbolSDEnemy, _symbolSDPlayer) : (_symbolSDSolo, _symbolSDSolo);
        if (hasBoss)
            CreateEnemyInfo();
        if (hasPlayer)
            CreatePlayer(areBoth || facesLeft);
    }

    public void CreateEnemyInfo()
    {
        CreateEnemy();
        CreateItemIcon();
    }

    public void CreateEnemy()
    {
        if (stepVO.Boss is { } boss)
            Put(boss.chip_path, enemyPlace, boss.size == EnemyUnitMasterVO.Large ? largeScale : bossScale, ChipController.Direction.LEFT);
    }

    /// <summary>What he guards first of all.</summary>
    public void CreateItemIcon()
    {
        _itemButton.Active = stepVO.FirstReward is not null;
        if (stepVO.FirstReward is { } reward)
            _itemIcon.ShowWhenLoaded(MasterVO.Instance.ItemMasterDic[reward.item_code].asset_bundle_icon_path);
    }

    public void CreatePlayer(bool facesLeft)
    {
        player = playerPlace;
        CreateCharChip(facesLeft);
    }

    public void CreateCharChip(bool facesLeft) =>
        Put(
            App.core.playerVO.favoriteUnitChipPath,
            playerPlace,
            playerScale,
            facesLeft ? ChipController.Direction.LEFT : ChipController.Direction.RIGHT
        );

    public void Clear()
    {
        visit++;
        awaited = 0;
        player = null;
        _itemButton.Active = false;
        foreach (var place in new[] { _symbolSDEnemy, _symbolSDPlayer, _symbolSDSolo })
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

    public void OnClickItemIcon() => DialogManager.OpenItemDetailDialog(stepVO.FirstReward!.item_code);

    private const float bossScale = 0.8f;

    /// <summary>The next step lies not far above.</summary>
    private const float largeScale = 0.42f;
    private const float playerScale = 0.7f;

    [Bound]
    private Node _symbolSDEnemy = null!,
        _symbolSDPlayer = null!;

    /// <summary>Where somebody stands who is alone.</summary>
    [Bound]
    private Node _symbolSDSolo = null!;

    [Bound]
    private Node _itemButton = null!;

    [Bound]
    private Image _itemIcon = null!;

    private TowerStepMasterVO stepVO = null!;
    private Node enemyPlace = null!,
        playerPlace = null!;

    /// <summary>Where the player's fighter stands; none when he is elsewhere.</summary>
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
