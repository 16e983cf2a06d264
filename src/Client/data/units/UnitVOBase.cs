namespace Orvane.VO;

public abstract class UnitVOBase : BaseVO
{
    public string name;
    public int battle_index;
    public int battle_real_hp;
    public bool alive;
    public bool targeted;
    public bool hate;
    public bool hasStun;
    public bool hasStink;
    public bool hasBerserker;
    public bool hasPoison;
    public bool hasSilence;
    public bool hasBind;
    public bool hasFog;
    public double unixTime;
    public long unixTimeSerial;
    public List<string> effect_paths;
    public List<string> effect_se_paths;

    public void BuildEffects() => throw new NotImplementedException();
}
