namespace Orvane.VO;

public class TutorialPartyVO
{
    public List<PartyVO> tutorial_partys;
    public List<UnitVO> tutorial_units;
}
