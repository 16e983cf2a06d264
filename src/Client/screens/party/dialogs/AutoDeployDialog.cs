using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using AttrGroupType = Scenes.Shared.UnitList.AutoDeployGroupItem.AttrGroupType;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;
using UnitGroupType = Scenes.Shared.UnitList.AutoDeployGroupItem.UnitGroupType;

namespace Scenes.Shared.UnitList;

/// <summary>Asks what the server should look for when it puts parties together.</summary>
public sealed class AutoDeployDialog : DialogBase
{
    /// <summary>The main attribute, those that will do, the force, and whether fighters with bonuses come first; −1 stands for any.</summary>
    public delegate void Chosen(int mainAttribute, List<int> attributes, int force, bool isSpecialEffects);

    public override Action onClickModal => lesson == KIND.NONE ? ClickModalClose : RemindOfLesson;

    /// <param name="groups">The only forces that may go; all when there are none.</param>
    /// <param name="lesson">The player is being shown how: a hand leads him, and he cannot leave.</param>
    public void Initialize(Chosen callback, List<int>? groups, int partyKind, bool isSpecialQuest, KIND lesson, bool isSpecialScoreAttack)
    {
        this.callback = callback;
        this.lesson = lesson;
        if (lesson != KIND.NONE)
            _opendAfterAction += Lead;
        foreach (var item in _attrToggleList)
            item.Initialize(SelectMainAttr);
        foreach (var item in _attrSubToggleList)
            item.Initialize(SelectSubAttr);
        foreach (var item in _groupToggleList)
        {
            item.Initialize(SelectGroup);
            item.toggle.Interactable = groups is not { Count: > 0 } || groups.Contains((int)item.SelectGroupType);
            item.toggle.ClickWhenDisabled.Add(() => OnClickGroup(item.SelectGroupType));
        }
        foreach (var item in _attrSubToggleList.Where(static item => item.toggle.IsOn))
            selectSubAttrTypeList.Add(item.SelectAttrType);
        _specialEffect.Node.Active = IsDrawSpecialButton(isSpecialQuest, partyKind);
        // Those who only defend meet nobody who is known.
        _specialEffect.SetInteract(partyKind != (int)PartyVO.KINDS.PVP_EVENT_DEFENSE);
        _specialEffect.Initialize(defaultSelection: true);
        _normalInfo.Active = !isSpecialScoreAttack;
        _spScoreAttackInfo.Active = isSpecialScoreAttack;
    }

    /// <summary>Whether anybody can be especially good there.</summary>
    public static bool IsDrawSpecialButton(bool isSpecialQuest, int partyKind) =>
        isSpecialQuest || PartyVO.IsSpecialAttackPvPParty(partyKind);

    public void OnClickAutoDeployButton()
    {
        if (mode != Mode.Opened)
            return;
        callback?.Invoke(
            (int)selectMainAttrType,
            [.. selectSubAttrTypeList.Select(static attribute => (int)attribute)],
            (int)selectGroupType,
            _specialEffect.IsSelect
        );
        Close();
    }

    public void OnClickBack() => onClickModal();

    [Bound]
    private AutoDeployGroupItem[] _attrToggleList = null!;

    [Bound]
    private AutoDeployGroupItem[] _attrSubToggleList = null!;

    [Bound]
    private AutoDeployGroupItem[] _groupToggleList = null!;

    [Bound]
    private Button _startButton = null!;

    [Bound]
    private SpecialEffectCheckBox _specialEffect = null!;

    [Bound]
    private Node _normalInfo = null!,
        _spScoreAttackInfo = null!;

    private readonly HashSet<AttrGroupType> selectSubAttrTypeList = [];
    private AttrGroupType selectMainAttrType = AttrGroupType.None;
    private UnitGroupType selectGroupType = UnitGroupType.None;
    private Chosen? callback;
    private KIND lesson;

    /// <summary>All others will do as well, until the player says otherwise.</summary>
    private void SelectMainAttr(bool isOn, AttrGroupType attribute)
    {
        if (!isOn && attribute == selectMainAttrType)
        {
            selectMainAttrType = AttrGroupType.None;
            var own = _attrSubToggleList.First(item => item.SelectAttrType == attribute).toggle;
            own.IsOn = own.Interactable = true;
        }
        if (!isOn || attribute == selectMainAttrType)
            return;
        selectMainAttrType = attribute;
        foreach (var item in _attrSubToggleList)
        {
            bool isMain = item.SelectAttrType == attribute;
            item.toggle.IsOn = !isMain;
            item.toggle.Interactable = !isMain;
        }
    }

    private void SelectSubAttr(bool isOn, AttrGroupType attribute)
    {
        if (isOn)
            selectSubAttrTypeList.Add(attribute);
        else
            selectSubAttrTypeList.Remove(attribute);
    }

    private void SelectGroup(bool isOn, UnitGroupType force)
    {
        if (isOn)
            selectGroupType = force;
        else if (selectGroupType == force)
            selectGroupType = UnitGroupType.None;
    }

    /// <summary>In the first lesson to the enemies' weakness, and always to the button that does it.</summary>
    private void Lead()
    {
        var water = _attrToggleList.First(static item => item.SelectAttrType == AttrGroupType.Water).toggle;
        if (lesson == KIND.EDIT_PARTY)
            PointAt(water.Node, () =>
            {
                water.IsOn = true;
                PointAt(_startButton.Node, _startButton.Press);
            });
        else
            PointAt(_startButton.Node, _startButton.Press);
    }

    private static void PointAt(Node target, Action tapped) => TutorialPlayer.instance.dialogmodal.Set(target, tapped, radius: 70);

    /// <summary>A force that may not go.</summary>
    private void OnClickGroup(UnitGroupType force)
    {
        if (lesson != KIND.NONE)
            RemindOfLesson();
        else
            ShortMessage.Show(UnitMasterVO.groupLabelDic[(int)force] + "勢力は使用が制限されています");
    }

    private static void RemindOfLesson() => ShortMessage.Show("自動配備ボタンを押してください");
}
