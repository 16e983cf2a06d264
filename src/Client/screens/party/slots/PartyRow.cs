using System.Numerics;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A party of four places with its leader, whose ability helps the others.</summary>
public abstract class PartyRow : Component
{
    public List<PartyEditUnitInfo> unitList { get; } = [];

    /// <summary>The places beside them, for those who back them. No party has any yet.</summary>
    public List<PartyEditUnitInfo> supportUnitList => _partyEditSupportPartyMemberItemList;

    /// <summary>Empty while no ability is at work.</summary>
    public string GetPassiveCode { get; private set; } = "";

    /// <summary>−1 without a leader.</summary>
    public int GetLeaderUnitIndex { get; private set; } = -1;

    public int GetPartyIndex { get; protected set; }

    /// <summary>What the places show of their fighters.</summary>
    public abstract PartyEditScreen.FILTER_TYPE FilterType { get; }

    /// <summary>Makes the one on that place the leader; who leads already steps down.</summary>
    public virtual void SetLeaderAbility(int index)
    {
        unitList.ForEach(static place => place._isLeader = false);
        if (index != GetLeaderUnitIndex)
            unitList[index]._isLeader = true;
        SetLeader();
        UpdateLeaderAbility();
    }

    /// <summary>Finds out anew what the leader does for the party.</summary>
    public void UpdateLeaderAbility()
    {
        int index = unitList.FindIndex(static place => place._isLeader);
        if (index == -1 || unitList[index].passiveAbilityMasterVO is not { } passive)
        {
            GetLeaderUnitIndex = index;
            SetNonLeaderData();
            SetLeader();
            DrawPassiveIconPop();
            _passiveAbilityBase.Draw(_passiveAbilityBaseSprites[0]);
            return;
        }
        bool isSame = index == GetLeaderUnitIndex && leaderUnitId == unitList[index].unitId;
        GetPassiveCode = passive.code;
        leaderUnitId = unitList[index].unitId;
        GetLeaderUnitIndex = index;
        Describe(passive.description);
        if (!isSame)
            DrawPassiveIconPop();
        _passiveAbilityBase.Draw(_passiveAbilityBaseSprites[1]);
    }

    public void RemoveLeader()
    {
        foreach (var place in unitList)
        {
            place._isLeader = false;
            place.DestroyPassiveIcon();
        }
        GetLeaderUnitIndex = -1;
        SetNonLeaderData();
        SetLeader();
    }

    public void SetLeader() => unitList.ForEach(static place => place.SetLeader());

    public void SetNonLeaderData()
    {
        leaderUnitId = -1;
        GetPassiveCode = "";
        Describe(NoLeaderText);
    }

    /// <summary>What a leader does in more than three lines can be scrolled.</summary>
    public void SetDescScroll()
    {
        if (_descriptionScroll == null)
            return;
        _descriptionScroll.Vertical = _descriptionTitle.PreferredSize.Y > DESC_HEIGHT_THREE_LINE;
        // So that the last line does not end at the edge.
        if (_descriptionScroll.Vertical)
            _descriptionTitle.Text += "\n";
        _descriptionScroll.Content.Height = Math.Max(_descriptionScroll.Node.Height, _descriptionTitle.PreferredSize.Y);
        _descriptionScroll.Stop();
        _descriptionScroll.NormalizedPosition = Vector2.UnitY;
    }

    public void DrawPassiveIconPop() => unitList.ForEach(static place => place.DrawPassiveIconPop());

    public void DrawPassiveStageEffect(bool leaderSelectMode) => unitList.ForEach(place => place.DrawPassiveStageEffect(leaderSelectMode));

    public virtual void AllClear()
    {
        unitList.ForEach(static place => place.SetData(null));
        RemoveLeader();
    }

    /// <summary>The first free place; −1 in a full party.</summary>
    public int GetPriorityIndex() => unitList.FindIndex(static place => place.unitId == 0);

    public virtual void ChangeFilter() => unitList.ForEach(static place => place.ChangeFilter());

    /// <summary>The player's own fighters here. Each learns where he stands.</summary>
    public List<UnitVO> UnitVOList => Placed(static place => UnitVO.FindBy(place.unitId));

    /// <summary>The force of a full party of one force alone.</summary>
    public UnitMasterVO.GROUP AllSameGroup()
    {
        if (unitList.Count == 0 || unitList.Exists(static place => place.isNull))
            return UnitMasterVO.GROUP.NONE;
        int force = unitList[0].unitMaster!.forceGroup;
        return unitList.TrueForAll(place => place.unitMaster!.forceGroup == force) ? (UnitMasterVO.GROUP)force : UnitMasterVO.GROUP.NONE;
    }

    protected virtual string NoLeaderText => "リーダースキルが設定されていません";

    protected List<T> Placed<T>(Func<PartyEditUnitInfo, T?> find)
        where T : UnitVO
    {
        var found = new List<T>();
        foreach (var place in unitList)
            if (find(place) is { } unit)
            {
                (unit.partyIndex, unit.partyUnitIndex) = (GetPartyIndex, place.partyUnitIndex);
                found.Add(unit);
            }
        return found;
    }

    /// <summary>Makes the places once.</summary>
    protected void CreatePlaces()
    {
        if (unitList.Count > 0)
            return;
        foreach (var anchor in _partyEditSupportPartyMemberBase)
        {
            var place = _unitBase.Create<PartyEditUnitInfo>(anchor);
            place.Join(this);
            place.SetPartyUnitIndex(unitList.Count);
            unitList.Add(place);
        }
    }

    /// <summary>Makes the fighter on that place the only leader.</summary>
    /// <param name="index">−1 for none.</param>
    protected void Lead(int index)
    {
        for (int place = 0; place < unitList.Count; place++)
            unitList[place]._isLeader = place == index;
        SetLeader();
        UpdateLeaderAbility();
    }

    /// <param name="index">−1 for none.</param>
    protected void ShowLeader(int index)
    {
        if (index == -1)
        {
            unitList.ForEach(static place => place._isLeader = false);
            SetLeader();
            UpdateLeaderAbility();
            return;
        }
        // The places have settled by then.
        Utils.NextFrameCall(() =>
        {
            if (this != null && GetLeaderUnitIndex != index)
                SetLeaderAbility(index);
        });
    }

    [Bound(Optional = true)]
    private List<PartyEditUnitInfo> _partyEditSupportPartyMemberItemList = [];

    [Bound]
    private Template _unitBase = null!;

    /// <summary>Where the places go: front, both in the middle, rear.</summary>
    [Bound]
    private Node[] _partyEditSupportPartyMemberBase = null!;

    /// <summary>The paper that the leader's ability stands on; first the one without any.</summary>
    [Bound]
    private Picture[] _passiveAbilityBaseSprites = null!;

    [Bound]
    private Image _passiveAbilityBase = null!;

    [Bound]
    private Label _descriptionTitle = null!;

    [Bound(Optional = true)]
    private ScrollView? _descriptionScroll;

    private const float DESC_HEIGHT_THREE_LINE = 52;

    private int leaderUnitId = -1;

    private void Describe(string text)
    {
        _descriptionTitle.Text = text;
        SetDescScroll();
    }
}
