using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.MageWars;

/// <summary>The running attack: what is left of the crystal, and of the time.</summary>
public sealed class MageWarsAttackInfo : Component
{
    public Animator animator => Get<Animator>()!;

    /// <param name="onClick">Goes on with the attack.</param>
    /// <param name="onReload">The time is up.</param>
    public void Initialize(PlayerVO owner, Action onClick, Action onReload)
    {
        this.onClick = onClick;
        _enemyPlayerInfo.Iniaitlize(owner);
        _attackingText.Text = owner.name + "に攻撃中";
        _enemyCrystalRawImage.Picture = _crystalTextureList[owner.group];
        var guardian = App.core.playerVO.battling_guardian;
        ShowHp(_hpGaugeImage, guardian);
        ShowFighters(guardian.battled_unit_ids);
        _remainingTimeText.Run(guardian.expired_at_as_date_time, MageWarsManager.ClockOf, () =>
        {
            // The party's page over it tells the same.
            if (!ScreenManager.IsOpen<MageWarsPartyEditScreen>())
                TellEnd(onReload);
        });
    }

    public void OnClick() => onClick?.Invoke();

    internal static void ShowHp(Node gauge, GuardianVO guardian)
    {
        if (guardian.max_hp != 0)
            gauge.FillTo(Math.Clamp((float)guardian.real_hp / guardian.max_hp, 0, 1));
    }

    internal static void TellEnd(Action then) => DialogManager.Open(ConfirmDialog.Build("確認", "時間切れです。", then, "決定"));

    /// <summary>How many faces can still be told apart in one row; more stand in two.</summary>
    private const int mostInOneRow = 8;
    private const int fewestColumns = 10;

    [Bound]
    private MageWarsPlayerInfo _enemyPlayerInfo = null!;

    [Bound]
    private Label _attackingText = null!;

    [Bound]
    private Countdown _remainingTimeText = null!;

    [Bound]
    private Image _enemyCrystalRawImage = null!;

    [Bound]
    private Node _hpGaugeImage = null!;

    /// <summary>By the force; nobody's first.</summary>
    [Bound]
    private List<Picture> _crystalTextureList = [];

    /// <summary>Where those stand who have fought; its first child is what the others are copies of.</summary>
    [Bound]
    private Node _battledUnits = null!;

    private Action? onClick;

    private void ShowFighters(List<int> unitIds)
    {
        var place = _battledUnits[0];
        foreach (var old in _battledUnits.Children.ToArray()[1..])
            old.DestroyNow();
        place.Active = false;
        var grid = _battledUnits.Get<Grid>()!;
        grid.Columns = unitIds.Count > mostInOneRow ? Math.Max(fewestColumns, (unitIds.Count + 1) / 2) : Math.Max(1, unitIds.Count);
        float taken = grid.Columns * (grid.Cell.X + grid.Spacing) - grid.Spacing;
        _battledUnits.Scale = new(Math.Min(1, _battledUnits.Width / taken));
        foreach (var unit in unitIds.Select(UnitVO.FindBy).OfType<UnitVO>())
        {
            var copy = place.Copy(_battledUnits);
            copy.Active = true;
            copy.GetBelow<SimpleUnitIcon>()!.Set(unit.unit_code);
        }
    }
}
