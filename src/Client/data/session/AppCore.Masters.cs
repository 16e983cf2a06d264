/*
 * Gives access through the session to tables that MasterVO holds. Each property asks
 * MasterVO.Instance again when it is read, so nothing is stored here and a replaced Instance shows
 * at the next read. Some names differ from their source: gameInfoVO, for one, is
 * application_config.
 */
using Orvane.VO;

namespace Orvane.Core;

public partial class AppCore
{
    public GameInfoVO gameInfoVO => MasterVO.Instance.application_config;

    public Dictionary<string, EnhancementMasterVO> enhancementMasterDic => MasterVO.Instance.EnhancementMasterDic;

    public Dictionary<int, KeyRingMasterVO> keyRingMasterDic => MasterVO.Instance.KeyRingMasterDic;

    public Dictionary<string, BgmMasterVO> bgmMasterDic => MasterVO.Instance.BgmMasterDic;

    public List<VoiceMasterVO> voiceMasters => MasterVO.Instance.voice_masters;

    public Dictionary<string, AchievementMasterVO> achievementMasters => MasterVO.Instance.AchievementMasterDic;

    public Dictionary<string, EnemyGroupMasterVO> enemyGroupMasterVOs => MasterVO.Instance.EnemyGroupMasterDic;

    public Dictionary<string, EnemyUnitMasterVO> enemyUnitMasterDic => MasterVO.Instance.EnemyUnitMasterDic;

    public Dictionary<string, ActiveAbilityMasterVO> activeAbilityMasterDic => MasterVO.Instance.ActiveAbilityMasterDic;

    /// <summary>
    /// Keyed by the enhancement level, which is how RaiseEnhancement looks up the weapon slots.
    /// </summary>
    public Dictionary<int, EnhancementGradeMasterVO> enhancemetnGradeMasterDic => MasterVO.Instance.EnhancementGradeMasterDic;

    public Dictionary<string, StampMasterVO> stampMasters => MasterVO.Instance.StampMasterDic;
}
