using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>Places of people who like to be first, or do not mind.</summary>
internal static class SampleRanking
{
    /// <param name="kind">What is ranked.</param>
    /// <param name="values">How far each has come, the first ahead.</param>
    /// <param name="first">The place of the first.</param>
    /// <param name="own">Which of them is the player.</param>
    public static List<RankingVO> Places(RankingVO.KIND kind, IEnumerable<long> values, int first = 1, int own = -1) =>
        [
            .. values.Select(
                (value, index) =>
                    new RankingVO
                    {
                        kind = (int)kind,
                        rank = first + index,
                        ranker_id = index == own ? App.core.playerVO.id : -1 - index,
                        ranker_name = index == own ? App.core.playerVO.name : names[(first + index) % names.Length],
                        ranker_rank = Math.Max(4, 61 - index),
                        ranker_power = 92_000 - index * 1_130,
                        ranker_appearance_code = App.core.unitVOs[(first + index) * 13 % App.core.unitVOs.Count].unit_code,
                        ranker_title_code = "",
                        ranker_clan_code = $"code_clan_000{1 + index * 3 % 4}",
                        value = $"{value}",
                    }
            ),
        ];

    /// <summary>So many values, each a little lower than the one before.</summary>
    public static IEnumerable<long> Falling(long from, int count) =>
        Enumerable.Range(0, count).Select(index => from - from * index / (count + 5) - index * index % 7);

    private static readonly string[] names =
    [
        "なべのふた",
        "ものさし先生",
        "港のミナト",
        "はさみ日和",
        "栞はさみっぱなし",
        "かどの席",
        "ぬるいお茶",
        "鍵どこ",
        "声が小さい",
        "三日坊主の四日め",
    ];
}
