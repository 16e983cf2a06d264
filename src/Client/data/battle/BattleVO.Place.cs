using Orvane.Core.AssetBundle;

namespace Orvane.VO;

// Where the battle is fought, and to which music.
public partial class BattleVO
{
    private const string duelMusic = "bgm_battle_0001";
    private const string duelPlace = "01600";

    public string? x_bgPath;
    public string? _bgm_path;

    public string? bgm_path
    {
        get =>
            GetQuestMasterVO is { } quest ? quest.bgm_name
            : IsDuel ? _bgm_path = BgmMasterVO.PickBgmName(duelMusic, 0, 0, "", "", "")
            : _bgm_path ??= EnemyGroupMasterVO.FindBgmPath(iEnemyGroupCodes.LastOrDefault() ?? "");
        set => _bgm_path = value;
    }

    public List<string> MetamorphosisBgmNames => [.. active_unitVOs.SelectMany(static unit => unit._metamorphosisBgmNames)];

    public string? bgPath
    {
        get => GetQuestMasterVO is null && string.IsNullOrEmpty(x_bgPath) ? x_bgPath = AssetBundlePaths.bg_path + PlaceName : x_bgPath;
        set => x_bgPath = value;
    }

    /// <summary>The places of the battle. A quest's are added again at each reading, which its readers know.</summary>
    public List<string> bgPathes
    {
        get
        {
            if (GetQuestMasterVO is { } quest)
                field.AddRange(quest.bgPathes);
            else if (field.Count == 0)
                field.AddRange(
                    IsDuel ? PlacesOfDuel()
                    : string.IsNullOrEmpty(PlaceName) ? []
                    : [AssetBundlePaths.bg_path + PlaceName]
                );
            return field;
        }
        set;
    } = [];

    /// <summary>Outside duels it is where the first group of enemies waits, if its row says so.</summary>
    private string? PlaceName =>
        IsDuel
            ? duelPlace
            : MasterVO.Instance.EnemyGroupMasterDic.GetValueOrDefault(iEnemyGroupCodes.FirstOrDefault() ?? "")?.bg_image_name;

    private List<string> PlacesOfDuel() =>
        (PartyVO.KINDS)partyKind switch
        {
            PartyVO.KINDS.PVP => MasterVO.Instance.pvp_masters.Find(static row => row.isOpen)?.bgPathes,
            PartyVO.KINDS.PVP_EVENT => MasterVO
                .Instance.event_masters.Find(static row => row is { isOpen: true, isIncludeItemEvent: false })
                ?.bgPathes,
            _ => null,
        } ?? [];
}
