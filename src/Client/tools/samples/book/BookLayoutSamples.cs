/*
 * Opens the book's page for one enemy and fills four slots, with names and values matched by their
 * position between the bars.
 */
namespace Orvane.Tools;

public sealed class BookEnemyDetailInfoSample : LayoutSample
{
    protected override void Open(Stage stage) =>
        OpenPage(stage, "book/BookEnemyDetailInfo", "図鑑", "Directory")
            .SetAll(
                "EnemyChipParent | NumberText | EnemyNameText | EnemyFlavorText",
                "enemy 0002 wait | No.002 | 寝落ちろうそく | 読者より先に寝たことは一度もない、と本人は言う。二度ある。"
            );
}
