/*
 * Lays out small icons on a PartSheet in five rows, the last of which holds the numbers. Show
 * opens the sheet first, which also logs in, then adds an icon for each code and sets the code on
 * the component that Add returns. The sheet measures its parts only in its late update, after the
 * codes are set, and breaks a row that grows too wide.
 */
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>The small signs for one code each, and the four faces of numbers.</summary>
public sealed class SignsSample : ISample
{
    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        var rows = MasterVO.Instance;
        // A code without an entry in the label dictionary still gets its icon; only the word below
        // falls back to the default given here.
        foreach (int attribute in new[] { 0, 1, 10, 11, 12, 20, 21, 30, 31 })
            Add<AttrIcon>(UnitMasterVO.attributeLabelDic.GetValueOrDefault(attribute, "物理")).Set(attribute);
        for (int group = 1; group <= 5; group++)
            Add<UnitGroupIcon>(UnitMasterVO.groupLabelDic.GetValueOrDefault(group, "MIX")).Set(group);
        for (int force = 1; force <= 4; force++)
            Add<ForceIcon>("勢力").SetIcon(force);
        sheet.NextRow();
        foreach (string kind in new[] { "01", "02", "03", "11", "12", "13", "21", "22", "23", "31", "32", "41", "42", "43" })
            Add<UnitKindIcon>(UnitKindIcon.GetKindText(kind)).Set(kind);
        for (int position = 1; position <= 4; position++)
            Add<PositionIcon>("配置").SetIcon(position);
        Add<UnitPositionIcon>(rows.unit_masters[0].name).Set(rows.unit_masters[0]);
        sheet.NextRow();
        foreach (int level in new[] { 0, 3, 6, 9, 12, 18 })
            Add<SoulRankLabel>("魂").SetByLevel(level);
        string[] rooms = ["white", "red", "green", "blue"];
        foreach (string room in rooms)
            Add<RoomIcon>("部屋").Set(room);
        foreach (string room in rooms)
            Add<RoomSIcon>("小").Set(room);
        foreach (string category in new[] { "", "code_unit_", "999" })
            Add<CategoryIcon>("武器").Set(category);
        sheet.NextRow();
        for (int rarity = 1; rarity <= 5; rarity++)
            Add<RarityIcon>("闘士").SetIcon(rarity);
        // Steps by two, so only rarities 1, 3 and 5 appear.
        for (int rarity = 1; rarity <= 5; rarity += 2)
            Add<RarityStraIcon>("武器").Set(rarity);
        Add<LoveIcon>("親愛度").SetIcon(12);
        foreach (var candidate in rows.vote_masters)
            Add<VoteIcon>(candidate.name).Set(candidate.code);
        sheet.NextRow();
        AddNumbers();
    }

    private PartSheet sheet = null!;

    /// <summary>
    /// The class name is the template name: RoomIcon comes from "templates/parts/signs/RoomIcon",
    /// as the sheet puts "templates/" in front. Renaming a class therefore means renaming its
    /// template.
    /// </summary>
    private T Add<T>(string word)
        where T : Component => sheet.Add("parts/signs/" + typeof(T).Name, word).Get<T>()!;

    private void AddNumbers()
    {
        // The numbers are told apart only by their order in the template, which must hold at least
        // six; moving its nodes changes which one gets which value.
        var numbers = sheet.Add("samples/parts/Numbers").GetAllBelow<ImageNum>();
        numbers[0].CreateNum(1234567890);
        numbers[1].CreatefloatNum(12.57f, requestDigits: 2);
        numbers[2].CreateNumWithSecond(30);
        numbers[3].CreateNum(1234567890);
        numbers[4].CreateNum(1234567890);
        numbers[5].CreateNum(1234567890);
    }
}
