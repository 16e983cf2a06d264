using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Scenes.Raid;

/// <summary>To the rooms that look for people; with the code of a raid to where it can be hosted.</summary>
public sealed class RaidRoomsWay() : Way(Place.RaidRooms)
{
    public override string? Refusal =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(TutorialDatas.TUTORIAL_RAID4_QUEST_CODE) is { isCleared: true }
            ? null
            : TutorialDatas.TUTORIAL_SHORTMESSAGE_RAID;

    public override void Enter(string code) => RaidRecruitingManager.instance.Initialized(code);
}

public sealed class RaidRoomWay() : Way(Place.RaidRoom)
{
    public override void Enter(string code) => RaidLobbyScreen.Show(code);
}
