using System.Globalization;
using Orvane.VO;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>Fills the file of a quest for screens whose class is still to come.</summary>
internal static class QuestFileTable
{
    /// <param name="texts">Its title and what is written in it.</param>
    /// <param name="finds">Things and how many: "1004_0001 ×5".</param>
    public static void FillFile(this Node screen, string texts, EnemyUnitMasterVO enemy, string place, params string[] finds)
    {
        screen.SetAll("TitleText | DescriptionText | RequiredCost", texts + " | 5");
        screen.GetBelow<BattleFilePicture>()!.Show(place, [enemy]);
        screen.GetBelow<EnemyList>()!.Show([enemy], static _ => 1);
        foreach (string[] find in finds.Select(static find => find.Split(" ×")))
            screen.GetBelow<FindList>()!.Add("code_item_" + find[0], int.Parse(find[1], CultureInfo.InvariantCulture));
    }
}
