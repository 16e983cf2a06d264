using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.World;

/// <summary>The last stop before a battle: who waits there, what can be found, what it costs and who may go.</summary>
public abstract class BattleInfoScreen : ScreenBase
{
    public override void Close()
    {
        base.Close();
        _onCloseCallback?.Invoke();
    }

    public void Leave() => onReturnClick();

    public abstract void OnClickBattleButton();

    public void OnClickEnemyInfoButton() => OpenEnemyInfo();

    protected Action? _onCloseCallback;

    [Bound]
    protected Label _requiredCost = null!;

    [Bound]
    protected Button _battleButton = null!;

    [Bound]
    protected ScrollView _drops = null!,
        _enemies = null!;

    protected EnemyInfoDialog OpenEnemyInfo()
    {
        var dialog = Dialogs.New<EnemyInfoDialog>();
        dialog.Initialize(enemies, counts);
        DialogManager.Open(dialog);
        return dialog;
    }

    protected void CreateEnemyList(List<EnemyUnitMasterVO> enemyMasters, Func<string, int> countOf)
    {
        enemies = enemyMasters;
        counts = enemyMasters.ConvertAll(enemy => countOf(enemy.code));
        for (int i = 0; i < enemies.Count; i++)
        {
            var icon = Dialogs.New<EnemyIcon>(_enemies.Content);
            icon.Set(enemies[i], counts[i]);
            icon.ListenToTaps(OnClickEnemyInfoButton);
        }
    }

    /// <summary>Only these forces may go; all of them when there are none.</summary>
    protected void SetSallyBallon(List<int>? groups)
    {
        _sally.Active = groups is { Count: > 0 };
        foreach (int group in groups ?? [])
            Dialogs.New<ForceIcon>(_forces).SetIcon(group);
    }

    protected void AddItem(string code, int amount)
    {
        var icon = App.prefabs.itemIcon.Create<ItemIcon>(_drops.Content);
        icon.Initialize(code, DROP_ITEM_ICON_SIZE, amount);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(code));
    }

    protected void AddDrop(DropItem drop)
    {
        var icon = Dialogs.New<DropItemIcon>(_drops.Content);
        icon.Initialize(drop, isDispItemNum: false, DROP_ITEM_ICON_SIZE);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(drop.item_code));
    }

    /// <summary>All finds have been added, if there were any.</summary>
    protected void FinishDrops() => _noDropText.Active = _drops.Content.ChildCount == 0;

    /// <summary>In place of the file, and of the header with it.</summary>
    protected static void OpenParties(PartyEditScreen parties)
    {
        SceneLoader.Instance.globalMenu.CloseHeader();
        ScreenManager.Open(parties, behindHeader: false, modalTapToClose: true, needReturnStack: true, nonClear: false, backModal: true);
    }

    private const float DROP_ITEM_ICON_SIZE = 74;

    [Bound]
    private Node _noDropText = null!,
        _sally = null!,
        _forces = null!;

    private List<EnemyUnitMasterVO> enemies = [];
    private List<int> counts = [];
}
