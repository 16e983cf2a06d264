/*
 * Fills one card about a boss's enemy from its master data and the attempts the player has left.
 * The callback given to Initialize chooses the form: with one, the card is a button whose taps
 * OnClick passes on; without one, the button is switched off and the card gets the face used in
 * lists. The values are read once, so whoever owns the card calls Initialize again to renew them.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.WorldBoss;

/// <summary>One of a boss's enemies: what it takes to meet it, and how often that can still be done today.</summary>
public sealed class WorldBossEnemyListItem : Component
{
    /// <param name="onClick">None where the enemies are only listed.</param>
    public void Initialize(WorldBossEnemyMasterVO enemy, Action? onClick)
    {
        this.onClick = onClick;
        var boss = enemy.worldBossMaster;
        int left = App.core.playerVO.world_boss_attackable_count;
        _titleText.Text = enemy.name;
        _requiredRankNumText.Text = $"{enemy.recommended_rank}";
        _requiredCostIcon.Initialize(
            MasterVO.Instance.item_masters.First(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.WORLD_BOSS_AP).code,
            ItemIconWrapper.BASE_SIZE,
            0
        );
        _requiredCostNumText.Text = "1";
        _restCountText.Text = $"本日あと {left}/{boss.daily_attackable_count}回";
        _fallen.Active = enemy.currentHp < 1;
        // Locked means alive but not the one fought now, so a card is never both fallen and
        // locked. Of three enemies with health 0, 500 and 500, the first shows as fallen, the
        // second, being current, as neither, the third as locked.
        _lockIcon.Active = enemy.currentHp >= 1 && boss.GetCurrentBossEnemyMaster != enemy;
        // Spent attempts darken only a card that can be pressed; in a plain list only the fallen
        // are covered.
        _blackCoverGo.Active = _fallen.Active || (onClick is not null && left < 1);
        _goWord.Active = onClick is not null;
        if (onClick is not null)
            return;
        // Nothing to press.
        _button.Enabled = false;
        _button.Trim.Show(false);
        Get<Image>()!.Picture = _listedFace;
    }

    public void OnClick() => onClick?.Invoke();

    [Bound]
    private Label _titleText = null!,
        _requiredCostNumText = null!,
        _requiredRankNumText = null!,
        _restCountText = null!;

    [Bound]
    private ItemIcon _requiredCostIcon = null!;

    [Bound]
    private Node _lockIcon = null!,
        _fallen = null!,
        _blackCoverGo = null!,
        _goWord = null!;

    [Bound]
    private Button _button = null!;

    [Bound]
    private Picture _listedFace = null!;

    private Action? onClick;
}
