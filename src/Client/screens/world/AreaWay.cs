/*
 * Decides whether an area can be entered and where its way leads. WhyClosed returns the first
 * reason that applies, or null when there is none, and Enter then tries quests, towers and world
 * boss in the same order. A change to one order has to be made in the other too.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.World;

/// <summary>To the first quest of an area that can be fought today, to its towers or to its beast.</summary>
public sealed class AreaWay() : Way(Place.Area)
{
    /// <summary>
    /// Quests that are all barred close the area only if nothing in another area would open them.
    /// Otherwise it counts as open, so that Enter can tell which quests to win there.
    /// </summary>
    public override string? WhyClosed(string code) =>
        Find(code) is not { isOpen: true } area ? "このエリアは開催期間外です"
        : !area.isDispOnWorld ? "このエリアは解放されていません"
        : area.questMasterVOs.Count > 0 && QuestOfToday(area) is null && Required(area).Count == 0 ? "このエリアは現在入ることはできません"
        : area.questMasterVOs.Count > 0 || area.towerMasterVOs.Count > 0 ? null
        : area.kind == (int)AreaMasterVO.Kinds.WorldBoss ? Ways.WhyNot(Place.WorldBoss, code)
        : "該当のクエストが存在しません";

    public override void Enter(string code)
    {
        // Expects a code that WhyClosed has let through, so the area is known to exist.
        var area = Find(code)!;
        if (QuestOfToday(area) is { } quest)
            Ways.Open(Place.Map, quest.code);
        else if (area.questMasterVOs.Count > 0)
            LockedQuests.Tell(Required(area));
        else if (area.towerMasterVOs.Count > 0)
            Ways.Open(Place.Towers);
        else
            Ways.Open(Place.WorldBoss, code);
    }

    private static AreaMasterVO? Find(string code) => MasterVO.Instance.AreaMasterDic.GetValueOrDefault(code);

    /// <summary>
    /// A quest must pass both tests, its required quests and its days of the week; the first such
    /// in the area's order is taken.
    /// </summary>
    private static QuestMasterVO? QuestOfToday(AreaMasterVO area) =>
        area.questMasterVOs.Find(static quest => quest is { isCleardRequredQuest: true, ableToEnterWeekly: true });

    /// <summary>What has to be won elsewhere.</summary>
    private static List<QuestMasterVO> Required(AreaMasterVO area) =>
        [.. area.questMasterVOs.SelectMany(static quest => quest.requiredQuestMasters).Where(row => row.area_code != area.code)];
}
