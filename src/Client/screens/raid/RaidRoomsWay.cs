using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Scenes.Raid;

/// <summary>To the rooms that look for people; with the code of a raid to where it can be hosted.</summary>
public sealed class RaidRoomsWay() : Way(Place.RaidRooms)
{
    /// <summary>Leads on to the choice of raids that can be hosted.</summary>
    public const string host = "host";

    public override TutorialDatas.KIND Lesson => TutorialDatas.KIND.RAID;

    public override string? WhyLocked(string code) =>
        UntilWon(TutorialDatas.TUTORIAL_RAID4_QUEST_CODE, TutorialDatas.TUTORIAL_SHORTMESSAGE_RAID);

    public override void Enter(string code)
    {
        GlobalMenu.MakeRoomForRaids();
        var raids = RaidRecruitingManager.instance;
        raids.Initialized(code == host ? "" : code);
        if (code == host)
            raids.OnClickOwnerButton();
    }
}

/// <summary>To the room in which comrades meet after their battle. Whoever leaves it is where that battle has led him back to.</summary>
public sealed class RaidRoomWay() : Way(Place.RaidRoom)
{
    public override void Enter(string code) => RaidLobbyScreen.Show(code);
}
