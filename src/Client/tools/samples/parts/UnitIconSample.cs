/*
 * Lays out fighter icons on a PartSheet. Show opens the sheet, which logs in and so must come
 * before the units are read, then adds an icon for each sort key and a few in special states.
 * Enter clears the sheet and fills it with the first 18 unit masters instead.
 */
using Orvane.Core;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>Fighters as lists show them: under every sort key, and in every state.</summary>
public sealed class UnitIconSample : ISample
{
    public IReadOnlyList<string> States => ["masters", "faces"];

    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        var units = App.core.unitVOs;
        // The remainder keeps the index within the units when there are more keys than units: with
        // 5 units, key 7 takes unit 2.
        foreach (var key in Enum.GetValues<UnitSortBalloon.TYPE>())
            sheet.Add<UnitIcon>(key.ToString()).Initialize(units[(int)key % units.Count], (int)key);
        var chosen = Add(2, "選択中");
        chosen.cursorObject!.Active = true;
        Add(3, "リーダー").LeaderIcon!.Active = true;
        Add(4, "選べない").SetIconColor(new(0.5f, 0.5f, 0.5f));
        Add(5, "武器").ActiveKindIcon();
        Add(6, "サポート").SetCostForSupportList(isEditBattleParty: false);
        // Initialize is left out on purpose, so the icon stays as it is before it has a unit.
        sheet.Add<UnitIcon>("読み込み中");
    }

    public void Enter(Stage stage, string state)
    {
        sheet.Clear();
        foreach (var master in VO.MasterVO.Instance.unit_masters.Take(18))
            if (state == "faces")
                sheet.Add("parts/FaceIcon", master.name).Get<SimpleUnitIcon>()!.Set(master.code);
            else
                sheet.Add<UnitIcon>(master.name).Initialize(master.code);
    }

    private PartSheet sheet = null!;

    private UnitIcon Add(int unit, string word)
    {
        var icon = sheet.Add<UnitIcon>(word);
        icon.Initialize(App.core.unitVOs[unit], (int)UnitSortBalloon.TYPE.LEVEL);
        return icon;
    }
}
