using Orvane.VO;
using Rules.Protocol;

namespace Scenes.Gacha;

/// <summary>Where a player stands on a gacha's stamp card: every ten draws are a stamp, ten stamps a card, and after the last card the first comes again.</summary>
/// <param name="Lap">From 1.</param>
/// <param name="Card">From 1.</param>
/// <param name="Stamp">The next one to be earned, from 1.</param>
public readonly record struct StampPlace(int Lap, int Card, int Stamp)
{
    /// <summary>The card in small: two lines with its stamps.</summary>
    public string Dots
    {
        get
        {
            string dots = new string('●', Stamp - 1).PadRight(GameLimits.StampsOnCard, '○');
            return dots.Insert(GameLimits.StampsOnCard / 2, "\n");
        }
    }

    public static StampPlace After(int draws, int cards)
    {
        int stamps = Math.Max(0, draws) / GameLimits.DrawsForStamp;
        return new(
            stamps / (GameLimits.StampsOnCard * cards) + 1,
            stamps / GameLimits.StampsOnCard % cards + 1,
            stamps % GameLimits.StampsOnCard + 1
        );
    }

    public static List<GachaStampCardMasterVO> RowsOf(GachaMasterVO gacha) =>
        MasterVO.Instance.gacha_stamp_card_masters.FindAll(row => row.code == gacha.gacha_stamp_card_code);

    public static int CountCards(List<GachaStampCardMasterVO> rows) => Math.Max(1, rows.Count / GameLimits.StampsOnCard);

    /// <summary>A stamp that was earned before this place.</summary>
    public bool IsBehind(GachaStampCardMasterVO row) =>
        row.stamp_card_count < Card || (row.stamp_card_count == Card && row.stamp_count < Stamp);
}
