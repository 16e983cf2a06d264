using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.Garden.UnitList;

/// <summary>
/// Who lives in a room. What is changed here is seen there at once, and saved when the window closes. In the dialog of a training camp the same
/// list chooses who goes there.
/// </summary>
public sealed class GardenUnitListWindow : UnitListWindow<IntegrationUnitListItemData>
{
    /// <summary>How many fighters live in a room.</summary>
    public const int MAX_NUM = GameLimits.RoomFighters;

    /// <param name="gardenVO">The room; for a camp the player's first one, whose fighters stay at home.</param>
    /// <param name="trainingCampPartyUnits">The party that is being formed: the caller's own list.</param>
    /// <param name="beforeClose">Runs when the window closes and the room is saved.</param>
    /// <param name="addUnitCallBack">Gets the fighter who moves in, and the other room in which he has lived.</param>
    /// <param name="setUnitCallBack">Gets the fighter who joins the camp's party or leaves it.</param>
    public void Initialize(
        List<UnitVO> unitVOs,
        GardenVO gardenVO,
        List<UnitVO>? trainingCampPartyUnits,
        Action? beforeClose,
        Action<UnitVO, GardenVO?>? addUnitCallBack,
        Action<UnitVO>? putAwayCallBack,
        Action<UnitVO>? setUnitCallBack,
        bool isTrainingCamp
    )
    {
        Initialize(unitVOs, questMasterVO: null, pvp_code: null, towerVO: null, isSelect: false, isSpecialScoreAttack: false);
        (this.gardenVO, this.trainingCampPartyUnits, this.isTrainingCamp) = (gardenVO, trainingCampPartyUnits ?? [], isTrainingCamp);
        (this.beforeClose, this.addUnitCallBack, this.putAwayCallBack, this.setUnitCallBack) = (
            beforeClose,
            addUnitCallBack,
            putAwayCallBack,
            setUnitCallBack
        );
        _bg.Show(!isTrainingCamp);
        _backButton.Show(!isTrainingCamp);
    }

    public override void OnShow() => cachedUnitIDs = [.. UnitIds.Order()];

    /// <summary>Somebody has come or gone: the player stays where he has scrolled to.</summary>
    public void UpdateContent() => UpdateDatas(keepsPlace: true);

    public void OnClickUnitListItem(UnitVO unitVO)
    {
        bool livesHere = UnitIds.Contains(unitVO.id);
        bool trains = App.core.playerVO.TrainingCampPartyIds.Contains(unitVO.id);
        if (isTrainingCamp)
            ChooseForCamp(unitVO, livesHere, trains);
        else
            ChooseForRoom(unitVO, livesHere, trains);
    }

    /// <summary>Saves who lives here, if that has changed.</summary>
    public override void Close()
    {
        if (isTrainingCamp || cachedUnitIDs.SequenceEqual(UnitIds.Order()))
            Finish();
        else
            App.proxy.gardenProxy.UpdateGardenUnit(gardenVO, Finish);
    }

    protected override bool keepsPlaceWhenSorted => false;

    protected override bool keepsPlaceWhenShown => true;

    protected override List<IntegrationUnitListItemData> CreateUnitListItemData()
    {
        var rows = base.CreateUnitListItemData();
        foreach (var row in rows)
        {
            row.situation = IntegrationUnitListItemData.eSITUATION.Garden;
            row.onClick_uvo = OnClickUnitListItem;
            row.gardenCode = RoomOf(row.unitVO)?.garden_code ?? "";
            row.showGardenCode = gardenVO.garden_code;
            row.IsSelected = row.gardenCode.Length > 0 && row.gardenCode == gardenVO.garden_code;
        }
        return rows;
    }

    /// <summary>Those who live somewhere lead the list, then those who train, then those who are chosen.</summary>
    protected override void UpdateScrollView(List<IntegrationUnitListItemData> rows, bool keepsPlace)
    {
        _setText.Text = isTrainingCamp
            ? $"{trainingCampPartyUnits.Count}/{App.core.gameInfoVO.training_camp_unit_max_count}"
            : $"{gardenVO.units.Count}/{MAX_NUM}";
        if (isTrainingCamp)
            foreach (var row in rows)
            {
                row.count = trainingCampPartyUnits.IndexOf(row.unitVO) + 1;
                row.IsSelected = row.count > 0;
            }
        var training = App.core.playerVO.TrainingCampPartyIds.ToHashSet();
        _scrollView.Init(
            [
                .. rows.OrderByDescending(static row => row.gardenCode.Length > 0)
                    .ThenByDescending(row => training.Contains(row.unitVO.id))
                    .ThenByDescending(static row => row.IsSelected)
                    .ThenBy(static row => row.count),
            ],
            keepsPlace
        );
    }

    [Bound]
    private GardenUnitListScrollView _scrollView = null!;

    [Bound]
    private Label _setText = null!;

    /// <summary>What only the room's own window needs.</summary>
    [Bound(Optional = true)]
    private Node? _bg,
        _backButton;

    private GardenVO gardenVO = null!;
    private List<UnitVO> trainingCampPartyUnits = [];

    /// <summary>Who lived here when the window was shown, by number.</summary>
    private List<int> cachedUnitIDs = [];

    private bool isTrainingCamp;
    private Action? beforeClose;
    private Action<UnitVO, GardenVO?>? addUnitCallBack;
    private Action<UnitVO>? putAwayCallBack;
    private Action<UnitVO>? setUnitCallBack;

    private IEnumerable<int> UnitIds => gardenVO.units.Select(static unit => unit.unit_id);

    private static GardenVO? RoomOf(UnitVO unit) => App.core.gardenVOs.Find(room => room.units.Exists(other => other.unit_id == unit.id));

    private void Finish()
    {
        Stage.CallEach(beforeClose);
        base.Close();
    }

    private void ChooseForCamp(UnitVO unit, bool livesHere, bool trains)
    {
        if (livesHere)
            ShortMessage.Show("ルームに配備中の闘士は出撃できません");
        else if (trains)
            ShortMessage.Show("他の合宿に出撃中の闘士は出撃できません");
        else
        {
            setUnitCallBack?.Invoke(unit);
            UpdateContent();
        }
    }

    private void ChooseForRoom(UnitVO unit, bool livesHere, bool trains)
    {
        if (trains)
            ShortMessage.Show("合宿に出撃中の闘士は配備できません");
        else if (livesHere)
        {
            putAwayCallBack?.Invoke(unit);
            UpdateContent();
        }
        else if (gardenVO.units.Count >= MAX_NUM)
            ShortMessage.Show($"配備できる闘士は{MAX_NUM}体までです");
        else if (RoomOf(unit) is { } other)
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    "この闘士は既に他のルームに配備されています。\n現在のルームに配備してもよろしいですか？",
                    () => MoveIn(unit, other),
                    null,
                    "決定",
                    "戻る"
                )
            );
        else
            MoveIn(unit, null);
    }

    private void MoveIn(UnitVO unit, GardenVO? from)
    {
        addUnitCallBack?.Invoke(unit, from);
        UpdateContent();
        _scrollView.RestartCursors();
    }
}

/// <summary>The window's list.</summary>
public sealed class GardenUnitListScrollView : TableViewController<IntegrationUnitListItemData>
{
    public void Init(List<IntegrationUnitListItemData> rows, bool keepsPlace) => Initialize(rows, fixedPosition: !keepsPlace);

    /// <summary>One ring more is seen: all pulse in step.</summary>
    public void RestartCursors()
    {
        foreach (var icon in Node.GetAllBelow<UnitIcon>())
            if (icon.cursorObject != null && icon.cursorObject.Active)
                icon.cursorObject.Get<Animator>()!.Restart();
    }
}
