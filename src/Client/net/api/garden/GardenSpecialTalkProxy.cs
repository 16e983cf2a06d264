/*
 * Keeps track of the special talks that the player has heard in the garden, and gives out their
 * rewards. UpdateSpecialTalk reports a talk to the server, then notes it in the player's list and
 * adds the rewards from the master data. LoadSpecialTalkRewards only looks rewards up and changes
 * nothing.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>What fighters talk about in the garden, once each.</summary>
public sealed class GardenSpecialTalkProxy : BaseProxy
{
    /// <summary>Lets all of them be heard anew.</summary>
    public void ResetSpecialTalk() => loader.GetJSON("/api/garden_special_talks/reset.json", callback: static _ => { });

    public void LoadSpecialTalkRewards(GardenSpecialTalkMasterVO gardenSpecialTalkMasterVO, Action<SpecialTalkRewardMasterVO>? callback) =>
        loader.GetJSON(
            "/api/garden_special_talks/reward.json",
            new Param { ["code"] = gardenSpecialTalkMasterVO.remuneration_code },
            reply => callback?.Invoke(BuildSpecialTalkRewardVO(reply))
        );

    public SpecialTalkRewardMasterVO BuildSpecialTalkRewardVO(JToken json) => Decode<SpecialTalkRewardMasterVO>(json);

    /// <summary>Notes that it was heard. One that was heard before is not told again, nor is the callback.</summary>
    public void UpdateSpecialTalk(GardenSpecialTalkVO specialTalkVO, Action callback)
    {
        var heard = App.core.playerVO.garden_special_talks;
        // Compared by code and not by object, so another instance of the same talk counts as heard
        // too.
        if (heard.Exists(talk => talk.garden_special_talk_code == specialTalkVO.garden_special_talk_code))
            return;
        loader.PostJSON("/api/garden_special_talks/play.json", new JObject { ["code"] = specialTalkVO.garden_special_talk_code }, reply =>
        {
            // Without play_at in the reply, the talk keeps the time it had.
            if (reply["play_at"] is { } time)
                specialTalkVO.play_at = ((string?)time ?? "").ToDateTime(DateTime.MaxValue);
            heard.Add(specialTalkVO);
            // The rewards are not in the reply; a code without an entry gives an empty list, and
            // the callback still comes.
            foreach (var reward in MasterVO.Instance.SpecialTalkRewardDic.Find(specialTalkVO.master.remuneration_code)?.items ?? [])
                App.core.AddItem(reward.item_code, reward.amount);
            callback();
        });
    }
}
