using System.Numerics;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>Lies over a unit. While it is held, a small window tells the skills of an own unit, or the statuses of an enemy.</summary>
public sealed class UnitChipCursor : Component, IPressable
{
    /// <param name="onClick">Gets the unit when somebody asks for it.</param>
    public void Initialize(BattleUnitBase view, Action<BattleUnitBase>? onClick = null) => (unit, this.onClick) = (view, onClick);

    /// <summary>Nothing calls it: a unit is held, not tapped.</summary>
    public void OnClick() => onClick?.Invoke(unit!);

    /// <summary>None for an enemy's.</summary>
    public UnitVO? getUnitVO => unit is PlayerBattleUnit player ? player.unitVO : null;

    public void SetObjectActive(bool active) => Node.Active = active;

    public void OnPointerDown(PointerEvent pointer)
    {
        // A special skill has the picture to itself.
        if (App.core.currentBattle is { IsSpecialSkill: true })
            return;
        if (unit is PlayerBattleUnit { party_index: 0 } player)
            ShowSDSkillInfo(player);
        else if (unit is not PlayerBattleUnit)
            ShowSDEnemyBuff();
    }

    public void OnPointerUp(PointerEvent pointer) => Close();

    public void ShowSDSkillInfo(PlayerBattleUnit player) =>
        Open<SDSkillInfoWindow>(opened =>
        {
            skills = opened;
            opened.Initialize(player);
        });

    public void ReloadSDSkillIcon()
    {
        if (skills != null)
            skills!.SetAbilityIcon();
    }

    protected override void OnDisabled() => Close();

    private const float distance = 16;
    private const float margin = 12;

    /// <summary>From the middle of a unit to where it leaves the view free.</summary>
    private const float reach = 70;

    private BattleUnitBase? unit;
    private Action<BattleUnitBase>? onClick;
    private SDSkillInfoWindow? skills;
    private Node? window;

    private void ShowSDEnemyBuff() => Open<SDEnemyBuffWindow>(opened => opened.Initialize(unit!));

    private void Open<T>(Action<T> fill)
        where T : Component
    {
        Close();
        var opened = Dialogs.New<T>(Node);
        window = opened.Node;
        fill(opened);
        Place(window);
    }

    /// <summary>Over the unit, or beside it where there is no room for that. Only a window that is filled knows how much it needs.</summary>
    private void Place(Node window)
    {
        var size = window.Size * window.StageScale;
        var farthest = (Stage.DesignSize - size) / 2 - new Vector2(margin);
        var middle = unit!.Chip.Above(1, distance + size.Y / 2);
        if (middle.Y > farthest.Y)
            middle.X += (size.X / 2 + reach) * (middle.X < 0 ? 1 : -1);
        window.StagePosition = Vector2.Clamp(middle, -farthest, farthest) - new Vector2(0, size.Y / 2);
    }

    public void Close()
    {
        if (window != null)
            window!.Destroy();
        window = null;
    }
}
