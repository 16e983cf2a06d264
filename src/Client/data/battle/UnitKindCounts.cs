namespace Orvane.VO;

/// <summary>How many fighters of each weapon a raid room has.</summary>
public class UnitKindCounts
{
    public int shield;
    public int sword;
    public int spear;
    public int dagger;
    public int knuckle;
    public int bow;
    public int hammer;
    public int great_sword;
    public int sickle;
    public int book;
    public int orb;
    public int stick;
    public int spirit;
}
