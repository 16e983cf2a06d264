using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The stories of quests, events and fighters.</summary>
public partial class StoryProxy : BaseProxy
{
    /// <summary>Plays the stories before and after a battle that is won already.</summary>
    public void PlayClearedStory(QuestMasterVO? questMaster, TowerStepMasterVO? towerStepMaster) => NotYet.Tell("物語の再生");
}
