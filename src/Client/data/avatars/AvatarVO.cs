/*
 * Holds an avatar's level and stats; its master row is looked up by avatar_code at each reading
 * and is null for an unknown code.
 */
namespace Orvane.VO;

public class AvatarVO
{
    public int id;
    public int avatar_code;
    public int appearance_code;
    public int level;
    public int power;
    public int physical_offence;
    public int physical_defence;
    public int magical_offence;
    public int magical_defence;
    public int hp;
    public int mp;
    public int mind;
    public int agility;
    public int double_ratio;

    public AvatarMasterVO? master => MasterVO.Instance.AvatarMasterDic.GetValueOrDefault(avatar_code);
}
