/*
 * Lays out the alliance battle page from ready texts, with only the ranking list filled through
 * its own component.
 */
using Orvane.Core;
using Scenes.InfluenceBattle;

namespace Orvane.Tools;

/// <summary>The year's great cleaning, on its fifth day.</summary>
public sealed class InfluenceSceneManagerSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "versus/InfluenceSceneManager", "同盟戦", "Alliance Battle");
        // The values are matched to the names by place, and "1,840" is already written as it
        // should appear.
        page.Find("InfluenceInfo")!
            .SetAll(
                "OwnName | SerifText | DisplayPoint | DisplayRank | ItemIcon",
                "朱雀同盟 | いそがなくていい。灯りは、つけておくから。 | 1,840 | 37 | 1040_0001"
            );
        page.Find("DisplayDate")!.Set("12/30 03:59 まで");
        // Set before the ranking's Initialize, which is given the rankings but not the player's
        // alliance.
        App.core.playerVO.clan_code = "code_clan_0003";
        page.Find("RankingBaseList")!.Get<InfluencePictureManager>()!.Initialize(InfluencePictureSample.Rankings);
    }
}
