/*
 * Logs in as a given user, then lets a unit and a spell be picked from two lists and plays the
 * cut-in for the pair. AfterLogin fills the lists, and each Choice carries the action that stores
 * its pick in chosenUnit or chosenSkill. A tap goes from ChoiceItem up to its ChoiceList, which
 * marks the choice, runs its action and draws the rows again.
 */
using System.Globalization;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.LocalDebug;

/// <summary>Any fighter announces any spell, without a battle. The fighters are those of whoever is logged in.</summary>
public sealed class CutinTest : Component
{
    /// <summary>As any player of a developer's server, which must have been told that this is allowed.</summary>
    public void debugLogin()
    {
        // Stays hidden until AfterLogin, also when no login starts. NumberStyles.None takes digits
        // only, so "-5" and " 7" start none.
        _cutinSelect.Active = false;
        if (int.TryParse(_userIdInput.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int user))
            App.Instance!.DebugLoginStart(user, _hostInput.Text, AfterLogin);
    }

    public void AfterLogin()
    {
        if (this == null)
            return;
        // The picks are cleared before the lists are filled, because Fill picks the first entry at
        // once. An empty list thus leaves null, on which startCutin returns.
        _cutinSelect.Active = true;
        (chosenUnit, chosenSkill) = (null, null);
        _unitDrop.Fill(App.core.unitVOs.ConvertAll(unit => new Choice(unit.unitMaster.name, () => chosenUnit = unit)));
        _skillDrop.Fill(
            MasterVO
                .Instance.active_ability_masters.FindAll(static row => row.magic_flg)
                .ConvertAll(skill => new Choice(skill.name, () => chosenSkill = skill))
        );
        foreach (var row in MasterVO.Instance.UnitOffsetMasterDic.Values)
            Log.Trace($"{row.unit_code}, {row.unit_kind}");
    }

    public void startCutin()
    {
        if (chosenUnit is not { } unit || chosenSkill is not { } skill)
            return;
        // No plate stands in for a face that can't be loaded.
        string face = unit.unitMaster.face_scene_image_path;
        if (!Stage.Assets.Has(face))
            return;
        _cutinManager.WhenLoaded<FigureSheet>(face, _ => _cutinManager.Play(unit, skill, null, null, static () => { }));
    }

    [Bound]
    private ChainCutinManager _cutinManager = null!;

    [Bound]
    private TextField _hostInput = null!,
        _userIdInput = null!;

    [Bound]
    private Node _cutinSelect = null!;

    [Bound]
    private ChoiceList _unitDrop = null!,
        _skillDrop = null!;

    private UnitVO? chosenUnit;
    private ActiveAbilityMasterVO? chosenSkill;
}

public sealed record Choice(string Name, Action Choose)
{
    public bool IsChosen { get; set; }
}

/// <summary>One of many, by name.</summary>
public sealed class ChoiceList : TableViewController<Choice>
{
    /// <summary>The first is chosen, if there is one.</summary>
    public void Fill(List<Choice> choices)
    {
        Initialize(choices, fixedPosition: true);
        if (choices.Count > 0)
            Choose(choices[0]);
    }

    public void Choose(Choice choice)
    {
        // Choice is a record, so == compares values. Two units with the same name still differ,
        // since each choice holds an action with its own captured unit.
        tableData.ForEach(other => other.IsChosen = other == choice);
        choice.Choose();
        // The same rows are set again so that the cells show the new marks.
        Initialize(tableData);
    }
}

public sealed class ChoiceItem : TableViewCell<Choice>
{
    public override void UpdateContent(Choice itemData)
    {
        choice = itemData;
        _nameText.Text = itemData.Name;
        _chosen.Active = itemData.IsChosen;
    }

    public void OnClick() => Node.GetAbove<ChoiceList>()!.Choose(choice);

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _chosen = null!;

    /// <summary>
    /// Kept from the last UpdateContent, so that a tap can tell the list which row was meant.
    /// </summary>
    private Choice choice = null!;
}
