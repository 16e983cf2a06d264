namespace Orvane.VO;

public class RewardItemVO
{
    public ItemVO item;
    public List<UnitVO> units;
    public List<WeaponVO> weapons;

    public void AddToPlayer() => throw new NotImplementedException();
}
