using Orvane.Core;

namespace Orvane.VO;

/// <summary>What the server answers to whatever the player does in the garden.</summary>
public class GardenResultVO : IRecordHooks
{
    public int ap;
    public List<GardenVO> gardens;
    public AchievementVO next_challenge_achievement;
    public int hunting_status;

    /// <summary>The area that the player's story has reached: rooms open with it.</summary>
    public int current_area_code;

    public void OnBeforeSerialize() { }

    public void OnAfterDeserialize()
    {
        if (!App.Inisialized)
            return;
        foreach (var garden in gardens ?? [])
            garden.objects?.RemoveAll(static placed => !MasterVO.Instance.GardenObjectMasterDic.Knows(placed.garden_object_code));
        App.core.gardenVOs = gardens!;
        App.core.playerVO.next_challenge_achievement = next_challenge_achievement;
        App.core.huntingStatus = hunting_status;
    }
}
