using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>The small signs for one code each, and the four faces of numbers.</summary>
public sealed class SignsSample : ISample
{
    public void Show(Stage stage)
    {
        sheet = PartSheet.Open(stage);
        foreach (int attribute in new[] { 0, 1, 10, 11, 12, 20, 21, 30, 31 })
            Add<AttrIcon>().Set(attribute);
        for (int group = 1; group <= 5; group++)
            Add<UnitGroupIcon>().Set(group);
        for (int force = 1; force <= 4; force++)
            Add<ForceIcon>().SetIcon(force);
        sheet.NextRow();
        foreach (string kind in new[] { "01", "02", "03", "11", "12", "13", "21", "22", "23", "31", "32", "41", "42", "43" })
            Add<UnitKindIcon>().Set(kind);
        for (int position = 1; position <= 4; position++)
            Add<PositionIcon>().SetIcon(position);
        sheet.NextRow();
        foreach (int level in new[] { 0, 3, 6, 9, 12, 18 })
            Add<SoulRankLabel>().SetByLevel(level);
        foreach (string room in new[] { "white", "red", "green", "blue" })
            Add<RoomIcon>().Set(room);
        foreach (string category in new[] { "", "code_unit_", "999" })
            Add<CategoryIcon>().Set(category);
        for (int rarity = 1; rarity <= 5; rarity++)
            Add<RarityIcon>().SetIcon(rarity);
        sheet.NextRow();
        AddNumbers();
    }

    private PartSheet sheet = null!;

    private T Add<T>()
        where T : Component => sheet.Add("parts/signs/" + typeof(T).Name).Get<T>()!;

    private void AddNumbers()
    {
        var numbers = sheet.Add("samples/parts/Numbers").GetAllBelow<ImageNum>();
        numbers[0].CreateNum(1234567890);
        numbers[1].CreatefloatNum(12.57f, requestDigits: 2);
        numbers[2].CreateNumWithSecond(30);
        numbers[3].CreateNum(1234567890);
        numbers[4].CreateNum(1234567890);
        numbers[5].CreateNum(1234567890);
    }
}
