/*
 * Lists the presets of PartyPreset.Instance and lets the player add, apply, overwrite, rename or
 * delete them. Each button opens a dialog first, and the work is done in its callback. Changes to
 * the store end in Save and then ListUpdate, which builds all rows anew. Applying leaves the store
 * alone: it hands the parties to onApply and closes, after a second question if the tower bars
 * some of the fighters.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Orvane.SceneController;

/// <summary>Parties that this device keeps, for battles whose parties the server keeps none of.</summary>
public sealed class PresetListDialog : DialogBase
{
    public static PresetListDialog Build() => Dialogs.New<PresetListDialog>();

    /// <param name="onApply">These fighters go instead.</param>
    /// <param name="rows">The parties on the screen.</param>
    /// <param name="tower">The tower that they climb: it lets nobody in who is injured, nor all forces on all days.</param>
    public void Initialize(Action<PartyPreset.PartyData> onApply, IReadOnlyList<PartyEditItem> rows, TowerVO? tower)
    {
        (this.onApply, partyEditItemList, towerVO) = (onApply, rows, tower);
        ListUpdate();
    }

    public void OnClickAddPresetButton()
    {
        if (Presets.Count >= cPRESET_MAX)
        {
            ShortMessage.Show($"プリセットが設定できるのは{cPRESET_MAX}までです");
            return;
        }
        Ask("プリセット追加", "現在のパーティをプリセットに追加します。\nよろしいですか？", () =>
        {
            // Numbered by the count: with 3 presets kept, the new one is named プリセット4. The name is
            // stored, so it stays when places shift later.
            var preset = new PartyPreset.PartyData { preset_name = $"プリセット{Presets.Count + 1}" };
            // Added before Keep, because Keep saves and redraws the list and the new preset has to
            // be in it.
            Presets.Add(preset);
            Keep(preset);
            ShortMessage.Show(preset.preset_name + "を追加しました");
        });
    }

    /// <param name="index">Which of them, from 0.</param>
    public void OnClickExecPresetButton(int index)
    {
        // The preset is looked up now and not in the callback, so the answer concerns the one
        // named in the question even if places have shifted.
        var preset = Presets[index];
        Ask("プリセット適用", NameOf(preset) + "を現在のパーティに適用します。\nよろしいですか？", () =>
        {
            // With a problem the player is asked again, and a yes takes a copy without the barred
            // fighters; otherwise the preset goes as it is.
            if (ProblemUnitInPreset(preset) is { } problem)
                Ask("確認", problem, () => Take(preset, GetPresetUnitIds(preset)));
            else
                Take(preset, preset);
        });
    }

    /// <inheritdoc cref="OnClickExecPresetButton"/>
    public void OnClickOverWriteButton(int index)
    {
        var preset = Presets[index];
        Ask("プリセットの上書き", "現在のパーティを以下のプリセットに上書きしますか？\n" + NameOf(preset), () =>
        {
            Keep(preset);
            ShortMessage.Show(NameOf(preset) + "に上書きしました");
        });
    }

    /// <inheritdoc cref="OnClickExecPresetButton"/>
    public void OnClickDeletePresetButton(int index)
    {
        var preset = Presets[index];
        Ask("プリセットの削除", "以下のプリセットを削除します、よろしいですか？\n" + NameOf(preset), () =>
        {
            Presets.Remove(preset);
            PartyPreset.Instance.Save();
            ListUpdate();
        });
    }

    /// <inheritdoc cref="OnClickExecPresetButton"/>
    public void OnClickRenamePresetButton(int index)
    {
        var preset = Presets[index];
        var dialog = Dialogs.New<PresetNameChangeDialog>();
        dialog.Initialize(
            name =>
            {
                preset.preset_name = name;
                PartyPreset.Instance.Save();
                ListUpdate();
            },
            preset.preset_name
        );
        DialogManager.Open(dialog);
    }

    private const int cPRESET_MAX = 20;

    private static List<PartyPreset.PartyData> Presets => PartyPreset.Instance.preset_list;

    [Bound]
    private Label _countText = null!;

    [Bound]
    private Node _noPreset = null!;

    [Bound]
    private ScrollView _presets = null!;

    private Action<PartyPreset.PartyData> onApply = null!;
    private IReadOnlyList<PartyEditItem> partyEditItemList = [];
    /// <summary>
    /// Null for battles without a tower; then nobody counts as injured or shut out.
    /// </summary>
    private TowerVO? towerVO;

    /// <summary>
    /// A preset without a name is called by its index: the third reads プリセット:2. The preset must
    /// therefore still be in the list.
    /// </summary>
    private static string NameOf(PartyPreset.PartyData preset) =>
        PresetListItem.NameOf(preset.preset_name, Presets.IndexOf(preset)).Untagged();

    private static void Ask(string title, string question, Action yes) =>
        DialogManager.Open(YesNoDialog.Build(title, question, yes, null, "決定", "戻る", isFinal: true));

    private void ListUpdate()
    {
        // Callbacks of other dialogs lead here, and this dialog may be gone by then.
        if (this == null)
            return;
        // Rows are bound to their index. After index 1 is deleted, the old row 2 would act on the
        // wrong preset, so none is reused.
        _presets.Content.ClearChildren();
        for (int i = 0; i < Presets.Count; i++)
            AddRow(i);
        _countText.Text = $"{Presets.Count}/{cPRESET_MAX}";
        _noPreset.Active = Presets.Count == 0;
    }

    private void AddRow(int index)
    {
        var row = Dialogs.New<PresetListItem>(_presets.Content);
        // Must be set before SetPresetName, whose setter uses it for a preset without a name.
        row.targetNum = index;
        row.SetPresetName = Presets[index].preset_name;
        // The handlers capture this method's own index. Written inside the loop of ListUpdate they
        // would share i, which has reached Presets.Count by the time of a click.
        row.GetExecButton.Click.Add(() => OnClickExecPresetButton(index));
        row.GetDeleteButton.Click.Add(() => OnClickDeletePresetButton(index));
        row.GetRenameButton.Click.Add(() => OnClickRenamePresetButton(index));
        row.GetOverwriteButton.Click.Add(() => OnClickOverWriteButton(index));
    }

    /// <summary>
    /// The name is taken from the stored preset, since parties may be the cleaned copy, which gets
    /// no name and isn't in the list.
    /// </summary>
    private void Take(PartyPreset.PartyData preset, PartyPreset.PartyData parties)
    {
        ShortMessage.Show(NameOf(preset) + "を適用しました");
        onApply(parties);
        Close();
    }

    /// <summary>Puts the parties on the screen into the preset.</summary>
    private void Keep(PartyPreset.PartyData preset)
    {
        // Only parties that both sides have are written: with 1 on the screen and 3 in the preset,
        // the last two keep their fighters. The support and leader lists must be at least as long
        // as party_ids_list.
        for (int party = 0; party < Math.Min(partyEditItemList.Count, preset.party_ids_list.Count); party++)
        {
            Copy(partyEditItemList[party].unitList, preset.party_ids_list[party]);
            Copy(partyEditItemList[party].supportUnitList, preset.support_party_ids_list[party]);
            preset.leader_indexes[party] = partyEditItemList[party].GetLeaderUnitIndex;
        }
        PartyPreset.Instance.Save();
        ListUpdate();

        static void Copy(List<PartyEditUnitInfo> places, List<int> ids)
        {
            // Ids are overwritten in place, so the preset's lists keep their length; places the
            // screen lacks keep their old id.
            for (int place = 0; place < Math.Min(places.Count, ids.Count); place++)
                ids[place] = places[place].unitId;
        }
    }

    /// <returns>What to ask; null when all of them can go.</returns>
    private string? ProblemUnitInPreset(PartyPreset.PartyData preset)
    {
        // The first fighter with a problem decides the question. Injury is tested first, so one
        // who is both injured and shut out is reported as injured.
        foreach (int id in preset.party_ids_list.SelectMany(static ids => ids))
            if (IsInjured(id))
                return "負傷したユニットが含まれていますがよろしいですか?";
            else if (IsShutOut(id))
                return "制限されている勢力のユニットが含まれていますがよろしいですか?";
        return null;
    }

    /// <summary>The preset without those who cannot go.</summary>
    private PartyPreset.PartyData GetPresetUnitIds(PartyPreset.PartyData preset)
    {
        // The fighter lists are new, so the stored preset stays whole, but leader_indexes is the
        // very list of the preset: whoever receives the copy must not write to it.
        return new()
        {
            party_ids_list = Clean(preset.party_ids_list),
            support_party_ids_list = Clean(preset.support_party_ids_list),
            leader_indexes = preset.leader_indexes,
        };

        // A barred fighter becomes 0 and isn't removed, so the others keep their places and the
        // leader indexes still fit: 5, 7, 9 with 7 injured gives 5, 0, 9.
        List<List<int>> Clean(List<List<int>> parties) =>
            parties.ConvertAll(ids => ids.ConvertAll(id => IsInjured(id) || IsShutOut(id) ? 0 : id));
    }

    /// <summary>
    /// A fighter whom the tower has no record of counts as unhurt.
    /// </summary>
    private bool IsInjured(int id) => towerVO?.units.Exists(unit => unit.unit_id == id && unit.IsDead) == true;

    /// <summary>
    /// Without a group master for the tower nobody is shut out, nor is an id that belongs to no
    /// unit.
    /// </summary>
    private bool IsShutOut(int id) =>
        towerVO?.masterVO?.currentTowerGroupMaster is { } today
        && UnitVO.FindBy(id) is { } unit
        && !today.groups.Contains(unit.unitMaster.group);
}
