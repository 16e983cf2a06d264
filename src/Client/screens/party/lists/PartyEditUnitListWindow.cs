using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>The fighters who fit the place that was tapped.</summary>
public sealed class PartyEditUnitListWindow : UnitListWindow<IntegrationUnitListItemData>
{
    /// <summary>The tapped place decides.</summary>
    public override bool ableEditPosition => false;

    /// <summary>In towers the rows show values without weapons, and stand in their order.</summary>
    public override bool isNoEquip => isForTower;

    /// <param name="beforeBuildItemData">Tells each row how it stands with the parties.</param>
    /// <param name="onRemove">Whoever stands on the chosen place is to leave.</param>
    public void SetEvents(Action? onClose, Action<IntegrationUnitListItemData>? beforeBuildItemData, Action? onRemove)
    {
        this.onRemove = onRemove;
        this.onClose = onClose;
        this.beforeBuildItemData = beforeBuildItemData;
    }

    public void Initialize(
        List<UnitVO> units,
        List<int>? groups,
        QuestMasterVO? questMasterVO,
        string? pvp_code,
        TowerVO? towerVO,
        bool isSelect,
        bool isSpecialScoreAttack
    )
    {
        ableEditGroupList = groups;
        this.questMasterVO = questMasterVO;
        isForTower = towerVO is not null;
        _filterBalloon.onClickClosedPositions = OnClickFilterButton;
        Initialize(units, questMasterVO, pvp_code, towerVO, isSelect, isSpecialScoreAttack);
    }

    public void SetTargetIndex(int index)
    {
        this.index = index;
        int position = (int)PartyEditUnitInfo.PositionOf(index);
        playersChoice ??= [.. FilterStatus.Instance.unit_positions];
        Filter([position]);
        _selectedPosNameText.Text = $"【{(index is >= 0 and <= 3 ? UnitMasterVO.GetPositionLabel(position) : "")}】標的率";
        _selectedPosTargerRateText.Text = $"{GetTargetBaseRate(index) / 10}％";
    }

    public void UpdateDatas(int unitIndex, bool keepsPlace)
    {
        SetTargetIndex(unitIndex);
        UpdateDatas(keepsPlace);
    }

    public void UpdateFilterDatas(bool keepsPlace) => UpdateDatas(keepsPlace);

    /// <summary>How often enemies aim at that place, in tenths of a percent.</summary>
    public static int GetTargetBaseRate(int index) =>
        index switch
        {
            0 => App.core.gameInfoVO.front_target_ratio,
            1 or 2 => App.core.gameInfoVO.middle_target_ratio,
            3 => App.core.gameInfoVO.back_target_ratio,
            _ => 0,
        };

    public void RemoveCurrentUnit() => onRemove?.Invoke();

    /// <summary>Tells why positions cannot be chosen here.</summary>
    public void OnClickFilterButton() =>
        ShortMessage.Show(
            $"この位置には武器種が{UnitMasterVO.GetPositionLabel((int)PartyEditUnitInfo.PositionOf(index))}のユニットのみ配置可能です"
        );

    public override void Close()
    {
        base.Close();
        GiveBackFilter();
        onClose?.Invoke();
    }

    protected override List<IntegrationUnitListItemData> CreateUnitListItemData()
    {
        var rows = base.CreateUnitListItemData();
        foreach (var row in rows)
        {
            row.situation = IntegrationUnitListItemData.eSITUATION.Tower;
            row.questMasterVO = questMasterVO;
            beforeBuildItemData?.Invoke(row);
        }
        return rows;
    }

    protected override void UpdateScrollView(List<IntegrationUnitListItemData> rows, bool keepsPlace) => _scrollView.Init(rows, keepsPlace);

    protected override void OnDestroyed() => GiveBackFilter();

    [Bound]
    private PartyEditUnitListScrollView _scrollView = null!;

    [Bound]
    private Label _selectedPosNameText = null!,
        _selectedPosTargerRateText = null!;

    private Action? onClose;
    private Action? onRemove;
    private Action<IntegrationUnitListItemData>? beforeBuildItemData;
    private QuestMasterVO? questMasterVO;
    private bool isForTower;
    private int index = -1;

    /// <summary>The positions that the player wants to see in all other lists.</summary>
    private List<int>? playersChoice;

    private void GiveBackFilter()
    {
        if (playersChoice is null)
            return;
        Filter(playersChoice);
        playersChoice = null;
        FilterStatus.Instance.Save();
    }

    private static void Filter(List<int> positions)
    {
        // The list itself stays: the switches hold on to it.
        FilterStatus.Instance.unit_positions.Clear();
        FilterStatus.Instance.unit_positions.AddRange(positions);
    }
}
