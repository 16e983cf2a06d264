/*
 * Switches between two panels beside a fighter and fills the one with the room talks. UpdateUnit
 * gathers the talks he takes part in, and the two toggles go through Choose, which keeps the
 * category. That category outlives a change of fighter, so the same panel stays in front.
 */
using Orvane.VO;

namespace Scenes.Book;

/// <summary>Beside a fighter lie either the goals of his soul, or what he says with others in the rooms.</summary>
public sealed class GiftGroupAchieveInfo : Component
{
    public enum eTARGETCATEGORY
    {
        SOULRANK = 0,
        ROOMTALK = 1,
    }

    public void UpdateUnit(string unitCode)
    {
        var rows = MasterVO.Instance;
        var talks = rows
            .garden_special_talk_masters.Where(talk => talk.IsUnit(unitCode))
            .Select(talk => new RoomTalkAchievementListItemData(unitCode, talk, rows.SpecialTalkRewardDic.Find(talk.remuneration_code)))
            .ToList();
        _roomTalkScrollView.Node.Active = talks.Count > 0;
        _roomTalkNoEventObject.Active = talks.Count == 0;
        // With no talks the list is hidden and not initialized; the notice stands in its place.
        if (talks.Count > 0)
            _roomTalkScrollView.Initialize(talks, fixedPosition: true);
        ChangeTarget();
    }

    public void OnClickSoulRank(bool isOn) => Choose(eTARGETCATEGORY.SOULRANK, isOn);

    public void OnClickRoomTalk(bool isOn) => Choose(eTARGETCATEGORY.ROOMTALK, isOn);

    [Bound]
    private Node _soulRankParent = null!,
        _roomTalkParent = null!,
        _roomTalkNoEventObject = null!;

    [Bound]
    private RoomTalkAchieveRewardScrollView _roomTalkScrollView = null!;

    private eTARGETCATEGORY targetCategory = eTARGETCATEGORY.SOULRANK;

    private void Choose(eTARGETCATEGORY category, bool isOn)
    {
        // A toggle also reports being switched off. Only the one switched on may change the panel.
        if (!isOn || category == targetCategory)
            return;
        targetCategory = category;
        ChangeTarget();
    }

    private void ChangeTarget()
    {
        _soulRankParent.Active = targetCategory == eTARGETCATEGORY.SOULRANK;
        _roomTalkParent.Active = targetCategory == eTARGETCATEGORY.ROOMTALK;
    }
}
