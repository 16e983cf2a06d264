namespace Scenes.Shared;

// What lists of fighters can be sorted by. Their icons show the value below the face.
public sealed partial class UnitSortBalloon : Component
{
    public enum TYPE
    {
        RARITY = 1,
        ARRIVAL = 2,
        LEVEL = 3,
        SKILL = 4,
        POWER = 5,
        COST = 6,
        LOVE = 7,
        SOUL = 8,
        HP = 9,
        MP = 10,
        ATK = 11,
        DEF = 12,
        MIND = 13,
        AGI = 14,
        POISON = 15,
        STUN = 16,
        SILENCE = 17,
        NAME = 18,
        FC = 19,
    }
}
