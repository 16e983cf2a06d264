using Orvane.Core;
using Rules.Formulas;

namespace Orvane.VO;

// How the gacha stands for the player.
public partial class GachaMasterVO
{
    /// <summary>What he has drawn from it; null for nothing.</summary>
    public GachaVO? Drawn => App.core.playerVO.gachas.Find(known => known.gacha_code == code);

    /// <summary>The step from which he draws next.</summary>
    public int NextStep => Math.Clamp(Drawn?.step_count ?? 1, 1, Math.Max(1, max_step_count));

    public int DrawsLeft => max_count - (Drawn?.count ?? 0);

    public int DrawsLeftToday => daily_count - (Drawn?.daily_count ?? 0);

    /// <summary>Of so many at once; -1 where they are not for sale.</summary>
    /// <param name="ratio">How many times the ten.</param>
    public int PriceOf(int count, int ratio = 1) => DrawPrice.Of(count, price, five_shot_price, ten_shot_price, ratio);
}
