/*
 * Draws the picture of the influence battle from four fixed rankings, with the player in the
 * alliance that ranks second.
 */
using Orvane.VO;
using Scenes.InfluenceBattle;

namespace Orvane.Tools;

/// <summary>Four alliances on what they have carried away.</summary>
public sealed class InfluencePictureSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn().clan_code = "code_clan_0003";
        stage.Assets.Template("templates/samples/parts/InfluencePicture").Create<InfluencePictureManager>().Initialize(Rankings);
    }

    /// <summary>
    /// The rank comes from the place in the list and not from the points, so the pairs must stand
    /// from most to least: clan 3 is at index 1 and gets rank 2.
    /// </summary>
    public static List<ClanRankingVO> Rankings { get; } =
    [
        .. new[] { (2, 486_200), (3, 471_950), (1, 402_330), (4, 388_710) }.Select(
            static (clan, place) =>
                new ClanRankingVO
                {
                    code = $"code_clan_000{clan.Item1}",
                    point = clan.Item2,
                    ranking = place + 1,
                }
        ),
    ];
}
