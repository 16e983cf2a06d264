namespace Orvane.VO;

/// <summary>The parties and units that the server lends for a tutorial battle.</summary>
public class TutorialPartyVO
{
    public List<PartyVO> tutorial_partys;
    public List<UnitVO> tutorial_units;
}
