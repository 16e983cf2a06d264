using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A wall that falls to one strength of those who are sent against it.</summary>
public class WallMasterVO
{
    public int hp;
    public int kind;

    /// <summary>Subtracted from each fighter's strength before it counts as damage to the wall.</summary>
    public int required_power;

    public enum Kinds
    {
        Hp = (int)WallKind.Hp,
        Attack = (int)WallKind.Attack,
        Magic = (int)WallKind.Mind,
    }

    public string[] KIND_NAMES = ["HP", "ATK", "M-ATK"];
    public string[] ATTRIBUTE_NAMES = ["HP", "ATK", "M-ATK"];

    public string kindName => KIND_NAMES[kind - 1];

    public string attribute_name => ATTRIBUTE_NAMES[kind - 1];

    public string name => kindName + "の試練";

    public string description =>
        $"ユニットの{attribute_name}を捧げることで破壊できる。\nただし、各ユニットからのダメージを{required_power}無効化する。";
}
