using Orvane.Battle.Unit;
using Orvane.SceneController;

namespace Orvane.Battle.UI;

/// <summary>Lies over a unit. While it is held, a small window tells the skills of an own unit, or the statuses of an enemy.</summary>
public sealed class UnitChipCursor : Component, IPressable
{
    public void Initialize(BattleUnitBase view) => unit = view;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (unit is PlayerBattleUnit { party_index: 0 } player)
            ShowSDSkillInfo(player);
        else if (unit is not PlayerBattleUnit)
            ShowSDEnemyBuff();
    }

    public void OnPointerUp(PointerEvent pointer) => Close();

    public void ShowSDSkillInfo(PlayerBattleUnit player)
    {
        Close();
        skills = Open<SDSkillInfoWindow>();
        skills.Initialize(player);
    }

    public void ReloadSDSkillIcon()
    {
        if (skills != null)
            skills!.SetAbilityIcon();
    }

    protected override void OnDisabled() => Close();

    private const float distance = 16;

    /// <summary>From there a window still fits into the picture.</summary>
    private const float highest = 160;

    private BattleUnitBase? unit;
    private SDSkillInfoWindow? skills;
    private Node? window;

    private void ShowSDEnemyBuff()
    {
        Close();
        Open<SDEnemyBuffWindow>().Initialize(unit!);
    }

    private T Open<T>()
        where T : Component
    {
        var opened = Dialogs.New<T>(Node);
        var place = unit!.Chip.Above(1, distance);
        opened.Node.Position = Node.FromStage(place with { Y = Math.Min(place.Y, highest) });
        window = opened.Node;
        return opened;
    }

    public void Close()
    {
        if (window != null)
            window!.Destroy();
        window = null;
    }
}
